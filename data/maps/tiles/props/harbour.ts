/*
 * Paints the harbour's props, from crates and fences up to houses, towers and a wind ship, in a
 * frame where y 0 is the ground and up is negative. Each prop is built from back to front out of
 * shared helpers: solid for plain parts, windowOf and roof for buildings, lantern for lights. Two
 * houses come from one function that takes a name, a sign and a roof colour. The wreck paints the
 * ship's own drawing again, so a change to the ship shows in both.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { fill, halo, innerHalo, inside, line, moved, spot, thin } from "../../../art/paint/brush.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";
import { lettering, write } from "../../../art/paint/text.ts";
import { gear } from "../gear.ts";
import { roof, solid, windowOf } from "./building.ts";
import { lantern } from "./lantern.ts";
import { prop } from "./Prop.ts";

export const lanternPost = prop("harbour/lanternPost", 2, 3, (pen) => {
  solid(pen, box(-16, -12, 20, 14, 3), "#7d8a88");
  solid(pen, box(-10, -152, 8, 142, 3), "#7a4d32");
  line(pen, path("M-6 -146Q4 -166 34 -152"), 6, "#4b2e1f");
  // The same curve again, thinner and one unit higher, leaves the dark stroke showing mostly below
  // as a shaded underside. The arm ends at (34, -152), about where the lantern's cord begins: -143
  // - 8 * 1.1 = -151.8.
  line(pen, path("M-6 -147Q4 -167 34 -153"), 3, "#a9744a");
  lantern(pen, 32, -143, 1.1);
});

function crate(pen: Pen, x: number, y: number, size: number) {
  solid(pen, box(x, y, size, size, 3), "#b0814f");
  // Three seams divide the face into four planks; for size 52 they lie 13, 26 and 39 below the
  // top.
  for (let i = 1; i < 4; i++) line(pen, path(`M${x + 3} ${y + (size / 4) * i}h${size - 6}`), 1, thin("#5a381d", 0.6));
  line(pen, path(`M${x + 5} ${y + size - 5}L${x + size - 5} ${y + 5}`), 6, "#8a5f37");
  // Set in by half its stroke of 5, so the frame's outer edge falls on the crate's own edge. It is
  // drawn after the slanting brace to cover the brace's ends.
  const frame = box(x + 2.5, y + 2.5, size - 5, size - 5, 2);
  line(pen, frame, 5, "#966a3e");
  line(pen, frame, 1, thin("#f5d8a4", 0.5));
}

export const crates = prop("harbour/crates", 2, 2, (pen) => {
  crate(pen, -56, -52, 52);
  crate(pen, 0, -46, 46);
  // Rests on the first crate, whose top is at -52: -92 + 40 = -52.
  crate(pen, -34, -92, 40);
});

export const barrels = prop("harbour/barrels", 2, 1, (pen) => {
  for (const x of [-28, 22]) {
    const body = path(`M${x - 17} 1Q${x - 23} -25 ${x - 17} -50h34Q${x + 23} -25 ${x + 17} 1Z`);
    solid(pen, body, "#a06a40");
    // Hoops are 48 wide, more than the barrel at its widest, and get cut to the body here. That
    // way they follow its curve without any sums for their ends.
    inside(pen, body, () => {
      for (const seam of [-9, 0, 9])
        line(pen, path(`M${x + seam} -50Q${x + seam * 1.3} -25 ${x + seam} 1`), 1, thin("#4a2c18", 0.6));
      for (const hoop of [-41, -10]) line(pen, path(`M${x - 24} ${hoop}q24 5 48 0`), 4.5, ["#e9b44c", "#9a6a2a"]);
    });
    fill(pen, oval(x, -50, 17, 4), "#c58d5c");
  }
});

export const fence = prop("harbour/fence", 3, 1, (pen) => {
  for (const y of [-34, -17]) solid(pen, box(-90, y, 180, 6, 2), "#9d6b45", 2);
  for (const x of [-72, -24, 24, 72]) {
    solid(pen, box(x - 5, -44, 10, 46, 3), "#8a5a3a", 3);
    fill(pen, oval(x, -45, 6, 4), "#e9b44c");
  }
});

export const signpost = prop("harbour/signpost", 2, 2, (pen) => {
  solid(pen, box(-5, -100, 10, 102, 3), "#7a4d32");
  for (const [y, way, color] of [
    [-92, 1, "#d9b27a"],
    [-62, -1, "#c79c66"],
  ] as const) {
    // Every sideways number is multiplied by way, so -1 mirrors the whole board: the tip lies at
    // 46 for 1 and at -46 for -1. The strokes that stand for writing use the same trick.
    const board = path(`M${-30 * way} ${y}h${62 * way}l${14 * way} 11l${-14 * way} 11h${-62 * way}Z`);
    solid(pen, board, color, 3);
    line(pen, path(`M${-18 * way} ${y + 8}h${34 * way}M${-18 * way} ${y + 14}h${24 * way}`), 2, thin("#5a381d", 0.75));
  }
});

/** A house of two floors with a sign over its door and lanterns under its eaves. */
const publicHouse = (name: string, sign: string, tiles: string) =>
  prop(`harbour/${name}`, 8, 7, (pen) => {
    solid(pen, box(-176, -16, 352, 18, 4), "#8d9a96");
    solid(pen, box(-156, -170, 312, 156, 3), "#e6d3ae");
    for (const x of [-150, -52, 44, 140]) solid(pen, box(x, -172, 13, 158, 2), "#8e4a35", 3);
    solid(pen, box(-156, -40, 312, 10, 2), "#8e4a35", 2);
    windowOf(pen, -128, -142, 66, 66);
    windowOf(pen, 66, -142, 66, 66);
    const door = path("M-32 -15V-118Q2 -138 38 -118V-15Z");
    fill(pen, door, ["#6b2f2a", "#3c1b1d"]);
    line(pen, door, 5, "#c8923f");
    line(pen, path("M3 -128V-16"), 2, "#c8923f");
    // The lower roof comes before the upper floor, whose walls end at -322 + 88 = -234 and so
    // stand over its top at -238. Moved later, it would cover the foot of those walls.
    roof(pen, 0, -238, 196, 72, tiles);
    solid(pen, box(-92, -322, 184, 88, 3), "#eddcb8");
    for (const x of [-88, -10, 74]) solid(pen, box(x, -322, 12, 88, 2), "#8e4a35", 3);
    windowOf(pen, -66, -302, 48, 50);
    windowOf(pen, 16, -302, 48, 50);
    roof(pen, 0, -394, 134, 78, tiles);
    // Comes after the lower roof so that the sign hangs in front of it. The board spans -38 to 42
    // and -192 to -162, which puts its middle at (2, -177), the point given to write.
    const board = box(-38, -192, 80, 30, 4);
    fill(pen, board, ["#6b2f2a", "#3c1b1d"]);
    line(pen, board, 3, "#c8923f");
    write(pen, sign, 2, -177, 21, { ...lettering.gold, weight: 0.1 });
    for (const x of [-168, -96, 96, 168]) lantern(pen, x, -158, 0.95);
  });

