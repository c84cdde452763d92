/*
 * Paints the parts of the interface, each into a width and height given by the caller. Small
 * factories such as `button`, `knob` and `raised` take colours and return a drawing, while the
 * more particular parts are written out in the table at the end. Nearly all are built from the
 * bottom up: shadow, ground, inner light, then edge, so the order of the calls is part of the
 * look. Sheets keep a margin within the picture, larger below than above, to leave room for the
 * shadow. Signs and ornaments mostly have fixed sizes and don't grow with the picture.
 */
import type { SkinName } from "../theme/kit.ts";
import type { Pen } from "./paint/brush.ts";
import { band, blurred, fill, innerHalo, inside, line, moved, spot, thin } from "./paint/brush.ts";
import { cord } from "./paint/figure.ts";
import { curl, glass, gloss, paper, rim, shadow } from "./paint/materials.ts";
import type { Shape } from "./paint/shapes.ts";
import { blob, box, grow, join, oval, path, place, polygon, star } from "./paint/shapes.ts";
import { palette } from "./palette.ts";

/** `state` 0 is the usual look, 1 the chosen one. */
type Draw = (pen: Pen, width: number, height: number, state: number) => void;

/**
 * The colour `paper` is renamed because the material function `paper` is imported under the same
 * name.
 */
const { gold, brass, bronze, paper: ivory, red, wine, night, leaf } = palette;

/** The four corners with the sign of the way inwards. */
function corners(
  width: number,
  height: number,
  inset: number,
  draw: (x: number, y: number, turn: number, flip: boolean) => void,
) {
  // The corners run clockwise from the top left. The lower ones are the upper ones turned by half:
  // bottom right is the plain sign turned, bottom left the mirrored one, so a drawing has to be
  // made for the top left alone.
  draw(inset, inset, 0, false);
  draw(width - inset, inset, 0, true);
  draw(width - inset, height - inset, 180, false);
  draw(inset, height - inset, 180, true);
}

/** A button like a cushion of enamel in a brass setting, with a lip below. */
function cushion(pen: Pen, shape: Shape, [light, middle, dark, lip]: string[]) {
  shadow(pen, shape, 1.6, 2, 0.6);
  fill(pen, shape, thin("#1d0f06", 0.9));
  // The setting lies 1.5 within the shape and the well 4, so a ring of brass 2.5 wide stays
  // visible between them.
  const setting = grow(shape, -1.5);
  fill(pen, setting, ["#fff0bd", "#e3ab4a", "#9a6420", "#6e430f"]);
  const well = grow(shape, -4);
  // The lip colour fills the whole well first. The face is the same shape moved up by 3.5 and
  // clipped to the well, so a strip of lip is left uncovered along the bottom, which makes the
  // button look thick.
  fill(pen, well, lip);
  inside(pen, well, () => {
    const face = place(well, 0, -3.5);
    fill(pen, face, [light, middle, dark]);
    innerHalo(pen, face, thin("#ffffff", 0.55), 1.6, 0, 1.5);
    gloss(pen, face, 0.42);
  });
  // Drawn outside the clip, otherwise the outer half of the line would be cut away.
  line(pen, well, 1, thin("#2a1206", 0.55));
}

/**
 * The body ends 3 before the sides, 2 below the top and 6 above the bottom; that lower margin
 * holds the shadow. The radius stays the same at every size.
 */
const button =
  (radius: number, colors: string[]): Draw =>
  (pen, width, height) =>
    cushion(pen, box(3, 2, width - 6, height - 8, radius), colors);

/**
 * The order is fixed, since `cushion` takes the colours apart by position: light, middle and dark
 * for the face, then the lip.
 */
const GOLD = ["#ffefab", "#fbc752", "#ec9a2c", "#a85a14"];
const TEAL = ["#7fcad6", "#3b8fa1", "#256a7c", "#123c49"];
const RED = ["#ff9d80", "#e05a44", "#b83a31", "#6b1b1a"];
const PLAIN = ["#fffdf4", "#f7ead0", "#e6d0a4", "#a98850"];

