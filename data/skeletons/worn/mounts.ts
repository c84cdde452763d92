/*
 * Paints the animals that carry riders and sets them moving. Each entry of looks supplies painters
 * and a saddle colour; backOf hangs these on the bones of one common skeleton, in painting order,
 * to make the half behind the rider. The wisp underfoot is the half before him, and a single one
 * serves all looks. Both halves go through half, so they have the same size, bones, mark and
 * clips. A new animal therefore needs only a Look whose drawings fit these joints and boxes.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { cord, INK, solid } from "../../art/paint/figure.ts";
import { join, oval, path, place } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";

const GOLD = "#f3c65f";

/**
 * Painters draw around the joint of the bone that carries their part, not around the middle of the
 * animal: a leg begins a little above 0 and ends near y 23. The joints are the same for all looks,
 * so a drawing shifted away from 0 comes loose from the body once its bone turns.
 */
interface Look {
  body(pen: Pen): void;
  head(pen: Pen): void;
  leg(pen: Pen, isFar: boolean): void;
  /**
   * The deer have none. backOf then leaves out the part, while the bone stays in the skeleton.
   */
  tail?(pen: Pen): void;
  /**
   * Colour of the cloth alone; the seat and the golden trim are the same on all animals.
   */
  saddle: string;
  /** Wool hides the neck; who has none carries the head before the body. */
  isWoolly?: boolean;
}

// Animals of cloud and wind, who carry their riders a hand above the ground.

const drawSaddle = (color: string) => (pen: Pen) => {
  const cloth = path("M-25 -74C-12 -69 10 -69 22 -75L25 -48C12 -41 -14 -41 -27 -47Z");
  solid(pen, cloth, color, { depth: 3 });
  // The trim runs from x -28 to 26, past the cloth at both ends, and is held to the cloth so that
  // it meets the edges exactly.
  inside(pen, cloth, () => line(pen, path("M-28 -51C-14 -45 12 -45 26 -52"), 4, GOLD));
  const seat = path(
    "M-27 -78C-22 -84 -16 -79 -12 -76C-2 -73 8 -74 14 -78C18 -84 26 -82 25 -74C12 -68 -14 -68 -27 -73Z",
  );
  solid(pen, seat, "#7a4a2a");
};

function drawEye(pen: Pen, x: number, y: number) {
  fill(pen, oval(x, y, 3.6, 4.8), INK);
  fill(pen, oval(x - 1, y - 2, 1.3, 1.6), "#ffffff");
}

// Deer with wool like clouds.

const drawWool = (fleece: string) => (pen: Pen) => {
  // The puffs are joined to one outline first, so that edge and shading go round the whole cloud
  // and not round each oval.
  const puffs = join(
    oval(0, -44, 46, 25),
    oval(-40, -46, 19, 19),
    oval(38, -50, 20, 20),
    oval(-20, -60, 20, 15),
    oval(16, -62, 21, 15),
    oval(-22, -27, 22, 14),
    oval(20, -27, 23, 14),
  ).simplify();
  solid(pen, puffs, fleece, { depth: 6, shadow: 0.2, light: 0.6 });
  inside(pen, puffs, () => {
    spot(pen, 0, -12, 50, thin("#6f8fd0", 0.4));
    spot(pen, -24, -70, 26, thin("#ffffff", 0.7));
  });
  for (const curl of [
    "M-46 -42C-50 -52 -38 -56 -35 -48C-34 -43 -40 -42 -41 -46",
    "M30 -40C26 -50 40 -53 42 -45C42 -40 36 -40 36 -44",
    "M-8 -30C-12 -39 1 -41 3 -34C3 -30 -2 -30 -2 -33",
  ]) {
    // Derived from the fleece, so the curls show on pale wool as well as on dark.
    line(pen, path(curl), 1.8, thin(darker(fleece, 0.5), 0.5));
  }
};

/**
 * The beam and both prongs are measured from x, so one number moves the whole antler: with 8 it
 * grows from (8, -30) to (12, -64).
 */
