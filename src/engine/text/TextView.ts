import { CanvasSource, DOMAdapter, Sprite, Texture } from "pixi.js";
import { loader } from "../Loader.ts";
import type { TextLayout } from "./layoutText.ts";
import { fontOf } from "./layoutText.ts";

/** Points that one pixel of the game has on the screen; the display sets it. */
export const sharpness = { scale: 1 };

export interface Outline {
  width: number;
  color: string;
}

/** How many texts stand in graphics memory, for those who look for leaks. */
export let paintedTexts = 0;

/**
 * The picture of a laid-out text. It is painted when it is about to be seen for the first time, so hidden and replaced
 * texts cost nothing.
 */
export class TextView extends Sprite {
  private layout?: TextLayout;
  private align = 0;
  private outline?: Outline;
  private stale = false;
  private picture: Texture = Texture.EMPTY;

  constructor() {
    super(Texture.EMPTY);
  }

  /** `align` is 0 for left, 0.5 for centre and 1 for right. */
  show(layout: TextLayout, align: number, outline?: Outline) {
    this.layout = layout;
    this.align = align;
    this.outline = outline;
    this.repaint();
  }

  repaint() {
    this.stale = true;
    this.onViewUpdate();
  }

  /** The picture that the renderer asks for, painted by now if it will be seen. */
  current(): Texture {
    if (this.stale && this.globalDisplayStatus === 7 && this.layout) this.paint(this.layout);
    return this.picture;
  }

  private paint({ lines, width, height }: TextLayout) {
    this.stale = false;
    if (width === 0 || height === 0) return this.replace(Texture.EMPTY);
    const margin = (this.outline?.width ?? 0) + 2;
    const { scale } = sharpness;
    const canvas = DOMAdapter.get().createCanvas(
      Math.ceil((width + margin * 2) * scale),
      Math.ceil((height + margin * 2) * scale),
    );
    const pen = canvas.getContext("2d") as CanvasRenderingContext2D;
    pen.scale(scale, scale);
    pen.translate(margin, margin);
    pen.lineJoin = "round";
    for (const line of lines) {
      const indent = (width - line.width) * this.align;
      for (const { run, text, x, width: wide } of line.pieces) {
        const left = indent + x;
        if ("picture" in run) {
          this.paintPicture(pen, run.picture, left, line.y + (line.height - run.height) / 2, run.width, run.height);
          continue;
        }
        const base = line.y + line.baseline;
        pen.font = fontOf(run.style);
        if (this.outline) {
          pen.strokeStyle = this.outline.color;
          pen.lineWidth = this.outline.width * 2;
          pen.strokeText(text, left, base);
        }
        pen.fillStyle = run.style.color;
        pen.fillText(text, left, base);
        if (run.style.underline)
          pen.fillRect(left, base + run.style.size * 0.12, wide, Math.max(1, run.style.size / 16));
      }
    }
    const source = new CanvasSource({ resource: canvas as HTMLCanvasElement, resolution: scale });
    this.replace(new Texture({ source }));
    paintedTexts++;
    this.pivot.set(margin);
  }

  private paintPicture(
    pen: CanvasRenderingContext2D,
    path: string,
    x: number,
    y: number,
    width: number,
    height: number,
  ) {
    const texture = loader.get<Texture>(path);
    if (!texture) {
      loader.load(path, (loaded) => loaded && !this.destroyed && this.repaint());
      return;
    }
    const { frame, source } = texture;
    const dots = source.resolution;
    pen.drawImage(
      source.resource,
      frame.x * dots,
      frame.y * dots,
      frame.width * dots,
      frame.height * dots,
      x,
      y,
      width,
      height,
    );
  }

  private replace(texture: Texture) {
    if (this.picture !== Texture.EMPTY) {
      this.picture.destroy(true);
      paintedTexts--;
    }
    this.picture = texture;
    this._boundsDirty = true;
  }

  override destroy() {
    super.destroy();
    this.replace(Texture.EMPTY);
    this.stale = false;
  }
}

// The renderer reads this property of every sprite that it is about to draw, and of no other.
Object.defineProperty(TextView.prototype, "_texture", {
  get(this: TextView) {
    return this.current();
  },
  set() {},
});