export const teahouse = publicHouse("teahouse", "云来茶", "#2f7f86");
export const guildHall = publicHouse("guildHall", "兄弟会", "#a8513c");

/** A tower whose clock still goes. */
export const clockTower = prop("harbour/clockTower", 5, 9, (pen) => {
  solid(pen, box(-96, -26, 192, 28, 4), "#81908f");
  const tower = path("M-76 -24L-62 -372H62L76 -24Z");
  solid(pen, tower, "#d7c6a3", 8);
  // Each half width follows the taper of the tower. At y -110 the wall is about 72.5 wide to each
  // side and the band 74, so the band stands out a little; a new taper needs new numbers here.
  for (const [y, half] of [
    [-110, 74],
    [-226, 69],
  ])
    solid(pen, box(-half, y, half * 2, 12, 2), "#b57b2a", 2);
  const gate = path("M-24 -24V-74Q0 -98 24 -74V-24Z");
  fill(pen, gate, ["#4a2520", "#24181c"]);
  line(pen, gate, 5, "#8e4a35");
  windowOf(pen, -20, -196, 40, 56);
  spot(pen, 0, -300, 96, thin("#ffe0a0", 0.4));
  const face = oval(0, -300, 49);
  fill(pen, face, ["#fffaf0", "#f4e2b8"]);
  line(pen, face, 9, ["#f6d287", "#a06a26"]);
  for (let i = 0; i < 12; i++) {
    const angle = (i / 12) * Math.PI * 2;
    // Starts at three o'clock and goes round clockwise, since y grows downward. The remainder is 0
    // for marks 0, 3, 6 and 9, which get the larger dots at the quarters.
    fill(pen, oval(Math.cos(angle) * 37, -300 + Math.sin(angle) * 37, i % 3 ? 1.8 : 3.4), "#6b4315");
  }
  // The wheel lies on the face but under the hands, so it has to be drawn between them.
  gear(pen, 0, -300, 15, 9);
  line(pen, path("M0 -300L-20 -318"), 5, "#3a2417");
  line(pen, path("M0 -300L14 -329"), 3.4, "#3a2417");
  roof(pen, 0, -464, 92, 96, "#a8513c");
  line(pen, path("M0 -470v-46"), 4, "#c8923f");
  fill(pen, path("M2 -514q24 -10 44 4q-20 2 -22 16q-10 -8 -22 0Z"), ["#f0a04c", "#d9573f"]);
});

