import type { LandscapeName } from "../landscapes.ts";
import { landscape } from "../landscapes.ts";
import { inFolder } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import type { Pen } from "../paint/brush.ts";
import { fill, moved, spot, thin } from "../paint/brush.ts";
import { box } from "../paint/shapes.ts";
import type { SitterName } from "../people.ts";
import { standing } from "../people.ts";
import type { Light } from "../scenery.ts";
import { airship, dice, island, lights, skyLantern, skyView } from "../scenery.ts";

const [WIDTH, HEIGHT] = [960, 540];
const { dawn, noon, dusk, midnight } = lights;

const scenery = (light: Light, seed: number, draw?: (pen: Pen) => void): Picture =>
  picture(WIDTH, HEIGHT, (pen) => {
    skyView(pen, WIDTH, HEIGHT, light, seed);
    draw?.(pen);
  });

const lanterns = (pen: Pen, count: number, glow: number) => {
  const roll = dice(count);
  for (let i = 0; i < count; i++) skyLantern(pen, roll(40, WIDTH - 40), roll(40, HEIGHT * 0.7), roll(7, 16), glow);
};

const fog = (pen: Pen, strength: number) => fill(pen, box(0, 0, WIDTH, HEIGHT), thin("#0c1e2a", strength));

const place = (name: LandscapeName, draw: (pen: Pen) => void): Picture =>
  picture(WIDTH, HEIGHT, (pen) => {
    moved(pen, 0, 0, {}, () => landscape(name, WIDTH, HEIGHT).draw(pen, WIDTH, HEIGHT));
    draw(pen);
  });

/** Somebody on the ground of a place. */
const visitor = (pen: Pen, name: SitterName, x: number, size: number) =>
  moved(pen, x - 200, 0, {}, () =>
    standing(name, 400, HEIGHT, size, { clip: "safe_idle", ground: 88 }).draw(pen, 400, HEIGHT),
  );

/** People on the edge of an island, each by the place of his feet. */
const crew = (pen: Pen, light: Light, people: [name: SitterName, x: number, clip?: string][]) => {
  island(pen, WIDTH / 2, 430, 700, light, 9, 0, true);
  for (const [name, x, clip = "safe_idle"] of people) {
    moved(pen, x - 130, 430 - 320, {}, () => standing(name, 260, 330, 1.7, { clip, ground: 8 }).draw(pen, 260, 330));
  }
};

/** The pictures of the opening cartoon, as its lines tell the story. */
export const opening: Pictures = inFolder(
  "cartoon",
  {
    picture1: scenery(midnight, 3, (pen) => lanterns(pen, 9, 1)),
    picture2: scenery(dusk, 5, (pen) => {
      for (const [x, y, size, color] of [
        [250, 190, 1.5, "#d9573f"],
        [480, 270, 1.1, "#2f8b9a"],
        [690, 170, 0.8, "#c98d34"],
      ] as const)
        airship(pen, x, y, size, dusk, color);
      lanterns(pen, 14, 1);
    }),
    picture3: place("night", (pen) => {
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
    picture5: scenery(dawn, 15, (pen) => airship(pen, 470, 260, 2.4, dawn)),
    picture6: scenery(noon, 18, (pen) =>
      crew(pen, noon, [
        ["captain", 290],
        ["swordsman", 430],
        ["swordswoman", 560],
        ["hammerman", 700],
      ]),
    ),
    picture7: scenery(dusk, 21, (pen) => {
      crew(pen, dusk, [
        ["keeper", 380],
        ["swordswoman", 590, "victory"],
      ]);
      lanterns(pen, 8, 1);
    }),
    picture8: scenery(dawn, 24, (pen) => {
      airship(pen, 300, 200, 1.6, dawn);
      lanterns(pen, 18, 0.8);
    }),
  },
  "jpg",
);
