/*
 * Turns the game's skeletons into still pictures of people, mounts and monsters. `sitters` holds
 * the framing of each one; `figureOf` finds the skeleton, `pose` freezes it at a moment of a clip,
 * and `compose` paints the result. The exported functions differ only in how they set up the pen
 * before that: a face on a ground, a whole figure, a blow cut off by a slanted edge, or a bust.
 * The loaded skeletons are shared by all of them.
 */
import { compose } from "../skeletons/compose.ts";
import type { Figure } from "../skeletons/Figure.ts";
import { figures } from "../skeletons/figures.ts";
import type { Look } from "../skeletons/humanoid/Look.ts";
import { personParts } from "../skeletons/humanoid/rig.ts";
import type { Picture } from "./Picture.ts";
import { picture } from "./Picture.ts";
import { fill, mix, spot, thin } from "./paint/brush.ts";
import { shadow } from "./paint/materials.ts";
import { box, oval, polygon } from "./paint/shapes.ts";

export interface Sitter {
  /** File of the skeleton, or the look of somebody who is only ever seen in pictures. */
  file?: string;
  look?: Look;
  /** Middle and size of the square around the face, in the figure's own pixels. */
  face: [x: number, y: number, size: number];
  /** Colour behind the portrait. */
  ground: string;
  /** What the face shows. */
  mood?: string;
  /** Where the feet stand in a picture's width, so that what is carried has room. */
  stands?: number;
  /** How large he stands, so that what he holds up has room too. */
  scale?: number;
  /** How far a half figure goes to the right of its middle, in the figure's own pixels. */
  reach?: number;
}

/**
 * People share one build, so one face square fits them; entries that hold something large override
 * single values after the spread.
 */
const person = (file: string, ground: string): Sitter => ({ file, ground, face: [5, -104, 78] });

/**
 * Has no `file`, so `figureOf` borrows a skeleton and dresses it in `look`.
 */
const acquaintance = (ground: string, look: Look): Sitter => ({ look, ground, face: [5, -104, 78] });

const mount = (name: string, ground: string): Sitter => ({
  file: `skin/horse/${name}/back`,
  ground,
  face: [52, -90, 112],
  stands: 0.47,
});

/**
 * Shared defaults. They are spread first in each look, so a `skin` given there replaces this one.
 */
const clothes = {
  skin: "#fcd9bd",
  trim: "#e9b44c",
  shirt: "#fbf3df",
  trousers: "#e8dabb",
  boots: "#7a4a2a",
  gloves: "#7a4a2a",
};

/**
 * `satisfies` keeps the exact keys for `SitterName`, but also the exact shape of each entry. That
 * is why the functions below annotate an entry as `Sitter` before they read optional values such
 * as `reach` or `mood`.
 */
