import { BuffEffectType } from "../../src/battle/buff/BuffEffectType.ts";
import { StatType } from "../../src/battle/unit/StatType.ts";
import { Unit } from "../../src/common/names/Unit.ts";
import { seedGroup as groups, monster as known } from "./monsters.ts";
import type { Boon, Move } from "./moves.ts";
import { strike } from "./moves.ts";
import type { SourceRow } from "./source.ts";

// Scripts know these by their numbers. No stage has them yet: they are tried out in dev/fight.html.

const like = (model: number, row: SourceRow<"monster">): SourceRow<"monster"> => ({
  ...known.find(({ id }) => id === model),
  ...row,
});
const group = (id: number, ...typeids: number[]): SourceRow<"seedGroup"> => ({
  ...groups[0],
  id,
  typeids,
  dropids: [],
});

const ARMS = [2101, 2102, 2103, 2104, 2105, 2106];
const armNames = ["左上", "左中", "左下", "右上", "右中", "右下"];

export const monster: SourceRow<"monster">[] = [
  ...ARMS.map((id, i) =>
    like(20301, { id, name: `${armNames[i]}大臂`, subType: Unit.subType.BOSS_LOWER, btId: 6, bossIcon: "foe_imp" }),
  ),
  like(20402, { id: 40178, name: "第二个影子" }),
  like(30004, { id: 11, name: "留下来的人" }),
];

export const seedGroup: SourceRow<"seedGroup">[] = [
  group(20009, ...ARMS),
  group(20012, 20201),
  group(30009, 20101, 20101),
  group(14060402, 40178),
];

export const moves: Move[] = [
  { id: 666667, name: "踩踏", looks: { behitSoundId: [1101], behitEffect: ["hit/claw.sk"] }, effects: [strike(9000)] },
];

const scripted = (id: number, more: Partial<Boon> = {}, param4?: string[]): Boon => ({
  ...{ id, effects: [{ buffType: BuffEffectType.DUMMY, param4 }] },
  ...more,
});

export const boons: Boon[] = [
  /** While the arms are there. */
  { id: 1000296, isPositive: true, effects: [{ buffType: BuffEffectType.CANT_BE_TARGET }] },
  scripted(1000297),
  scripted(1000302, { buffTime: 8000 }),
  scripted(1000303, { buffTime: 8000 }),
  {
    ...{ id: 1000304, buffTime: 8000, buffIcon: "attack_up" },
    effects: [{ buffType: BuffEffectType.STAT_MOD_BASE_PCT, param1: StatType.DEF, basePoint: [-3000] }],
  },
  scripted(1000305, {}, ["0.7", "0.4"]),
  scripted(1000307),
  scripted(1002003),
  scripted(1002004),
];
