import type { SKRSContext2D } from "@napi-rs/canvas";
import type { Shape } from "./shapes.ts";

export type Pen = SKRSContext2D;

/** One colour, or colours that fade from the top of the shape to its bottom. */
export type Paint = string | readonly string[];

function paintOf(pen: Pen, shape: Shape, paint: Paint) {
  if (typeof paint === "string") return paint;
  const [, top, , bottom] = shape.getBounds();
  const fade = pen.createLinearGradient(0, top, 0, bottom);
  for (const [i, color] of paint.entries()) fade.addColorStop(i / (paint.length - 1), color);
  return fade;
}

export function fill(pen: Pen, shape: Shape, paint: Paint) {
  pen.fillStyle = paintOf(pen, shape, paint);
  pen.fill(shape);
}

export function line(pen: Pen, shape: Shape, width: number, paint: Paint) {
  pen.strokeStyle = paintOf(pen, shape, paint);
  pen.lineWidth = width;
  pen.lineJoin = pen.lineCap = "round";
  pen.stroke(shape);
}

/** Draws only within `shape`. */
export function inside(pen: Pen, shape: Shape, draw: () => void) {
  pen.save();
  pen.clip(shape);
  draw();
  pen.restore();
}

interface Turn {
  /** Degrees. */
  turn?: number;
  scale?: number;
  scaleY?: number;
}

/** Draws with another zero point, and turned and scaled about it. */
export function moved(pen: Pen, x: number, y: number, { turn = 0, scale = 1, scaleY = scale }: Turn, draw: () => void) {
  pen.save();
  pen.translate(x, y);
  pen.rotate((turn * Math.PI) / 180);
  pen.scale(scale, scaleY);
  draw();
  pen.restore();
}

/** Draws through a blur. */
export function blurred(pen: Pen, radius: number, draw: () => void) {
  const { a, b } = pen.getTransform();
  pen.save();
  pen.filter = `blur(${radius * Math.hypot(a, b)}px)`;
  draw();
  pen.restore();
}

/** Soft shadow or light around `shape`, which itself is not drawn. */
export function halo(pen: Pen, shape: Shape, color: string, blur: number, x = 0, y = 0) {
  blurred(pen, blur, () => {
    pen.translate(x, y);
    fill(pen, shape, color);
  });
}

/** Soft shadow or light along the inner edge of `shape`; it comes from the side that it is moved away from. */
export function innerHalo(pen: Pen, shape: Shape, color: string, blur: number, x = 0, y = 0) {
  inside(pen, shape, () =>
    blurred(pen, blur, () => {
      pen.translate(x, y);
      pen.strokeStyle = color;
      pen.lineWidth = blur * 1.3 + Math.hypot(x, y);
      pen.stroke(shape);
    }),
  );
}

const alphaOf = (color: string) => (color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1);

/** A round light that fades out softly; `center` is the share of the radius that is fully lit. */
export function spot(pen: Pen, x: number, y: number, radius: number, color: string, center = 0) {
  const alpha = alphaOf(color);
  const light = pen.createRadialGradient(x, y, radius * center, x, y, radius);
  for (const way of [0, 0.2, 0.4, 0.6, 0.8, 1]) light.addColorStop(way, thin(color, alpha * (1 - way) ** 1.7));
  pen.fillStyle = light;
  pen.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A band that fades out towards both ends; its middle, from one share of the width to another, is even. */
export function band(
  pen: Pen,
  [x, y, width, height]: [number, number, number, number],
  color: string,
  [from, to] = [0.3, 0.7],
) {
  const fade = pen.createLinearGradient(x, 0, x + width, 0);
  const alpha = alphaOf(color);
  for (const way of [0, 0.25, 0.5, 0.75, 1]) {
    const softly = thin(color, alpha * way * way * (3 - 2 * way));
    fade.addColorStop(way * from, softly);
    fade.addColorStop(1 - way * (1 - to), softly);
  }
  pen.fillStyle = fade;
  pen.fillRect(x, y, width, height);
}

/** The same colour, fully transparent, so that fades don't turn grey. */
export const clear = (color: string) => `${color.slice(0, 7)}00`;

/** `color` with an alpha of 0 to 1. */
export const thin = (color: string, alpha: number) =>
  color.slice(0, 7) +
  Math.round(alpha * 255)
    .toString(16)
    .padStart(2, "0");

/** Mixes two colours; `share` 0 is the first. */
export function mix(from: string, to: string, share: number): string {
  const part = (at: number) => {
    const a = Number.parseInt(from.slice(at, at + 2), 16);
    const b = Number.parseInt(to.slice(at, at + 2), 16);
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${part(1)}${part(3)}${part(5)}`;
}

export const lighter = (color: string, share: number) => mix(color, "#ffffff", share);
export const darker = (color: string, share: number) => mix(color, "#0b1f28", share);
