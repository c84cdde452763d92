/*
 * Paints the hair of a figure and what is worn with it, as separate layers around the head.
 * drawBackHair gives the mass behind, drawFringe the locks in front and then goggles, cap, beard
 * and hat over them, and drawTail one link of a hanging tail. They share no state: the look passed
 * in supplies the colours, and its hairCut selects the outlines in front and behind. Order matters
 * within each function, since later strokes cover earlier ones.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, mix, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { blob, box, oval, path } from "../../art/paint/shapes.ts";
import type { Look } from "./Look.ts";

// Drawn from the neck like the head.

const front: Record<Look["hairCut"], string> = {
  tousled:
    "M-24 -14C-30 -34 -22 -55 2 -58C8 -64 14 -61 12 -58C26 -57 34 -44 31 -25C29 -21 27 -24 27 -29C25 -33 23 -34 21 -35C21 -30 19 -26 16 -24C16 -29 14 -33 11 -35C8 -29 3 -24 -4 -22C-2 -26 -2 -30 -3 -32C-7 -27 -9 -22 -9 -17C-11 -20 -12 -22 -13 -24C-15 -19 -17 -13 -17 -9C-21 -9 -23 -11 -24 -14Z",
  ponytail:
    "M-22 -20C-27 -40 -17 -57 5 -58C24 -58 34 -43 30 -20C28 -15 26 -17 27 -24C26 -31 22 -36 17 -39C14 -31 6 -25 -3 -24C-1 -28 0 -32 -1 -35C-6 -30 -9 -24 -9 -16C-9 -9 -11 -4 -13 0C-17 -3 -18 -9 -18 -14C-20 -15 -21 -17 -22 -20Z",
  spiky:
    "M-24 -18C-29 -24 -31 -30 -30 -34C-27 -33 -25 -33 -24 -34C-27 -41 -27 -48 -24 -53C-20 -50 -17 -49 -15 -49C-14 -56 -9 -62 -3 -65C-2 -61 0 -58 2 -57C7 -62 15 -65 21 -63C19 -60 19 -57 20 -55C27 -55 33 -50 35 -44C31 -43 30 -41 30 -38C32 -32 31 -27 29 -23C27 -27 26 -31 23 -34C19 -33 15 -34 12 -36C8 -32 2 -30 -4 -30C-8 -28 -10 -23 -11 -18C-13 -20 -14 -21 -15 -22C-17 -18 -18 -14 -18 -10C-21 -12 -23 -14 -24 -18Z",
  buns: "M-22 -18C-27 -40 -17 -56 5 -57C24 -57 33 -43 30 -22C28 -17 26 -19 26 -26C22 -29 19 -33 18 -37C12 -30 2 -27 -7 -27C-9 -22 -10 -15 -9 -8C-12 -7 -16 -8 -18 -11C-20 -13 -21 -15 -22 -18Z",
  cap: "M-22 -12C-26 -24 -25 -36 -21 -42H26C29 -36 29 -30 27 -26C25 -29 22 -31 19 -31C10 -29 -2 -29 -9 -27C-11 -22 -12 -15 -14 -9C-17 -8 -20 -9 -22 -12Z",
};

/**
 * Heights grow downwards, so negative y lies above the neck and these strands run from the crown
 * to the tips. The cap needs just one beside the face: it starts at y -36, a little below the edge
 * of the band that drawCap lays over the crown.
 */
const strands: Record<Look["hairCut"], string[]> = {
  tousled: ["M-14 -46C-18 -38 -19 -28 -18 -19", "M0 -52C-5 -44 -7 -37 -7 -30", "M16 -51C18 -45 18 -39 17 -33"],
  ponytail: ["M-12 -48C-18 -38 -18 -28 -16 -16", "M4 -53C0 -44 -2 -38 -5 -32", "M18 -50C24 -42 27 -34 28 -26"],
  spiky: ["M-16 -42C-20 -36 -20 -30 -20 -24", "M-2 -54C-5 -46 -5 -40 -4 -34", "M16 -54C18 -47 18 -42 17 -37"],
  buns: ["M-12 -46C-18 -36 -18 -26 -15 -14", "M4 -53C8 -44 12 -40 17 -38", "M-4 -52C-9 -44 -11 -38 -12 -30"],
  cap: ["M-18 -36C-20 -28 -19 -20 -18 -13"],
};

