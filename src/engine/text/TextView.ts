import type { Renderer } from "pixi.js";
import { BatchableSprite, Texture, ViewContainer } from "pixi.js";
import { sharpness } from "../draw/renderer.ts";
import { loader } from "../Loader.ts";
import type { TextLayout } from "./layoutText.ts";
import type { Outline } from "./paintText.ts";
import { paintText } from "./paintText.ts";
import { forgetSigns, signsOf } from "./signs.ts";
import { isNumber, textWidth } from "./textWidth.ts";
import { returnTexture, textureOf, workCanvas } from "./workCanvas.ts";

/** A laid-out text and where it stands in its node. */
export interface ShownText {
  layout: TextLayout;
  x: number;
  y: number;
  scale: number;
  /** 0 for left, 0.5 for centre, 1 for right. */
  align: number;
  outline?: Outline;
}

/** The rectangles of a text that are batched. */
class Quads {
  readonly all: BatchableSprite[] = [];

  destroy() {
    for (const quad of this.all) quad.destroy();
  }
}

/** Texts that show a texture. */
const painted = new Set<TextView>();

/** Room for outlines and for letters that reach over their box. */
const MARGIN = 2;

/** Of a texture, in pixels. Longer texts are painted less sharp. */
const LONGEST_SIDE = 4096;

/** What PixiJS calls a view that is shown with all its parents. */
export const VISIBLE = 7;

/**
 * Draws the text of a node. `compose` lays it out, which happens when the text is about to be seen and not before, so
 * that hidden texts and all changes between two frames cost nothing.
 */
export class TextView extends ViewContainer {
  /** Of the render pipe in textPipe.ts. */
  override readonly renderPipeId = "laidOutText";
  override readonly batched = true;
  /** Numbers are put together from signs that all numbers of this look share, so that a new one paints nothing. */
  hasReadySigns = false;
  private composed?: ShownText;
  /** What the texture shows. */
  private shown?: ShownText;
  private texture?: Texture;

  constructor(private readonly compose: () => ShownText) {
    super({});
    this.onViewUpdate();
  }

  /** To be called when the text, its look or its place is another. */
  changed() {
    if (!this.composed) return;
    this.composed = undefined;
    this.onViewUpdate();
    (this as any)._onUpdate();
  }

  repaint() {
    this.shown = undefined;
    this.onViewUpdate();
  }

  private get text(): ShownText {
    return (this.composed ??= this.compose());
  }

  override updateLocalTransform() {
    // Coming into sight brings the renderer here again.
    if (this.parent && this.parent.globalDisplayStatus < VISIBLE) return;
    const { x, y, scale } = this.text;
    this.localTransform.set(scale, 0, 0, scale, x, y);
  }

  protected override updateBounds() {
    const { width, height } = this.text.layout;
    this._bounds.set(0, 0, width, height);
  }

  /** One with a picture of the whole text, or two for each sign of a number. */
  quadsFor(renderer: Renderer): BatchableSprite[] {
    const quads = this._gpuData as Record<number, Quads>;
    return (quads[renderer.uid] ??= new Quads()).all;
  }

  private place(renderer: Renderer, at: number, texture: Texture, x: number, y: number) {
    const quads = this.quadsFor(renderer);
    quads[at] ??= Object.assign(new BatchableSprite(), {
      renderable: this,
      transform: this.groupTransform,
      bounds: { minX: 0, minY: 0, maxX: 0, maxY: 0 },
    });
    const quad = quads[at];
    quad.texture = texture;
    // On coarse screens small signs blur between two pixels.
    quad.roundPixels = renderer.resolution === 1 ? 1 : 0;
    Object.assign(quad.bounds, { minX: x, minY: y, maxX: x + texture.frame.width, maxY: y + texture.frame.height });
  }

  /** Brings textures and rectangles up to date. */
  paint(renderer: Renderer) {
    const { text, shown } = this;
    if (shown?.layout === text.layout && shown.align === text.align && shown.outline === text.outline) return;
    this.shown = text;
    if (this.hasReadySigns && this.write(renderer, text)) return;
    const quads = this.quadsFor(renderer);
    if (quads.length > 1) quads.length = 1;
    this.paintWhole(renderer, text);
  }

  /** Answers whether the text is a number. */
  private write(renderer: Renderer, { layout, outline }: ShownText): boolean {
    const [piece, ...others] = layout.lines.flatMap(({ pieces }) => pieces);
    if (!piece || others.length > 0 || !isNumber(piece.text)) return false;
    const { style } = piece.run;
    const { signs, margin } = signsOf(renderer, style, outline);
    this.release();
    painted.add(this);
    const quads = this.quadsFor(renderer);
    let at = 0;
    for (const layer of ["outline", "face"] as const) {
      let x = piece.x - margin;
      for (const sign of piece.text) {
        const texture = signs.get(sign)?.[layer];
        if (texture) this.place(renderer, at++, texture, x, -margin);
        x += textWidth(sign, style);
      }
    }
    // A shorter number leaves the batch as it is.
    for (; at < quads.length; at++) {
      quads[at].texture = quads[0].texture;
      Object.assign(quads[at].bounds, { minX: 0, maxX: 0 });
    }
    return true;
  }

  private paintWhole(renderer: Renderer, { layout, align, outline }: ShownText) {
    if (layout.width === 0 || layout.height === 0) {
      this.release();
      this.place(renderer, 0, Texture.EMPTY, 0, 0);
      return;
    }
    const margin = MARGIN + (outline?.width ?? 0);
    const scale = Math.min(sharpness, LONGEST_SIDE / (Math.max(layout.width, layout.height) + margin * 2));
    const [width, height] = [layout.width, layout.height].map((side) => Math.ceil((side + margin * 2) * scale) / scale);
    const { canvas, pen } = workCanvas(width * scale, height * scale);
    pen.setTransform(scale, 0, 0, scale, margin * scale, margin * scale);
    paintText(pen, layout, align, outline, (path) => this.awaitPicture(path));
    this.place(renderer, 0, this.upload(renderer, canvas, width, height, scale), -margin, -margin);
  }

  private upload(renderer: Renderer, canvas: HTMLCanvasElement, width: number, height: number, scale: number): Texture {
    const { texture } = this;
    const source = texture?.source;
    // A counter keeps its texture, and so the screen around it need not be put together anew.
    if (source?.resolution === scale && source.pixelWidth === canvas.width && source.pixelHeight === canvas.height) {
      texture!.frame.width = width;
      texture!.frame.height = height;
      texture!.updateUvs();
      source.resource = canvas;
      source.emit("update", source);
      // After a loss of the graphics context nobody hears the update.
      renderer.texture.initSource(source);
      return texture!;
    }
    this.release();
    painted.add(this);
    this.texture = textureOf(renderer, canvas, width * scale, height * scale, scale);
    return this.texture;
  }

  private awaitPicture(path: string) {
    loader.load(path, (picture) => {
      // It may be there at once, while this text is still being painted.
      if (picture) queueMicrotask(() => this.destroyed || this.repaint());
    });
  }

  private release() {
    painted.delete(this);
    if (this.texture) returnTexture(this.texture);
    this.texture = undefined;
  }

  override destroy() {
    super.destroy();
    this.release();
  }
}

/** For another sharpness, or when the textures are gone with the graphics context. */
export function repaintAll() {
  forgetSigns();
  for (const text of painted) text.repaint();
}
