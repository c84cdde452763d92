import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { cord, INK, solid } from "../../art/paint/figure.ts";
import { join, oval, path } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";

const GOLD = "#f3c65f";

interface Look {
  /** Of the body, and of head and legs. */
  fleece: string;
  skin: string;
  saddle: string;
  /** What makes the animal: drawn behind the head and before it. */
  behind?(pen: Pen): void;
  before(pen: Pen): void;
  tail?(pen: Pen): void;
}

// Animals of cloud and wind, who carry their riders a hand above the ground.

const drawBody = (fleece: string) => (pen: Pen) => {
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
    line(pen, path(curl), 1.8, thin(darker(fleece, 0.5), 0.5));
  }
};

const drawSaddle = (color: string) => (pen: Pen) => {
  const cloth = path("M-25 -74C-12 -69 10 -69 22 -75L25 -48C12 -41 -14 -41 -27 -47Z");
  solid(pen, cloth, color, { depth: 3 });
  inside(pen, cloth, () => line(pen, path("M-28 -51C-14 -45 12 -45 26 -52"), 4, GOLD));
  const seat = path(
    "M-27 -78C-22 -84 -16 -79 -12 -76C-2 -73 8 -74 14 -78C18 -84 26 -82 25 -74C12 -68 -14 -68 -27 -73Z",
  );
  solid(pen, seat, "#7a4a2a");
};

const drawHead =
  ({ fleece, skin, behind, before }: Look) =>
  (pen: Pen) => {
    behind?.(pen);
    solid(pen, path("M-12 -20C-4 -32 14 -30 21 -18C28 -8 33 0 27 7C20 13 4 9 -3 2C-10 -4 -16 -12 -12 -20Z"), skin, {
      depth: 4,
    });
    const tuft = join(oval(-7, -22, 13, 11), oval(5, -28, 11, 9), oval(-14, -11, 9, 11)).simplify();
    solid(pen, tuft, fleece, { depth: 3, shadow: 0.2, light: 0.6 });
    fill(pen, oval(13, -12, 3.6, 4.8), INK);
    fill(pen, oval(12, -14, 1.3, 1.6), "#ffffff");
    before(pen);
  };

const drawMuzzle = (pen: Pen) => {
  line(pen, path("M19 4C23 5 26 3 27 0"), 1.8, INK);
  fill(pen, oval(28, -4, 2.6, 2.1), INK);
};

const drawLeg = (color: string) => (pen: Pen) => {
  solid(pen, path("M-6 -12L-4 17H5L7 -12Z"), color, { depth: 2 });
  solid(pen, path("M-6 15H6L8 23H-7Z"), darker(color, 0.45), { depth: 2 });
};

const antler = (pen: Pen, x: number, color: string) =>
  cord(
    pen,
    path(`M${x} -30C${x - 6} -42 ${x - 4} -54 ${x + 4} -64M${x - 4} -44L${x - 14} -54M${x - 2} -53L${x + 10} -58`),
    [7, 4],
    color,
  );

const deer = (antlers: string): Pick<Look, "behind" | "before"> => ({
  behind: (pen) => antler(pen, 8, darker(antlers, 0.25)),
  before(pen) {
    antler(pen, -4, antlers);
    solid(pen, path("M-10 -20C-20 -26 -30 -22 -32 -16C-24 -10 -14 -10 -8 -14Z"), "#c99a72", { depth: 2 });
    drawMuzzle(pen);
  },
});

const fluffyTail = (color: string) => (pen: Pen) => {
  const tail = path("M4 6C-16 8 -40 -2 -44 -24C-46 -42 -30 -52 -22 -44C-30 -34 -16 -24 6 -10Z");
  solid(pen, tail, color, { depth: 5 });
  inside(pen, tail, () => spot(pen, -34, -46, 22, "#ffffff"));
};

const foxEar = (pen: Pen, x: number) => {
  solid(pen, path(`M${x - 9} -24L${x - 5} -52L${x + 10} -30Z`), "#e8924c", { depth: 2 });
  fill(pen, path(`M${x - 4} -30L${x - 3} -43L${x + 4} -32Z`), "#5b2f2a");
};