export const sitters = {
  swordsman: person("skin/swordsman/swordsman_1", "#e9b44c"),
  swordswoman: person("skin/swordsman/swordsman_2", "#6fb7c9"),
  hammerman: { ...person("skin/hammersmith/hammersmith_1", "#6cb86a"), reach: 80, stands: 0.63 },
  hammerwoman: { ...person("skin/hammersmith/hammersmith_2", "#f0a35c"), reach: 80, stands: 0.63 },
  captain: person("skin/npc/captain", "#b9d3d6"),
  lamplighter: { ...person("skin/lamplighter/lamplighter", "#7a63b0"), stands: 0.42, scale: 0.92, reach: 76 },
  cloudFisher: {
    ...person("skin/cloudFisher/cloudFisher", "#9bd8cf"),
    face: [4, -106, 92],
    stands: 0.42,
    scale: 0.84,
    reach: 76,
  },
  bellListener: { ...person("skin/bellListener/bellListener", "#d9c396"), reach: 76 },
  keeper: { ...person("skin/npc/lanternKeeper", "#7a63b0"), stands: 0.38, reach: 76 },
  angler: { ...person("skin/npc/angler", "#9cc0b4"), stands: 0.38, reach: 83 },
  clerk: person("skin/npc/clerk", "#c7d8a0"),
  steward: person("skin/npc/steward", "#c8b0d8"),
  scout: person("skin/npc/scout", "#e9c08a"),
  umpire: person("skin/npc/umpire", "#e0a08a"),
  scholar: person("skin/npc/scholar", "#a8c8d0"),
  windKeeper: acquaintance("#9bd8cf", {
    ...clothes,
    hair: "#5fae8c",
    hairCut: "ponytail",
    eyes: "#c9702f",
    coat: "#e8dcc0",
    scarf: "#2d6f7c",
    skirt: true,
  }),
  kiteFolder: acquaintance("#f0b8a8", {
    ...clothes,
    skin: "#e0a880",
    hair: "#f0ece2",
    hairCut: "tousled",
    eyes: "#4a7ac0",
    coat: "#b8483c",
    scarf: "#fbf3df",
  }),
  chartDrawer: acquaintance("#c8b48a", {
    ...clothes,
    hair: "#4a3428",
    hairCut: "cap",
    eyes: "#3f7a5a",
    coat: "#2f7a5c",
    scarf: "#f3c65f",
  }),
  teaBrewer: acquaintance("#c7d8a0", {
    ...clothes,
    skin: "#c98d64",
    hair: "#33222e",
    hairCut: "buns",
    eyes: "#5a8a3a",
    coat: "#7fae5a",
    scarf: "#f0b8a8",
    skirt: true,
  }),
  springWinder: acquaintance("#d8a884", {
    ...clothes,
    hair: "#e07a4a",
    hairCut: "spiky",
    eyes: "#3a6aa0",
    coat: "#4a5a7a",
    scarf: "#d9583c",
    goggles: true,
  }),
  starPainter: acquaintance("#8f86c8", {
    ...clothes,
    hair: "#f0b6cc",
    hairCut: "ponytail",
    eyes: "#7a56b0",
    coat: "#4b3f8a",
    scarf: "#f3c65f",
    skirt: true,
  }),
  cloudling: { file: "skin/monster/cloudling", ground: "#5f78b8", face: [2, -36, 96], mood: "angry" },
  crab: { file: "skin/monster/clockCrab", ground: "#7d4a3a", face: [14, -38, 104], mood: "angry" },
  imp: { file: "skin/monster/lanternImp", ground: "#3b3470", face: [3, -58, 96], mood: "angry" },
  guard: { file: "skin/monster/stoneGuard", ground: "#41626b", face: [4, -92, 110] },
  teapot: { file: "skin/monster/teapotGunner", ground: "#8a5a3c", face: [8, -44, 104] },
  frog: { file: "skin/monster/springFrog", ground: "#b98a3c", face: [1, -60, 96] },
  echo: { file: "skin/monster/echo", ground: "#3b4a80", face: [8, -84, 92], mood: "angry" },
  timekeeper: { file: "skin/monster/timekeeper", ground: "#27506a", face: [10, -170, 132] },
  whale: { file: "skin/monster/cloudWhale", ground: "#7fb4cf", face: [66, -92, 150], mood: "angry" },
  deer: mount("deer", "#7fb4cf"),
  fox: { ...mount("fox", "#6f9a6a"), face: [60, -92, 116] },
  elephant: { ...mount("elephant", "#b98a5a"), face: [54, -88, 128] },
  starDeer: mount("starDeer", "#3b3470"),
  ribbonDeer: mount("ribbonDeer", "#d98f6a"),
} satisfies Record<string, Sitter>;

export type SitterName = keyof typeof sitters;

/**
 * Filled at the first request and kept, so the skeletons are loaded once, and not at all by a mere
 * import.
 */
let all: Record<string, Figure> | undefined;
function figureOf(name: SitterName): Figure {
  const { file, look }: Sitter = sitters[name];
  all ??= figures();
  // The captain's skeleton serves whoever has only a look. The copy below swaps its parts and
  // leaves the cached captain as he is.
  const standIn = all[file ?? "skin/npc/captain"];
  return look ? { ...standIn, parts: personParts(look) } : standIn;
}

/**
 * Gives `compose` its three inputs: the figure, its changes at `time`, and the picture shown in
 * each slot.
 */
function pose(name: SitterName, clip = "idle", time = 0) {
  const figure = figureOf(name);
  const { mood }: Sitter = sitters[name];
  // A figure without the wanted clip falls back to its first one, so a misspelt name gives a wrong
  // pose and no error.
  const play = figure.clips.find((own) => own.name === clip) ?? figure.clips[0];
  // Each slot lists pairs of start time and picture, in ascending order; the last one already
  // begun counts. With starts at 0 and 0.2, time 0.1 picks the first and 0.3 the second. Before
  // the first start the slot's value is undefined.
  const worn = Object.entries(play.pictures ?? {}).map(([slot, pictures]) => [
    slot,
    pictures.findLast(([from]) => from <= time)?.[1],
  ]);
  // The mood goes into five slots at once and is spread last below, so it wins over whatever face
  // the clip shows. Without a mood nothing is overridden.
  const face = mood && { face: mood, mask: mood, eye: mood, eyeNear: mood, eyeFar: mood };
  return {
    figure,
    changes: play.pose(time),
    shown: { ...Object.fromEntries(worn), ...face } as Record<string, string>,
  };
}

