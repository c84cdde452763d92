import { Rank } from "../Node.ts";
import type { Align } from "./Label.ts";
import { Label } from "./Label.ts";
import { Skinned } from "./Skinned.ts";

/** Lends text inputs a real field of the page. Without one, as under Node, they only hold their text. */
export interface FieldHost {
  /** Lays a field over the input and hands back how to take it away. */
  edit(input: TextInput): () => void;
}

export const fields: { host?: FieldHost } = {};

const TAB = 9;
const ENTER = 13;

/** Text that the player types. Tells *input* at every change that he makes, *focus*, *blur* and *enter*. */
export class TextInput extends Skinned {
  /** 0 for any number. */
  maxChars = 0;
  /** "password" shows dots, "number" takes digits only. */
  type: "text" | "password" | "number" = "text";
  editable = true;

  private readonly shown = this.addView(new Label(), Rank.text);
  private content = "";
  private hint = "";
  private ink = "#000000";
  private hintInk = "#888888";
  private manyLines = false;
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
  set text(text: string | number) {
    this.content = this.allowed(String(text ?? ""));
    this.refresh();
  }

  focus() {
    if (!this.editable || this.isFocused || !this.isSeen) return;
    this.stopEditing = fields.host?.edit(this) ?? (() => {});
    this.shown.visible = fields.host === undefined;
    this.emit("focus");
  }

  blur() {
    const { stopEditing } = this;
    if (!stopEditing) return;
    this.stopEditing = undefined;
    stopEditing();
    if (this.destroyed) return;
    this.shown.visible = true;
    this.emit("blur");
  }

  get isFocused(): boolean {
    return this.stopEditing !== undefined;
  }

  /** Shown while nothing is typed. */
  get prompt(): string {
    return this.hint;
  }
  set prompt(prompt: string) {
    this.hint = prompt;
    this.refresh();
  }
  get promptColor(): string {
    return this.hintInk;
  }
  set promptColor(color: string) {
    this.hintInk = color;
    this.refresh();
  }
  get multiline(): boolean {
    return this.manyLines;
  }
  set multiline(multiline: boolean) {
    this.manyLines = multiline;
    this.shown.wordWrap = multiline;
    this.shown.valign = multiline ? "top" : "middle";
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
  get bold(): boolean {
    return this.shown.bold;
  }
  set bold(bold: boolean) {
    this.shown.bold = bold;
  }
  get align(): Align {
    return this.shown.align;
  }
  set align(align: Align) {
    this.shown.align = align;
  }
  /** "top,right,bottom,left" */
  get padding(): string {
    return this.margin.join();
  }
  set padding(padding: string) {
    this.margin = padding.split(",").map(Number);
    this.onResize();
  }
  get paddings(): readonly number[] {
    return this.margin;
  }

  // ---- for the page's field, and for tests in its place

  /** The player has changed the text. */
  typed(text: string) {
    this.text = text;
    this.emit("input");
  }

  /** The player has pressed a key. */
  keyed(code: number) {
    if (code === ENTER) this.emit("enter");
    if (code === TAB) this.neighbour?.focus();
  }

  /** The next input beside this one. */
  private get neighbour(): TextInput | undefined {
    const inputs = this.parent!.children.filter((node) => node instanceof TextInput);
    return inputs[inputs.indexOf(this) + 1];
  }

  /** What of a text may stand here. */
  private allowed(text: string): string {
    let next = this.multiline ? text : text.replace(/[\r\n]+/g, " ");
    if (this.type === "number") next = next.replace(/[^\d]/g, "");
    return this.maxChars > 0 ? [...next].slice(0, this.maxChars).join("") : next;
  }

  private refresh() {
    const { content, shown } = this;
    shown.color = content ? this.ink : this.hintInk;
    shown.text = this.type === "password" ? "●".repeat([...content].length) || this.hint : content || this.hint;
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth || 120;
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || 32;
  }

  protected override onResize() {
    const { width, height } = this;
    const [top, right, bottom, left] = this.margin;
    this.picture.place(0, 0, width, height);
    this.shown.pos(left, top).size(width - left - right, height - top - bottom);
  }

  protected override onDisable() {
    this.blur();
  }
}
