/*
 * Makes the artwork of the login screen as a record from path to picture: skies through a range of
 * hours, people on drifting islands, petals, and small marks for servers and notices. `petal`,
 * `drifting` and `dot` are the makers, and `title` calls them with colours or with names from
 * `cast`. Nothing here is random, so a new run lays things out the same way.
 */
import { icon, inFolder, light, numbered } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, line, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { rim } from "../paint/materials.ts";
import { blob, box, oval, path, place } from "../paint/shapes.ts";
import { lettering, write } from "../paint/text.ts";
import { palette } from "../palette.ts";
import type { SitterName } from "../people.ts";
import { standing } from "../people.ts";
import { island, lights } from "../scenery.ts";
import { logo, view } from "./shared.ts";

const { red, leaf, cloud } = palette;

/**
 * Body and vein are given in the picture's own coordinates, not around a middle, so a change to
 * one outline has to be followed in the other.
 */
const petal = (color: string): Picture =>
  picture(60, 50, (pen) => {
    solid(pen, path("M6 34C10 14 32 4 55 12C50 32 28 44 6 34Z"), color, { depth: 3, edge: 0, light: 0.6 });
    line(pen, path("M8 33C22 30 38 22 50 14"), 1.4, thin("#c98d7a", 0.5));
  });

/**
 * Multiplying by the index and taking the remainder scatters the petals without a random source.
 * Petal 5 lands at 985 % 640 = 345 and 565 % 400 = 165, at scale 0.85 and turned by 55 degrees.
 * Petals close to a border are cut by it.
 */
const petals = picture(640, 400, (pen) => {
  for (let i = 0; i < 26; i++) {
    const leafShape = place(
      blob([
        [-9, 0],
        [0, -6],
        [10, 0],
        [0, 5],
      ]),
      (i * 197) % 640,
      (i * 113) % 400,
      0.6 + (i % 4) * 0.25,
      (i * 47) % 180,
    );
    // Indexes divisible by three get the paler cream, 9 of the 26; the others are peach.
    fill(pen, leafShape, thin(i % 3 ? "#ffd9c0" : "#fff3dc", 0.75));
  }
});

/** The chosen people of the title, in the order in which they change places. */
const cast = [
  "swordsman",
  "keeper",
  "hammerman",
  "swordswoman",
  "captain",
  "hammerwoman",
  "windKeeper",
  "kiteFolder",
  "chartDrawer",
  "bellListener",
  "teaBrewer",
  "springWinder",
  "starPainter",
] as const;

/** Somebody on an island of his own, drifting by. */
const drifting = (name: SitterName, seed: number): Picture =>
  picture(220, 680, (pen) => {
    // The island comes first so that the figure stands over it. Its 470 and the ground of 204,
    // which is 476 from the top, belong together; moving one alone lifts the feet off or sinks
    // them.
    island(pen, 110, 470, 196, lights.dawn, seed, 0, true);
    standing(name, 220, 680, 1.6, { ground: 204 }).draw(pen, 220, 680);
  });

/** How busy a server is. */
const dot = (color: string) => picture(24, 24, (pen) => solid(pen, oval(12, 12, 8), color, { depth: 2 }));

/**
 * The folder `loginBg` is listed twice because the skies are stored as jpg and the people are not.
 * Both ends of a range count: hours 0 to 12 make thirteen skies from 0 to 1. The 13 of `test#` has
 * to match the length of `cast`, since a name added there without raising it gets no picture.
 */
export const title: Pictures = {
  ...inFolder(
    "res/login/loginBg",
    numbered("login_bg#", 0, 12, (hour) => view(1280, 720, hour / 12)),
    "jpg",
  ),
  ...inFolder(
    "res/login/loginBg",
    numbered("test#", 1, 13, (n) => drifting(cast[n - 1], n)),
  ),
  ...inFolder("res/login", {
    logo,
    light: light(512, 512, "#fff0c0"),
    petals,
    petal1: petal("#ffc9b0"),
    petal2: petal("#ffe6c4"),
    gamelv_12: picture(72, 92, (pen) => {
      const plate = box(3, 3, 66, 84, 9);
      fill(pen, plate, ["#8fdc7a", "#3f9d55"]);
      rim(pen, plate, 3);
      write(pen, "12+", 36, 34, 29, lettering.white);
      write(pen, "适龄提示", 36, 69, 13.5, { ...lettering.white, weight: 0.16 });
    }),
    icon_notice: icon("horn", red, 44),
    icon_qr: icon("scroll", cloud, 44),
    sign_mark: icon("feather", red, 34),
    state_hot: dot(red),
    ser_hot: dot(red),
    ser_smooth: dot(leaf),
    grey_ser: dot("#8fa3a8"),
  }),
  "res/login/loading.jpg": view(1440, 720, 0.02, 7),
};
