import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { between, levels, plus } from "./stats.ts";

/** A pet's id is also that of its item. */
export const pet: SourceRow<"pet">[] = [
  {
    id: 1000001,
    name: "小灯灵",
    skin: 4103,
    scale: 0.6,
    width: 40,
    height: 56,
    speed: 320,
    natkSkillID: 6101,
    skills: [6101],
    skillOpen: 3,
    btId: 5,
    sightArea: [500, 500, 300, 300],
    pursueSightX: 900,
    pursueSightY: 600,
    LevelRatio: [
      [0.8, 1.2],
      [0.8, 1.2],
    ],
    ChangeRatio: [
      [0.1, 0.2],
      [0.1, 0.2],
    ],
  },
];

export const petLevel: SourceRow<"petLevel">[] = levels(1, 10, (level) => ({
  id: level,
  exp: level < 10 ? 50 * level : 0,
  levelRatio: [1, 1],
  changRatio: [1, 1],
  att: plus({ ATK: 20 + level * 6, HEALTH_MAX: 200 + level * 60 }),
}));

/** Horsemanship begins before the first mount. */
export const horseLevel: SourceRow<"horseLevel">[] = [
  { id: 1, rank: 1, star: 1, horseNum: 1, cost: items({ Money: 1000 }) },
];
export const horseTalentLevel: SourceRow<"horseTalentLevel">[] = [{ id: 0, horseNum: 1 }];

/** A wing's id is also that of its item. */
export const wing: SourceRow<"wing">[] = [
  { id: 2000001, refineCost: items({ StarSand: 1 }), att: between({ ATK: [10, 40], HEALTH_MAX: [100, 400] }) },
];
