/*
 * Gathers what the near or far hand can wield into one table of boxes and painters, all pointing
 * to the right. Sword and hammer are drawn that way here, while lantern, rod and bell come upright
 * from staffs.ts and are turned by `laid`. A `Metal` recolours any of them without changing the
 * shape.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, mix, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, oval, path, polygon } from "../../art/paint/shapes.ts";
import type { Part } from "../Figure.ts";
import { BELL, drawBell, drawLantern, drawRod, LANTERN, ROD } from "./staffs.ts";

// A weapon points to the right out of the fist, which is the zero point.

export interface Metal {
  blade: string;
  trim: string;
  gem: string;
}

export const steel: Metal = { blade: "#cfe0e6", trim: "#e9b44c", gem: "#58c3d6" };

function drawSword(pen: Pen, { blade, trim, gem }: Metal) {
  const edge = path("M10 -5.6C34 -9 58 -9 78 -1C62 5.6 34 7.4 10 5.4Z");
  solid(pen, edge, blade, { depth: 2.4, shadow: 0.34 });
  // Clipped to the blade, so shade and gleam cannot spill over its outline. The shade has the same
  // lower edge as the blade.
  inside(pen, edge, () => {
    fill(pen, path("M10 0.4C34 1.4 58 0.8 78 -1C62 5.6 34 7.4 10 5.4Z"), thin(mix(blade, "#2a3f5a", 0.6), 0.4));
    line(pen, path("M12 -2.6C34 -5 54 -5 70 -2.2"), 1.2, thin("#ffffff", 0.8));
  });
  solid(pen, box(-14, -2.6, 22, 5.2, 2.4), "#7a3b2a", { depth: 1.2 });
  for (const x of [-9, -4, 1]) line(pen, path(`M${x} -2.4L${x + 2} 2.4`), 1, thin("#2a1116", 0.6));
  // The guard comes after blade and grip because it covers the place where they meet.
  solid(pen, path("M6 -9.6C10 -11.6 13 -9 12 -5.6V5.4C13 9 10 11.6 6 9.6C8.4 4 8.4 -4 6 -9.6Z"), trim, { depth: 1.6 });
  solid(pen, oval(-16, 0, 3.6), trim, { depth: 1.2 });
  solid(pen, oval(10.4, 0, 2.8), gem, { depth: 1, edge: 1 });
}

function drawHammer(pen: Pen, { blade, trim, gem }: Metal) {
  solid(pen, box(-28, -3.4, 82, 6.8, 3), "#8a5530", { depth: 1.6 });
  for (const x of [-8, -2, 4]) line(pen, path(`M${x} -3.2L${x + 3} 3.2`), 1.3, thin("#2a1116", 0.55));
  solid(pen, oval(-29, 0, 5), trim, { depth: 1.6 });
  const head = path(
    "M44 -28L70 -28Q74 -28 74 -24L71 -12V12L74 24Q74 28 70 28H44Q40 28 40 24L43 12V-12L40 -24Q40 -28 44 -28Z",
  );
  solid(pen, head, mix(blade, "#56707c", 0.45), { depth: 4 });
  // Both bands are centred on x 57, as are the head and the ember, and stick out 1 on either side
  // of the head.
  for (const y of [-25, 18]) solid(pen, box(39, y, 36, 7, 2), trim, { depth: 1.6 });
  solid(pen, oval(57, 0, 9), trim, { depth: 2 });
  const ember = oval(57, 0, 5.6);
  solid(pen, ember, gem, { depth: 1.6, edge: 1 });
  fill(pen, polygon([55, -3], [57.4, -4.4], [57, -1.4]), "#ffffff");
}

/**
 * Box and painter share the fist as their zero point.
 */
interface Weapon {
  box: Part["box"];
  draw(pen: Pen, metal: Metal): void;
}

/** What stands upright elsewhere points forwards here. */
const laid = ([left, top, right, bottom]: Part["box"], draw: Weapon["draw"]): Weapon => ({
  box: [-bottom, left, -top, right],
  // A quarter turn takes (x, y) to (-y, x), so the lantern's top at -90 becomes 90 to the right.
  // The box is turned alike: [-8, -90, 62, 40] gives [-40, -8, 90, 62]. The pen is still turned
  // when `draw` returns.
  draw(pen, metal) {
    pen.rotate(Math.PI / 2);
    draw(pen, metal);
  },
});

/** All weapons of a kind have one size, so that any of them fits into the hand. */
export const weapons = {
  sword: { box: [-22, -20, 82, 20], draw: drawSword },
  hammer: { box: [-34, -36, 86, 36], draw: drawHammer },
  lantern: laid(LANTERN, drawLantern),
  rod: laid(ROD, drawRod),
  bell: laid(BELL, drawBell),
} satisfies Record<string, Weapon>;

/**
 * Follows the table by itself: `satisfies` checks the entries but keeps their names, so a new
 * weapon becomes a new kind.
 */
export type WeaponKind = keyof typeof weapons;
