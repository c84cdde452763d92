import { Listening } from "../../../common/Listening.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { Sprite } from "../../../engine/controls/Sprite.ts";
import type { LanternInteractionPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { Portal } from "./Portal.ts";

/** Floats in the ring, so that nobody takes it for a way out. */
const LAMP = { skin: `${resPaths.RES_ITEM_PATH_URL}lamp.png`, anchorX: 0.5, anchorY: 0.5, y: -62 };

/** Adds to the time that the heroes' lantern still burns, or takes from it. */
export class LanternInteraction extends Portal<LanternInteractionPoint> {
  protected override readonly button = "btn_lanternInteraction";
  private readonly listening = new Listening<LanternInteraction>(this);

  constructor(world: World, point: LanternInteractionPoint) {
    super(world, point);
    this.body.addChild(Object.assign(new Sprite(), LAMP)).scale.set(0.6);
    this.listening.on(Rezirevaro.Evt.CLICKED_LANTERN_INTERACTION, this.onUsed);
  }

  /** All of one kind are used up together. */
  private onUsed({ point }: LanternInteraction) {
    if (point.lanternId !== this.point.lanternId) return;
    this.box = undefined;
    this.offer(false);
    this.skeleton?.stop();
    this.body.alpha = 0.4;
  }

  override destroy() {
    this.listening.end();
    super.destroy();
  }
}