const antler = (pen: Pen, x: number, color: string) =>
  cord(
    pen,
    path(`M${x} -30C${x - 6} -42 ${x - 4} -54 ${x + 4} -64M${x - 4} -44L${x - 14} -54M${x - 2} -53L${x + 10} -58`),
    [7, 4],
    color,
  );

/**
 * All four colours are plain strings, so the compiler does not notice when two of them are
 * swapped.
 */
const deer = (fleece: string, skin: string, antlers: string, saddle: string): Look => ({
  saddle,
  isWoolly: true,
  body: drawWool(fleece),
  // The order gives the depth: the darker far antler comes before the skull, which covers its
  // root, and the near one comes after the tuft, so that it stands in front of the wool.
  head(pen) {
    antler(pen, 8, darker(antlers, 0.25));
    solid(pen, path("M-12 -20C-4 -32 14 -30 21 -18C28 -8 33 0 27 7C20 13 4 9 -3 2C-10 -4 -16 -12 -12 -20Z"), skin, {
      depth: 4,
    });
    const tuft = join(oval(-7, -22, 13, 11), oval(5, -28, 11, 9), oval(-14, -11, 9, 11)).simplify();
    solid(pen, tuft, fleece, { depth: 3, shadow: 0.2, light: 0.6 });
    drawEye(pen, 13, -12);
    antler(pen, -4, antlers);
    solid(pen, path("M-10 -20C-20 -26 -30 -22 -32 -16C-24 -10 -14 -10 -8 -14Z"), "#c99a72", { depth: 2 });
    line(pen, path("M19 4C23 5 26 3 27 0"), 1.8, INK);
    fill(pen, oval(28, -4, 2.6, 2.1), INK);
  },
  leg(pen, isFar) {
    const color = isFar ? darker(skin, 0.25) : skin;
    solid(pen, path("M-6 -12L-4 17H5L7 -12Z"), color, { depth: 2 });
    // The hoof starts at y 15 while the shin ends at 17, which hides the seam. Its colour comes
    // from the shaded one, so a far hoof is darkened twice.
    solid(pen, path("M-6 15H6L8 23H-7Z"), darker(color, 0.45), { depth: 2 });
  },
});

// A fox as slender as the wind.

const FUR = "#e8883f";
const CREAM = "#fff1dc";
const SOCKS = "#5b3430";

const foxEar = (pen: Pen, x: number) => {
  solid(
    pen,
    path(`M${x - 10} -22C${x - 11} -36 ${x - 8} -46 ${x - 4} -54C${x + 4} -46 ${x + 9} -36 ${x + 11} -26Z`),
    FUR,
    {
      depth: 2,
    },
  );
  fill(pen, path(`M${x - 4} -28L${x - 3} -43L${x + 5} -30Z`), SOCKS);
};

