/*
 * Turns names such as "potion_red" into pictures of icons. The name is split and looked up first,
 * and the drawing is left to a callback that runs when the picture is painted. A wrong name
 * therefore fails as soon as the icon is defined, not when it is drawn.
 */
import type { EmblemName } from "./emblems/index.ts";
import { emblems } from "./emblems/index.ts";
import { emblem } from "./make.ts";
import type { Picture } from "./Picture.ts";
import { picture } from "./Picture.ts";
import { fill, innerHalo, inside, lighter, mix, spot, thin } from "./paint/brush.ts";
import { rim } from "./paint/materials.ts";
import { box, grow } from "./paint/shapes.ts";
import { palette } from "./palette.ts";

/** What the second half of an icon's name says: "potion_red" is the emblem "potion" in this red. */
const colors: Record<string, string> = {
  white: "#e9f1f3",
  steel: "#9db8c4",
  blue: "#4a9fd8",
  wind: "#7fdcd2",
  green: palette.leaf,
  pink: "#ef9ab4",
  red: palette.red,
  fire: "#ff8a3c",
  gold: palette.gold,
  star: "#c79af5",
  violet: palette.violet,
  wood: "#a86d3f",
};

function parse(name: string): [EmblemName, string] {
  const [sign, color] = name.split("_");
  // Object.hasOwn rather than a plain look-up, so that inherited names such as "constructor" are
  // refused too. A name without an underscore has no colour and fails at the next line.
  if (!Object.hasOwn(emblems, sign)) throw new Error(`No emblem "${sign}" for the icon "${name}"`);
  if (!Object.hasOwn(colors, color)) throw new Error(`No colour "${color}" for the icon "${name}"`);
  return [sign as EmblemName, colors[color]];
}

/** An item, lying in whatever frame its cell has. */
export const itemIcon = (name: string, size = 80): Picture => {
  const [sign, color] = parse(name);
  // At the usual size of 80 the emblem measures 73.6, which leaves a narrow margin.
  return picture(size, size, (pen) => emblem(pen, sign, color, size / 2, size / 2, size * 0.92));
};

/** A skill: a rune on a tile of coloured light. */
export const skillIcon = (name: string, size = 96): Picture => {
  const [sign, color] = parse(name);
  return picture(size, size, (pen) => {
    // Three pixels stay free on each side: at 96 the tile is 90 wide.
    const tile = box(3, 3, size - 6, size - 6, size * 0.16);
    const ground = mix(color, "#10303a", 0.62);
    fill(pen, tile, [lighter(ground, 0.18), ground, mix(ground, "#060f14", 0.5)]);
    inside(pen, tile, () => spot(pen, size / 2, size * 0.42, size * 0.62, thin(color, 0.7)));
    innerHalo(pen, tile, thin("#000000", 0.4), 4);
    emblem(pen, sign, color, size / 2, size / 2, size * 0.74);
    // Comes last, so that the rim lies over the emblem and the shading.
    rim(pen, grow(tile, -1), 3.4);
  });
};
