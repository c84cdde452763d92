/*
 * Paints a study in walnut, wine and night blue: a floor, a wall and a ceiling that repeat
 * sideways, and the furniture, clocks and instruments to go with them. The repeating ones go
 * through `strip`, which cuts off what reaches past the edge, so they may draw half a shape there;
 * the rest are plain pictures. Shapes are laid from back to front, and many joints are hidden
 * simply by drawing the next part over them. The record at the end gives the pictures their
 * numbers, by which index.ts finds them.
 */
import type { Picture } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, line, moved, thin } from "../paint/brush.ts";
import { cord, solid } from "../paint/figure.ts";
import { rim } from "../paint/materials.ts";
import { box, oval, path, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { lightAt, skyView } from "../scenery.ts";
import { books, framed, glow, panels, strip } from "./parts.ts";

// Where somebody reads about the stars by day and looks at them by night.

const { gold, brass, parchment, wine, paper } = palette;
const walnut = "#6b4028";
/**
 * The dark end of the walnut beams, and the colour of clock hands and hour marks.
 */
const shade = "#472818";
const night = "#24345e";

/** Dark squares of wood with brass where they meet. */
const parquet = strip(240, 130, (pen) => {
  // The same bands as the ship's floor, 30, 42 and 58 high, which add up to 130. `entries`
  // supplies the row's number for the chequer.
  for (const [row, [y, height]] of [
    [0, 30],
    [30, 42],
    [72, 58],
  ].entries()) {
    for (let i = 0; i < 4; i++) {
      const tile = box(i * 60, y, 60, height);
      // Neighbours differ in both directions. The count across must stay even: tile 3 is of the
      // other colour than tile 0, which follows it in the next repeat.
      fill(pen, tile, (i + row) % 2 ? ["#8d5a3a", "#74462c"] : ["#6b4028", "#55311f"]);
      line(pen, tile, 1.5, thin("#1c0f08", 0.5));
      // Centred on the tile's upper left corner and drawn after both tiles of this row that meet
      // there, so neither covers it.
      fill(pen, path(`M${i * 60 - 5} ${y}l5 -3.5l5 3.5l-5 3.5Z`), gold);
    }
    fill(pen, box(0, y, 240, 2), thin("#ffe9bd", 0.25));
  }
});

/** Paper the colour of the evening, sown with golden stars. */
const evening = strip(280, 590, (pen) => {
  fill(pen, box(0, 0, 280, 590), ["#1f2c54", "#2f4478", "#3d5a8c"]);
  for (let row = 0; row < 7; row++) {
    for (let i = 0; i < 4; i++) {
      // Even rows are shifted by half a step: 53, 123, 193, 263 against 18, 88, 158, 228. Four
      // steps of 70 make the width of 280, so the spacing carries on into the next repeat, and no
      // star or moon touches the edge.
      const x = 18 + i * 70 + (row % 2 ? 0 : 35);
      const y = 96 + row * 46;
      // Picks every third place along a row and moves by one from row to row, so the moons run in
      // slanting lines: places 0 and 3 in row 0, place 2 in row 1, place 1 in row 2.
      if ((i + row) % 3 === 0) {
        fill(
          pen,
          path(`M${x + 8} ${y - 9}A10 10 0 1 0 ${x + 8} ${y + 9}A12 12 0 0 1 ${x + 8} ${y - 9}Z`),
          thin(gold, 0.8),
        );
      } else fill(pen, star(x, y, row % 3 ? 5 : 8, 2, 4), thin(gold, 0.75));
    }
  }
  // Panels repeat every 140, so a width of 280 holds two and the gaps stay even across the edge.
  // The lowest stars, at 372, end above the rail at 414.
  panels(pen, 280, 420, 590, walnut);
});

/** Beams with the signs of the sky between them. */
const coffers = strip(240, 92, (pen) => {
  fill(pen, box(0, 0, 240, 78), [night, "#33497e"]);
  for (const x of [40, 120, 200]) {
    fill(pen, star(x, 44, 17, 6, 8), gold);
    fill(pen, oval(x, 44, 5), paper);
  }
  // The outer two are cut in half at 0 and 240; side by side, the halves make one beam of 12. The
  // long beams come afterwards and cover the ends of these.
  for (const x of [-6, 74, 154, 234]) fill(pen, box(x, 0, 12, 82), [walnut, shade]);
  fill(pen, box(0, 0, 240, 16), [walnut, shade]);
  fill(pen, box(0, 74, 240, 16), [walnut, shade]);
  fill(pen, box(0, 86, 240, 5), [gold, brass]);
});

const armchair = picture(200, 220, (pen) => {
  for (const x of [40, 148]) solid(pen, path(`M${x - 5} 192H${x + 17}L${x + 9} 216H${x + 3}Z`), shade, { depth: 2 });
  solid(pen, path("M34 150V44Q40 8 100 8Q160 8 166 44V150Z"), wine, { depth: 8 });
  for (const [x, y] of [
    [70, 52],
    [100, 46],
    [130, 52],
    [84, 86],
    [116, 86],
  ])
    solid(pen, oval(x, y, 4.5), gold, { depth: 1, edge: 0.8 });
  // Reaches 14 under either arm, so no gap opens between cushion and arms. The front, drawn last,
  // hides its lower edge and the tops of the feet.
  solid(pen, box(38, 134, 124, 34, 14), "#a53a30", { depth: 6 });
  for (const x of [10, 148]) solid(pen, box(x, 96, 42, 98, 20), wine, { depth: 7 });
  solid(pen, box(20, 164, 160, 34, 8), wine, { depth: 6 });
  line(pen, path("M28 190H172"), 3, thin(gold, 0.8));
});

const starBed = picture(380, 300, (pen) => {
  solid(pen, box(20, 28, 16, 266, 6), walnut, { depth: 4 });
  solid(pen, box(344, 28, 16, 266, 6), walnut, { depth: 4 });
  // The right curtain mirrors the left: matching x values add up to 380, the width of the picture.
  // Move a point on one side and its partner has to follow.
  solid(pen, path("M30 40Q70 150 34 236H20V40ZM350 40Q310 150 346 236H360V40Z"), night, { depth: 7 });
  solid(pen, path("M60 214V150Q66 96 108 96Q150 96 154 150V214Z"), walnut, { depth: 6 });
  solid(pen, box(52, 196, 300, 46, 12), paper, { depth: 6 });
  solid(pen, box(64, 170, 90, 38, 18), parchment, { depth: 5 });
  // Begins at 150, while the pillow ends at 154, so the blanket lies a little over it.
  solid(pen, path("M150 184Q260 166 352 190V246Q250 256 150 246Q138 212 150 184Z"), night, { depth: 7 });
  for (const [x, y, size] of [
    [188, 212, 9],
    [236, 196, 6],
    [270, 226, 10],
    [318, 206, 7],
  ])
    fill(pen, star(x, y, size, size * 0.4, 5), gold);
  // Hides the lower edges of mattress and blanket, which end at different heights.
  solid(pen, box(24, 238, 332, 34, 8), walnut, { depth: 6 });
  // Comes after posts and curtains because it has to cover their upper ends.
  solid(
    pen,
    path(
      "M8 18H372L356 56Q334 74 312 56Q290 74 268 56Q246 74 224 56Q202 74 190 56Q168 74 146 56Q124 74 102 56Q80 74 58 56Q40 74 24 56Z",
    ),
    night,
    { depth: 5 },
  );
  solid(pen, box(4, 8, 372, 16, 6), gold, { depth: 4 });
  for (let x = 40; x < 360; x += 60) fill(pen, star(x, 42, 7, 3, 5), gold);
});

const desk = picture(300, 220, (pen) => {
  for (const x of [26, 250]) solid(pen, box(x, 112, 24, 104, 4), walnut, { depth: 4 });
  solid(pen, box(168, 112, 106, 78, 6), walnut, { depth: 5 });
  for (const y of [120, 154]) {
    line(pen, box(178, y, 86, 28, 4), 2.5, thin("#1c0f08", 0.6));
    solid(pen, oval(221, y + 14, 5), gold, { depth: 1 });
  }
  solid(pen, box(10, 98, 280, 20, 7), "#7d4c30", { depth: 5 });
  // Stands on the desk's top edge at 98. Starting the pattern at 2 gives backs 18, 13, 15, 11 and
  // 13 wide; the last would be 18 but is trimmed to fill the 70 exactly.
  books(pen, 204, 98, 70, 48, 2);
  solid(pen, path("M74 98L84 84H164L178 98Z"), paper, { depth: 2 });
  // The lower line starts 4 further left, along the slant of the sheet.
  for (const y of [88, 92]) line(pen, path(`M${100 - (y - 88)} ${y}H152`), 1.4, thin("#3a2e22", 0.5));
  line(pen, path("M160 92Q178 58 188 40"), 3.5, parchment);
  // Must come before stem and shade, which would otherwise be tinted by the light.
  glow(pen, 44, 54, 62);
  line(pen, path("M42 96V64"), 6, brass);
  solid(pen, path("M14 66Q16 30 42 28Q68 30 70 66Z"), "#3f8a6a", { depth: 5 });
  solid(pen, box(26, 90, 34, 9, 4), brass, { depth: 2 });
});

const bookcase = picture(220, 330, (pen) => {
  solid(pen, box(8, 20, 204, 306, 8), walnut, { depth: 7 });
  // `y` is where things stand: the back of the shelf rises 64 from it and the board lies below it.
  // Books are at most 56 tall and so keep clear of the board above.
  for (const [i, y] of [92, 166, 240, 310].entries()) {
    fill(pen, box(22, y - 64, 176, 64), [shade, "#2e1810"]);
    if (i === 1) {
      books(pen, 26, y, 92, 54, 5);
      // The globe's lowest point is 30 - 22 = 8 above the board; the brass foot, 7 high, fills
      // that space.
      solid(pen, oval(158, y - 30, 22), "#4c9fb3", { depth: 5 });
      line(pen, oval(158, y - 30, 25, 10, -24), 3, gold);
      solid(pen, box(148, y - 7, 20, 7, 3), brass, { depth: 1 });
    } else if (i === 2) {
      books(pen, 98, y, 98, 56, 1);
      solid(pen, path(`M40 ${y}Q34 ${y - 22} 50 ${y - 30}V${y - 40}H64V${y - 30}Q80 ${y - 22} 74 ${y}Z`), "#8e6bc9", {
        depth: 4,
      });
    } else books(pen, 26, y, 168, 56, i * 2);
    solid(pen, box(18, y, 184, 10, 2), "#7d4c30", { depth: 2 });
  }
  solid(pen, path("M0 28L14 8H206L220 28Z"), "#7d4c30", { depth: 4 });
});

const tallClock = picture(130, 320, (pen) => {
  solid(pen, box(14, 276, 102, 40, 6), walnut, { depth: 5 });
  solid(pen, box(28, 116, 74, 166, 4), walnut, { depth: 6 });
  solid(pen, path("M12 122V44Q14 10 65 6Q116 10 118 44V122Z"), "#7d4c30", { depth: 7 });
  fill(pen, box(40, 134, 50, 132, 6), ["#1d2a30", "#33474f"]);
  line(pen, path("M65 130V232"), 4, gold);
  solid(pen, oval(65, 236, 15), gold, { depth: 4 });
  line(pen, box(40, 134, 50, 132, 6), 3, brass);
  solid(pen, oval(65, 64, 40), paper, { depth: 3 });
  rim(pen, oval(65, 64, 40), 7);
  // Each mark is drawn at the top of the dial and turned into place by 30 degrees an hour. `i % 3`
  // is 0 at 12, 3, 6 and 9, which get the long marks.
  for (let i = 0; i < 12; i++)
    moved(pen, 65, 64, { turn: i * 30 }, () => fill(pen, box(-1.5, -32, 3, i % 3 ? 5 : 9), shade));
  // Four o'clock: the long hand points straight up, the short one 120 degrees on. The clock among
  // the gears shows the same hour.
  line(pen, path("M65 64V40M65 64L82 74"), 4, shade);
  fill(pen, oval(65, 64, 5), wine);
});

const telescope = picture(250, 280, (pen) => {
  for (const foot of [64, 128, 184]) cord(pen, path(`M124 142L${foot} 270`), [13, 8], walnut);
  line(pen, path("M94 206H156"), 4, brass);
  solid(pen, oval(124, 138, 17), gold, { depth: 4 });
  // The tubes are laid out along a level line, overlapping by 4 to 8 so that no gap shows, and
  // then tilted together with the right end up. The far corner lands at about x 241, just within
  // the 250.
  moved(pen, 124, 116, { turn: -34 }, () => {
    solid(pen, box(-102, -11, 62, 22, 5), brass, { depth: 4 });
    solid(pen, box(-48, -16, 84, 32, 6), night, { depth: 6 });
    solid(pen, box(28, -22, 88, 44, 7), gold, { depth: 7 });
    solid(pen, box(108, -27, 15, 54, 6), brass, { depth: 4 });
    solid(pen, box(-112, -14, 14, 28, 5), shade, { depth: 3 });
    for (const x of [-6, 14]) fill(pen, star(x, 0, 7, 3, 5), gold);
  });
});

/** Lies on the floor, so that one sees it from the side. */
const carpet = picture(420, 90, (pen) => {
  solid(pen, oval(210, 46, 204, 40), wine, { depth: 5 });
  line(pen, oval(210, 45, 188, 34), 4, gold);
  solid(pen, oval(210, 45, 174, 29), night, { depth: 3, edge: 0.8 });
  // Squashes a round pattern to a fifth of its height, as if seen from the side: a star of 112
  // reaches 22 up and down and fits the inner oval of 29. The small stars below are outside and
  // keep their shape.
  moved(pen, 210, 45, { scale: 1, scaleY: 0.2 }, () => {
    fill(pen, star(0, 0, 112, 46, 8), gold);
    fill(pen, star(0, 0, 76, 34, 8), "#f5d98c");
    fill(pen, oval(0, 0, 26), wine);
  });
  for (const x of [76, 108, 312, 344]) fill(pen, star(x, 45, 8, 3, 4), parchment);
});

const moonWindow = picture(200, 200, (pen) => {
  const glass = oval(100, 100, 76);
  // The sky is 4 larger than the glass on each side. `framed` strokes the wood after this drawing
  // and at the window's own place, so it relies on `inside` to undo the shift.
  framed(pen, glass, 16, walnut, () => {
    pen.translate(20, 20);
    skyView(pen, 160, 160, lightAt(0.75), 5);
  });
  line(pen, path("M100 26V174M26 100H174"), 5, walnut);
  rim(pen, oval(100, 100, 90), 5);
});

const gears = picture(180, 180, (pen) => {
  const gear = (x: number, y: number, size: number, teeth: number, color: string) =>
    moved(pen, x, y, {}, () => {
      // Teeth reach from 8 inside the rim to 8 outside it. The disc drawn next covers the inner
      // half, so they seem to grow from it. Any number of teeth spreads evenly: 10 stand 36
      // degrees apart, 9 stand 40.
      for (let i = 0; i < teeth; i++)
        moved(pen, 0, 0, { turn: (i * 360) / teeth }, () =>
          solid(pen, box(-6, -size - 8, 12, 16, 2), color, { depth: 2 }),
        );
      solid(pen, oval(0, 0, size), color, { depth: 5 });
      fill(pen, oval(0, 0, size * 0.5), shade);
    });
  gear(38, 134, 26, 10, "#c3a27a");
  gear(144, 40, 22, 9, brass);
  // Covers part of both gears, which therefore look as if they turned behind the clock.
  solid(pen, oval(92, 90, 62), paper, { depth: 4 });
  rim(pen, oval(92, 90, 62), 13);
  for (let i = 0; i < 12; i++)
    moved(pen, 92, 90, { turn: i * 30 }, () => fill(pen, box(-2, -50, 4, i % 3 ? 7 : 13), shade));
  line(pen, path("M92 90V54M92 90L118 104"), 6, shade);
  solid(pen, oval(92, 90, 8), gold, { depth: 2 });
});

/** The sun and its worlds, turning under the ceiling. */
const orrery = picture(260, 200, (pen) => {
  // Ends at 92, below the sun's upper edge at 78, so the sun hides the end of the rod.
  line(pen, path("M130 0V92"), 5, brass);
  glow(pen, 130, 108, 92);
  for (const [size, tilt] of [
    [112, -7],
    [78, 9],
  ])
    line(pen, oval(130, 108, size, size * 0.3, tilt), 4, [gold, brass]);
  solid(pen, oval(130, 108, 30), "#ffd766", { depth: 7 });
  for (const [x, y, size, color] of [
    [24, 122, 15, "#4c9fb3"],
    [232, 92, 17, "#d9735a"],
    [70, 128, 10, "#8fbf6a"],
    [196, 130, 11, "#b79be0"],
  ] as const)
    solid(pen, oval(x, y, size), color, { depth: 4 });
  // Belongs to the world at 232, 92 and has to move with it. It reaches to 257, so there is hardly
  // room to widen it within the 260.
  line(pen, oval(232, 92, 25, 7, -18), 3, parchment);
});

/**
 * index.ts spreads this record last, so a number already used by another set would replace that
 * picture without an error. 2010022 is also listed in `kinds` there and must keep a picture.
 */
export const study: Record<number, Picture> = {
  2010016: parquet,
  2010017: armchair,
  2010018: starBed,
  2010019: desk,
  2010020: bookcase,
  2010021: tallClock,
  2010022: telescope,
  2010023: carpet,
  2020007: evening,
  2020008: moonWindow,
  2020009: gears,
  2030005: coffers,
  2030006: orrery,
};
