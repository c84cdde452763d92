/*
 * Paints the furnishings of three cabins and the ship from outside, from plain shapes and from
 * props that the maps use too. Each cabin is a function that draws on a floor at y = 0, with
 * negative y going up, and a shared wrapper puts this floor near the bottom of the picture. Later
 * shapes cover earlier ones, so the order of calls is the order of depth.
 */
import { props } from "../maps/tiles/index.ts";
import { compose } from "../skeletons/compose.ts";
import { kite } from "../skeletons/objects/ships.ts";
import type { Picture, Pictures } from "./Picture.ts";
import { picture } from "./Picture.ts";
import type { Pen } from "./paint/brush.ts";
import { fill, line, moved, spot, thin } from "./paint/brush.ts";
import { cord, solid } from "./paint/figure.ts";
import { box, oval, path } from "./paint/shapes.ts";
import { palette } from "./palette.ts";

// What tells the ship's cabins apart: it stands before the great window, behind the heroes.

const { gold, brass, red, parchment } = palette;
const wood = "#a86d3f";
const dark = "#7a4a2a";
const iron = "#4f6b76";

/**
 * Centred on the origin, so the caller places it by moving the pen. The spokes are longer than the
 * radius: at 88 they reach 114 from the centre, and the knobs sit at about 116.
 */
function wheel(pen: Pen, size: number) {
  for (let i = 0; i < 8; i++)
    moved(pen, 0, 0, { turn: i * 45 }, () => {
      cord(pen, path(`M0 0V${-size * 1.3}`), [13, 8], wood);
      solid(pen, oval(0, -size * 1.32, 7, 10), dark, { depth: 2 });
    });
  // The wide dark ring goes below the narrower one and shows as an edge of 2.5 on either side.
  // Both are drawn after the spokes and cover them where they cross.
  line(pen, oval(0, 0, size), 22, "#3a2012");
  line(pen, oval(0, 0, size), 17, [gold, wood, dark]);
  line(pen, oval(0, 0, size), 3, thin("#ffe9bd", 0.7));
  solid(pen, oval(0, 0, size * 0.24), brass, { depth: 4 });
}

function table(pen: Pen, width: number, height: number) {
  // The legs stand 14 in from the ends: at a width of 300 the right one runs from 120 to 136,
  // where the top ends at 150.
  for (const side of [-1, 1]) solid(pen, box(side * (width / 2 - 22) - 8, -height, 16, height, 4), dark, { depth: 4 });
  // The top begins 10 above the given height and is 20 thick, so it covers the upper ends of the
  // legs. Things on the table stand at -height - 10, which is -118 on the bridge.
  solid(pen, box(-width / 2, -height - 10, width, 20, 6), wood, { depth: 5 });
}

const bridge = (pen: Pen) => {
  moved(pen, 330, 0, {}, () => {
    table(pen, 300, 108);
    solid(pen, path("M-116 -118L96 -124L112 -132L-96 -132Z"), parchment, { depth: 2 });
    solid(pen, oval(-74, -142, 17), gold, { depth: 4 });
    fill(pen, oval(-74, -142, 10), parchment);
    line(pen, path("M-79 -137L-69 -147"), 3, red);
    cord(pen, path("M40 -146L128 -196"), [22, 16], [gold, brass, dark]);
    line(pen, path("M78 -168L84 -128"), 6, dark);
  });
  moved(pen, 720, 0, {}, () => {
    solid(pen, path("M-34 0L-16 -136H16L34 0Z"), wood, { depth: 6 });
    // After the stand, so that the wheel turns in front of it.
    moved(pen, 0, -168, {}, () => wheel(pen, 88));
  });
  moved(pen, 1130, 0, { scale: 1.05 }, () => props.crates.draw(pen));
  moved(pen, 1010, 0, {}, () => props.lanternPost.draw(pen));
};

