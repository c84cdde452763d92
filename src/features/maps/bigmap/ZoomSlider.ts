import { clamp } from "../../../common/MathUtil.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";

/** Where the bar of light begins when it goes up, and down. */
const LIGHT_UP = 212;
const LIGHT_DOWN = 198;

/** A knob on an upright track: its upper end shows things largest, its middle stands between both ends. */
export class ZoomSlider {
  private least = 0;
  private readonly most = 1;
  private touchId?: number;

  /** @param onChange the player has moved the knob */
  constructor(
    private readonly track: Node,
    private readonly knob: Node,
    private readonly light: Node,
    private readonly onChange: (zoom: number) => void,
  ) {
    knob.on("down", ({ touchId }: Touch) => {
      this.touchId ??= touchId;
    });
    stage.on("move", this.carry, this);
    stage.on("up", this.letGo, this);
  }

  end() {
    stage.off("move", this.carry, this);
    stage.off("up", this.letGo, this);
  }

  private get half(): number {
    return this.track.height / 2;
  }
  private get middle(): number {
    return this.track.y + this.half;
  }
  private get middleZoom(): number {
    return (this.least + this.most) / 2;
  }

  /** Shows a zoom between the least and 1. */
  show(zoom: number, least = this.least) {
    this.least = least;
    const room = (this.most - least) / 2;
    this.place(this.middle - (room > 0 ? ((zoom - this.middleZoom) / room) * this.half : 0));
  }

  private place(y: number) {
    const { knob, light, middle } = this;
    knob.y = y;
    const isUp = y <= middle;
    light.angle = isUp ? -90 : 90;
    light.y = isUp ? LIGHT_UP : LIGHT_DOWN;
    light.width = Math.abs(middle - y);
  }

  private carry({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.touchId) return;
    const { y } = (this.track.parent as Node).fromStage(stageX, stageY);
    const at = clamp(y, this.middle - this.half, this.middle + this.half);
    this.place(at);
    this.onChange(this.middleZoom + ((this.middle - at) / this.half) * ((this.most - this.least) / 2));
  }

  private letGo({ touchId }: Touch) {
    if (touchId === this.touchId) this.touchId = undefined;
  }
}
