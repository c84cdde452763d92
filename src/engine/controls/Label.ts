/*
 * Shows one string in a box that hugs its text or has a size of its own. Setters that touch the
 * text store the value, then call `textChanged` where the size may differ, `repaint` where only
 * the look does, or tell the view alone where the layout stays good. The layout is made when
 * something reads it and kept in `laidOut` until it is dropped. `compose` adds place, scale and
 * outline to it for the view, and the sizes that the scroll box asks for are the same layout plus
 * padding.
 */
import type { Container } from "pixi.js";
import { Rank } from "../Node.ts";
import { layoutLegibly } from "../text/layoutLegibly.ts";
import type { Run, TextLayout } from "../text/layoutText.ts";
import type { Outline } from "../text/paintText.ts";
import type { ShownText } from "../text/TextView.ts";
import { TextView } from "../text/TextView.ts";
import type { TextStyle } from "../text/textWidth.ts";
import { ScrollBox } from "./ScrollBox.ts";

/**
 * Part of the spare room that goes before the text: 120 pixels of text centred in 200 begin at 80
 * * 0.5 = 40.
 */
const SHARES = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

export type Align = "left" | "center" | "right";
export type Valign = "top" | "middle" | "bottom";
export type Overflow = "visible" | "hidden" | "scroll" | "shrink";

/**
 * Labels share this array until they get a padding; the setter puts a new array in its place and
 * never writes into it.
 */
const NO_PADDING = [0, 0, 0, 0];

/** Plain text. Its size is right as soon as the text is set. */
export class Label extends ScrollBox {
  private readonly view = this.addView(new TextView(() => this.compose()), Rank.text);
  private content = "";
  private letters: TextStyle = { size: 20, color: "#000000" };
  private outline?: Outline;
  private horizontal: Align = "left";
  private vertical: Valign = "top";
  private spacing = 0;
  private wraps = false;
  private excess: Overflow = "visible";
  private ground?: string;
  private margin = NO_PADDING;
  private laidOut?: TextLayout;

  constructor(text = "") {
    super();
    if (text) this.text = text;
  }

  get text(): string {
    return this.content;
  }
  set text(text: string | number) {
    // Null and undefined become empty text, 0 becomes "0". A backslash followed by n, as typed in
    // data, breaks the line like a real line end.
    const next = String(text ?? "").replace(/\\n|\r\n?/g, "\n");
    if (next === this.content) return;
    this.content = next;
    this.textChanged();
  }

  /** All fonts are the game's one font. */
  font = "Game";

  get fontSize(): number {
    return this.letters.size;
  }
  set fontSize(size: number) {
    // A new object each time, because the runs of an earlier layout hold the old one.
    this.letters = { ...this.letters, size };
    this.textChanged();
  }
  get color(): string {
    return this.letters.color;
  }
  set color(color: string) {
    if (color === this.letters.color) return;
    this.letters = { ...this.letters, color };
    // The size stays, but the runs in the layout carry the colour, so the layout has to go too.
    this.repaint();
  }
  get bold(): boolean {
    return this.letters.bold ?? false;
  }
  set bold(bold: boolean) {
    this.letters = { ...this.letters, bold };
    this.textChanged();
  }
  get italic(): boolean {
    return this.letters.italic ?? false;
  }
  set italic(italic: boolean) {
    this.letters = { ...this.letters, italic };
    this.textChanged();
  }
  get underline(): boolean {
    return this.letters.underline ?? false;
  }
  set underline(underline: boolean) {
    this.letters = { ...this.letters, underline };
    this.repaint();
  }

  /** For numbers that change all the time: they are put together from signs that are painted once. */
  get hasReadySigns(): boolean {
    return this.view.hasReadySigns;
  }
  set hasReadySigns(ready: boolean) {
    this.view.hasReadySigns = ready;
  }

  /** Width of the outline. */
  get stroke(): number {
    return this.outline?.width ?? 0;
  }
  set stroke(width: number) {
    this.outline = { color: this.strokeColor, width };
    this.view.changed();
  }
  get strokeColor(): string {
    return this.outline?.color ?? "#000000";
  }
  set strokeColor(color: string) {
    // With no outline yet the width is 0, which `compose` treats as none. So colour and width can
    // be set in either order.
    this.outline = { color, width: this.stroke };
    this.view.changed();
  }

  get align(): Align {
    return this.horizontal;
  }
  set align(align: Align) {
    this.horizontal = align;
    this.view.changed();
  }
  get valign(): Valign {
    return this.vertical;
  }
  set valign(valign: Valign) {
    this.vertical = valign;
    this.view.changed();
  }

