import type { Run, TextLayout } from "../text/layoutText.ts";
import { layoutText } from "../text/layoutText.ts";
import { readMarkup } from "../text/readMarkup.ts";
import { TextView } from "../text/TextView.ts";
import { Box } from "./Box.ts";

const SHARES = { left: 0, center: 0.5, right: 1 } as const;

/** How text without markup of its own looks. Changing it lays the text out anew. */
export interface HtmlStyle {
  font?: string;
  fontSize: number;
  color: string;
  bold: boolean;
  align: "left" | "center" | "right";
  leading: number;
  width?: number;
  wordWrap: boolean;
  stroke: number;
  strokeColor: string;
}

/**
 * Text with a little markup: span, font, p, b and br, colours, sizes and pictures. Anything else is shown as nothing.
 * What players have typed goes in through `plainText`, which knows no markup.
 */
export class HtmlText extends Box {
  private readonly view = this.addView(new TextView());
  private markup = "";
  private runs: Run[] = [];
  private laidOut?: TextLayout;
  private look: HtmlStyle = {
    fontSize: 20,
    color: "#000000",
    bold: false,
    align: "left",
    leading: 0,
    wordWrap: true,
    stroke: 0,
    strokeColor: "#000000",
  };

  /** Setting a member takes effect at once. */
  readonly style: HtmlStyle = new Proxy(this.look, {
    set: (look, key, value) => {
      Reflect.set(look, key, value);
      this.readAgain();
      return true;
    },
  });

  get innerHTML(): string {
    return this.markup;
  }
  set innerHTML(markup: string) {
    this.markup = String(markup ?? "");
    this.readAgain();
  }

  /** Shows the text as it stands, signs like "<" included. */
  set plainText(text: string) {
    this.markup = escapeMarkup(text);
    this.readAgain();
  }

  /** Adds a picture behind the text. */
  appendImage(path: string, width: number, height: number) {
    this.innerHTML += `<img src="${escapeMarkup(path)}" width="${width}" height="${height}"/>`;
  }

  get contentWidth(): number {
    return this.layout.width;
  }
  get contentHeight(): number {
    return this.layout.height;
  }

  // What scenes set directly.
  set text(text: string) {
    this.innerHTML = text;
  }
  set font(font: string) {
    this.style.font = font;
  }
  set fontSize(size: number) {
    this.style.fontSize = size;
  }
  set color(color: string) {
    this.style.color = color;
  }
  set bold(bold: boolean) {
    this.style.bold = bold;
  }
  set align(align: HtmlStyle["align"]) {
    this.style.align = align;
  }
  set leading(leading: number) {
    this.style.leading = leading;
  }
  set wordWrap(wraps: boolean) {
    this.style.wordWrap = wraps;
  }
  set stroke(width: number) {
    this.style.stroke = width;
  }
  set strokeColor(color: string) {
    this.style.strokeColor = color;
  }

  private readAgain() {
    const { fontSize: size, color, bold } = this.look;
    this.runs = readMarkup(this.markup, { size, color, bold });
    this.laidOut = undefined;
    this.sizeChanged();
  }

  private get layout(): TextLayout {
    const { width = this.hasOwnWidth ? this.width : undefined, wordWrap, leading } = this.look;
    return (this.laidOut ??= layoutText(this.runs, wordWrap ? width : undefined, leading));
  }

  protected override measureWidth(): number {
    return this.look.width ?? this.layout.width;
  }
  protected override measureHeight(): number {
    return this.layout.height;
  }

  protected override onResize() {
    this.laidOut = undefined;
    const { layout, view, look } = this;
    const share = SHARES[look.align] ?? 0;
    view.show(layout, share, look.stroke > 0 ? { width: look.stroke, color: look.strokeColor } : undefined);
    view.x = (this.width - layout.width) * share;
  }
}

const ESCAPES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;", "'": "&#39;" };

/** Makes a text that players have typed safe to stand inside markup. */
export const escapeMarkup = (text: string): string => text.replace(/[&<>"']/g, (sign) => ESCAPES[sign]);
