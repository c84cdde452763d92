import type { Renderer, Texture } from "pixi.js";
import { DOMAdapter, getPo2TextureFromSource, nextPow2, TexturePool } from "pixi.js";

export interface WorkCanvas {
  canvas: HTMLCanvasElement;
  pen: CanvasRenderingContext2D;
}

const canvases = new Map<string, WorkCanvas>();

/**
 * An empty canvas of at least this size, the same one for all texts of about that size: making canvases costs ten times
 * as much as painting on them.
 */
export function workCanvas(width: number, height: number): WorkCanvas {
  const wide = nextPow2(Math.ceil(width));
  const high = nextPow2(Math.ceil(height));
  const key = `${wide}x${high}`;
  let work = canvases.get(key);
  if (!work) {
    const canvas = DOMAdapter.get().createCanvas(wide, high) as HTMLCanvasElement;
    // Every text is read back at once to become a texture, which is slow from a canvas in graphics memory.
    const pen = canvas.getContext("2d", { willReadFrequently: true }) as CanvasRenderingContext2D;
    canvases.set(key, (work = { canvas, pen }));
  }
  work.pen.resetTransform();
  work.pen.clearRect(0, 0, wide, high);
  return work;
}

/** The upper left part of the canvas as a texture, of so many pixels to a point. */
export function textureOf(
  renderer: Renderer,
  canvas: HTMLCanvasElement,
  width: number,
  height: number,
  scale: number,
): Texture {
  const texture = getPo2TextureFromSource(canvas, width, height, scale);
  renderer.texture.initSource(texture.source);
  return texture;
}

/** Gives back a texture that came from here. */
export function returnTexture(texture: Texture) {
  texture.source.resource = null;
  texture.source.uploadMethodId = "unknown";
  TexturePool.returnTexture(texture);
}
