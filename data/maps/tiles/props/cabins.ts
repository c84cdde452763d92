/*
 * Paints four cabins seen from outside, each a prop 13 tiles wide and 5 high. `cabin` builds the
 * shared hull, lets the given callback add door, windows and fittings, then puts the sign and two
 * lanterns on top. Coordinates count from the middle of the foot, so heights are negative and the
 * wall runs from `TOP` down to 0. The door and most fittings end at or above -20, where the brass
 * foot begins.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, innerHalo, inside, lighter, line, spot, thin } from "../../../art/paint/brush.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";
import { lettering, write } from "../../../art/paint/text.ts";
import { solid, windowOf } from "./building.ts";
import { lantern } from "./lantern.ts";
import { prop } from "./Prop.ts";

const BRASS = "#d0a04a";
const BEAM = "#7d4a35";
/**
 * Half of 13 tiles of 60 pixels. It must change together with the width given to `prop`.
 */
const HALF = 390;
/** Under the planks of the roof. */
const TOP = -272;

/** Boards between two beams, on a foot of brass. */
function hull(pen: Pen, color: string) {
  const wall = box(-HALF + 4, TOP, 2 * HALF - 8, -TOP, [10, 10, 4, 4]);
  fill(pen, wall, [lighter(color, 0.12), color, darker(color, 0.25)]);
  inside(pen, wall, () => {
    for (let y = TOP + 34; y < -20; y += 34) {
      line(pen, path(`M${-HALF} ${y}H${HALF}`), 2.4, thin(darker(color, 0.6), 0.45));
      line(pen, path(`M${-HALF} ${y + 2.4}H${HALF}`), 1.2, thin("#ffffff", 0.16));
      // The remainder keeps the sign of `y`, so a row starts left of the wall: at -238 the first
      // seam falls on -496, where the clip hides it, and the next on -306.
      for (let x = -HALF + ((y * 7) % 120); x < HALF; x += 190)
        line(pen, path(`M${x} ${y}v34`), 2, thin(darker(color, 0.6), 0.35));
    }
  });
  innerHalo(pen, wall, thin("#0b1418", 0.5), 12, 0, -6);
  for (const x of [-HALF + 4, HALF - 24]) solid(pen, box(x, TOP, 20, -TOP, 4), BEAM);
  solid(pen, box(-HALF + 2, TOP - 4, 2 * HALF - 4, 18, 5), BEAM, 3);
  // Drawn after the posts, whose lower ends it covers.
  solid(pen, box(-HALF + 2, -20, 2 * HALF - 4, 20, 4), BRASS, 3);
  for (let x = -HALF + 24; x < HALF; x += 38) fill(pen, oval(x, -10, 3.4), ["#fff0bd", "#8a5f22"]);
}

function porthole(pen: Pen, x: number, y: number, radius: number, glow: string) {
  spot(pen, x, y, radius * 1.9, thin(glow, 0.35));
  // The rim is 9 pixels wider than the glass, which leaves room for rivets of radius 2 on a circle
  // 5 pixels out.
  fill(pen, oval(x, y, radius + 9), [lighter(BRASS, 0.35), BRASS, darker(BRASS, 0.35)]);
  const glass = oval(x, y, radius);
  fill(pen, glass, [lighter(glow, 0.55), glow, darker(glow, 0.3)]);
  inside(pen, glass, () =>
    line(pen, path(`M${x - radius} ${y + radius * 0.3}L${x + radius * 0.3} ${y - radius}`), 9, thin("#ffffff", 0.4)),
  );
  for (let i = 0; i < 8; i++) {
    const turn = (i * Math.PI) / 4;
    fill(pen, oval(x + Math.cos(turn) * (radius + 5), y + Math.sin(turn) * (radius + 5), 2), "#5f3f18");
  }
}

