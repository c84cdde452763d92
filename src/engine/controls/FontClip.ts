import { Rectangle, Sprite, Texture } from "pixi.js";
import type { LoadRequest } from "../Loader.ts";
import { loader } from "../Loader.ts";
import { Box } from "./Box.ts";

/** Text whose signs are cut from a picture of equal cells. */
export class FontClip extends Box {
  /** Pixels between signs. */
  private gap = 0;
  private path = "";
  private rows: string[] = [];
  private shown = "";
  private picture?: Texture;
  private request?: LoadRequest;
  private signs: Sprite[] = [];
  private vertical = false;
  private alignment = "left";

  get skin(): string {
    return this.path;
  }
  set skin(path: string) {
    this.path = path;
    this.request?.cancel();
    this.request = loader.load<Texture>(path, (texture) => {
      if (this.destroyed) return;
      this.picture = texture;
      this.rebuild();
    });
  }

  /** The signs of the picture, row by row with a space between rows. */
  get sheet(): string {
    return this.rows.join(" ");
  }
  set sheet(sheet: string) {
    this.rows = sheet.split(" ");
    this.rebuild();
  }

  get value(): string {
    return this.shown;
  }
  set value(value: string | number) {
    const next = String(value ?? "");
    if (next === this.shown) return;
    this.shown = next;
    this.rebuild();
  }

  set spaceX(gap: number) {
    this.gap = gap;
    this.rebuild();
  }
  /** "vertical" writes the signs below each other. */
  set direction(direction: string) {
    this.vertical = direction === "vertical";
    this.rebuild();
  }
  /** Where the signs stand when the clip is wider than they are. */
  set align(align: string) {
    this.alignment = align;
    this.rebuild();
  }

  private cell(): { width: number; height: number } {
    const { picture, rows } = this;
    if (!picture || rows.length === 0) return { width: 0, height: 0 };
    return {
      width: picture.width / Math.max(...rows.map((row) => [...row].length)),
      height: picture.height / rows.length,
    };
  }

  private cut(sign: string): Texture | undefined {
    const { width, height } = this.cell();
    const { frame, source } = this.picture!;
    for (let row = 0; row < this.rows.length; row++) {
      const column = [...this.rows[row]].indexOf(sign);
      if (column < 0) continue;
      return new Texture({
        source,
        frame: new Rectangle(frame.x + column * width, frame.y + row * height, width, height),
      });
    }
    return undefined;
  }

  private rebuild() {
    if (this.picture) {
      const textures = [...this.shown].map((sign) => this.cut(sign)).filter((texture) => texture !== undefined);
      while (this.signs.length > textures.length) this.signs.pop()!.destroy();
      textures.forEach((texture, index) => {
        this.signs[index] ??= this.addView(new Sprite());
        this.signs[index].texture = texture;
      });
    }
    this.sizeChanged();
  }

  protected override measureWidth(): number {
    const { width } = this.cell();
    return this.vertical ? width : Math.max(0, this.signs.length * (width + this.gap) - this.gap);
  }
  protected override measureHeight(): number {
    const { height } = this.cell();
    return this.vertical ? this.signs.length * height : height;
  }

  protected override onResize() {
    const { width, height } = this.cell();
    const share = this.alignment === "center" ? 0.5 : this.alignment === "right" ? 1 : 0;
    const indent = Math.max(0, this.width - this.measureWidth()) * share;
    this.signs.forEach((sign, index) => {
      if (this.vertical) sign.position.set(0, index * height);
      else sign.position.set(indent + index * (width + this.gap), 0);
    });
  }

  protected override onDestroy() {
    this.request?.cancel();
  }
}
