/*
 * A push button whose look follows from a few private flags. Pointer events, `selected` and
 * `disabled` change those flags and then call `refresh`, which works out one `Face` and from it
 * sets the skin's picture and the caption's colour. The caption is a child that is made the first
 * time something asks for `text`. Presses may also enlarge the button for a moment; `rest` holds
 * the scale to return to and is shared by pressing, releasing and `onDisable`.
 */
import { ease } from "../ease.ts";
import { Rank } from "../Node.ts";
import type { Tween } from "../Tween.ts";
import { tween } from "../Tween.ts";
import { Label } from "./Label.ts";
import { Skinned } from "./Skinned.ts";

const POP_SCALE = 1.3;
const POP_MS = 100;

/** States of the skin and the caption's colours. */
enum Face {
  /**
   * The order counts: these numbers index `colors` and are handed to the skin as its state, so
   * Over is 1 and Down is 2.
   */
  Up,
  Over,
  Down,
  Disabled,
}

export class Button extends Skinned {
  /** Runs on every press of any button. */
  static onPress: (button: Button) => void = () => {};

  /** Each click turns `selected` over. */
  toggle = false;

  protected caption?: Label;
  private colors = ["#000000"];
  private chosen = false;
  private isOff = false;
  private isOver = false;
  private isDown = false;
  /** Scale to go back to after the pop. */
  private rest?: { x: number; y: number };
  private pop?: Tween;

  constructor() {
    super();
    this.on("down", this.press, this);
    this.on("up", this.release, this);
    this.on("over", this.enterOver, this);
    this.on("out", this.leaveOver, this);
    this.on("click", this.clicked, this);
  }

  get selected(): boolean {
    return this.chosen;
  }
  set selected(selected: boolean) {
    // Setting the same value again emits no "change"; a new value does, whether it comes from a
    // click or from code.
    if (this.chosen === selected) return;
    this.chosen = selected;
    this.refresh();
    this.emit("change");
  }

  /** Gray and out of the pointer's reach. `gray` alone still lets it take presses. */
  get disabled(): boolean {
    return this.isOff;
  }
  set disabled(disabled: boolean) {
    if (this.isOff === disabled) return;
    this.isOff = disabled;
    this.gray = disabled;
    this.mouseEnabled = disabled ? false : undefined;
    this.refresh();
  }

  /** Pictures below each other in the skin. 2: up and selected. 3: up, over, and down or selected. */
  get stateNum(): number {
    return this.picture.stateNum;
  }
  set stateNum(states: number) {
    this.picture.stateNum = states;
    this.refresh();
  }

  /** The caption. */
  override get label(): string {
    return this.caption?.text ?? "";
  }
  override set label(text: string) {
    this.text.text = text ?? "";
    this.contentChanged();
  }

  /** The caption as a text of its own. */
  get text(): Label {
    // Reading `labelSize` or another caption property also makes the caption, while reading
    // `label` does not.
    if (!this.caption) {
      this.caption = this.addView(new Label(), Rank.text);
      this.caption.align = "center";
      this.caption.valign = "middle";
      this.caption.color = this.colors[0];
      this.onResize();
    }
    return this.caption;
  }

  get labelSize(): number {
    return this.text.fontSize;
  }
  set labelSize(size: number) {
    this.text.fontSize = size;
    this.contentChanged();
  }
  get labelBold(): boolean {
    return this.text.bold;
  }
  set labelBold(bold: boolean) {
    this.text.bold = bold;
  }
  get labelStroke(): number {
    return this.text.stroke;
  }
  set labelStroke(width: number) {
    this.text.stroke = width;
  }
  get labelStrokeColor(): string {
    return this.text.strokeColor;
  }
  set labelStrokeColor(color: string) {
    this.text.strokeColor = color;
  }
  get labelAlign(): Label["align"] {
    return this.text.align;
  }
  set labelAlign(align: Label["align"]) {
    this.text.align = align;
  }
  /** Colours of up, over, down or selected, and disabled; missing ones are as up. */
  get labelColors(): string {
    return this.colors.join();
  }
  set labelColors(colors: string) {
    // With "#fff,#ff0" Over takes the second colour, while Down and Disabled find nothing at 2 and
    // 3 and fall back to the first.
    this.colors = colors.split(",");
    this.refresh();
  }

  private get face(): Face {
    // Disabled wins over Down, and Down over Over, so a selected button looks the same under the
    // pointer.
    if (this.isOff) return Face.Disabled;
    if (this.chosen || this.isDown) return Face.Down;
    return this.isOver ? Face.Over : Face.Up;
  }

  private refresh() {
    const { face } = this;
    // Two pictures show only whether it is selected, not that it is held. Otherwise a disabled
    // button borrows the Up picture, though its caption still takes the fourth colour.
    if (this.stateNum === 2) this.picture.setState(this.chosen ? 1 : 0);
    else this.picture.setState(face === Face.Disabled ? Face.Up : face);
    if (this.caption) this.caption.color = this.colors[face] ?? this.colors[0];
  }

  private press() {
    this.isDown = true;
    this.refresh();
    if (this.anchorX === 0.5 || this.anchorY === 0.5) {
      // A press during the way back must keep the old `rest`. Read afresh at 1.15, the scale would
      // grow to 1.495 instead of 1.3 and never return to 1.
      this.rest ??= { x: this.scaleX, y: this.scaleY };
      this.popTo(POP_SCALE);
    }
    Button.onPress(this);
  }

  private release() {
    // Leaving a held button already releases it, so a later "up" must not start the way back
    // again.
    if (!this.isDown) return;
    this.isDown = false;
    this.refresh();
    if (this.rest) {
      this.popTo(1, () => {
        this.rest = undefined;
      });
    }
  }

  private popTo(scale: number, done?: () => void) {
    const { x, y } = this.rest!;
    // Both tweens would write the same scales. Stopping skips `done`, so `rest` outlives an
    // interrupted way back.
    this.pop?.stop();
    this.pop = tween(this as Button, { scaleX: x * scale, scaleY: y * scale }, POP_MS, { ease: ease.quintOut, done });
  }

  private enterOver() {
    this.isOver = true;
    this.refresh();
  }

  private leaveOver() {
    // Cleared before `release`, whose own refresh would otherwise show Over.
    this.isOver = false;
    this.release();
    this.refresh();
  }

  private clicked() {
    if (this.toggle) this.selected = !this.selected;
  }

  protected override onDisable() {
    this.isDown = this.isOver = false;
    this.refresh();
    if (!this.rest) return;
    // The stopped tween no longer clears `rest`, so the scale and `rest` are put back by hand.
    this.pop?.stop();
    this.scale.set(this.rest.x, this.rest.y);
    this.rest = undefined;
  }

  protected override measureWidth(): number {
    // A width of 0 counts as none: first the skin, then the caption, then the inherited measure.
    return this.picture.naturalWidth || this.caption?.textWidth || super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || this.caption?.textHeight || super.measureHeight();
  }

  protected override onResize() {
    this.picture.place(0, 0, this.width, this.height);
    this.caption?.size(this.width, this.height);
  }
}