const fox: Look = {
  saddle: "#2d8a8c",
  body(pen) {
    const body = path(
      "M-52 -46C-54 -64 -38 -72 -18 -70C2 -68 18 -70 34 -76C50 -80 64 -68 61 -50C58 -34 44 -24 28 -27C12 -30 0 -35 -12 -29C-28 -20 -50 -24 -52 -46Z",
    );
    solid(pen, body, FUR, { depth: 5 });
    inside(pen, body, () => {
      // Only the jagged left edge of this patch is meant to be seen. The rest reaches out to x 70,
      // beyond the chest, and is cut off by the body's outline.
      fill(pen, path("M70 -78C50 -66 48 -56 52 -48L44 -50L46 -40L38 -42L38 -32L30 -34L24 -20H70Z"), CREAM);
      line(pen, path("M-26 -54C-14 -50 -12 -38 -20 -30"), 2, thin(SOCKS, 0.35));
    });
  },
  head(pen) {
    // This ear comes before the face and the other one after it, so the head stands between the
    // two.
    foxEar(pen, 13);
    const face = path(
      "M-17 -6C-20 -24 -4 -34 10 -31C22 -28 30 -16 43 -7C46 -3 43 2 38 3C28 5 18 12 6 12C2 12 -2 16 -8 16L-8 9L-17 10L-14 3Z",
    );
    solid(pen, face, FUR, { depth: 4 });
    inside(pen, face, () => fill(pen, path("M46 -2C34 -8 24 -6 16 0C8 4 0 2 -6 -2L-20 6V20H46Z"), CREAM));
    foxEar(pen, -6);
    drawEye(pen, 14, -13);
    line(pen, path("M24 4C30 5 35 4 38 1"), 1.8, INK);
    fill(pen, oval(42, -5, 4, 3.2), INK);
  },
  leg(pen, isFar) {
    const shape = path("M-8 -16C-6 -2 -5 8 -5 16C-6 21 -5 23 -2 23H9C10 19 7 17 5 16C5 6 8 -4 9 -16Z");
    solid(pen, shape, isFar ? darker(FUR, 0.25) : FUR, { depth: 2 });
    inside(pen, shape, () => fill(pen, path("M-10 4L-3 7L2 3L10 6V26H-10Z"), isFar ? darker(SOCKS, 0.25) : SOCKS));
  },
  tail(pen) {
    const tail = path("M4 4C-14 12 -46 4 -52 -22C-56 -44 -38 -60 -24 -52C-34 -38 -16 -26 6 -12Z");
    solid(pen, tail, FUR, { depth: 5 });
    inside(pen, tail, () => fill(pen, path("M-60 -34L-48 -38L-44 -30L-36 -40L-30 -34L-20 -44V-66H-60Z"), CREAM));
  },
};

// An elephant, who is the largest of them.

const HIDE = "#9aa3bb";
const IVORY = "#fbf3df";

const elephant: Look = {
  saddle: "#8a3f7c",
  body(pen) {
    const body = path(
      "M-66 -38C-70 -66 -46 -79 -16 -76C8 -74 30 -84 48 -76C66 -66 68 -40 54 -26C36 -15 -38 -15 -54 -24C-62 -29 -65 -33 -66 -38Z",
    );
    solid(pen, body, HIDE, { depth: 7 });
    inside(pen, body, () => {
      spot(pen, 0, 0, 60, thin("#5b6aa8", 0.4));
      line(pen, path("M-58 -52C-50 -46 -48 -36 -52 -26M-48 -58C-42 -52 -40 -46 -40 -40"), 2, thin("#4a5470", 0.4));
    });
  },
  // Painted from the far side to the near: the trunk goes under the skull, the tusk and the eye on
  // top of it, and the ear last, since it covers the back of the head. The golden ring hangs on
  // the ear's lower edge and so has to follow it.
  head(pen) {
    const trunk = path(
      "M20 -24C40 -22 49 -4 46 16C45 28 53 30 58 25C64 34 50 44 40 36C30 27 35 12 30 2C27 -4 20 -4 16 -4Z",
    );
    solid(pen, trunk, HIDE, { depth: 3 });
    line(pen, path("M36 -4L44 -8M35 6L46 4M35 17L45 16"), 1.8, thin(INK, 0.35));
    const skull = path("M-22 -8C-28 -36 -6 -50 14 -44C32 -38 38 -18 32 -2C24 16 -16 18 -22 -8Z");
    solid(pen, skull, HIDE, { depth: 5 });
    solid(pen, path("M12 0C18 14 30 19 42 14C34 27 14 24 6 6Z"), IVORY, { depth: 2 });
    drawEye(pen, 17, -17);
    const ear = path("M2 -36C-16 -50 -40 -38 -42 -14C-43 6 -30 22 -18 16C-6 12 6 -6 4 -24Z");
    solid(pen, ear, HIDE, { depth: 4 });
    // The pink lining is the ear's own outline at 0.74 of its size, so it follows when the ear is
    // reshaped.
    inside(pen, ear, () => fill(pen, place(ear, -3, -3, 0.74), thin("#d9a3b0", 0.55)));
    cord(pen, oval(-22, 14, 5, 6), [6, 3], GOLD);
  },
  leg(pen, isFar) {
    const color = isFar ? darker(HIDE, 0.25) : HIDE;
    solid(pen, path("M-12 -16L-11 20C-11 23 -9 24 -7 24H11C13 24 14 22 13 20L13 -16Z"), color, { depth: 3 });
    for (const x of [-1, 5, 10.5]) fill(pen, oval(x, 22, 2.6, 2.6), isFar ? darker(IVORY, 0.25) : IVORY);
  },
  tail(pen) {
    cord(pen, path("M0 -8C-14 -6 -20 6 -18 22"), [7, 4], HIDE);
    solid(pen, path("M-21 18C-28 28 -24 36 -18 38C-12 34 -12 24 -15 18Z"), "#4a5470", { depth: 1.5 });
  },
};

