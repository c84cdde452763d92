import { Rank } from "../Node.ts";
import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import { Bar } from "./Bar.ts";
import { Label } from "./Label.ts";
import { Skin } from "./Skin.ts";

/** A knob on a track. Tells *change* with every new value and *release* when the player lets go. */
export abstract class Slider extends Bar {
  /** Hears every change that the player makes, also while he drags. */
  changeHandler?: (value: number) => void;
  /** Steps of the value. */
  tick = 1;
  /** The number beside the knob, while `showLabel` is on. */
  valueLabel?: Label;

  protected readonly knob = new Skin(this, 2);
  private low = 0;
  private high = 100;
  private current = 0;
  private heldBy = -1;

  constructor() {
    super();
    this.on("down", this.press, this);
  }

  get value(): number {
    return this.current;
  }
  set value(value: number) {
    const stepped = this.tick > 0 ? Math.round(value / this.tick) * this.tick : value;
    // Steps like 0.1 leave crumbs behind.
    const next = Math.min(this.high, Math.max(this.low, Number(stepped.toFixed(6))));
    if (next === this.current) return;
    this.current = next;
    this.place();
    this.emit("change");
  }
  get min(): number {
    return this.low;
  }
  set min(min: number) {
    this.low = min;
    this.value = this.current;
    this.place();
  }
  get max(): number {
    return this.high;
  }
  set max(max: number) {
    this.high = max;
    this.value = this.current;
    this.place();
  }

  /** Whether the value stands beside the knob. */
  get showLabel(): boolean {
    return this.valueLabel !== undefined;
  }
  set showLabel(shown: boolean) {
    if (shown === this.showLabel) return;
    this.valueLabel?.destroy();
    this.valueLabel = undefined;
    if (!shown) return;
    this.valueLabel = this.addView(new Label(), Rank.text);
    this.valueLabel.fontSize = 16;
    this.valueLabel.color = "#ffffff";
    this.place();
  }

  get knobSkin(): string {
    return this.knob.skin;
  }
  set knobSkin(path: string) {
    this.knob.skin = path;
  }

  /** Share of the track at a point of the node. */
  protected abstract shareAt(x: number, y: number): number;
  /** Shows the share, and the number where there is one. */
  protected abstract show(share: number, number?: Label): void;

  private press(touch: Touch) {
    if (this.heldBy >= 0) return;
    this.heldBy = touch.touchId;
    // A panel around it must not scroll.
    touch.stop();
    stage.on("move", this.drag, this);
    stage.on("up", this.release, this);
    this.drag(touch);
  }

  private drag({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.heldBy) return;
    const { x, y } = this.fromStage(stageX, stageY);
    const before = this.current;
    this.value = this.low + (this.high - this.low) * this.shareAt(x, y);
    if (this.current !== before) this.changeHandler?.(this.current);
  }

  private release({ touchId }: Touch) {
    if (touchId !== this.heldBy) return;
    this.letGo();
    this.emit("release");
  }

  private letGo() {
    this.heldBy = -1;
    stage.off("move", this.drag, this);
    stage.off("up", this.release, this);
  }

  protected override onDisable() {
    this.letGo();
  }

  /** The knob is easier to hit than the thin track. */
  override isHit(x: number, y: number): boolean {
    if (this.mouseEnabled === false) return false;
    const reach = Math.max(this.knob.naturalWidth, this.knob.naturalHeight) / 2;
    return x >= -reach && y >= -reach && x < this.width + reach && y < this.height + reach;
  }

  protected override onResize() {
    this.picture.place(0, 0, this.width, this.height);
    this.place();
  }

  private place() {
    if (this.valueLabel) this.valueLabel.text = this.current;
    this.show(this.high > this.low ? (this.current - this.low) / (this.high - this.low) : 0, this.valueLabel);
  }
}
