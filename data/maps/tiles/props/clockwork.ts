/*
 * Paints the stone and brass props of a clockwork place, each as a drawing function handed to prop
 * with a name and two numbers. The drawings share one frame: x 0 is the middle, y 0 the ground,
 * and up is negative, so footings end at y 2, just below the ground. Squared stone goes through
 * block, column stacks blocks, and moss is laid late to soften edges. Later strokes cover earlier
 * ones, so the order of calls decides what stands in front.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, moved, spot, thin } from "../../../art/paint/brush.ts";
import { cord } from "../../../art/paint/figure.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";
import { gear } from "../gear.ts";
import { prop } from "./Prop.ts";

const STONE = "#93a39f";

/**
 * Takes x and y as the top left corner. The dark halo has to come before the fill, which covers
 * its inner part. The two rims come after it with opposite offsets, pale and then dark, so that
 * every stone in a pile seems lit from the same side.
 */
function block(pen: Pen, x: number, y: number, width: number, height: number, radius = 3) {
  const shape = box(x, y, width, height, radius);
  halo(pen, shape, thin("#0a1418", 0.4), 3, 1, 2);
  fill(pen, shape, [lighter(STONE, 0.22), STONE, darker(STONE, 0.32)]);
  innerHalo(pen, shape, thin("#f5fbea", 0.5), 2, 1.5, 1.5);
  innerHalo(pen, shape, thin("#15262c", 0.5), 4, -2, -2);
}

/**
 * Lays tufts 7 apart that reach 6 to either side, so neighbours overlap; a width of 42 gives six
 * of them, at 0 to 35. Sines stand in for chance, which keeps the patch the same at each drawing,
 * and 3 + sin * 2 holds the upright radius between 1 and 5, never zero.
 */
function moss(pen: Pen, x: number, y: number, width: number) {
  for (let at = 0; at < width; at += 7) {
    fill(pen, oval(x + at, y + Math.sin(at * 0.7) * 1.5, 6, 3 + Math.sin(at) * 2), ["#a8cf6c", "#568f55"]);
  }
}

/**
 * Sets a footing, then stacks drums of 44 from y -16 up to exactly -height. A height of 16 or less
 * leaves only the footing.
 */
function column(pen: Pen, x: number, height: number) {
  block(pen, x - 30, -16, 60, 18);
  for (let y = -16; y > -height; y -= 44) {
    // With height 122 the drums start at -16, -60 and -104. The last would reach -148, so its top
    // is held at -122 and its own height becomes 122 - 104 = 18. The loop test keeps that
    // remainder above zero.
    block(pen, x - 20, Math.max(y - 44, -height), 40, Math.min(44, height + y), 2);
    for (const flute of [-10, 0, 10]) {
      line(pen, path(`M${x + flute} ${y - 4}V${Math.max(y - 40, -height + 3)}`), 2.4, thin("#3c5157", 0.45));
    }
  }
}

export const columnWhole = prop("clockwork/columnWhole", 2, 5, (pen) => {
  column(pen, 0, 236);
  // The capital rests on the shaft because -262 + 26 = -236. A new column height has to move the
  // capital, the gold line and the moss too.
  block(pen, -34, -262, 68, 26);
  line(pen, path("M-30 -240h60"), 3, "#d9a347");
  moss(pen, -30, -262, 42);
});

export const columnBroken = prop("clockwork/columnBroken", 2, 3, (pen) => {
  column(pen, 0, 122);
  const stump = path("M-20 -120L-14 -142L-4 -128L6 -150L20 -122Z");
  fill(pen, stump, [lighter(STONE, 0.2), darker(STONE, 0.2)]);
  moss(pen, -18, -118, 24);
  block(pen, 32, -24, 24, 26);
});

/** A wheel taller than a house, half sunk into the ground. */
export const greatWheel = prop("clockwork/greatWheel", 7, 5, (pen) => {
  gear(pen, 0, -86, 182, 22, true);
  gear(pen, 150, -52, 58, 11);
  moss(pen, -60, -262, 110);
});