/** A wind ship at rest above its berth. */
export const windship = prop("harbour/windship", 10, 7, (pen) => {
  line(pen, path("M-150 -150L-210 2M170 -150L236 2"), 2.4, "#6b4d34");
  // Draws one sail with its mast at x, and top is the upper edge of the cloth. The foot stays at
  // -186 for both sails, so only top and width vary.
  const sail = (x: number, width: number, top: number) => {
    const cloth = path(
      `M${x} ${top}Q${x + width * 0.9} ${top + 40} ${x + width} ${-186}Q${x + width * 0.5} ${-198} ${x} ${-186}Z`,
    );
    fill(pen, cloth, ["#fffaf0", "#f0d9ae", "#d8a878"]);
    inside(pen, cloth, () => {
      // Divides the drop into six, so a top of -392 puts the five seams about 34 apart. Their bend
      // flattens from 16 to 8 on the way down, and the part that runs past the cloth is cut off.
      for (let i = 1; i < 6; i++)
        line(
          pen,
          path(`M${x} ${top + ((-186 - top) / 6) * i}q${width * 0.6} ${18 - i * 2} ${width * 1.1} ${10}`),
          2,
          thin("#a8663c", 0.65),
        );
      fill(pen, path(`M${x + width * 0.3} ${top + 96}a17 17 0 1 0 34 0a17 17 0 1 0 -34 0`), thin("#d9573f", 0.75));
    });
    innerHalo(pen, cloth, thin("#7a4a30", 0.4), 6, -4, -3);
    // The height is chosen so that the mast ends at -184 whatever the top: for -392 it runs from
    // -404 over 220. The top must lie above -172, or the height would not be positive.
    solid(pen, box(x - 5, top - 12, 8, -172 - top, 3), "#7a4d32", 3);
  };
  sail(-120, 104, -392);
  sail(26, 130, -410);
  const hull = path(
    "M-266 -196Q-236 -190 -214 -176H206Q244 -182 282 -222Q272 -120 176 -92Q0 -66 -164 -96Q-244 -120 -266 -196Z",
  );
  halo(pen, hull, thin("#0c1418", 0.4), 8, 0, 8);
  fill(pen, hull, ["#c27b4c", "#94502f", "#532c22"]);
  inside(pen, hull, () => {
    for (let i = 0; i < 5; i++)
      line(pen, path(`M-280 ${-168 + i * 17}Q0 ${-134 + i * 20} 290 ${-178 + i * 18}`), 1.6, thin("#351a12", 0.6));
  });
  innerHalo(pen, hull, thin("#ffd9a0", 0.5), 4, 1, 3);
  // Repeats the upper edge of the hull point for point as a gilded rail, so the two outlines have
  // to be changed together. It also covers the upper ends of the planks.
  line(pen, path("M-266 -196Q-236 -190 -214 -176H206Q244 -182 282 -222"), 8, ["#f3cd7c", "#a06a26"]);
  for (const x of [-150, -84, -18, 48, 114]) {
    fill(pen, oval(x, -134, 10), ["#ffe9a8", "#f0b050"]);
    line(pen, oval(x, -134, 10), 3.6, "#c8923f");
  }
  gear(pen, 176, -130, 26, 12);
  for (const side of [-1, 1]) {
    const fin = path(`M${side * 60} -92Q${side * 130} -84 ${side * 170} -36Q${side * 92} -44 ${side * 40} -80Z`);
    fill(pen, fin, ["#79c4c8", "#2f7f86"]);
    line(pen, fin, 2.6, "#c8923f");
  }
  lantern(pen, 262, -206, 1.1);
  lantern(pen, -246, -182, 1);
});