/** A round button with a sign on it. */
const knob =
  (colors: string[], sign: (pen: Pen, size: number) => void): Draw =>
  (pen, width, height) => {
    // The shorter side sets the radius, so the button stays round in an oblong picture. The sign
    // gets its origin 1.5 above the oval's middle, because the face is raised too, and it may
    // scale itself by the `size` passed on.
    const size = Math.min(width, height);
    cushion(pen, oval(width / 2, height / 2 - 1, size / 2 - 3.5, size / 2 - 3.5), colors);
    moved(pen, width / 2, height / 2 - 2.5, {}, () => sign(pen, size));
  };

/** Draws a sign twice, as if pressed out of the button. */
function emboss(pen: Pen, shape: Shape, width: number, color: string, edge = "#5a2a08") {
  // The dark line comes first, 1.6 wider and 1.2 lower, so it looks out mostly below the coloured
  // one.
  line(pen, place(shape, 0, 1.2), width + 1.6, thin(edge, 0.7));
  line(pen, shape, width, color);
}

/**
 * Reaches `size` from the origin each way, so it is twice that wide. The close button passes 0.14
 * of its own size: at 60 the strokes run from -8.4 to 8.4.
 */
const cross = (size: number) => path(`M${-size} ${-size}L${size} ${size}M${size} ${-size}L${-size} ${size}`);

/** Colours whose middle stays the same for half the way, so that nothing shows where a low sheet leaves it out. */
const level = ([top, middle, bottom]: string[]) => [top, middle, middle, middle, bottom];

/** A field that lies lower than what surrounds it. */
const inset =
  (ground: string[], edge: string, light: string): Draw =>
  (pen, width, height) => {
    const field = box(2, 2, width - 4, height - 4, 10);
    // The light line goes down first and 1 lower. The ground and the edge then lie over it, and
    // what remains below the field looks like a lit lower rim.
    line(pen, place(field, 0, 1), 1.4, light);
    fill(pen, field, ground);
    innerHalo(pen, field, edge, 4, 0, 2);
    line(pen, field, 1.2, edge);
  };

/** The filled part of a bar. */
const liquid =
  (light: string, dark: string): Draw =>
  (pen, width, height) => {
    // The radius is half the height, which makes the ends round. The shine further down starts 7
    // from each end, so a filling must be wider than 14 to show it.
    const shape = box(2, 2.5, width - 4, height - 5, (height - 5) / 2);
    fill(pen, shape, [light, dark]);
    innerHalo(pen, shape, thin("#ffffff", 0.5), 1.5, 0, 1.5);
    fill(pen, box(7, 4.5, width - 14, 3, 1.5), thin("#ffffff", 0.55));
  };

/** A sheet that lies a little above its ground. */
const raised =
  (drop: number, colors: string[], shine: string, edge: string[]): Draw =>
  (pen, width, height) => {
    const sheet = box(4, 3, width - 8, height - 9, 12);
    shadow(pen, sheet, 1.5, 2, drop);
    // `level` repeats the middle colour, which keeps the sheet even between its first and last
    // quarter.
    fill(pen, sheet, level(colors));
    innerHalo(pen, sheet, shine, 2, 0, 1.5);
    line(pen, sheet, 1.6, edge);
  };

/** A tab, cut off where it meets its panel: dark while another is chosen, then paper in brass. */
function drawTab(pen: Pen, width: number, height: number, shape: Shape, isChosen: boolean) {
  // The clip is the picture itself. A chosen tab is handed over taller than the picture, so its
  // lower rim falls outside and the tab seems to run on into the panel.
  inside(pen, box(0, 0, width, height), () => {
    if (!isChosen) {
      fill(pen, shape, ["#2c6776", "#16414d"]);
      innerHalo(pen, shape, thin("#a8e6f0", 0.35), 1.6, 0, 1.5);
      line(pen, shape, 1.6, ["#79b7c4", "#0e2f39"]);
      return;
    }
    shadow(pen, shape, 3, 1, 0.5);
    fill(pen, shape, ["#fffdf4", ivory, "#f3e6c6"]);
    rim(pen, shape, 3.4);
  });
}