export const arch = prop("clockwork/arch", 7, 6, (pen) => {
  column(pen, -150, 216);
  column(pen, 150, 216);
  const stones = 11;
  for (let i = 0; i < stones; i++) {
    // The half step centres each stone in its share of the half circle: the first sits at about 8
    // degrees, stone 5 at 90 and the last at about 172.
    const turn = 180 * ((i + 0.5) / stones);
    const angle = Math.PI + (turn * Math.PI) / 180;
    // The ring is an ellipse around (0, -216), the column tops, and its half width of 150 has to
    // match their x. Stone 5 has an angle of 270 degrees, so it lands at (0, -324) with turn 0,
    // upright; stone 0 is turned by about -82.
    moved(pen, Math.cos(angle) * 150, -216 + Math.sin(angle) * 108, { turn: turn - 90 }, () =>
      block(pen, -24, -22, 47, 44, 3),
    );
  }
  gear(pen, 0, -326, 30, 11);
  moss(pen, -120, -308, 60);
  for (const [x, length] of [
    [-96, 74],
    [-70, 46],
    [84, 62],
  ]) {
    line(pen, path(`M${x} -280q${6} ${length * 0.5} -2 ${length}`), 2.6, ["#6fa85c", "#3f7a50"]);
    for (let y = 8; y < length; y += 9) fill(pen, oval(x + (y % 18 ? 5 : -4), -280 + y, 5, 2.6, y * 20), "#7fbb62");
  }
});

/** A lamp of the clockmakers: cold fire between two rings. */
export const spiritLamp = prop("clockwork/spiritLamp", 1, 3, (pen) => {
  block(pen, -19, -14, 38, 16);
  const pole = box(-5, -112, 10, 100, 4);
  fill(pen, pole, ["#f0cf85", "#a8762e", "#6f4a1c"]);
  innerHalo(pen, pole, thin("#fff7d8", 0.6), 2, 1.5, 0);
  spot(pen, 0, -136, 30, thin("#9ff0ee", 0.75));
  fill(pen, path("M0 -160Q14 -142 9 -130Q6 -118 0 -118Q-7 -118 -9 -130Q-13 -142 0 -160Z"), [
    "#f4ffff",
    "#7fe3e6",
    "#2f9fb0",
  ]);
  // Both rings share a centre and a height, but the second is only 8 wide to each side, so it
  // reads as a ring seen nearly edge on. They follow the flame and so pass in front of it.
  line(pen, oval(0, -134, 21, 22), 4, ["#f6d287", "#8f5c1f"]);
  line(pen, oval(0, -134, 8, 22), 2, "#d9a347");
});

export const pipes = prop("clockwork/pipes", 4, 3, (pen) => {
  const pipe = (outline: string, width: number) => {
    const shape = path(outline);
    cord(pen, shape, [width + 3, width], ["#f0c878", "#b07c34", "#74501f"], "#1c2b2d");
    line(pen, shape, width * 0.25, thin("#fff3cc", 0.65));
  };
  pipe("M-100 2V-70Q-100 -96 -74 -96H40Q66 -96 66 -70V2", 17);
  // Drawn second, so it crosses in front of the first pipe's top run at y -96. The steam below
  // starts just above its mouth at -150.
  pipe("M-60 2V-36Q-60 -54 -42 -54H18Q36 -54 36 -134V-150", 12);
  for (const [x, y] of [
    [-100, -34],
    [66, -34],
    [-10, -96],
    [36, -118],
  ])
    block(pen, x - 13, y - 7, 26, 14, 3);
  gear(pen, -10, -122, 20, 10);
  for (let i = 0; i < 3; i++) spot(pen, 38 + i * 9, -162 - i * 5, 12, thin("#ffffff", 0.4));
});