/** What lies over the forehead and ears. */
export function drawFringe(pen: Pen, look: Look) {
  const { hair, hairCut, trim, coat } = look;
  // One path is both the filled outline and the bounds for the streaks. The strands have fixed
  // coordinates of their own, so a reshaped fringe needs its strands moved by hand.
  const shape = path(front[hairCut]);
  solid(pen, shape, hair, { depth: 4, shadow: 0.28, light: 0.3 });
  inside(pen, shape, () => {
    // A band of light runs over the crown.
    line(pen, path("M-21 -37C-12 -47 16 -51 29 -38"), 5, thin(mix(hair, "#fff3d6", 0.75), 0.38));
    for (const strand of strands[hairCut]) line(pen, path(strand), 1.2, thin(mix(hair, "#1c0d18", 0.65), 0.55));
  });
  // The order decides what covers what: a cap goes over goggles, and the hat over all the rest.
  // The beard and hat fields are colours that also act as switches, so a look without them gets
  // neither. The cap depends on the hair cut instead of a field of its own.
  if (look.goggles) drawGoggles(pen, trim);
  if (hairCut === "cap") drawCap(pen, coat, trim);
  if (look.beard) drawBeard(pen, look.beard);
  // The ribbon takes the scarf's colour, so changing one changes both.
  if (look.hat) drawHat(pen, look.hat, look.scarf);
}

/**
 * Built up from the mass on the jaw, a few faint strands and then the moustache. The moustache has
 * the same colour as the mass, so it is a solid of its own, whose separate edge keeps it visible.
 */
function drawBeard(pen: Pen, color: string) {
  const beard = path(
    "M-14 -14C-15 2 -6 15 8 17C20 15 28 4 26.4 -12C24 -8 21 -6 18 -8.6C15 -12 11 -11.6 8 -8.6C0 -5 -8 -8 -14 -14Z",
  );
  solid(pen, beard, color, { depth: 3 });
  // Each strand leans forwards as it falls: for x 6 it runs from (6, -2) to (9, 11).
  for (const x of [-2, 6, 14]) line(pen, path(`M${x} -2Q${x + 1} 6 ${x + 3} 11`), 1.1, thin("#3b2147", 0.3));
  solid(
    pen,
    path("M12.6 -10.4C7 -14 1 -11 -1 -6.4C5 -5 10 -5 13 -8C16 -5 21 -5 26 -7.6C24 -12 18 -14 12.6 -10.4Z"),
    color,
    { depth: 1.8, edge: 1.1 },
  );
}

function drawGoggles(pen: Pen, trim: string) {
  cord(pen, path("M-23 -35C-8 -46 18 -48 30 -37"), [7, 4.4], "#7a4a2a");
  // Each row is the centre and size of one glass. The farther glass is smaller, 6.6 against 8,
  // because the head is turned.
  for (const [x, y, size] of [
    [5, -43.5, 8],
    [21, -42.5, 6.6],
  ]) {
    const frame = oval(x, y, size, size * 0.9, -6);
    solid(pen, frame, trim, { depth: 2 });
    // The glass is cut down from the same size as the frame. Size 8 gives a frame of 8 by 7.2 and
    // a glass of about 5.3 by 4.6, and the ring left between them shows the trim colour.
    const lens = oval(x + 0.4, y, size * 0.66, size * 0.58, -6);
    fill(pen, lens, ["#b9f1f5", "#3f9fb5", "#1c5768"]);
    line(pen, lens, 1, thin("#2b1a20", 0.8));
    fill(pen, oval(x - size * 0.22, y - size * 0.22, size * 0.2, size * 0.12, -30), "#ffffff");
  }
}

function drawCap(pen: Pen, coat: string, trim: string) {
  const crown = path("M-25 -38C-32 -54 -18 -68 6 -68C28 -68 37 -56 30 -40Z");
  solid(pen, crown, coat, { depth: 4 });
  // In the middle the lower edge of the band comes down to about y -41.5. That covers the straight
  // top of the cap's fringe at y -42, so moving the band up would bare a flat cut through the
  // hair.
  const band = path("M-24 -45C-8 -51 16 -51 31 -45L31 -37C16 -43 -8 -43 -24 -37Z");
  solid(pen, band, mix(coat, "#0d1a26", 0.45), { depth: 1.5 });
  const peak = path("M8 -41C20 -42 32 -40 40 -33C30 -33 18 -34 8 -36Z");
  solid(pen, peak, "#2c2230", { depth: 1.5 });
  const badge = oval(14, -47, 4.6);
  solid(pen, badge, trim, { depth: 1.4 });
  line(pen, path("M14 -50V-44M11.4 -46.4C12 -43.6 16 -43.6 16.6 -46.4"), 1.1, "#5b3410");
}