function door(pen: Pen, x: number, color: string) {
  const frame = path(`M${x - 46} -20V-122Q${x} -186 ${x + 46} -122V-20Z`);
  fill(pen, frame, [lighter(BRASS, 0.2), darker(BRASS, 0.25)]);
  // 9 pixels narrower than the frame on each side, so that brass shows around the leaf.
  const leaf = path(`M${x - 37} -20V-118Q${x} -170 ${x + 37} -118V-20Z`);
  fill(pen, leaf, [lighter(color, 0.15), color, darker(color, 0.3)]);
  innerHalo(pen, leaf, thin("#0b1418", 0.5), 8, 0, 4);
  fill(pen, oval(x, -112, 15), ["#fff0bd", "#f0a64c"]);
  line(pen, oval(x, -112, 15), 4, BRASS);
  fill(pen, oval(x + 25, -66, 5), ["#fff0bd", BRASS]);
}

function sign(pen: Pen, x: number, text: string) {
  // The board grows with the text: two characters give a half width of 60, three give 77.
  const half = 26 + text.length * 17;
  // The straps run down to `TOP + 30`, 4 pixels behind the board, which is drawn after them.
  for (const at of [-half + 14, half - 14]) line(pen, path(`M${x + at} ${TOP + 10}v20`), 3, "#3a2417");
  const board = box(x - half, TOP + 26, 2 * half, 46, 8);
  solid(pen, board, "#24586a", 4);
  line(pen, board, 4, ["#f3cd7c", "#a06a26"]);
  write(pen, text, x, TOP + 49, 30, { ...lettering.gold, weight: 0.1 });
}

/** From outside, as wide as a cabin of the ship. */
const cabin = (name: string, text: string, color: string, signAt: number, furnish: (pen: Pen) => void) =>
  prop(`cabins/${name}`, 13, 5, (pen) => {
    hull(pen, color);
    furnish(pen);
    // Sign and lanterns follow the furnishings and so stay in front of whatever a cabin adds.
    sign(pen, signAt, text);
    for (const x of [-HALF + 42, HALF - 42]) lantern(pen, x, TOP + 26, 1);
  });

/**
 * The sign's place matches that of the door, -210, and leaves the right side to the wide window.
 */
export const cabinBridge = cabin("bridge", "舰桥", "#3f7f8c", -210, (pen) => {
  door(pen, -210, "#8a3f33");
  // The window in front of the wheel
  const glass = path("M-96 -54V-176Q-96 -206 -66 -206H286Q324 -206 324 -168V-54Z");
  spot(pen, 114, -130, 260, thin("#bfeaf5", 0.25));
  fill(pen, glass, ["#e2f7fb", "#8fd0e2", "#4f93ad"]);
  // The clip cuts off the slanting reflections, which run past the glass above and below.
  inside(pen, glass, () => {
    for (const x of [-40, 120, 250]) line(pen, path(`M${x - 60} -40L${x + 70} -220`), 20, thin("#ffffff", 0.28));
    line(pen, path("M114 -54v-40"), 12, BEAM);
    line(pen, oval(114, -118, 36), 8, BEAM);
    // Four lines through the hub give eight spokes. They end 50 pixels out, beyond the rim of 36,
    // as handles.
    for (let i = 0; i < 4; i++) {
      const [x, y] = [Math.cos((i * Math.PI) / 4) * 50, Math.sin((i * Math.PI) / 4) * 50];
      line(pen, path(`M${114 - x} ${-118 - y}L${114 + x} ${-118 + y}`), 5, BEAM);
    }
    fill(pen, oval(114, -118, 9), ["#fff0bd", BRASS]);
  });
  // These bars come after the wheel and so pass in front of it. Their ends go under the window's
  // outline, drawn next.
  for (const x of [8, 220]) line(pen, path(`M${x} -206V-54`), 7, BRASS);
  line(pen, glass, 9, ["#f3cd7c", "#a06a26"]);
});