/**
 * The keys become part of the figures' names, as in "horse/starDeer/back"; renaming one here
 * renames both of its halves.
 */
const looks: Record<string, Look> = {
  deer: deer("#eef6fa", "#d8ab80", "#e9b44c", "#c9503c"),
  starDeer: deer("#5866a8", "#8d86c4", "#f7e7a0", "#2b2f66"),
  ribbonDeer: deer("#f7c6cf", "#d98a6a", "#f3c65f", "#d8432f"),
  fox,
  elephant,
};

/** The wisps under its feet that hold it up. */
function drawWisp(pen: Pen) {
  const wisp = join(oval(-20, 0, 17, 7), oval(4, -3, 20, 9), oval(26, 1, 14, 6)).simplify();
  fill(pen, wisp, thin("#ffffff", 0.85));
  inside(pen, wisp, () => spot(pen, 0, 10, 26, thin("#8fb4e0", 0.55)));
}

/**
 * gallop reads the position as well as the name: odd places are far legs, and those after the
 * second are hind legs. The names must also match the bones.
 */
const LEGS = ["foreNear", "foreFar", "hindNear", "hindFar"] as const;

/** One leg's swing after the other, in degrees. */
function gallop(duration: number, reach: number, leap: number): BoneKeys {
  const keys: BoneKeys = {};
  for (const share of [0, 0.25, 0.5, 0.75]) {
    // Four keys a quarter turn apart. With a duration of 460 they fall at 0, 115, 230 and 345; the
    // end gets none, because there the circle is back at its beginning.
    const angle = share * Math.PI * 2;
    // The height stays between 0 and -leap, so the body never sinks below its resting place: with
    // a leap of 9 it is at -4.5, -9, -4.5 and 0.
    const values: BoneKeys[number] = {
      "body.y": -leap * (0.5 + 0.5 * Math.sin(angle)),
      "body.rotation": -3.5 * Math.cos(angle),
      "head.rotation": 7 * Math.sin(angle + 0.8),
    };
    LEGS.forEach((leg, i) => {
      // Far legs trail their near ones by 0.5 radians, and hind legs trail the fore ones by 0.85
      // of a half turn. At angle 0 and a reach of 44 this gives about 44 and 39 in front, -39 and
      // -44 behind.
      const lag = (i % 2) * 0.5 + (i > 1 ? Math.PI * 0.85 : 0);
      values[`${leg}.rotation`] = reach * Math.cos(angle - lag);
    });
    keys[share * duration] = values;
  }
  return keys;
}

/**
 * The far legs are spread 12 degrees further, forelegs one way and hind legs the other, so that
 * they are not hidden behind the near ones: legs(-66, 66) sets them to -78 and 78.
 */
const legs = (fore: number, hind: number): BoneKeys[number] => ({
  "foreNear.rotation": fore,
  "foreFar.rotation": fore - 12,
  "hindNear.rotation": hind,
  "hindFar.rotation": hind + 12,
});

/**
 * The two looping clips have no key at their full duration. Those played once do have one there,
 * which sets the pose they end in.
 */
