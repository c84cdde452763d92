import { layers, like } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, line, thin } from "../paint/brush.ts";
import { box, oval, path } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { garden } from "./garden.ts";
import { sailor } from "./sailor.ts";
import { study } from "./study.ts";

// What the crew's cabins are made of and furnished with, as large as it stands in the room.

const { gold, brass } = palette;

const pieces: Record<string, Picture> = { ...sailor, ...garden, ...study };

/** `piece` as large as fits a square. */
const fitted = (piece: Picture, size: number): Picture => {
  const scale = size / Math.max(piece.width, piece.height);
  return picture(Math.round(piece.width * scale), Math.round(piece.height * scale), (pen) => {
    pen.scale(scale, scale);
    piece.draw(pen, piece.width, piece.height);
  });
};

/** Furniture by the name of its file: "2010002.png" stands in the room, "2010002_small.png" in the picker. */
export function furniture(file: string): Picture {
  const [id, size] = file.replace(".png", "").split("_");
  const piece = pieces[id];
  if (!piece) throw new Error(`No furniture is drawn for "${file}"`);
  return size === "small" ? fitted(piece, 96) : piece;
}

const shelf = (of: Picture) => {
  const shown = fitted(of, 92);
  return layers(136, 176, [like("slot", 136, 176)], [shown, 68 - shown.width / 2, 88 - shown.height / 2]);
};

/** One of each kind, by area: ground, walls, ceiling. */
const kinds: number[][] = [
  [2010001, 2010002, 2010003, 2010011, 2010005, 2010007, 2010014, 2010015, 2010022],
  [2020001, 2020002, 2020003],
  [2030001, 2030002],
];

export const furnitureKinds: Pictures = Object.fromEntries(
  kinds.flatMap((own, area) => own.map((kind, i) => [`decoration${area + 1}_${i + 1}`, shelf(pieces[kind])])),
);

/** The floor of the ship's lift. */
export const liftFloor = picture(1440, 135, (pen) => {
  fill(pen, box(0, 0, 1440, 135), ["#4f6b76", "#2a4450", "#16262f"]);
  fill(pen, box(0, 0, 1440, 12), [gold, brass]);
  for (let x = 20; x < 1440; x += 80) {
    line(pen, path(`M${x} 124L${x + 40} 28L${x + 80} 124`), 6, thin("#0b1f28", 0.55));
    fill(pen, oval(x, 20, 4), "#e3b25a");
  }
});
