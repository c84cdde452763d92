import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import { Box } from "./Box.ts";
import { Label } from "./Label.ts";
import { Skin } from "./Skin.ts";

/** A knob on a track. *change* comes while it is dragged, *release* when it is let go. */
export abstract class Slider extends Box {
  /** Hears every change that the player makes. */
  changeHandler?: (value: number) => void;

  protected readonly track = this.addView(new Skin(() => this.sizeChanged()));
  protected readonly bar = this.addView(new Skin(() => this.place()));
  protected readonly knob = this.addView(new Skin(() => this.place()));
  private readonly number = this.addView(new Label());
  private low = 0;
  private high = 100;
  private current = 0;
  private heldBy = -1;
  /** Steps of the value. */
  tick = 1;

  constructor() {
    super();
    this.number.visible = false;
    Object.assign(this.number, { fontSize: 16, color: "#ffffff", stroke: 2 });
    this.on("down", this.press, this);
  }

  get min(): number {
    return this.low;
  }
  set min(min: number) {
    this.low = min;
    this.value = this.current;
  }
  get max(): number {
    return this.high;
  }
  set max(max: number) {
    this.high = max;
    this.value = this.current;
  }
  get value(): number {
    return this.current;
  }
  set value(value: number) {
    const stepped = this.tick > 0 ? Math.round(value / this.tick) * this.tick : value;
    const next = Math.min(this.high, Math.max(this.low, Number(stepped.toFixed(6))));
    const changed = next !== this.current;
    this.current = next;
    this.number.text = String(next);
    this.place();
    if (changed) this.emit("change" as never);
  }

  /** Whether the value stands beside the knob. */
  set showLabel(shown: boolean) {
    this.number.visible = shown;
  }
  get skin(): string {
    return this.track.skin;
  }
  set skin(path: string) {
    this.track.skin = path;
  }
  set sizeGrid(grid: string) {
    this.track.sizeGrid = grid;
  }
  set barSkin(path: string) {
    this.bar.skin = path;
  }
  set barGrid(grid: string) {
    this.bar.sizeGrid = grid;
  }
  set knobSkin(path: string) {
    this.knob.skin = path;
  }

  /** Share of the track at a point of the node. */
  protected abstract shareAt(x: number, y: number): number;
  protected abstract placeAt(share: number): void;

  private press(touch: Touch) {
    if (this.heldBy >= 0) return;
    this.heldBy = touch.touchId;
    touch.stop();
    stage.on("move", this.drag, this);
    stage.on("up", this.letGo, this);
    this.drag(touch);
  }

  private drag({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.heldBy) return;
    const { x, y } = this.fromStage(stageX, stageY);
    const before = this.current;
    this.value = this.low + (this.high - this.low) * this.shareAt(x, y);
    if (this.current !== before) this.changeHandler?.(this.current);
  }

  private letGo({ touchId }: Touch) {
    if (touchId !== this.heldBy) return;
    this.stopDrag();
    this.emit("release" as never);
  }

  private stopDrag() {
    this.heldBy = -1;
    stage.off("move", this.drag, this);
    stage.off("up", this.letGo, this);
  }

  protected override onDisable() {
    this.stopDrag();
  }

  /** The knob is easier to hit than the thin track. */
  override isHit(x: number, y: number): boolean {
    const reach = Math.max(this.knob.naturalWidth, this.knob.naturalHeight) / 2;
    return (
      this.mouseEnabled !== false && x >= -reach && y >= -reach && x < this.width + reach && y < this.height + reach
    );
  }

  protected override measureWidth(): number {
    return this.track.naturalWidth;
  }
  protected override measureHeight(): number {
    return this.track.naturalHeight;
  }

  protected override onResize() {
    this.track.resize(this.width, this.height);
    this.place();
  }

  private place() {
    if (!this.knob) return;
    this.knob.resize(this.knob.naturalWidth, this.knob.naturalHeight);
    this.placeAt(this.high > this.low ? (this.current - this.low) / (this.high - this.low) : 0);
    this.number.pos(this.knob.x + this.knob.naturalWidth / 2 - this.number.width / 2, this.knob.y - 24);
  }
}