const kitchen = (pen: Pen) => {
  moved(pen, 860, 0, {}, () => {
    solid(pen, box(42, -460, 34, 300, 4), iron, { depth: 7 });
    solid(pen, box(-130, -150, 260, 150, 12), iron, { depth: 8 });
    solid(pen, box(-142, -164, 284, 22, 6), brass, { depth: 5 });
    spot(pen, -40, -58, 120, thin("#ff9a3c", 0.55));
    // The dark opening must come before the flames, which are painted into it.
    solid(pen, path("M-96 -24V-76Q-40 -122 16 -76V-24Z"), "#3a1c12", { depth: 3 });
    // Position and scale of three flames. The middle one is the largest: its tip is about 60 above
    // the foot, against 42 and 44 for the others.
    for (const [x, size] of [
      [-66, 0.8],
      [-38, 1.15],
      [-10, 0.85],
    ])
      moved(pen, x, -24, { scale: size }, () => {
        fill(pen, path("M0 0C-20 -10 -14 -32 0 -52C14 -32 20 -10 0 0Z"), ["#ffd24a", "#f0702a"]);
        fill(pen, path("M0 0C-9 -6 -7 -16 0 -26C7 -16 9 -6 0 0Z"), "#fff3c0");
      });
    solid(pen, path("M-92 -232H8L-2 -168H-82Z"), red, { depth: 7 });
    solid(pen, box(-100, -242, 116, 13, 6), brass, { depth: 3 });
    // Each puff lies further right and higher, and is larger and fainter: from a size of 34 at
    // opacity 0.42 to 58 at 0.21.
    for (let i = 0; i < 4; i++) spot(pen, -50 + i * 13, -272 - i * 30, 34 + i * 8, thin("#ffffff", 0.42 - i * 0.07));
  });
  moved(pen, 400, 0, {}, () => {
    table(pen, 380, 100);
    // Two fruits side by side and a third raised by 22 between them. The raised one is recognised
    // by its colour, so a new colour must be changed in the comparison as well.
    for (const [x, color] of [
      [-140, "#e8733f"],
      [-112, "#f0b040"],
      [-126, "#8fbf4f"],
    ] as const)
      solid(pen, oval(x, -126 - (color === "#8fbf4f" ? 22 : 0), 17), color, { depth: 5 });
    solid(pen, box(-40, -122, 110, 14, 4), parchment, { depth: 3 });
    solid(pen, path("M102 -112V-164Q132 -178 162 -164V-112Z"), "#8fb9c4", { depth: 5 });
    solid(pen, box(110, -186, 44, 14, 5), wood, { depth: 3 });
  });
  line(pen, path("M440 -446H760"), 9, dark);
  for (const [i, x] of [470, 536, 602, 668, 730].entries()) {
    line(pen, path(`M${x} -446V-416`), 4, "#3a2012");
    // Round pans and tapered pots alternate, beginning with a round one. Both kinds start at about
    // -416, where the hooks end.
    const pan = i % 2 ? path(`M${x - 24} -416H${x + 24}L${x + 16} -378H${x - 16}Z`) : oval(x, -392, 25);
    solid(pen, pan, i % 2 ? iron : brass, { depth: 5 });
  }
  moved(pen, 1120, 0, { scale: 1.2 }, () => props.barrels.draw(pen));
};

const energy = (pen: Pen) => {
  moved(pen, 985, 0, { scale: 1.3 }, () => props.pipes.draw(pen));
  moved(pen, 350, -62, { scale: 0.85 }, () => props.greatWheel.draw(pen));
  moved(pen, 690, 0, {}, () => {
    // The foot ends at -60 and the sphere reaches down to -62, so the two just meet.
    solid(pen, path("M-130 0L-96 -60H96L130 0Z"), iron, { depth: 7 });
    spot(pen, 0, -190, 260, thin("#ffc45a", 0.7));
    fill(pen, oval(0, -184, 122), ["#fff3c0", "#ffb84a", "#e8742a"]);
    fill(pen, path("M0 -96C-66 -120 -48 -186 0 -262C48 -186 66 -120 0 -96Z"), ["#ffffff", "#fff0b0"]);
    fill(pen, oval(-46, -236, 30, 18, -35), thin("#ffffff", 0.6));
    // The bands bulge by about half of what their control point says: 62 * 2.1 is 130, so the
    // outer ones pass 65 from the middle and stay within the sphere's radius of 122.
    for (const x of [-62, 0, 62]) line(pen, path(`M0 -310Q${x * 2.1} -184 0 -58`), 9, [gold, brass]);
    line(pen, oval(0, -184, 122), 15, [gold, brass, dark]);
    solid(pen, box(-44, -332, 88, 30, 8), brass, { depth: 5 });
  });
};

const cabin = (draw: (pen: Pen) => void): Picture =>
  picture(1320, 460, (pen, _, height) => {
    // Puts the floor two pixels above the lower edge, at 458 of 460.
    pen.translate(0, height - 2);
    draw(pen);
  });

export const cabins: Pictures = {
  cabin_bridge: cabin(bridge),
  cabin_kitchen: cabin(kitchen),
  cabin_energy: cabin(energy),
  /** As it sails. */
  ship: picture(640, 480, (pen) => {
    // Moved before scaling, so these numbers are pixels of the picture. Above the origin there is
    // then room for 410 / 2.6, or about 157 units of the ship.
    pen.translate(320, 410);
    pen.scale(2.6, 2.6);
    compose(pen, kite);
  }),
};
