/*
 * Writes a value as a line of sprites, each showing one cell cut from a picture. A loaded picture
 * or a new sheet leads through measureCells to write, while a new value goes to write directly.
 * Skin, sheet and value may therefore be set in any order: until picture and sheet are both there,
 * the cell size is 0 and nothing is drawn. The number of sprites then decides the measured size
 * and the places in onResize.
 */
import type { Texture } from "pixi.js";
import { Sprite } from "pixi.js";
import type { LoadRequest } from "../Loader.ts";
import { loader } from "../Loader.ts";
import { Box } from "./Box.ts";
import type { Align } from "./Label.ts";
import { partOf } from "./partOf.ts";

/** Text whose signs are cut from a picture of equal cells. */
export class FontClip extends Box {
  private path = "";
  private rows: string[][] = [];
  private shown = "";
  private gap = 0;
  private vertical = false;
  private alignment: Align = "left";
  private picture?: Texture;
  private request?: LoadRequest;
  private readonly signs: Sprite[] = [];
  private cellWidth = 0;
  private cellHeight = 0;

  get value(): string {
    return this.shown;
  }
  set value(value: string | number) {
    // Null and undefined become an empty text, which clears the clip.
    const next = String(value ?? "");
    if (next === this.shown) return;
    this.shown = next;
    this.write();
  }

  get skin(): string {
    return this.path;
  }
  set skin(path: string) {
    // A request begun after onDestroy would have nobody left to cancel it.
    if (this.destroyed) return;
    this.path = path;
    // Has to be read before the next assignment, or the cancel below would hit the new request.
    const before = this.request;
    const show = (texture?: Texture) => {
      this.picture = texture;
      this.measureCells();
    };
    this.request = loader.load<Texture>(path, show, { untilCancelled: true });
    before?.cancel();
  }

  /** The signs of the picture, row by row with a space between rows. */
  get sheet(): string {
    return this.rows.map((row) => row.join("")).join(" ");
  }
  set sheet(sheet: string) {
    // Spreading splits by code points, as the loop in write does, so a sign of two UTF-16 units
    // stays whole. A space can't be a sign, since it ends a row.
    this.rows = sheet.split(" ").map((row) => [...row]);
    this.measureCells();
  }

  /** Pixels between signs. */
  get spaceX(): number {
    return this.gap;
  }
  set spaceX(gap: number) {
    this.gap = gap;
    this.contentChanged();
  }
  /** "vertical" writes the signs below each other. */
  get direction(): string {
    return this.vertical ? "vertical" : "horizontal";
  }
  set direction(direction: string) {
    this.vertical = direction === "vertical";
    this.contentChanged();
  }
  /** Where the signs stand when the clip is wider than they are. */
  get align(): Align {
    return this.alignment;
  }
  set align(align: Align) {
    this.alignment = align;
    this.contentChanged();
  }

  private measureCells() {
    const { picture, rows } = this;
    // The longest row sets the columns; shorter ones leave cells unused at their right. The 0
    // covers a clip without rows, where the maximum would be -Infinity.
    const columns = Math.max(0, ...rows.map((row) => row.length));
    this.cellWidth = picture && columns > 0 ? picture.width / columns : 0;
    this.cellHeight = picture && columns > 0 ? picture.height / rows.length : 0;
    this.write();
  }

  /** Signs that the sheet lacks are left out. */
  private write() {
    if (this.destroyed) return;
    let count = 0;
    if (this.cellWidth > 0) {
      for (const sign of this.shown) {
        const texture = this.cut(sign);
        if (!texture) continue;
        // Sprites are reused by position, and the count rises only for signs that were found, so a
        // sign left out leaves no hole.
        this.signs[count] ??= this.addView(new Sprite());
        this.signs[count++].texture = texture;
      }
    }
    while (this.signs.length > count) this.signs.pop()!.destroy();
    this.contentChanged();
  }

  private cut(sign: string): Texture | undefined {
    const { rows, cellWidth: width, cellHeight: height } = this;
    for (let row = 0; row < rows.length; row++) {
      const column = rows[row].indexOf(sign);
      // The picture is there, since write cuts only when the cell width is above 0.
      if (column >= 0) return partOf(this.picture!, column * width, row * height, width, height);
    }
    return undefined;
  }

  protected override measureWidth(): number {
    const { cellWidth, gap, signs, vertical } = this;
    // There is one gap fewer than signs: three cells of 20 with a gap of 5 take 70. Without signs
    // the sum is -5, raised to 0.
    return vertical ? cellWidth : Math.max(0, signs.length * (cellWidth + gap) - gap);
  }
  protected override measureHeight(): number {
    return this.vertical ? this.signs.length * this.cellHeight : this.cellHeight;
  }

  protected override onResize() {
    const { cellWidth, cellHeight, gap, vertical, alignment } = this;
    // With 60 to spare, centred signs start at 30 and right-aligned ones at 60. Signs wider than
    // the clip start at 0 and run over its right edge.
    const spare = Math.max(0, this.width - this.measureWidth());
    const indent = alignment === "center" ? spare / 2 : alignment === "right" ? spare : 0;
    this.signs.forEach((sign, index) => {
      if (vertical) sign.position.set(indent, index * cellHeight);
      else sign.position.set(indent + index * (cellWidth + gap), 0);
    });
  }

  protected override onDestroy() {
    this.request?.cancel();
  }
}
