import type { TextLayout, TextStyle } from "../text/layoutText.ts";
import { layoutText } from "../text/layoutText.ts";
import { TextView } from "../text/TextView.ts";
import { ScrollBox } from "./ScrollBox.ts";

const SHARES = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

type Overflow = "visible" | "hidden" | "scroll" | "shrink";

/** Plain text. Its size is right as soon as the text is set. */
export class Label extends ScrollBox {
  private readonly view = this.addView(new TextView());
  private content = "";
  private style: TextStyle = { size: 20, color: "#000000" };
  private laidOut?: TextLayout;
  private outline = { width: 0, color: "#000000" };
  private alignment: "left" | "center" | "right" = "left";
  private vertical: "top" | "middle" | "bottom" = "top";
  private spacing = 0;
  private wraps = false;
  private excess: Overflow = "visible";
  private background?: string;
  private margin = [0, 0, 0, 0];

  constructor(text = "") {
    super();
    if (text) this.text = text;
  }

  get text(): string {
    return this.content;
  }
  set text(text: string | number) {
    const next = String(text ?? "").replaceAll("\\n", "\n");
    if (next === this.content) return;
    this.content = next;
    this.textChanged();
  }

  /** All fonts are the game's one font. */
  font = "Game";

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(size: number) {
    this.restyle({ size });
  }
  get color(): string {
    return this.style.color;
  }
  set color(color: string) {
    this.restyle({ color });
  }
  get bold(): boolean {
    return this.style.bold ?? false;
  }
  set bold(bold: boolean) {
    this.restyle({ bold });
  }
  get italic(): boolean {
    return this.style.italic ?? false;
  }
  set italic(italic: boolean) {
    this.restyle({ italic });
  }
  get underline(): boolean {
    return this.style.underline ?? false;
  }
  set underline(underline: boolean) {
    this.restyle({ underline });
  }

  /** Width of the outline. */
  get stroke(): number {
    return this.outline.width;
  }
  set stroke(width: number) {
    this.outline.width = width;
    this.textChanged();
  }
  get strokeColor(): string {
    return this.outline.color;
  }
  set strokeColor(color: string) {
    this.outline.color = color;
    this.textChanged();
  }

  get align(): "left" | "center" | "right" {
    return this.alignment;
  }
  set align(align: "left" | "center" | "right") {
    this.alignment = align;
    this.textChanged();
  }
  get valign(): "top" | "middle" | "bottom" {
    return this.vertical;
  }
  set valign(valign: "top" | "middle" | "bottom") {
    this.vertical = valign;
    this.textChanged();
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
    this.excess = overflow;
    this.clips = overflow === "hidden" || overflow === "scroll";
    this.scroll = overflow === "scroll" ? "y" : "none";
    this.textChanged();
  }

  /** Fills the label behind the text. */
  get bgColor(): string | undefined {
    return this.background;
  }
  set bgColor(color: string | undefined) {
    this.background = color;
    this.fill();
  }

  /** "top,right,bottom,left" */
  set padding(padding: string) {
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

  private restyle(change: Partial<TextStyle>) {
    this.style = { ...this.style, ...change };
    this.textChanged();
  }

  private get layout(): TextLayout {
    if (!this.laidOut) {
      const { content, style, wraps, margin } = this;
      const room = wraps && this.hasOwnWidth ? this.width - margin[1] - margin[3] : undefined;
      this.laidOut = layoutText(content ? [{ text: content, style }] : [], room, this.spacing);
    }
    return this.laidOut;
  }

  private textChanged() {
    this.laidOut = undefined;
    this.sizeChanged();
  }

  protected override measureWidth(): number {
    return this.layout.width + this.margin[1] + this.margin[3];
  }
  protected override measureHeight(): number {
    return this.layout.height + this.margin[0] + this.margin[2];
  }

  protected override onResize() {
    if (this.wraps) this.laidOut = undefined;
    const { layout, view, margin, alignment, vertical } = this;
    const [top, right, bottom, left] = margin;
    const width = this.width - left - right;
    const height = this.height - top - bottom;
    const scale = this.excess === "shrink" && layout.width > width ? width / layout.width : 1;
    view.show(layout, SHARES[alignment], this.outline.width > 0 ? this.outline : undefined);
    view.scale.set(scale);
    view.x = left + (width - layout.width * scale) * SHARES[alignment];
    view.y = top + Math.max(this.excess === "scroll" ? 0 : -height, height - layout.height * scale) * SHARES[vertical];
    this.contentWidth = layout.width + left + right;
    this.contentHeight = layout.height + top + bottom;
    if (this.background) this.fill();
    super.onResize();
  }

  private fill() {
    this.draw.clear();
    if (this.background) this.draw.rect(0, 0, this.width, this.height, this.background);
  }
}