export const cabinEnergy = cabin("energy", "能量舱", "#51618f", 0, (pen) => {
  door(pen, 258, "#3d4a78");
  for (const x of [-250, -130]) porthole(pen, x, -112, 42, "#5fd8e8");
  // A jar of light, from which pipes lead to the lamps
  line(pen, path("M-250 -66V-38H142V-66M-130 -66V-38"), 11, [lighter(BRASS, 0.25), darker(BRASS, 0.2)]);
  spot(pen, 0, -112, 150, thin("#8ff4ff", 0.5));
  const jar = box(-52, -178, 104, 130, 34);
  fill(pen, jar, ["#d8fdff", "#6fe0ee", "#2f8fb4"]);
  inside(pen, jar, () => {
    fill(pen, path("M0 -164L26 -118L0 -62L-26 -118Z"), ["#ffffff", "#aef6ff"]);
    line(pen, path("M-36 -170V-60"), 7, thin("#ffffff", 0.5));
  });
  line(pen, jar, 7, ["#f3cd7c", "#a06a26"]);
  solid(pen, box(-62, -58, 124, 16, 5), BRASS, 3);
  // Drawn after the pipe, so its rim covers the pipe's right end, while on the left the pipe lies
  // over the rims.
  porthole(pen, 142, -112, 42, "#5fd8e8");
});

export const cabinKitchen = cabin("kitchen", "厨房", "#b8694a", 232, (pen) => {
  door(pen, 232, "#3f7a6a");
  // The counter, with what hangs over it
  windowOf(pen, -300, -186, 400, 118);
  line(pen, path("M-290 -178H90"), 4, "#4a2c18");
  for (const [i, x] of [-262, -206, -150, -94, -38, 18, 70].entries()) {
    // Length and height both step with `i % 3`, so things stay on their strings. The third string
    // ends at -152, just above its pot or oval centred on -138; change both together.
    line(pen, path(`M${x} -178v${16 + (i % 3) * 5}`), 2.4, "#4a2c18");
    const y = -148 + (i % 3) * 5;
    if (i % 2) fill(pen, path(`M${x - 17} ${y - 12}h34q0 27 -17 27t-17 -27Z`), ["#6d7a80", "#2f3a40"]);
    else fill(pen, oval(x, y, 10, 15), ["#f2c04a", "#c8742a"]);
  }
  solid(pen, box(-316, -72, 432, 20, 5), "#a8744a", 3);
  for (const x of [-240, -70]) {
    spot(pen, x, -92, 50, thin("#ffffff", 0.5));
    // 30 pixels down from -102 is -72, the top of the counter, so the bowls stand on it.
    fill(pen, path(`M${x - 34} -102h68l-8 30h-52Z`), ["#e9dcc0", "#a98f66"]);
  }
  // The awning
  for (let i = 0; i < 18; i++) {
    const x = -316 + i * 24;
    const strip = path(`M${x} -212h24v34q-12 14 -24 0Z`);
    fill(pen, strip, i % 2 ? ["#fbf0d8", "#e0c9a0"] : ["#e0694d", "#b8432f"]);
  }
});

export const cabinDormitory = cabin("dormitory", "船员舱", "#7c9a5a", 0, (pen) => {
  door(pen, 0, "#8a5a34");
  // Two windows on each side mirror each other around the door: -318 to -218 answers 218 to 318.
  for (const [x, cloth] of [
    [-318, "#d9573f"],
    [-186, "#4f86a8"],
    [86, "#e0a23c"],
    [218, "#7a5f9c"],
  ] as const) {
    windowOf(pen, x, -178, 100, 92);
    for (const side of [0, 1]) {
      const edge = x + side * 100;
      // Turns the same curtain around for the right side. Each is 48 wide at the top, leaving 4
      // pixels of the 100 open, and narrows to 18 where it is gathered.
      const to = side ? -1 : 1;
      const curtain = path(`M${edge} -180h${to * 48}q${to * -6} 52 ${to * -30} 66L${edge} -98Z`);
      fill(pen, curtain, [lighter(cloth, 0.2), cloth, darker(cloth, 0.2)]);
    }
    solid(pen, box(x - 8, -84, 116, 20, 5), "#8a5a34", 3);
    // Odd plants sit 6 pixels higher and bear a flower, which makes four among nine. They follow
    // the box so that the leaves hang over its edge.
    for (let i = 0; i < 9; i++) {
      fill(pen, oval(x + 4 + i * 12, -88 - (i % 2) * 6, 8), ["#7fb35a", "#3f7a3c"]);
      if (i % 2) fill(pen, oval(x + 4 + i * 12, -99, 5), ["#fff0f4", "#f08fa8"]);
    }
  }
});