const drawTrunk = (pen: Pen) => {
  solid(pen, path("M17 -14C34 -12 40 4 37 22C36 32 43 34 47 30C52 38 38 45 30 36C22 26 28 10 14 6Z"), "#a3a9b8", {
    depth: 3,
  });
  line(pen, path("M30 4L37 1M31 13L38 12M30 22L37 23"), 1.6, thin(INK, 0.4));
  solid(pen, path("M14 2C20 12 28 14 34 10C30 20 14 18 9 6Z"), "#fbf3df", { depth: 1.5 });
  solid(pen, path("M-8 -26C-30 -34 -40 -12 -30 2C-20 10 -8 2 -6 -10Z"), "#8d93a6", { depth: 3 });
  cord(pen, oval(-21, -12, 6, 6), [6, 3], GOLD);
};

const looks: Record<string, Look> = {
  deer: { fleece: "#eef6fa", skin: "#d8ab80", saddle: "#c9503c", ...deer("#e9b44c") },
  starDeer: { fleece: "#5866a8", skin: "#8d86c4", saddle: "#2b2f66", ...deer("#f7e7a0") },
  ribbonDeer: { fleece: "#f7c6cf", skin: "#d98a6a", saddle: "#d8432f", ...deer("#f3c65f") },
  fox: {
    fleece: "#e8924c",
    skin: "#f4c79a",
    saddle: "#2d8a8c",
    behind: (pen) => foxEar(pen, 12),
    before(pen) {
      foxEar(pen, -6);
      drawMuzzle(pen);
    },
    tail: fluffyTail("#e8924c"),
  },
  elephant: { fleece: "#9aa0b2", skin: "#a3a9b8", saddle: "#7a3f8c", before: drawTrunk },
};

/** The wisps under its feet that hold it up. */
function drawWisp(pen: Pen) {
  const wisp = join(oval(-20, 0, 17, 7), oval(4, -3, 20, 9), oval(26, 1, 14, 6)).simplify();
  fill(pen, wisp, thin("#ffffff", 0.85));
  inside(pen, wisp, () => spot(pen, 0, 10, 26, thin("#8fb4e0", 0.55)));
}

const LEGS = ["foreNear", "foreFar", "hindNear", "hindFar"] as const;

/** One leg's swing after the other, in degrees. */
function gallop(duration: number, reach: number, leap: number): BoneKeys {
  const keys: BoneKeys = {};
  for (const share of [0, 0.25, 0.5, 0.75]) {
    const angle = share * Math.PI * 2;
    const values: BoneKeys[number] = {
      "body.y": -leap * (0.5 + 0.5 * Math.sin(angle)),
      "body.rotation": -3.5 * Math.cos(angle),
      "head.rotation": 7 * Math.sin(angle + 0.8),
    };
    LEGS.forEach((leg, i) => {
      const lag = (i % 2) * 0.5 + (i > 1 ? Math.PI * 0.85 : 0);
      values[`${leg}.rotation`] = reach * Math.cos(angle - lag);
    });
    keys[share * duration] = values;
  }
  return keys;
}

const legs = (fore: number, hind: number): BoneKeys[number] => ({
  "foreNear.rotation": fore,
  "foreFar.rotation": fore - 12,
  "hindNear.rotation": hind,
  "hindFar.rotation": hind + 12,
});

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

function backOf(look: Look): Figure {
  const { fleece, skin, saddle, tail } = look;
  const leg = (name: (typeof LEGS)[number]) =>
    part(name, name, [-10, -14, 12, 26], drawLeg(name.endsWith("Far") ? darker(skin, 0.25) : skin));
  return half([
    ...(tail ? [part("tail", "tail", [-52, -58, 12, 14], tail)] : []),
    ...(["foreFar", "hindFar", "foreNear", "hindNear"] as const).map(leg),
    part("head", "head", [-44, -74, 54, 46], drawHead(look)),
    part("body", "body", [-64, -84, 64, -8], drawBody(fleece)),
    part("saddle", "body", [-34, -90, 32, -36], drawSaddle(saddle)),
  ]);
}

const front = half([part("wisp", "wisp", [-42, -16, 44, 12], drawWisp)]);

/** One half lies behind the rider and one before him. */
export const mounts: Record<string, Figure> = Object.fromEntries(
  Object.entries(looks).flatMap(([name, look]) => [
    [`horse/${name}/back`, backOf(look)],
    [`horse/${name}/front`, front],
  ]),
);