/** The hole of something that can be ticked. */
function drawHole(pen: Pen, frame: Shape) {
  fill(pen, frame, ["#e2cc9c", "#f4e7c8"]);
  innerHalo(pen, frame, thin("#7a5520", 0.5), 2.5, 0, 1.5);
  rim(pen, frame, 2.6);
}

/**
 * Starts at the bottom left, rounds the two upper corners by 14 and closes straight along the
 * bottom. The corners take 17 from each side, so a width below 34 would make the top edge run
 * backwards.
 */
function tabShape(width: number, height: number): Shape {
  return path(`M3 ${height} V16.5 Q3 2.5 17 2.5 H${width - 17} Q${width - 3} 2.5 ${width - 3} 16.5 V${height} Z`);
}

const check = path("M-9 0L-3 7L9 -8");

/**
 * The record type makes the compiler ask for a drawing for each skin name. Within a method a bare
 * name means the import or constant above, not the entry beside it: `star(…)` in `star` is the
 * shape and `check` in `check` is the path. To reach another entry, go through `kitDrawings`, as
 * `arrowRight` does.
 */
export const kitDrawings: Record<SkinName, Draw> = {
  panel(pen, width, height) {
    const sheet = box(10, 8, width - 20, height - 20, 18);
    shadow(pen, sheet, 3, 3, 0.6);
    fill(pen, grow(sheet, 3), [night, "#0a232b"]);
    paper(pen, sheet);
    rim(pen, sheet, 5);
    line(pen, grow(sheet, -8), 1.2, thin(brass, 0.55));
    // The height is given 4 less to even out the margins: the sheet runs from 8 to height - 12 and
    // the curls sit at 19 and height - 23, so each is 11 from its edge.
    corners(width, height - 4, 19, (x, y, turn, flip) => curl(pen, x, y, 0.82, turn, thin(brass, 0.85), flip));
  },
  panelDark(pen, width, height) {
    const sheet = box(6, 5, width - 12, height - 12, 14);
    shadow(pen, sheet, 2, 2, 0.55);
    glass(pen, sheet, 0.97);
    rim(pen, sheet, 2);
    line(pen, grow(sheet, -5), 1, thin(gold, 0.28));
    corners(width, height - 2, 14, (x, y, turn, flip) => curl(pen, x, y, 0.55, turn, thin(gold, 0.6), flip));
  },
  inset: inset([thin("#d8c092", 0.75), thin("#eadbb6", 0.75)], thin("#8a6430", 0.45), thin("#fffaf0", 0.9)),
  insetDark: inset([thin("#06171d", 0.8), thin("#0e3039", 0.75)], thin("#01080b", 0.7), thin("#6fb7c9", 0.22)),
  card: raised(0.5, ["#347583", "#225867", "#1a4552"], thin("#a8e6f0", 0.4), ["#8fd0dc", "#2b6a78", "#0e2f39"]),
  cardLight: raised(0.3, ["#fffdf6", "#fbf1da", "#f1e0bb"], "#ffffff", ["#e3c88f", "#c79f58"]),
  cardOn(pen, width, height) {
    // Runs 4 within the edge of a `raised` card of the same size. Nothing is filled, so the card
    // below stays visible through the middle.
    const ring = box(8, 7, width - 16, height - 17, 13);
    blurred(pen, 2.6, () => line(pen, ring, 7, thin("#ffc84a", 0.9)));
    cord(pen, ring, [4.5, 3], ["#fff8d8", "#ffd560", "#f0a52e"], "#7a4a10");
  },
  strip(pen, width, height) {
    band(pen, [0, 2, width, height - 4], thin("#04141a", 0.72));
    // The two hairlines lie just within the band: it covers 2 to height - 2, and they cover its
    // first and last unit.
    for (const y of [2, height - 3]) band(pen, [0, y, width, 1], thin(gold, 0.7), [0.35, 0.65]);
  },
  shade: (pen, width, height) => fill(pen, box(1, 1, width - 2, height - 2, 12), thin("#04141a", 0.55)),
  tip(pen, width, height) {
    const sheet = box(6, 5, width - 12, height - 12, 12);
    shadow(pen, sheet, 2, 2, 0.6);
    fill(pen, sheet, [thin("#17414d", 0.97), thin("#0c2a33", 0.97)]);
    rim(pen, sheet, 2.6);
    innerHalo(pen, grow(sheet, -2), thin("#7fd0e0", 0.25), 5);
  },
  vignette(pen, width, height) {
    // The gradient is laid out for a square from -1 to 1 and stretched by the scale below, so it
    // becomes an ellipse in an oblong picture. The middle is clear up to 0.55. At the middle of a
    // side, at 1, the darkness is (1 - 0.55) / 0.7 × 0.85, about 0.55; the corners, at 1.41, have
    // the full 0.85.
    const edge = pen.createRadialGradient(0, 0, 0.55, 0, 0, 1.25);
    edge.addColorStop(0, thin("#03090c", 0));
    edge.addColorStop(1, thin("#03090c", 0.85));
    // Moving has to come before scaling, or the shift would be scaled as well. Both stay on the
    // pen after the return.
    pen.translate(width / 2, height / 2);
    pen.scale(width / 2, height / 2);
    pen.fillStyle = edge;
    pen.fillRect(-1, -1, 2, 2);
  },

  ribbon(pen, width, height) {
    // `flip` is -1 for the left end and 1 for the right. The left tail runs from x 5 to 49 with
    // its notch outwards, and the right one mirrors it from the other side.
    const tail = (flip: number) => {
      const end = place(path("M0 0H44V38H0L13 19Z"), width / 2 + flip * (width / 2 - 5), 17, -flip, 0, 1);
      fill(pen, end, ["#3f8b9d", "#256577"]);
      line(pen, end, 1.5, thin("#0b2a33", 0.8));
      // The fold starts where the tail ends and points outwards, on the left from x 49 to 33.
      // Moved down by 32 it lies at the cloth's lower edge, so a dark corner looks out from under
      // it.
      const fold = place(path("M0 0H16L0 -9Z"), width / 2 + flip * (width / 2 - 49), 17, flip, 0, -1);
      fill(pen, place(fold, 0, 32), "#0c2b34");
    };
    shadow(pen, box(30, 8, width - 60, height - 18, 6), 2.5, 3, 0.55);
    tail(-1);
    tail(1);
    // The cloth is painted after the tails to cover their inner ends. Its height is fixed at 46,
    // so the ribbon stretches in width alone, and the tails need a picture at least 55 high.
    const cloth = box(32, 5, width - 64, 46, 5);
    fill(pen, cloth, ["#8fd3e0", "#4c9fb3", "#2c7789"]);
    innerHalo(pen, cloth, thin("#ffffff", 0.5), 2, 0, 2);
    for (const y of [10, 45.5]) fill(pen, box(34, y, width - 68, 1.4), thin("#fff0bd", 0.75));
    line(pen, cloth, 1.6, thin("#0b2a33", 0.9));
    // The clasps hide the cut ends of the cloth: it begins at 32, and the left clasp covers 28 to
    // 40.
    for (const x of [34, width - 34]) {
      const clasp = box(x - 6, 1.5, 12, 53, 5);
      shadow(pen, clasp, 2, 1, 0.5);
      fill(pen, clasp, ["#fff3c6", "#efbd57", "#b3792a", "#7a4b16"]);
      line(pen, clasp, 1.3, thin("#2a1708", 0.85));
      fill(pen, oval(x, 28, 3.6), ["#ffb59c", red, wine]);
      line(pen, oval(x, 28, 3.8), 1, thin("#2a1708", 0.7));
      fill(pen, oval(x - 1, 26.6, 1), thin("#ffffff", 0.9));
    }
  },
  topBar(pen, width, height) {
    const bar = path(`M0 0H${width}V${height - 14}H0Z`);
    shadow(pen, bar, 3, 3, 0.5);
    fill(pen, bar, ["#2a6473", "#17434f", "#0e3039"]);
    fill(pen, box(0, height - 20, width, 1), thin("#7fd0e0", 0.3));
    // The brass strip lies over the bar's lower edge at height - 14, and dark hairlines set it off
    // above and below. The rest of the height is left to the shadow.
    fill(pen, box(0, height - 18, width, 5), ["#ffeeb4", "#e0a945", "#8f5c1f"]);
    fill(pen, box(0, height - 13, width, 1), thin("#1b0e04", 0.8));
    fill(pen, box(0, height - 18.6, width, 0.8), thin("#1b0e04", 0.6));
  },
  heading(pen, width, height) {
    const middle = height / 2;
    band(pen, [0, 3, width, height - 6], thin(gold, 0.34), [0.36, 0.64]);
    for (const side of [-1, 1]) {
      // With `side` -1 the stone sits at 26, with 1 at width - 26. The small one goes 12 further
      // out, to 14 and width - 14.
      const x = width / 2 + side * (width / 2 - 26);
      const stone = place(polygon([0, -6], [6, 0], [0, 6], [-6, 0]), x, middle);
      fill(pen, stone, ["#fff0bd", "#e0a945", "#8f5c1f"]);
      line(pen, stone, 1, thin("#2a1708", 0.7));
      fill(pen, place(polygon([0, -2.6], [2.6, 0], [0, 2.6], [-2.6, 0]), x + side * 12, middle), brass);
    }
  },
  divider: (pen, width, height) => band(pen, [0, height / 2 - 0.8, width, 1.6], thin(brass, 0.9), [0.4, 0.6]),

  gold: button(17, GOLD),
  teal: button(17, TEAL),
  red: button(17, RED),
  plain: button(13, PLAIN),
  round: knob(TEAL, () => {}),
  close: knob(RED, (pen, size) => emboss(pen, cross(size * 0.14), 5, ivory, "#4b0f0c")),
  back: knob(GOLD, (pen) => emboss(pen, path("M3 -10L-9 0L3 10M-8 0H11"), 5, "#fffbe8")),
  home: knob(GOLD, (pen) => {
    // The doorway is a gap in the outline, 6 wide and open at the bottom, so the button's own
    // enamel shows through it.
    const house = path("M-14 0L0 -13L14 0H10V11H3V3H-3V11H-10V0Z");
    line(pen, place(house, 0, 1), 4, thin("#5a2a08", 0.7));
    fill(pen, house, ["#fffdf0", "#ffeab8"]);
  }),
  help: knob(TEAL, (pen) => {
    emboss(pen, path("M-5 -5C-5 -12 6 -12 6 -5C6 -1 0 -1 0 4"), 3.4, ivory, "#06222b");
    fill(pen, oval(0, 9.5, 2.3), ivory);
  }),
  plus: knob(GOLD, (pen) => emboss(pen, path("M-8 0H8M0 -8V8"), 4.6, "#fffbe8")),
  minus: knob(TEAL, (pen) => emboss(pen, path("M-8 0H8"), 4.6, "#fffbe8", "#06222b")),
  arrowLeft(pen, width, height) {
    // The points are given about the origin with the tip at the left and keep their size, about 30
    // by 48, whatever the picture measures.
    const leaf = place(
      blob(
        [
          [-16, 0],
          [2, -22],
          [14, -24],
          [4, 0],
          [14, 24],
          [2, 22],
        ],
        0.6,
      ),
      width / 2,
      height / 2 - 2,
    );
    cushion(pen, leaf, GOLD);
  },
  arrowRight(pen, width, height) {
    // The two steps turn each x into width - x, so the tip moves from 16 left of the middle to 16
    // right of it. Up and down stay as they are, and with them the light from above and the lip
    // below.
    pen.translate(width, 0);
    pen.scale(-1, 1);
    kitDrawings.arrowLeft(pen, width, height, 0);
  },
  arrowDown(pen, width, height) {
    const sign = place(polygon([-11, -7], [11, -7], [0, 7]), width / 2, height / 2);
    // The fill covers the inner half of this line, so 2 of its 4 remain as an outline.
    line(pen, sign, 4, thin("#3a1d07", 0.9));
    fill(pen, sign, ["#ffb199", red, wine]);
  },
  arrowUp(pen, width, height) {
    const sign = place(polygon([-11, 7], [11, 7], [0, -7]), width / 2, height / 2);
    line(pen, sign, 4, thin("#0c3018", 0.9));
    fill(pen, sign, ["#d9ffc7", leaf, "#2f8a4b"]);
  },

  tab(pen, width, height, state) {
    // At rest the tab starts 3 lower and ends at the picture's bottom. Chosen, it starts at the
    // top and reaches 4 beyond the bottom, where `drawTab` cuts it off.
    const shape = state === 0 ? place(tabShape(width, height - 3), 0, 3) : tabShape(width, height + 4);
    drawTab(pen, width, height, shape, state === 1);
  },
  sideTab(pen, width, height, state) {
    if (state === 0) return drawTab(pen, width, height, box(10, 5, width - 14, height - 12, 14), false);
    // Both looks end at width - 4, but the chosen one starts at 5 instead of 10, so it seems to
    // slide out to the left.
    drawTab(pen, width, height, box(5, 3, width - 9, height - 9, 17), true);
    fill(pen, place(polygon([0, -7], [6, 0], [0, 7], [-6, 0]), 21, height / 2 - 1), [gold, brass]);
  },
  check(pen, width, height, state) {
    drawHole(pen, box(4, 3, width - 8, height - 8, 8));
    // The empty hole is the whole picture at rest; any other state adds the tick.
    if (state === 0) return;
    const mark = place(check, width / 2 + 1, height / 2 - 2);
    line(pen, place(mark, 0, 1), 6, thin("#0c3018", 0.8));
    line(pen, mark, 4.4, ["#b9f59a", "#3fa45a"]);
  },
  radio(pen, width, height, state) {
    // The radius follows the width alone, so the picture should be about square. The pearl keeps
    // its radius of 7.
    drawHole(pen, oval(width / 2, height / 2 - 1, width / 2 - 5));
    if (state === 0) return;
    const pearl = oval(width / 2, height / 2 - 1, 7);
    fill(pen, pearl, ["#ffe58d", "#f0a52e", "#b5651b"]);
    line(pen, pearl, 1, thin("#4b2408", 0.8));
    fill(pen, oval(width / 2 - 2, height / 2 - 4, 2.2, 1.5), thin("#ffffff", 0.9));
  },
  input(pen, width, height) {
    const field = box(3, 3, width - 6, height - 7, 12);
    line(pen, place(field, 0, 1.2), 2, thin("#fffaf0", 0.8));
    fill(pen, field, ["#f0e0ba", "#fcf5e3"]);
    innerHalo(pen, field, thin("#7a5520", 0.5), 3.5, 0, 2);
    line(pen, field, 2, ["#8a5f26", "#d3a962"]);
  },
  combo(pen, width, height) {
    cushion(pen, box(3, 2, width - 6, height - 7, 11), PLAIN);
    const sign = place(polygon([-7, -4], [7, -4], [0, 5]), width - 23, height / 2 - 2);
    line(pen, sign, 2, thin(bronze, 0.9));
    fill(pen, sign, [gold, brass]);
    fill(pen, box(width - 41, 10, 1.2, height - 23), thin(bronze, 0.35));
  },

  bar(pen, width, height) {
    // A `liquid` of the same size lies 1 within this tube on all sides, 2 against 1 across and 2.5
    // against 1.5 down, so the metal edge stays visible around it.
    const tube = box(1, 1.5, width - 2, height - 3, height / 2 - 1.5);
    fill(pen, tube, ["#06151a", "#123540"]);
    innerHalo(pen, tube, thin("#000000", 0.6), 2, 0, 1.5);
    line(pen, tube, 1.6, ["#8f5c1f", "#e9bd66"]);
  },
  barGreen: liquid("#c6f49a", "#3f9d55"),
  barGold: liquid("#ffe58d", "#e58f2a"),
  barRed: liquid("#ff9d80", "#c2352f"),
  barBlue: liquid("#a8ecf5", "#2f86a8"),
  slider(pen, width, height) {
    const groove = box(1, 3, width - 2, height - 6, (height - 6) / 2);
    fill(pen, groove, ["#6f5226", "#b9955a"]);
    innerHalo(pen, groove, thin("#2a1708", 0.7), 2, 0, 1.5);
    line(pen, groove, 1.2, thin("#4b2d0c", 0.8));
  },
  knob: (pen, width, height) => cushion(pen, oval(width / 2, height / 2 - 1, width / 2 - 4), GOLD),

  slot(pen, width, height) {
    const well = box(3, 3, width - 6, height - 6, 12);
    fill(pen, well, ["#0b262f", "#1d4a56"]);
    innerHalo(pen, well, thin("#000000", 0.55), 6, 0, 3);
    cord(pen, well, [4.5, 2.6], ["#c98d34", "#8f5c1f", "#e3b25a"], thin("#1b0e04", 0.7));
    line(pen, grow(well, -2.4), 0.8, thin("#000000", 0.5));
  },
  portrait(pen, width, height) {
    const ring = box(5, 5, width - 10, height - 10, 14);
    line(pen, ring, 8, thin("#1b0e04", 0.75));
    rim(pen, ring, 5.5);
    // Studs look the same from every side, so turn and flip are left out. They sit on the square
    // corners of the ring, about 5.8 from its rounded line; with a radius of 3.6 against half a
    // line of 4 they still touch it.
    corners(width, height, 5, (x, y) => {
      fill(pen, oval(x, y, 3.6), ["#fff3c6", "#b3792a"]);
      line(pen, oval(x, y, 3.8), 1, thin("#2a1708", 0.8));
    });
  },
  disc(pen, width, height) {
    const plate = oval(width / 2, height / 2, width / 2 - 6);
    fill(pen, plate, ["#2f6f7d", "#123a45"]);
    innerHalo(pen, plate, thin("#000000", 0.5), 7, 0, 4);
    rim(pen, plate, 5);
  },
  ring: (pen, width, height) => rim(pen, oval(width / 2, height / 2, width / 2 - 7), 6),
  glow: (pen, width, height) => spot(pen, width / 2, height / 2, width / 2, "#ffffff"),
  rays(pen, width, height) {
    const middle = width / 2;
    // Twelve wedges stand 30 degrees apart with their points in the middle, broad and narrow in
    // turn. Their outer width is fixed, so the gaps depend on the size: at width 200 the half
    // angles are about 12.4 and 7.4 degrees, which leaves some 10 between two rays.
    const rays = join(
      ...Array.from({ length: 12 }, (_, i) =>
        place(
          polygon([0, 0], [-(i % 2 ? 13 : 22), -middle], [i % 2 ? 13 : 22, -middle]),
          middle,
          height / 2,
          1,
          i * 30,
        ),
      ),
    );
    fill(pen, rays, thin("#ffc452", 0.9));
    // From here the spot paints nothing itself: it keeps the rays as far as it is opaque and so
    // fades them outwards. It also wipes whatever else is on the same canvas, so the rays need one
    // of their own.
    pen.globalCompositeOperation = "destination-in";
    spot(pen, middle, height / 2, middle, "#ffffff", 0.1);
    // The mode stays on the pen, so without this later drawing would erase instead of paint.
    pen.globalCompositeOperation = "source-over";
  },
  star(pen, width, height, state) {
    const shape = star(width / 2, height / 2 + 0.5, 15.5, 7.6);
    if (state === 0) {
      line(pen, shape, 3.5, thin("#06171d", 0.8));
      fill(pen, shape, ["#3d5a62", "#24414a"]);
      innerHalo(pen, shape, thin("#000000", 0.5), 2, 0, 1.5);
      return;
    }
    blurred(pen, 2.5, () => fill(pen, shape, thin("#ffb22e", 0.9)));
    line(pen, shape, 4, "#7a3d0c");
    fill(pen, shape, ["#fff7c4", "#ffd04a", "#f08a24"]);
    const middle = width / 2;
    // This gleam counts from the picture's top while the star hangs on its middle. They meet at a
    // height of about 36, where the star's tip is at 3 and the gleam starts at 3.5.
    fill(pen, polygon([middle, 3.5], [middle + 4, 13], [middle, 19], [middle - 4, 13]), thin("#ffffff", 0.45));
  },
  lock(pen, width, height) {
    // Two posts 16 apart, joined by a half circle of radius 8 whose top is at 6. They end at 22,
    // and the body painted next starts at 18 and hides their feet.
    const shackle = path(`M${width / 2 - 8} 22V14a8 8 0 0 1 16 0V22`);
    cord(pen, shackle, [7, 4], ["#eef4f6", "#8fa5ad"], "#2a1708");
    const body = box(5, 18, width - 10, height - 22, 6);
    shadow(pen, body, 1.2, 1.4, 0.5);
    fill(pen, body, ["#ffe9a0", gold, brass]);
    innerHalo(pen, body, thin("#ffffff", 0.6), 1.5, 0, 1.2);
    line(pen, body, 1.8, "#4b2a0b");
    fill(
      pen,
      join(
        oval(width / 2, 27, 3),
        polygon([width / 2 - 1.6, 27], [width / 2 + 1.6, 27], [width / 2 + 2.6, 35], [width / 2 - 2.6, 35]),
      ),
      "#4b2a0b",
    );
  },
  done(pen, width, height) {
    const seal = thin(red, 0.9);
    // Moved first, then turned, so the stamp tilts about its own middle, by about 11 degrees
    // anticlockwise.
    pen.translate(width / 2, height / 2);
    pen.rotate(-0.2);
    line(pen, oval(0, 0, 48, 29), 3.4, seal);
    line(pen, oval(0, 0, 42, 23.5), 1.4, seal);
    for (const side of [-1, 1]) fill(pen, star(side * 29, 0, 5, 2.3), seal);
    line(pen, path("M-15 0L-4 10L16 -12"), 7, seal);
  },
  badge(pen, width, height) {
    const disc = oval(width / 2, height / 2 - 0.5, width / 2 - 3);
    shadow(pen, disc, 1.5, 1, 0.6);
    fill(pen, disc, ["#ff9d80", "#e0402f", "#a82420"]);
    line(pen, disc, 1.8, "#fff3dc");
  },
  arrow(pen, width, height) {
    const sign = place(path("M-14 -5H0V-13L15 0L0 13V5H-14Z"), width / 2, height / 2);
    // Lowered by 1, the outline shows about 1 above the flat edges and 3 below them, which reads
    // as thickness.
    line(pen, place(sign, 0, 1), 4, thin("#3a1d07", 0.9));
    fill(pen, sign, ["#fff0b0", gold, "#d9822a"]);
    innerHalo(pen, sign, thin("#ffffff", 0.7), 1, 0, 1);
  },
  swirl(pen, width, height) {
    pen.translate(width / 2, height / 2);
    for (let i = 0; i < 8; i++) {
      const petal = place(
        blob([
          [0, -12],
          [5, -20],
          [0, -28],
          [-5, -20],
        ]),
        0,
        0,
        1,
        i * 45,
      );
      // The petals grow from 0.15 to full strength around the circle: the first has 0.15, the
      // second about 0.27, the eighth 1.
      fill(pen, petal, thin("#ffe6a3", 0.15 + (i / 7) * 0.85));
    }
  },
};