/** A guardian that has stood still for ages. Its heart is not quite out. */
export const guardian = prop("clockwork/guardian", 5, 6, (pen) => {
  block(pen, -96, -26, 192, 28);
  for (const x of [-58, 18]) block(pen, x, -112, 40, 88, 6);
  const torso = path("M-78 -252Q0 -280 78 -252L60 -122Q0 -104 -60 -122Z");
  halo(pen, torso, thin("#0a1418", 0.5), 5, 2, 4);
  fill(pen, torso, [lighter(STONE, 0.2), STONE, darker(STONE, 0.35)]);
  innerHalo(pen, torso, thin("#15262c", 0.5), 8, -3, -4);
  // One pass paints both sides. A block is placed by its left edge, so half its width is taken off
  // after the mirroring: 96 - 17 gives 79 to 113, and -96 - 17 gives -113 to -79.
  for (const side of [-1, 1]) {
    gear(pen, side * 88, -240, 30, 11, true);
    block(pen, side * 96 - 17, -218, 34, 66, 8);
    block(pen, side * 98 - 20, -150, 40, 44, 10);
  }
  spot(pen, 0, -186, 62, thin("#8ff0ee", 0.65));
  gear(pen, 0, -186, 32, 12);
  fill(pen, oval(0, -186, 12), ["#f4ffff", "#6fdde2", "#2a8fa0"]);
  block(pen, -36, -322, 72, 58, 14);
  line(pen, path("M-20 -292h12M8 -292h12"), 6, "#8ff0ee");
  moss(pen, -70, -252, 48);
  moss(pen, -30, -322, 34);
});

/** What is left of a tower, its wheels laid open. */
export const towerRuin = prop("clockwork/towerRuin", 6, 9, (pen) => {
  const wall = path("M-130 2V-470L-104 -448L-82 -506L-46 -462L-20 -478L14 -392L52 -410L74 -300L112 -276L130 2Z");
  halo(pen, wall, thin("#0a1418", 0.45), 6, 2, 4);
  fill(pen, wall, ["#7f9698", "#667f84", "#4a636b"]);
  // The courses run from -140 to 140, wider than the wall, and are cut to its ragged outline here.
  // The rims follow, so their shade falls over the joints as well.
  inside(pen, wall, () => {
    for (let y = -500; y < 0; y += 24) {
      line(pen, path(`M-140 ${y}h280`), 1.6, thin("#24363d", 0.5));
      for (let x = -140 + (y % 48 ? 22 : 0); x < 140; x += 44)
        line(pen, path(`M${x} ${y}v24`), 1.4, thin("#24363d", 0.45));
    }
  });
  innerHalo(pen, wall, thin("#dfeee6", 0.45), 3, 2, 2);
  innerHalo(pen, wall, thin("#12242b", 0.6), 12, -5, -3);
  for (const [x, y] of [
    [-74, -372],
    [-74, -120],
    [52, -160],
  ]) {
    const opening = path(
      `M${x - 22} ${y + 38}V${y}Q${x - 22} ${y - 26} ${x} ${y - 26}Q${x + 22} ${y - 26} ${x + 22} ${y}V${y + 38}Z`,
    );
    fill(pen, opening, ["#10222a", "#1d3a43"]);
    line(pen, opening, 5, ["#b9c6bb", "#7f9492"]);
  }
  const gap = oval(-12, -250, 62, 56);
  fill(pen, gap, ["#0e1d23", "#1b343c"]);
  // The wheels are held within the hole, and its rim is stroked afterwards to cover the cut edges.
  inside(pen, gap, () => {
    gear(pen, -30, -262, 44, 13);
    gear(pen, 26, -232, 30, 10, true);
  });
  line(pen, gap, 7, ["#93a39f", "#5d7076"]);
  moss(pen, -46, -306, 60);
  moss(pen, -126, -468, 24);
});

export const crystals = prop("clockwork/crystals", 2, 2, (pen) => {
  spot(pen, 0, -40, 58, thin("#7fe3e6", 0.5));
  for (const [x, lean, height, width] of [
    [-34, -16, 52, 11],
    [32, 16, 58, 12],
    [-12, -5, 82, 14],
    [14, 6, 66, 12],
  ]) {
    // The tip lies at x + lean, 14 above the shoulders. For x -12, lean -5 and height 82 that is
    // (-17, -96). The dark facet below runs from the foot to this same tip, so both paths must
    // change together.
    const gem = path(
      `M${x - width} 2L${x + lean - width * 0.8} ${-height}l${width * 0.8} -14l${width * 0.8} 14L${x + width} 2Z`,
    );
    fill(pen, gem, ["#f0ffff", "#79d9df", "#2a7d90"]);
    fill(pen, path(`M${x} 2L${x + lean} ${-height - 14}l${width * 0.8} 14L${x + width} 2Z`), thin("#1f6478", 0.45));
    line(pen, gem, 1.8, thin("#e9ffff", 0.6));
  }
});
