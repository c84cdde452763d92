import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip } from "../Figure.ts";

/** The trunk at rest. What a monster moves besides, it names itself. */
export const trunk: BoneKeys[number] = {
  "body.x": 0,
  "body.y": 0,
  "body.rotation": 0,
  "body.scaleX": 1,
  "body.scaleY": 1,
};

type Pose = BoneKeys[number];

interface Manner {
  /** Share of the usual movement: stone hardly budges. */
  ease?: number;
  /** Where a blow throws head and limbs, how they hang when nothing holds them, and where they rest in sleep. */
  struck?: Pose;
  limp?: Pose;
  curled?: Pose;
  /** What the face shows when it is hit or dazed, and when it sleeps. */
  hurt?: Clip["pictures"];
  asleep?: Clip["pictures"];
}

/** The same bones back in their places. */
const back = (pose: Pose): Pose =>
  Object.fromEntries(Object.keys(pose).map((target) => [target, target.includes(".scale") ? 1 : 0]));

/** The way to a pose, up to a share of it. */
const towards = (pose: Pose, share: number): Pose =>
  Object.fromEntries(
    Object.entries(pose).map(([target, value]) => [
      target,
      target.includes(".scale") ? 1 + (value - 1) * share : value * share,
    ]),
  );

/** How a body takes what happens to it: jumps, blows, sleep and waking. It hangs on a bone called "body". */
export function reactions({ ease = 1, struck = {}, limp = {}, curled = {}, hurt, asleep }: Manner = {}): Clip[] {
  const scaled = (share: number) => 1 + share * ease;
  const sleeping = { ...trunk, "body.y": 7 * ease, "body.rotation": 5 * ease, ...curled };
  return [
    clip("jump_1", 340, {
      0: { ...trunk, "body.y": 10 * ease, "body.scaleY": scaled(-0.16) },
      110: { "body.scaleY": scaled(0.14), "body.rotation": -7 * ease },
      340: { "body.scaleY": 1, "body.rotation": -4 * ease },
    }),
    clip("pre_fall", 160, { 0: trunk, 160: { "body.rotation": 5 * ease } }),
    clip("fall", 300, { 0: { "body.rotation": 5 * ease }, 150: { "body.rotation": 7 * ease } }, { loop: true }),
    clip("landing", 280, {
      0: { ...trunk, "body.y": 12 * ease, "body.scaleY": scaled(-0.18), "body.scaleX": scaled(0.1) },
      140: { "body.y": -2 * ease, "body.scaleY": scaled(0.05), "body.scaleX": 1 },
      280: trunk,
    }),
    clip(
      "behit",
      300,
      {
        0: trunk,
        60: { "body.x": -11 * ease, "body.rotation": -14 * ease, ...struck },
        180: { "body.x": -4 * ease, "body.rotation": 5 * ease, ...towards(struck, 0.3) },
        300: { ...trunk, ...back(struck) },
      },
      { pictures: hurt },
    ),
    clip(
      "stun",
      1000,
      {
        0: { ...trunk, "body.rotation": -6 * ease, ...limp },
        500: { "body.rotation": 6 * ease, "body.y": 4 * ease, ...towards(limp, 0.7) },
      },
      { loop: true, pictures: hurt },
    ),
    clip("frozen", 1000, { 0: { ...trunk, ...towards(struck, 0.7) } }, { loop: true, pictures: hurt }),
    clip(
      "show_dormancy",
      2600,
      { 0: sleeping, 1300: { "body.y": sleeping["body.y"] + 2 * ease } },
      { loop: true, pictures: asleep },
    ),
    clip(
      "show_wakeup",
      900,
      {
        0: sleeping,
        260: { "body.y": -14 * ease, "body.rotation": -6 * ease, "body.scaleY": scaled(0.08) },
        520: { "body.y": 4 * ease, "body.rotation": 2 * ease, "body.scaleY": scaled(-0.05) },
        600: back(curled),
        900: trunk,
      },
      { labels: [{ name: "wakeup_sound", time: 220 }] },
    ),
  ];
}
