import type { SkinName } from "../theme/kit.ts";
import type { EmblemName } from "./emblems/index.ts";
import { emblems } from "./emblems/index.ts";
import { kitDrawings } from "./kit.ts";
import type { Picture, Pictures } from "./Picture.ts";
import { picture } from "./Picture.ts";
import type { Pen } from "./paint/brush.ts";
import { band, fill, innerHalo, lighter, mix, moved, spot, thin } from "./paint/brush.ts";
import { rim } from "./paint/materials.ts";
import { box, grow, oval } from "./paint/shapes.ts";
import type { LetteringName } from "./paint/text.ts";
import { lettering, write } from "./paint/text.ts";
import { palette } from "./palette.ts";

// The words in which pictures are described.

/** Draws an emblem about a point, `size` high. */
export const emblem = (pen: Pen, name: EmblemName, color: string, x: number, y: number, size: number) =>
  moved(pen, x, y, { scale: size / 68 }, () => emblems[name](pen, color));

export const icon = (name: EmblemName, color: string, size = 64): Picture =>
  picture(size, size, (pen) => emblem(pen, name, color, size / 2, size / 2, size));

/** An emblem on a round plate of enamel in brass. */
export const medallion = (name: EmblemName, color: string, size = 90, ground = "#2f6f7d"): Picture =>
  picture(size, size, (pen) => {
    const plate = oval(size / 2, size / 2, size * 0.42);
    fill(pen, plate, [lighter(ground, 0.25), ground, mix(ground, "#081a21", 0.5)]);
    innerHalo(pen, plate, thin("#000000", 0.4), size * 0.05, 0, size * 0.03);
    rim(pen, plate, size * 0.055);
    emblem(pen, name, color, size / 2, size / 2, size * 0.66);
  });

/** A picture of the interface kit, drawn anew in another size. */
export const like = (name: SkinName, width: number, height: number, state = 0): Picture =>
  picture(width, height, (pen) => kitDrawings[name](pen, width, height, state));

/** Several pictures on top of each other, each from a place on. */
export const layers = (width: number, height: number, ...pictures: [Picture, x?: number, y?: number][]): Picture =>
  picture(width, height, (pen) => {
    for (const [own, x = 0, y = 0] of pictures) moved(pen, x, y, {}, () => own.draw(pen, own.width, own.height));
  });

/** Letters as a picture. A Chinese sign is as wide as the size. */
export const word = (text: string, size: number, look: LetteringName = "gold", width?: number): Picture => {
  const wide = width ?? Math.ceil([...text].reduce((sum, sign) => sum + (sign > "⺀" ? 1.04 : 0.66), 0.3) * size);
  const height = Math.ceil(size * 1.34);
  return picture(wide, height, (pen) => write(pen, text, wide / 2, height / 2, size, lettering[look]));
};

/** The signs of a number clip in equal cells. */
export const signs = (all: string, width: number, height: number, look: LetteringName): Picture =>
  picture(width * [...all].length, height, (pen) => {
    for (const [i, sign] of [...all].entries()) {
      const size = height * (sign > "⺀" ? Math.min(0.74, (width / height) * 0.92) : 1);
      write(pen, sign, (i + 0.5) * width, height * 0.48, size, { weight: 0.24, ...lettering[look] });
    }
  });

/** A soft light for additive use. */
export const light = (width: number, height: number, color = "#ffffff"): Picture => ({
  ...picture(width, height, (pen) => {
    pen.scale(1, height / width);
    spot(pen, width / 2, width / 2, width / 2, color);
  }),
  soft: true,
});

export const plain = (width: number, height: number, color: string): Picture =>
  picture(width, height, (pen) => {
    pen.fillStyle = color;
    pen.fillRect(0, 0, width, height);
  });

/** A band that fades out to the sides. */
export const strip = (width: number, height: number, color: string, alpha = 0.8): Picture =>
  picture(width, height, (pen) => band(pen, [0, 0, width, height], thin(color, alpha), [0.25, 0.75]));

/** A card with a coloured ground and a brass edge. */
export const card = (width: number, height: number, color: string, rimWidth = 3): Picture =>
  picture(width, height, (pen) => {
    const sheet = box(4, 4, width - 8, height - 8, Math.min(12, height / 5));
    fill(pen, sheet, [lighter(color, 0.22), color, mix(color, "#081a21", 0.4)]);
    innerHalo(pen, sheet, thin("#ffffff", 0.3), 3, 0, 2);
    rim(pen, grow(sheet, -rimWidth / 2), rimWidth);
  });

/** A cabin of the ship, seen from outside. */
export const cabinCard = (sign: EmblemName, color = "#2f6f7d"): Picture =>
  layers(180, 120, [card(180, 120, color)], [icon(sign, palette.gold, 80), 50, 20]);

/** Names pictures by their folder: `inFolder("res/common", { fall: … })`. */
export const inFolder = (folder: string, pictures: Pictures, ending = "png"): Pictures =>
  Object.fromEntries(Object.entries(pictures).map(([name, own]) => [`${folder}/${name}.${ending}`, own]));

/** A picture for each name. */
export const each = <T extends string>(names: readonly T[], make: (name: T) => Picture): Pictures =>
  Object.fromEntries(names.map((name) => [name, make(name)]));

/** Numbered pictures: `numbered("star#", 1, 3, (n) => …)` gives star1, star2 and star3. */
export const numbered = (name: string, from: number, to: number, make: (number: number) => Picture): Pictures =>
  Object.fromEntries(
    Array.from({ length: to - from + 1 }, (_, i) => [name.replace("#", String(from + i)), make(from + i)]),
  );
