import { Rank } from "../Node.ts";
import { Box } from "./Box.ts";
import { Label } from "./Label.ts";
import { Skin } from "./Skin.ts";

/** Where a text field of the page lies over the canvas. The display sets it; without one the value is all there is. */
export interface FieldHost {
  /** Lays a real field over the node and hands back how to take it away. */
  edit(input: TextInput): () => void;
}

export const fields: { host?: FieldHost } = {};

const ENTER = 13;

/**
 * Text that the player types. While it has the focus a real field of the page lies over it, so that Chinese input and
 * phone keyboards work. Tells *input*, *focus*, *blur* and *enter*.
 */
export class TextInput extends Box {
  maxChars = 0;
  /** "password" shows dots, "number" takes digits only. */
  type: "text" | "password" | "number" = "text";
  multiline = false;
  editable = true;
  promptColor = "#888888";

  private readonly ground = new Skin(this);
  private readonly shown = this.addView(new Label(), Rank.text);
  private content = "";
  private hint = "";
  private ink = "#000000";
  private margin = [4, 8, 4, 8];
  private stopEditing?: () => void;

  constructor() {
    super();
    this.on("click", this.focus, this);
    this.shown.valign = "middle";
    this.shown.overflow = "hidden";
  }

  get text(): string {
    return this.content;
  }
  set text(text: string) {
    this.content = this.allowed(String(text ?? ""));
    this.refresh();
  }

  /** What of a text may stand here. */
  allowed(text: string): string {
    let next = this.multiline ? text : text.replace(/[\r\n]+/g, " ");
    if (this.type === "number") next = next.replace(/[^\d]/g, "");
    return this.maxChars > 0 ? [...next].slice(0, this.maxChars).join("") : next;
  }

  /** Shown in grey while nothing is typed. */
  get prompt(): string {
    return this.hint;
  }
  set prompt(prompt: string) {
    this.hint = prompt;
    this.refresh();
  }

  get color(): string {
    return this.ink;
  }
  set color(color: string) {
    this.ink = color;
    this.refresh();
  }
  get fontSize(): number {
    return this.shown.fontSize;
  }
  set fontSize(size: number) {
    this.shown.fontSize = size;
  }
  set align(align: "left" | "center" | "right") {
    this.shown.align = align;
  }
  set bold(bold: boolean) {
    this.shown.bold = bold;
  }
  set skin(path: string) {
    this.ground.skin = path;
  }
  set sizeGrid(grid: string) {
    this.ground.sizeGrid = grid;
  }
  /** "top,right,bottom,left" */
  set padding(padding: string) {
    this.margin = padding.split(",").map(Number);
    this.onResize();
  }
  get paddings(): readonly number[] {
    return this.margin;
  }

  get isFocused(): boolean {
    return this.stopEditing !== undefined;
  }

  focus() {
    if (!this.editable || this.isFocused || !this.displayed) return;
    this.stopEditing = fields.host?.edit(this) ?? (() => {});
    this.shown.visible = fields.host === undefined;
    this.emit("focus" as never);
  }

  blur() {
    if (!this.stopEditing) return;
    const stop = this.stopEditing;
    this.stopEditing = undefined;
    stop();
    if (this.destroyed) return;
    this.shown.visible = true;
    this.refresh();
    this.emit("blur" as never);
  }

  /** What the player has typed so far, from the field or a test. */
  typed(text: string) {
    this.content = this.allowed(text);
    this.refresh();
    this.emit("input" as never);
  }

  /** The player has pressed a key in the field. */
  keyed(code: number) {
    if (code === ENTER) this.emit("enter" as never);
  }

  private refresh() {
    const hasText = this.content !== "";
    this.shown.color = hasText ? this.ink : this.promptColor;
    this.shown.text = hasText
      ? this.type === "password"
        ? "●".repeat([...this.content].length)
        : this.content
      : this.hint;
  }

  protected override measureWidth(): number {
    return this.ground.naturalWidth || 120;
  }
  protected override measureHeight(): number {
    return this.ground.naturalHeight || 32;
  }

  protected override onResize() {
    this.ground.place(0, 0, this.width, this.height);
    const [top, right, bottom, left] = this.margin;
    this.shown.pos(left, top);
    this.shown.valign = this.multiline ? "top" : "middle";
    this.shown.wordWrap = this.multiline;
    this.shown.size(this.width - left - right, this.height - top - bottom);
  }

  protected override onDisable() {
    this.blur();
  }
}
