/*
 * Paints the furnishings of a town: houses, stalls, a gateway, lanterns on a rope, banners and a
 * crane. Each is a name, two numbers and a drawing callback handed to prop; house and stall build
 * variants from a shared callback. In the drawings y grows downward and the ground lies near 0, so
 * heights are negative, while x runs to both sides of 0. Later strokes cover earlier ones, so the
 * calls in a callback go from back to front.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, thin } from "../../../art/paint/brush.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";
import { lettering, write } from "../../../art/paint/text.ts";
import { roof, solid, windowOf } from "./building.ts";
import { lantern } from "./lantern.ts";
import { prop } from "./Prop.ts";

const LACQUER = "#a5402f";

function door(pen: Pen, x: number) {
  // The sides end at -78 and the control point lies at -92, which puts the crown at -85. The
  // middle line therefore starts at -84, just under it.
  const opening = path(`M${x - 22} -12V-78Q${x} -92 ${x + 22} -78V-12Z`);
  fill(pen, opening, ["#7a3a2c", "#3c1b1d"]);
  line(pen, opening, 4, "#c8923f");
  line(pen, path(`M${x} -84V-12`), 1.6, "#c8923f");
}

const house = (name: string, tiles: string, plaster: string, hasFloor: boolean) =>
  prop(`town/${name}`, 6, hasFloor ? 6 : 4, (pen) => {
    solid(pen, box(-132, -12, 264, 14, 3), "#8d9a96");
    solid(pen, box(-116, -128, 232, 118, 3), plaster);
    for (const x of [-116, -38, 30, 104]) solid(pen, box(x, -128, 11, 118, 2), "#7d4a35", 3);
    windowOf(pen, -94, -100, 46, 48);
    windowOf(pen, 50, -100, 46, 48);
    door(pen, -1);
    roof(pen, 0, -184, 142, 62, tiles);
    // The upper storey follows the lower roof so that its wall covers the roof where they overlap.
    if (hasFloor) {
      solid(pen, box(-74, -258, 148, 78, 3), lighter(plaster, 0.15));
      for (const x of [-74, 64]) solid(pen, box(x, -258, 10, 78, 2), "#7d4a35", 3);
      windowOf(pen, -28, -240, 56, 42);
      roof(pen, 0, -318, 100, 66, tiles);
    }
    lantern(pen, -122, -116, 0.9);
    lantern(pen, 122, -116, 0.9, "#f0b040");
  });

export const houseRed = house("houseRed", "#a8513c", "#ead9b6", true);
export const houseGreen = house("houseGreen", "#4f8a6a", "#e4cfa6", false);

const stall = (name: string, cloth: string, wares: readonly string[]) =>
  prop(`town/${name}`, 4, 3, (pen) => {
    for (const x of [-88, 82]) solid(pen, box(x, -128, 7, 130, 2), "#7d4a35", 2);
    solid(pen, box(-90, -46, 180, 48, 3), "#a8744a");
    for (let x = -60; x < 80; x += 30) line(pen, path(`M${x} -42V-2`), 1.2, thin("#4a2c18", 0.6));
    // Two rows of eleven: i from 0 to 10 lies at y -50, the rest 9 higher and 7 to the right,
    // about half a step, so they sit in the gaps. The colours repeat in turn, so wares must not be
    // empty.
    for (let i = 0; i < 22; i++) {
      const ware = wares[i % wares.length];
      const [x, y] = [-76 + (i % 11) * 15, -50 - (i > 10 ? 9 : 0)];
      fill(pen, oval(x + (i > 10 ? 7 : 0), y, 8), [lighter(ware, 0.35), ware, darker(ware, 0.3)]);
    }
    const awning = path("M-92 -138H92L108 -96H-108Z");
    halo(pen, awning, thin("#160d0a", 0.5), 5, 0, 6);
    fill(pen, awning, "#fbf0d8");
    inside(pen, awning, () => {
      // Every second strip is painted and the pale cloth shows between. Strips are 21 wide at the
      // top and 25 at the bottom, so they fan out with the slanting sides.
      for (let i = -4; i < 5; i += 2) {
        fill(pen, path(`M${i * 21} -140h21L${(i + 1) * 25} -94h-25Z`), [lighter(cloth, 0.15), cloth]);
      }
    });
    // Nine scallops of 24 reach from -108 to 108, exactly the lower edge of the awning. For odd
    // negative i the remainder is -1, which still counts as true, so the colours alternate across
    // 0 as well.
    for (let i = -4; i < 5; i++) {
      const scallop = path(`M${i * 24 - 12} -97h24q0 16 -12 16t-12 -16Z`);
      fill(pen, scallop, i % 2 ? ["#fbf0d8", "#e0c9a0"] : [cloth, darker(cloth, 0.2)]);
    }
    innerHalo(pen, awning, thin("#ffffff", 0.5), 2, 0, 2);
    lantern(pen, 0, -92, 0.8);
  });

export const fruitStall = stall("fruitStall", "#d9573f", ["#e8733f", "#f0b040", "#8fbf4f"]);
export const teaStall = stall("teaStall", "#3f8f96", ["#e9dcc0", "#6fb7a9", "#b57b2a"]);

/** The gate through which one enters the town. */
export const gateway = prop("town/gateway", 8, 6, (pen) => {
  for (const x of [-182, -70, 56, 168]) {
    const isInner = Math.abs(x) < 100;
    solid(pen, box(x - 9, -20, 32, 22, 3), "#8d9a96");
    // Both heights end at -18, since -262 + 244 and -196 + 178 agree, so each post stands a little
    // inside its stone foot.
    solid(pen, box(x, isInner ? -262 : -196, 14, isInner ? 244 : 178, 3), LACQUER, 4);
  }
  solid(pen, box(-198, -176, 396, 14, 3), LACQUER, 3);
  solid(pen, box(-88, -246, 176, 12, 3), LACQUER, 3);
  for (const x of [-126, 126]) roof(pen, x, -234, 62, 46, "#2f7f86");
  roof(pen, 0, -322, 112, 64, "#2f7f86");
  const sign = box(-46, -232, 92, 46, 5);
  fill(pen, sign, ["#24586a", "#10303a"]);
  line(pen, sign, 4, ["#f3cd7c", "#a06a26"]);
  write(pen, "云港", 0, -209, 32, { ...lettering.gold, weight: 0.1 });
  for (const x of [-126, -52, 52, 126]) lantern(pen, x, -158, 1);
});