const clips: Clip[] = [
  clip(
    "idle",
    2200,
    {
      0: { "body.y": 0, "head.rotation": 0, "wisp.scaleX": 1, ...legs(2, -2) },
      1100: { "body.y": -3.5, "head.rotation": 5, "wisp.scaleX": 1.1 },
    },
    { loop: true },
  ),
  clip("run", 460, gallop(460, 44, 9), { loop: true }),
  clip("dash", 300, {
    0: { "body.rotation": 0, ...legs(0, 0) },
    80: { "body.rotation": 5, "head.rotation": 16, ...legs(-66, 66) },
    300: { "body.rotation": 4, "head.rotation": 14, ...legs(-62, 62) },
  }),
  clip("jump_1", 420, {
    0: { "body.y": 7, "body.rotation": 2, ...legs(12, -12) },
    130: { "body.y": -4, "body.rotation": -14, "head.rotation": -8, ...legs(-56, 34) },
    420: { "body.rotation": -9, "head.rotation": 0, ...legs(-44, 22) },
  }),
  clip("jump_2", 460, {
    0: { "body.y": 4, "body.rotation": -6, ...legs(-30, 10) },
    150: { "body.y": -8, "body.rotation": -18, "wisp.scaleX": 1.4, ...legs(-64, 44) },
    460: { "body.rotation": -8, ...legs(-40, 20) },
  }),
  clip("fall", 420, {
    0: { "body.rotation": -4, ...legs(-36, 20) },
    420: { "body.rotation": 7, "head.rotation": -8, ...legs(-20, -26) },
  }),
];

/**
 * Offsets count from the parent, and up is negative. A near hoof ends at -10 - 20 + 23 = -7, so it
 * floats 7 above the root; the far legs hang 2 higher, which sets them back a little.
 */
const bones: Figure["bones"] = [
  { name: "root" },
  { name: "wisp", parent: "root", y: -4 },
  { name: "body", parent: "root", y: -10 },
  { name: "tail", parent: "body", x: -52, y: -44 },
  { name: "head", parent: "body", x: 52, y: -66 },
  { name: "foreFar", parent: "body", x: 33, y: -22 },
  { name: "hindFar", parent: "body", x: -25, y: -22 },
  { name: "foreNear", parent: "body", x: 24, y: -20 },
  { name: "hindNear", parent: "body", x: -35, y: -20 },
];

/**
 * The mark sits on the body, so the rider's place rises and tilts with it. Both halves carry it,
 * and both carry all clips, even though the front one draws only the wisp.
 */
const half = (parts: Part[]): Figure => ({
  width: 130,
  height: 100,
  blend: 90,
  bones,
  parts,
  // Where the rider's feet would be if he stood.
  marks: [{ name: "horse", bone: "body", x: -3, y: -57 }],
  clips,
});

/**
 * Later parts cover earlier ones: tail, far legs, near legs, body, saddle. A woolly animal's head
 * goes in just before the body, so that the wool overlaps it; otherwise it comes last and lies
 * over the body.
 */
function backOf({ body, head, leg, tail, saddle, isWoolly }: Look): Figure {
  // The boxes are the same for all looks and have to hold the largest drawing of each part: here
  // antlers up to y -64 and a trunk that hangs below 36.
  const headPart = part("head", "head", [-46, -74, 66, 48], head);
  return half([
    ...(tail ? [part("tail", "tail", [-60, -68, 14, 44], tail)] : []),
    ...(["foreFar", "hindFar", "foreNear", "hindNear"] as const).map((name) =>
      part(name, name, [-16, -19, 17, 28], (pen) => leg(pen, name.endsWith("Far"))),
    ),
    ...(isWoolly ? [headPart] : []),
    part("body", "body", [-74, -90, 74, -4], body),
    part("saddle", "body", [-34, -90, 32, -36], drawSaddle(saddle)),
    ...(isWoolly ? [] : [headPart]),
  ]);
}

/**
 * The same object stands under the front name of every animal, so a change to it changes them all.
 */
const front = half([part("wisp", "wisp", [-42, -16, 44, 12], drawWisp)]);

/** One half lies behind the rider and one before him. */
export const mounts: Record<string, Figure> = Object.fromEntries(
  Object.entries(looks).flatMap(([name, look]) => [
    [`horse/${name}/back`, backOf(look)],
    [`horse/${name}/front`, front],
  ]),
);
