import { ease } from "../ease.ts";
import { stopTweens, tween } from "../Tween.ts";
import { Box } from "./Box.ts";
import { Label } from "./Label.ts";
import { Skin } from "./Skin.ts";

const POP_SCALE = 1.3;
const POP_MS = 100;

/** States of the skin and the caption's colours. */
enum Face {
  Up,
  Over,
  Down,
  Disabled,
}

export class Button extends Box {
  /** Runs on every press of any button. */
  static onPress: (button: Button) => void = () => {};

  /** Stays selected after a click, until the next. */
  toggle = false;

  protected readonly picture = this.addView(new Skin(() => this.pictureChanged()));
  protected caption?: Label;
  private states = 1;
  private colors: string[] = ["#000000"];
  private chosen = false;
  private isOff = false;
  private isOver = false;
  private isDown = false;
  /** Scale to go back to after the pop. */
  private rest?: { x: number; y: number };

  constructor() {
    super();
    this.on("down", this.press, this);
    this.on("up", this.release, this);
    this.on("over", this.enterOver, this);
    this.on("out", this.leaveOver, this);
    this.on("click", this.clicked, this);
  }

  get skin(): string {
    return this.picture.skin;
  }
  set skin(path: string) {
    this.picture.skin = path;
  }
  set sizeGrid(grid: string) {
    this.picture.sizeGrid = grid;
  }
  /** Pictures below each other in the skin: up and selected, or up, over and down. */
  set stateNum(states: number) {
    this.states = states;
    this.picture.stateNum = states;
    this.refresh();
  }

  override get label(): string {
    return this.caption?.text ?? "";
  }
  override set label(text: string) {
    this.text.text = text ?? "";
  }

  /** The caption as a text of its own. */
  get text(): Label {
    if (!this.caption) {
      this.caption = this.addView(new Label());
      Object.assign(this.caption, { align: "center", valign: "middle", color: this.colors[0] });
      this.onResize();
    }
    return this.caption;
  }

  set labelSize(size: number) {
    this.text.fontSize = size;
  }
  set labelBold(bold: boolean) {
    this.text.bold = bold;
  }
  set labelStroke(width: number) {
    this.text.stroke = width;
  }
  set labelStrokeColor(color: string) {
    this.text.strokeColor = color;
  }
  /** Colours of up, over, down or selected, and disabled; missing ones are as up. */
  set labelColors(colors: string) {
    this.colors = colors.split(",");
    this.refresh();
  }

  get selected(): boolean {
    return this.chosen;
  }
  set selected(selected: boolean) {
    if (this.chosen === selected) return;
    this.chosen = selected;
    this.refresh();
    this.emit("change" as never);
  }

  /** Gray and out of the pointer's reach. */
  get disabled(): boolean {
    return this.isOff;
  }
  set disabled(disabled: boolean) {
    this.isOff = disabled;
    this.gray = disabled;
    this.mouseEnabled = disabled ? false : undefined;
    this.refresh();
  }

  private get face(): Face {
    if (this.isOff) return Face.Disabled;
    if (this.chosen || this.isDown) return Face.Down;
    return this.isOver ? Face.Over : Face.Up;
  }

  private refresh() {
    const { face } = this;
    if (this.states === 2) this.picture.setState(this.chosen ? 1 : 0);
    else this.picture.setState(Math.min(face, Face.Down));
    if (this.caption) this.caption.color = this.colors[face] ?? this.colors[0];
  }

  private press() {
    this.isDown = true;
    this.refresh();
    Button.onPress(this);
    if (this.destroyed || (this.anchorX !== 0.5 && this.anchorY !== 0.5)) return;
    this.rest ??= { x: this.scaleX, y: this.scaleY };
    const { x, y } = this.rest;
    tween(this as Button, { scaleX: x * POP_SCALE, scaleY: y * POP_SCALE }, POP_MS, {
      ease: ease.quintOut,
      replace: true,
    });
  }

  private release() {
    this.isDown = false;
    this.refresh();
    if (!this.rest || this.destroyed) return;
    const { x, y } = this.rest;
    tween(this as Button, { scaleX: x, scaleY: y }, POP_MS, {
      ease: ease.quintOut,
      replace: true,
      done: () => {
        this.rest = undefined;
      },
    });
  }

  private enterOver() {
    this.isOver = true;
    this.refresh();
  }

  private leaveOver() {
    this.isOver = false;
    if (this.isDown) this.release();
    else this.refresh();
  }

  private clicked() {
    if (this.toggle) this.selected = !this.selected;
  }

  protected override onDisable() {
    this.isDown = this.isOver = false;
    if (!this.rest) return;
    stopTweens(this);
    this.scale.set(this.rest.x, this.rest.y);
    this.rest = undefined;
  }

  private pictureChanged() {
    if (this.hasOwnWidth && this.hasOwnHeight) this.onResize();
    else this.sizeChanged();
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth || this.caption?.textWidth || super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || this.caption?.textHeight || super.measureHeight();
  }

  protected override onResize() {
    this.picture.resize(this.width, this.height);
    this.caption?.size(this.width, this.height);
  }
}