/** A face on a coloured ground. */
export const portrait = (name: SitterName, size = 96): Picture => ({
  single: true,
  ...picture(size, size, (pen) => {
    const { ground, face }: Sitter = sitters[name];
    const [x, y, width] = face;
    const frame = box(0, 0, size, size, size * 0.1);
    fill(pen, frame, [mix(ground, "#ffffff", 0.35), ground, mix(ground, "#10303a", 0.55)]);
    // Stays in force for the rest of the drawing, so the light and the figure are cut at the round
    // corners as well.
    pen.clip(frame);
    // Drawn before the scaling below, so its measures are shares of the finished picture and not
    // of the face square.
    spot(pen, size * 0.4, size * 0.3, size * 0.7, thin("#fff6d8", 0.6));
    pen.scale(size / width, size / width);
    // Brings the middle of the face to the middle of the picture: for size 96 and the face [5,
    // -104, 78] the shift is 34 and 143, so that point lands at 39, 39, which the scale turns into
    // 48, 48.
    pen.translate(width / 2 - x, width / 2 - y);
    const { figure, changes, shown } = pose(name, "safe_idle");
    compose(pen, figure, changes, shown);
  }),
});

/** A whole figure, its feet `ground` pixels above the lower edge. `size` 1 is as large as in the world. */
export const standing = (
  name: SitterName,
  width: number,
  height: number,
  size: number,
  { clip = "victory", time = 0, ground = 12 * size } = {},
): Picture =>
  picture(width, height, (pen) => {
    const { stands = 0.56, scale = 1 }: Sitter = sitters[name];
    // From here on the zero point lies between the feet. A picture 400 wide puts them at 224 by
    // default, and at 168 for `stands` 0.42.
    pen.translate(width * stands, height - ground);
    // Comes before the sitter's own `scale`, so a figure that is drawn smaller keeps the same
    // shadow.
    shadow(pen, oval(0, 2, 34 * size, 6 * size), 4 * size, 0, 0.4);
    pen.scale(size * scale, size * scale);
    const { figure, changes, shown } = pose(name, clip, time);
    compose(pen, figure, changes, shown);
  });

/** In the midst of a blow, for the band that flies by with a great skill: he stands out above it and ends at its lower edge. */
export const striking = (name: SitterName, clip: string, time: number): Picture =>
  picture(1000, 640, (pen, width, height) => {
    const { scale = 1, stands = 0.5 }: Sitter = sitters[name];
    // In a picture of 1000 by 640 the edge lies at 462 and the slant is about 21.
    const [size, edge, slant] = [3.9, height / 2 + 142, width / 48];
    // The lower edge runs from about 483 at the left up to 441 at the right. It is given in
    // picture pixels, so the clip has to precede the move and the scaling.
    pen.clip(polygon([0, 0], [width, 0], [width, edge - slant], [0, edge + slant]));
    // The feet end up about 133 below the edge and are cut off. Only a third of the sideways shift
    // is used: `stands` 0.42 gives 473 instead of 420.
    pen.translate(width * (0.5 + (stands - 0.5) / 3), edge + 34 * size);
    pen.scale(size * scale, size * scale);
    const { figure, changes, shown } = pose(name, clip, time);
    compose(pen, figure, changes, shown);
  });

/** Head and chest, for dialogues. Monsters have no chest: what makes their face fills the picture. */
export const bust = (name: SitterName, width: number, height: number): Picture =>
  picture(width, height, (pen) => {
    const { reach = 61, face, file }: Sitter = sitters[name];
    const isMonster = file?.startsWith("skin/monster");
    // A person spans 57 to the left of the middle and `reach` to the right, 118 by default, so a
    // width of 236 doubles the size. A larger `reach` shows more and makes the person smaller.
    const size = width / (isMonster ? face[2] : 57 + reach);
    // Centres the face square. Only the width sets the size, so a low picture crops it above and
    // below.
    if (isMonster) pen.translate(width / 2 - face[0] * size, height / 2 - face[1] * size);
    else pen.translate(57 * size, height + 38 * size);
    // Comes after the move, which is why the offsets above are multiplied by `size` themselves.
    pen.scale(size, size);
    const { figure, changes, shown } = pose(name, "safe_idle");
    compose(pen, figure, changes, shown);
  });