  /** Pixels between lines. */
  get leading(): number {
    return this.spacing;
  }
  set leading(leading: number) {
    this.spacing = leading;
    this.textChanged();
  }
  get wordWrap(): boolean {
    return this.wraps;
  }
  set wordWrap(wraps: boolean) {
    this.wraps = wraps;
    this.textChanged();
  }

  /** What becomes of text that is larger than the label. */
  get overflow(): Overflow {
    return this.excess;
  }
  set overflow(overflow: Overflow) {
    // Stored first, because a change of `scroll` below runs `onResize`, and the next layout reads
    // it to decide whether the height is a limit.
    this.excess = overflow;
    this.clips = overflow === "hidden" || overflow === "scroll";
    this.scroll = overflow === "scroll" ? "y" : "none";
    this.view.changed();
  }

  /** Fills the label behind the text. */
  get bgColor(): string | undefined {
    return this.ground;
  }
  set bgColor(color: string | undefined) {
    this.ground = color;
    this.fill();
  }

  /** "top,right,bottom,left" */
  get padding(): string {
    return this.margin.join();
  }
  set padding(padding: string) {
    // All four numbers must be given, since they are read by their place.
    this.margin = padding.split(",").map(Number);
    this.textChanged();
  }

  /** Size of the text itself, whatever the label's. */
  get textWidth(): number {
    return this.layout.width;
  }
  get textHeight(): number {
    return this.layout.height;
  }

  /** For letters of another least size, here and in all nodes below. */
  static layOutAgain(node: Container) {
    // A label may have children of its own, so the walk goes on below it.
    if (node instanceof Label) node.textChanged();
    for (const child of node.children) Label.layOutAgain(child);
  }

  private repaint() {
    this.laidOut = undefined;
    this.view.changed();
  }

  private textChanged() {
    // The old layout is dropped before the box hears of new content, so whoever then asks for the
    // size gets the new one.
    this.repaint();
    this.contentChanged();
  }

  private get layout(): TextLayout {
    if (!this.laidOut) {
      const { content, letters, wraps, margin } = this;
      // A side without a size of its own is left open, because it is measured from this very
      // layout. A width of 200 with 10 left and right leaves 180. Scrolled text may be as high as
      // it likes.
      const room = {
        width: this.hasOwnWidth ? this.width - margin[1] - margin[3] : undefined,
        height: this.hasOwnHeight && this.excess !== "scroll" ? this.height - margin[0] - margin[2] : undefined,
      };
      this.laidOut = layoutLegibly(this.readRuns(content, letters), wraps, room, this.spacing);
    }
    return this.laidOut;
  }

  /**
   * Subclasses can cut the text into runs of different styles here. Empty text gives no runs.
   */
  protected readRuns(text: string, style: TextStyle): Run[] {
    return text ? [{ text, style }] : [];
  }

  private compose(): ShownText {
    const { layout, outline } = this;
    const [top, right, bottom, left] = this.margin;
    const width = this.width - left - right;
    const height = this.height - top - bottom;
    // Only the width shrinks text, and nothing is ever enlarged: 300 pixels in a room of 240 give
    // 0.8.
    const scale = this.excess === "shrink" && layout.width > width ? width / layout.width : 1;
    const align = SHARES[this.horizontal];
    // What is scrolled begins at the top, however it is aligned.
    const spare = Math.max(this.excess === "scroll" ? 0 : Number.NEGATIVE_INFINITY, height - layout.height * scale);
    // Outside of scrolling the spare room may be negative: text 140 high in 100, in the middle,
    // starts at -20 and stands out equally above and below.
    return {
      layout,
      align,
      scale,
      x: left + (width - layout.width * scale) * align,
      y: top + spare * SHARES[this.vertical],
      outline: outline?.width ? outline : undefined,
    };
  }

  protected override get contentWidth(): number {
    return this.layout.width + this.margin[1] + this.margin[3];
  }
  /**
   * Padding counts as content and can be scrolled through: 300 of text with 10 above and below in
   * a box of 100 scrolls by 220.
   */
  protected override get contentHeight(): number {
    return this.layout.height + this.margin[0] + this.margin[2];
  }
  protected override measureWidth(): number {
    return this.contentWidth;
  }
  protected override measureHeight(): number {
    return this.contentHeight;
  }

  protected override onResize() {
    // A label that hugs its text gave the layout no limits, so its layout holds for the new size.
    if (this.hasOwnWidth || this.hasOwnHeight) this.laidOut = undefined;
    this.view.changed();
    if (this.ground) this.fill();
    super.onResize();
  }

  private fill() {
    // Cleared even without a colour, which is how an old ground disappears.
    this.draw.clear();
    if (this.ground) this.draw.rect(0, 0, this.width, this.height, this.ground);
  }
}
