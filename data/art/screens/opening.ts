/*
 * Paints the eight pictures of the opening cartoon on canvases of one size. A picture starts from
 * sky, which lays a backdrop and far clouds, or from place, which lays a finished landscape, and
 * then runs its own drawing function on top. The helpers add buildings, islands, clouds, ships,
 * lanterns and people straight onto the same pen. Nothing sorts them by depth, so the order of
 * calls is what puts one thing before another, and moving a line can hide a figure or uncover the
 * foot of a tower.
 */
import { createCanvas } from "@napi-rs/canvas";
import { props } from "../../maps/tiles/index.ts";
import { TILE } from "../../maps/tiles/Terrain.ts";
import { compose } from "../../skeletons/compose.ts";
import { kite } from "../../skeletons/objects/ships.ts";
import type { LandscapeName } from "../landscapes.ts";
import { landscape } from "../landscapes.ts";
import { inFolder } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import type { Pen } from "../paint/brush.ts";
import { blurred, fill, inside, line, mix, moved, spot, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { box, oval, path } from "../paint/shapes.ts";
import type { Sitter, SitterName } from "../people.ts";
import { sitters, standing } from "../people.ts";
import type { Light } from "../scenery.ts";
import { backdrop, clouds, dice, island, lights, skyLantern } from "../scenery.ts";

const [WIDTH, HEIGHT] = [960, 540];
const { dawn, noon, dusk, midnight } = lights;

const lanterns = (pen: Pen, count: number, glow: number) => {
  // The dice are made from the count, so a different number of lanterns may also change where they
  // hang.
  const roll = dice(count);
  // Each lantern takes three rolls, for x, y and size, in the order in which they are written.
  // Swapping them would alter the picture. The heights end at 540 * 0.7 = 378, which leaves the
  // lower part free.
  for (let i = 0; i < count; i++) skyLantern(pen, roll(40, WIDTH - 40), roll(40, HEIGHT * 0.7), roll(7, 16), glow);
};

const fog = (pen: Pen, strength: number) => fill(pen, box(0, 0, WIDTH, HEIGHT), thin("#0c1e2a", strength));

const place = (name: LandscapeName, draw: (pen: Pen) => void): Picture =>
  picture(WIDTH, HEIGHT, (pen) => {
    // Moving by nothing serves as a bracket: shifts or scales made by the landscape are undone
    // before the picture's own drawing begins.
    moved(pen, 0, 0, {}, () => landscape(name, WIDTH, HEIGHT).draw(pen, WIDTH, HEIGHT));
    draw(pen);
  });

/** The open sky of an hour with its far clouds. */
const sky = (light: Light, draw: (pen: Pen) => void): Picture =>
  picture(WIDTH, HEIGHT, (pen) => {
    // Backdrop, then far clouds, then the scene, so that whatever draw adds stands in front of the
    // sky.
    backdrop(pen, WIDTH, HEIGHT, light);
    clouds(pen, light, 4, 6, [0, 270, WIDTH, 60], [110, 230], 0.5);
    draw(pen);
  });

/** The sea of clouds from a height down. */
const sea = (pen: Pen, light: Light, y: number, seed: number) => {
  // The solid body starts 30 below y, behind the first row of clouds, and may run past the canvas.
  // The three rows then sit at y, y + 48 and y + 96, with sizes from 150, 210 and 280 upwards, so
  // nearer clouds are larger. Each row has its own seed.
  fill(pen, box(0, y + 30, WIDTH, HEIGHT), [mix(light.cloud, light.shade, 0.5), light.shade]);
  for (const [row, size] of [150, 210, 280].entries())
    clouds(pen, light, seed + row, 7, [-60, y + row * 48, WIDTH + 120, 22], [size, size * 1.5], 0.3 - row * 0.14);
};

/** Somebody with his feet at a point. */
const visitor = (pen: Pen, name: SitterName, x: number, size: number, y = HEIGHT - 88, clip = "safe_idle") => {
  // A figure is painted on a sheet 400 wide and as high as the picture, on which it stands at the
  // share stands of the width. Taking 400 * stands from x brings that spot to x: with 0.56, x =
  // 480 moves the sheet by 256. Feet are at the sheet's lower edge, so the default y moves it up
  // by 88.
  const { stands = 0.56 }: Sitter = sitters[name];
  moved(pen, x - 400 * stands, y - HEIGHT, {}, () =>
    standing(name, 400, HEIGHT, size, { clip, ground: 0 }).draw(pen, 400, HEIGHT),
  );
};

/** What is left of a building when the clouds have closed over it. */
const sunken = (pen: Pen, name: keyof typeof props, x: number, y: number, scale: number, turn: number) => {
  const { width, height, draw } = props[name];
  // The sheet is two tiles wider and one tile higher than the building, as room for what sticks
  // out.
  const [wide, high] = [(width + 2) * TILE, (height + 1) * TILE];
  // The building needs a canvas of its own, because the tint below goes wherever something is
  // already painted. On the shared pen it would colour the sky as well.
  const layer = createCanvas(wide, high);
  const own = layer.getContext("2d");
  moved(own, wide / 2, high, {}, () => draw(own));
  // From here on paint lands just on pixels that the building has covered, and 0.8 of the dark
  // blue sinks it into the haze.
  own.globalCompositeOperation = "source-atop";
  fill(own, box(0, 0, wide, high), thin("#123644", 0.8));
  // The middle of the lower edge is set on x, y, so the building leans about its foot and not
  // about its centre.
  moved(pen, x, y, { scale, turn }, () => pen.drawImage(layer, -wide / 2, -high));
};

/** The ship that sails with the players. */
const windship = (pen: Pen, x: number, y: number, scale: number, turn = -4) =>
  moved(pen, x, y, { scale, turn }, () => {
    // The glow comes before the ship, which then stands in front of its own light.
    spot(pen, 74, -34, 90, thin("#ffc76a", 0.5));
    compose(pen, kite, kite.clips[1].pose(300));
  });

/** The light that a ship leaves behind it in the clouds. */
const wake = (pen: Pen, way: string, width: number) => {
  // A broad blurred stroke lies under a narrow bright one on the same path. A width of 5 gives 12
  // and 2.5.
  blurred(pen, 7, () => line(pen, path(way), width * 2.4, thin("#ffd98a", 0.55)));
  line(pen, path(way), width * 0.5, thin("#fff6da", 0.85));
};

/** A deck under the balloon, open to the wind. */
function deck(pen: Pen) {
  // The centre lies above the canvas and the lower edge at -150 + 250 = 100, so just the belly of
  // the balloon is seen.
  const balloon = oval(480, -150, 640, 250);
  solid(pen, balloon, "#d9573f", { depth: 14, edge: 2.4 });
  inside(pen, balloon, () => fill(pen, box(0, 0, WIDTH, 46), thin("#f3dcae", 0.95)));
  for (const x of [90, 330, 630, 870]) line(pen, path(`M${x} ${x > 300 && x < 700 ? 92 : 64}L${x} 400`), 5, "#5b3a28");
  // A lighter stroke, narrower and 2 higher, leaves the dark one showing mainly along the bottom
  // and makes the rail look round.
  line(pen, path("M60 352H900"), 9, "#6b4028");
  line(pen, path("M60 350H900"), 5, "#c08a56");
  // Posts stand from 90 to 870, 60 apart. They reach down to 412, and the hull, whose top is at
  // 404, is drawn afterwards and covers their ends.
  for (let x = 90; x < 900; x += 60) solid(pen, box(x - 5, 352, 10, 60, 3), "#a86d3f", { depth: 2 });
  const hull = path("M10 404H950L906 560H70Z");
  solid(pen, hull, "#9a5f36", { depth: 8, edge: 2.4 });
  // Seams and deck edge run the full width and are clipped to the slanting sides of the hull.
  inside(pen, hull, () => {
    for (const y of [446, 484, 522]) line(pen, path(`M0 ${y}H960`), 2.4, thin("#3b2118", 0.5));
    fill(pen, box(0, 400, WIDTH, 18), "#d8a46a");
    line(pen, path("M0 419H960"), 3, "#e9b44c");
    for (const x of [240, 400, 560, 720]) {
      // Glow, brass ring, lit pane: the pane is smaller by 6, which leaves the ring visible.
      spot(pen, x, 476, 44, thin("#ffc76a", 0.5));
      solid(pen, oval(x, 476, 17), "#e9b44c", { depth: 3 });
      fill(pen, oval(x, 476, 11), ["#fff6da", "#ffd27a"]);
    }
  });
}

/** The pictures of the opening cartoon, as its lines tell the story. */
export const opening: Pictures = inFolder(
  "cartoon",
  {
    picture1: sky(midnight, (pen) => {
      // The towers are placed with their feet between 470 and 540. The sea is drawn at the end
      // from 400 down and closes over them, so it has to stay last.
      sunken(pen, "towerRuin", 560, 470, 0.74, 7);
      sunken(pen, "clockTower", 745, 500, 0.66, -9);
      sunken(pen, "teahouse", 890, 540, 0.62, 5);
      sunken(pen, "gateway", 400, 530, 0.5, -6);
      island(pen, 180, 236, 330, midnight, 12);
      spot(pen, 180, 200, 220, thin("#ffc76a", 0.34));
      visitor(pen, "keeper", 256, 0.62, 238);
      visitor(pen, "chartDrawer", 314, 0.58, 238);
      sea(pen, midnight, 400, 3);
    }),
    picture2: sky(dusk, (pen) => {
      island(pen, 120, 236, 190, dusk, 5, 0.3);
      sea(pen, dusk, 380, 8);
      // The trail goes down before the ships, and the ships grow from 0.36 to 0.92 along it, which
      // makes them seem to come nearer.
      wake(pen, "M150 226C300 300 420 190 560 262C660 312 730 330 860 372", 5);
      windship(pen, 250, 262, 0.36, 8);
      windship(pen, 420, 236, 0.56, -5);
      windship(pen, 640, 300, 0.92, 6);
      island(pen, 850, 396, 330, dusk, 7);
      visitor(pen, "teaBrewer", 748, 0.66, 398);
      lanterns(pen, 14, 1);
    }),
    picture3: place("night", (pen) => {
      // The fog dims the whole landscape. Light and keeper follow it and keep their full
      // brightness.
      fog(pen, 0.62);
      spot(pen, 480, 330, 150, thin("#ffc76a", 0.5));
      visitor(pen, "keeper", 480, 1.7);
    }),
    picture4: place("ruins", (pen) => {
      fog(pen, 0.42);
      for (const [x, y] of [
        [300, 250],
        [660, 300],
        [500, 170],
      ])
        spot(pen, x, y, 120, thin("#7fe0d0", 0.35));
      visitor(pen, "imp", 250, 1.5);
      visitor(pen, "guard", 700, 1.9);
    }),
    picture5: sky(dawn, (pen) => {
      sea(pen, dawn, 380, 15);
      wake(pen, "M300 392C420 400 500 350 640 300", 4);
      windship(pen, 690, 316, 1.3, -8);
      // Island before visitors: their feet, at 410, are to rest on ground placed at 408.
      island(pen, 130, 408, 420, dawn, 9, 0, true);
      visitor(pen, "keeper", 214, 1.3, 410);
      visitor(pen, "captain", 84, 1.3, 410);
    }),
    picture6: sky(noon, (pen) => {
      sea(pen, noon, 330, 18);
      // The deck covers the sea, and the crew come after it with their feet at 408, on the board
      // that runs from 400 to 418.
      deck(pen);
      for (const [name, x] of [
        ["captain", 190],
        ["swordsman", 390],
        ["lamplighter", 590],
        ["hammerman", 800],
      ] as const)
        visitor(pen, name, x, 1.6, 408);
    }),
    picture7: sky(dusk, (pen) => {
      sea(pen, dusk, 390, 21);
      lanterns(pen, 16, 1);
      island(pen, WIDTH / 2, 430, 640, dusk, 9, 0, true);
      visitor(pen, "keeper", 360, 1.7, 432);
      visitor(pen, "swordswoman", 604, 1.7, 432, "victory");
    }),
    picture8: place("harbour", (pen) => {
      spot(pen, 520, 170, 260, thin("#ffe0a0", 0.5));
      // The trail enters at the left edge and ends at 400, 196, just short of the ship at 460,
      // 206.
      wake(pen, "M0 120C120 190 260 200 400 196", 5);
      windship(pen, 460, 206, 0.95, 4);
      lanterns(pen, 10, 0.9);
      // These three give no height and so stand at the default of 540 - 88 = 452.
      visitor(pen, "clerk", 600, 1.2);
      visitor(pen, "angler", 740, 1.2);
      visitor(pen, "scholar", 250, 1.2);
    }),
  },
  "jpg",
);