/** The same make of ship after a fall from the sky. */
export const wreck = prop("harbour/wreck", 10, 6, (pen) => {
  for (const [x, y, size] of [
    [-190, -20, 46],
    [-120, -12, 60],
    [150, -14, 54],
  ])
    spot(pen, x, y, size, thin("#5b4a3a", 0.5));
  // Reuses the whole ship, ropes and lanterns included, lowered by 74, tilted and made smaller.
  // The dust patches are painted first and so lie behind it.
  moved(pen, -10, 74, { turn: 13, scale: 0.86 }, () => windship.draw(pen));
});

/** A mill that grinds the wind into thread. */
export const windmill = prop("harbour/windmill", 8, 8, (pen) => {
  solid(pen, box(-84, -22, 168, 24, 4), "#81908f");
  const tower = path("M-66 -20L-44 -270H44L66 -20Z");
  solid(pen, tower, "#e2cfa8", 8);
  inside(pen, tower, () => {
    for (let y = -250; y < -30; y += 26)
      line(pen, path(`M${-70 + (y % 52 ? 12 : 0)} ${y}h140`), 1.4, thin("#8a6b48", 0.3));
  });
  windowOf(pen, -16, -142, 32, 42);
  const gate = path("M-20 -20V-64Q0 -84 20 -64V-20Z");
  fill(pen, gate, ["#6b2f2a", "#3c1b1d"]);
  line(pen, gate, 4, "#c8923f");
  roof(pen, 0, -352, 62, 88, "#2f7f86");
  for (let i = 0; i < 4; i++) {
    // Each sail is drawn pointing up from the hub at (0, -262) and turned into place. Without save
    // and restore, the shifts and turns would add up from one sail to the next. The extra 0.35,
    // about 20 degrees, keeps the cross from standing upright.
    pen.save();
    pen.translate(0, -262);
    pen.rotate((i * Math.PI) / 2 + 0.35);
    const sail = path("M12 -26Q64 -40 58 -196Q30 -206 6 -200Z");
    halo(pen, sail, thin("#0c1418", 0.35), 5, 2, 4);
    fill(pen, sail, ["#fffaf0", "#eed5a6", "#d9a578"]);
    for (let y = -60; y > -190; y -= 32) line(pen, path(`M6 ${y}q26 -8 54 -2`), 1.8, thin("#a8663c", 0.7));
    solid(pen, box(-4, -206, 8, 206, 3), "#7a4d32", 2);
    pen.restore();
  }
  // Comes last to hide where the four spars meet.
  gear(pen, 0, -262, 22, 10);
});
