/*
 * Draws the heavy lettering of the pictures. Importing this module registers the font as a side
 * effect, so the family name is known before `write` can run; the path is relative to the working
 * directory. `lettering` holds ready-made styles that callers hand to `write`.
 */
import { GlobalFonts } from "@napi-rs/canvas";
import type { Pen } from "./brush.ts";
import { thin } from "./brush.ts";

const folder = "node_modules/@fontsource/noto-sans-sc/files/noto-sans-sc-";
// Both files share one family name, so a text may mix Chinese and Latin letters.
for (const part of ["chinese-simplified", "latin"]) {
  GlobalFonts.registerFromPath(`${folder}${part}-900-normal.woff2`, "Heavy");
}

export interface Lettering {
  /** From the top of the letters to their foot. */
  colors: readonly string[];
  edge: string;
  /** Width of the dark edge as a share of the size. */
  weight?: number;
}

export const lettering = {
  gold: { colors: ["#fffbe0", "#ffd766", "#e08a25"], edge: "#4a2308" },
  white: { colors: ["#ffffff", "#f3f7f8", "#c3d8de"], edge: "#12313b" },
  red: { colors: ["#ffe3c4", "#ff7a55", "#d02f2a"], edge: "#45100c" },
  green: { colors: ["#f1ffd8", "#97e57a", "#3a9a52"], edge: "#0d3a1f" },
  blue: { colors: ["#f0feff", "#8fdcee", "#3182ad"], edge: "#0b2a40" },
  violet: { colors: ["#fbefff", "#cf9cf2", "#7c46b5"], edge: "#2a1245" },
} satisfies Record<string, Lettering>;

export type LetteringName = keyof typeof lettering;

/** Letters with a dark edge and a metal face, centred on a point. */
export function write(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  { colors, edge, weight = 0.2 }: Lettering,
) {
  pen.save();
  pen.font = `${size}px Heavy`;
  pen.textAlign = "center";
  pen.textBaseline = "alphabetic";
  pen.lineJoin = "round";
  // Puts the middle of the letters, not their baseline, near `y`: size 100 at y 50 has its foot at
  // 86.
  const foot = y + size * 0.36;
  pen.strokeStyle = thin(edge, 0.45);
  // The stroke is centred on the outline and the face covers its inner half: size 50 at 0.2
  // strokes 10 wide, and about 5 stay visible.
  pen.lineWidth = size * weight;
  pen.strokeText(text, x, foot + size * 0.06);
  pen.strokeStyle = edge;
  pen.strokeText(text, x, foot);
  const face = pen.createLinearGradient(0, foot - size * 0.86, 0, foot + size * 0.08);
  // Three colours land at 0, 0.5 and 1. A style needs at least two, or this divides by zero.
  for (const [i, color] of colors.entries()) face.addColorStop(i / (colors.length - 1), color);
  pen.fillStyle = face;
  pen.fillText(text, x, foot);
  pen.restore();
}