/** Lanterns on a rope between two masts. */
export const lanternRope = prop("town/lanternRope", 8, 5, (pen) => {
  for (const x of [-222, 214]) {
    solid(pen, box(x - 6, -14, 20, 16, 3), "#8d9a96");
    solid(pen, box(x, -276, 8, 264, 3), "#7a4d32", 3);
    fill(pen, oval(x + 4, -280, 7), ["#ffe9a8", "#c8923f"]);
  }
  line(pen, path("M-218 -268Q0 -170 218 -268"), 2, "#4a3324");
  for (const [i, color] of ["#e8603c", "#f0b040", "#6fb7a9", "#e8603c", "#f0b040", "#e8603c"].entries()) {
    const x = (i - 2.5) * 64;
    // Follows the rope, whose curve is y = -219 - x² / 970, but 7 lower. At x = 160 the rope is at
    // about -245 and the lantern at -238. Changing the rope's ends or its control point means
    // working out 970 and -212 again.
    lantern(pen, x, -212 - (x * x) / 970, 0.85, color);
  }
});

/** Long banners of the wind guild. */
export const banners = prop("town/banners", 2, 5, (pen) => {
  for (const [x, height, color] of [
    [-34, 262, "#2f7f86"],
    [14, 226, "#d9573f"],
  ] as const) {
    solid(pen, box(x - 3, -height - 8, 6, height + 10, 2), "#7a4d32", 2);
    // The cloth is about 158 long whatever the height, which moves only its top and the pole. The
    // last two strokes cut the notch in the lower end.
    const cloth = path(`M${x + 3} ${-height}h34q-5 40 0 82t-3 76l-14 -14l-17 12Z`);
    halo(pen, cloth, thin("#160d0a", 0.35), 4, 2, 4);
    fill(pen, cloth, [lighter(color, 0.25), color, darker(color, 0.25)]);
    line(pen, path(`M${x + 8} ${-height + 5}h24`), 3, "#f3cd7c");
    line(
      pen,
      path(`M${x + 12} ${-height + 54}h16M${x + 13} ${-height + 54}a5 5 0 0 1 4 -9a6 6 0 0 1 11 9`),
      2.6,
      "#fbf0d8",
    );
  }
});

/** A crane for the cargo of the wind ships. */
export const crane = prop("town/crane", 6, 7, (pen) => {
  solid(pen, box(-74, -16, 92, 18, 3), "#8d9a96");
  for (const x of [-60, -8]) solid(pen, box(x, -300, 10, 286, 2), "#8a5a37", 3);
  for (let y = -286; y < -30; y += 52) line(pen, path(`M-52 ${y}L-6 ${y + 46}`), 5, ["#a9744a", "#6f4629"]);
  const arm = path("M-96 -318H150L158 -302H-96Z");
  solid(pen, arm, "#a9744a", 3);
  line(pen, path("M-30 -372L150 -310M-30 -372L-92 -312"), 2.4, "#5b4130");
  solid(pen, box(-35, -376, 10, 66, 2), "#8a5a37", 3);
  solid(pen, box(-104, -306, 40, 34, 4), "#7d8a88");
  line(pen, path("M136 -304V-168"), 2.4, "#5b4130");
  // The slings end at -140, behind the top of the crate at -142, which is drawn next and hides
  // their ends.
  line(pen, path("M112 -140L136 -168L160 -140"), 2.4, "#5b4130");
  solid(pen, box(108, -142, 56, 44, 3), "#b0814f");
  line(pen, path("M112 -102L160 -138M136 -142v44"), 4, "#8a5f37");
});