/** Woven of straw, and wide enough for rain. */
function drawHat(pen: Pen, straw: string, ribbon: string) {
  const brim = path("M-42 -38C-30 -48 34 -52 46 -42C40 -32 -28 -28 -42 -38Z");
  solid(pen, brim, straw, { depth: 3 });
  for (const y of [-41, -37]) line(pen, path(`M-34 ${y + 3}Q4 ${y - 4} 40 ${y}`), 1, thin("#7a4a2a", 0.45));
  // The crown comes after the brim and hides the part of the brim behind it.
  const crown = path("M-19 -43C-19 -60 -8 -70 5 -70C20 -70 28 -60 27 -46C14 -41 -8 -40 -19 -43Z");
  solid(pen, crown, straw, { depth: 4 });
  // The ribbon starts at x -20 and ends at x 29, just outside the crown, so that the crown's
  // outline trims its ends.
  inside(pen, crown, () => {
    line(pen, path("M-20 -47Q4 -41 29 -50"), 6, ribbon);
    // The straws fan out downwards from about x 4: the one at -8 ends at -12.8, the one at 14 ends
    // at 18.
    for (const x of [-8, 3, 14])
      line(pen, path(`M${x} -70Q${x + (x - 4) * 0.3} -60 ${x + (x - 4) * 0.4} -50`), 1, thin("#7a4a2a", 0.4));
  });
}

/** What lies behind the head. */
export function drawBackHair(pen: Pen, { hair, hairCut }: Look) {
  // Darker than the fringe, so that the mass reads as lying behind the head.
  const dark = mix(hair, "#1c0d18", 0.22);
  // The buns are painted before the mass, which then overlaps their lower parts and makes them
  // look attached. They keep the lighter colour of the fringe.
  if (hairCut === "buns") {
    for (const [x, y] of [
      [-19, -54],
      [24, -57],
    ]) {
      solid(pen, oval(x, y, 10.5), hair, { depth: 3 });
      line(
        pen,
        path(
          `M${x - 5} ${y + 3}C${x - 4} ${y - 5} ${x + 5} ${y - 5} ${x + 4} ${y + 2}C${x + 2} ${y + 5} ${x - 2} ${y + 3} ${x - 1} ${y}`,
        ),
        1.2,
        thin("#1c0d18", 0.5),
      );
    }
  }
  // Ponytail and buns take the second outline, whose points reach a little lower at the nape, to y
  // 4 instead of 1.
  const shape =
    hairCut === "tousled" || hairCut === "spiky" || hairCut === "cap"
      ? blob([
          [-23, -34],
          [-4, -54],
          [22, -48],
          [18, -14],
          [2, -2],
          [-12, 1],
          [-22, -5],
          [-27, -18],
        ])
      : blob([
          [-23, -36],
          [-4, -54],
          [22, -48],
          [18, -12],
          [4, 2],
          [-10, 4],
          [-21, -2],
          [-26, -18],
        ]);
  solid(pen, shape, dark, { depth: 3 });
}

/** One of the three links of a tail of hair, hanging down from its own joint. */
export function drawTail(pen: Pen, { hair }: Look, link: number) {
  // Half the width at the top, half the width at the bottom, and the length. A link's bottom
  // equals the next one's top, 9 and then 8, so the tail shows no step. Link must be 0, 1 or 2;
  // another number finds no row and the destructuring throws.
  const [top, bottom, length] = [
    [6.5, 9, 21],
    [9, 8, 21],
    [8, 0.5, 25],
  ][link];
  // The outline begins above the joint and bulges below its length, by about 4 on the first two
  // links, which lets neighbours overlap when the tail bends.
  const shape = path(
    `M${-top} -4C${-top - 2} ${length * 0.4} ${-bottom - 1} ${length * 0.7} ${-bottom} ${length}Q0 ${length + (link < 2 ? 8 : 3)} ${bottom} ${length}C${bottom + 1} ${length * 0.7} ${top + 2} ${length * 0.4} ${top} -4Q0 -9 ${-top} -4Z`,
  );
  solid(pen, shape, hair, { depth: 3, light: 0.3 });
  inside(pen, shape, () => {
    // Strands narrow with the link. In the last one, x -3 ends at -3 * 0.5 / 8, about -0.2, so
    // they meet at the tip.
    for (const x of [-3, 2.4])
      line(
        pen,
        path(`M${x} -2Q${x * 1.7} ${length / 2} ${x * (bottom / top)} ${length + 4}`),
        1.1,
        thin("#1c0d18", 0.35),
      );
  });
  // The tie belongs to the first link alone, and comes last to lie over the hair.
  if (link === 0) solid(pen, box(-8, -5, 16, 7, 3), "#d9573f", { depth: 1.5 });
}
