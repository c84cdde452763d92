import type { Run } from "../text/layoutText.ts";
import { readMarkup } from "../text/readMarkup.ts";
import type { TextStyle } from "../text/textWidth.ts";
import { Label } from "./Label.ts";

/** How text without markup of its own looks. `width` is where its lines are broken. */
export type HtmlStyle = Pick<
  Label,
  "font" | "fontSize" | "color" | "bold" | "align" | "leading" | "width" | "wordWrap" | "stroke" | "strokeColor"
>;

/**
 * Text with a little markup: span, font, p, b, u and br, colours, sizes and pictures. Any other tag is left out. What
 * players have typed goes in through `plainText`, or through `escapeMarkup` into a larger text.
 */
export class HtmlText extends Label {
  constructor() {
    super();
    this.wordWrap = true;
  }

  get innerHTML(): string {
    return this.text;
  }
  set innerHTML(markup: string) {
    this.text = markup;
  }

  /** Shows the text as it stands, signs like "<" included. */
  set plainText(text: string) {
    this.text = escapeMarkup(text);
  }

  /** Adds a picture behind the text. */
  appendImage(path: string, width: number, height: number) {
    this.innerHTML += `<img src="${escapeMarkup(path)}" width="${width}" height="${height}"/>`;
  }

  /** Size of the laid-out text. */
  override get contentWidth(): number {
    return super.contentWidth;
  }
  override get contentHeight(): number {
    return super.contentHeight;
  }

  /** The node's own look, under the name that markup gives it. */
  get style(): HtmlStyle {
    return this;
  }

  protected override readRuns(markup: string, style: TextStyle): Run[] {
    return readMarkup(markup, style);
  }
}

const ESCAPES: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;",
  // With an "n" behind it, it would break the line.
  "\\": "&#92;",
};

/** Makes a text that players have typed safe to stand inside markup. */
export const escapeMarkup = (text: string): string => text.replace(/[&<>"'\\]/g, (sign) => ESCAPES[sign]);
