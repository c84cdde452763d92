/*
 * Builds monsters, groups, moves and boons that differ from a common pattern in a few cells.
 * Monsters are copies of rows in `monsters.ts` with some cells replaced, and groups then name them
 * by number, next to monsters from that table. Moves and most boons are little more than a number,
 * with one shared body for all.
 */
import { Unit } from "../../src/common/names/Unit.ts";
import { BuffEffectType } from "../../src/config/BuffEffectType.ts";
import { StatType } from "../../src/config/StatType.ts";
import { seedGroup as groups, monster as known } from "./monsters.ts";
import type { Boon, Move } from "./moveTables.ts";
import { strike } from "./moveTables.ts";
import type { SourceRow } from "./source.ts";

// Scripts know these by their numbers. No stage has them yet: they are tried out in dev/fight.html.

const like = (model: number, row: SourceRow<"monster">): SourceRow<"monster"> => ({
  ...known.find(({ id }) => id === model),
  ...row,
});
/**
 * Cells not named here come from the first group of `monsters.ts`, so another row in first place
 * there changes all of these. `dropids` is emptied so that the drops of that row don't come along.
 */
const group = (id: number, ...typeids: number[]): SourceRow<"seedGroup"> => ({
  ...groups[0],
  id,
  typeids,
  dropids: [],
});

/**
 * Paired with `armNames` by place: 2101 is 左上 and 2104 is 右上. Both lists have to keep the same
 * length and order.
 */
const ARMS = [2101, 2102, 2103, 2104, 2105, 2106];
const armNames = ["左上", "左中", "左下", "右上", "右中", "右下"];

/**
 * A model number that `monsters.ts` lacks raises no error: nothing is spread, and the row has only
 * the cells written here.
 */
export const monster: SourceRow<"monster">[] = [
  ...ARMS.map((id, i) =>
    like(20301, { id, name: `${armNames[i]}大臂`, subType: Unit.subType.BOSS_LOWER, btId: 6, bossIcon: "foe_imp" }),
  ),
  like(20402, { id: 40178, name: "第二个影子" }),
  like(20202, { id: 40076, name: "藏身的首领", scale: 1.6 }),
  like(20501, { id: 40138, name: "左墙", btId: 6 }),
  like(20501, { id: 40139, name: "右墙", btId: 6 }),
  like(30004, { id: 11, name: "留下来的人" }),
];

export const seedGroup: SourceRow<"seedGroup">[] = [
  group(20009, ...ARMS),
  group(20012, 20201),
  group(30009, 20101, 20101),
  group(20010, 20201),
  group(1010502, 40076),
  group(14060402, 40178),
  group(14060404, 20101, 20101),
];

/**
 * Object.entries gives whole-number keys in rising order, so the moves come out sorted by number
 * and not as written. A number used twice keeps the later name.
 */
const names: Record<number, string> = {
  ...{ 19: "无声倒下", 25: "天降", 27: "空招", 40: "随机地刺", 46: "画符", 64: "守巢", 66: "回响", 67: "分身" },
  ...{ 68: "追身地刺", 82: "脚下三刺", 83: "双台地刺", 85: "产卵", 86: "孵化", 148: "呼唤同伴", 193: "整列地刺" },
  ...{ 163: "霸体扑击", 166: "扑击", 169: "扑击", 401833: "扑击", 201: "化作虚影", 226: "身前三雷", 227: "头顶三雷" },
  ...{ 186: "上左墙", 199: "跃向左墙", 196: "上右墙", 200: "跃向右墙", 197: "换墙", 189: "落地", 401766: "落地" },
  ...{ 401261: "离场", 399000: "首领登场", 103002: "点燃", 103102: "引燃", 103202: "煽风", 103302: "烈火" },
  ...{ 102902: "余烬重生", 103502: "取暖", 190001: "燃烧", 666667: "踩踏", 666676: "滑倒", 666677: "滑倒" },
  ...{ 666680: "向左拉", 666681: "向右拉", 900010: "追击冲刺", 900011: "追击起跳", 900025: "追击下落" },
};

/**
 * Only number and name differ; every move strikes with 9000 and lets its user walk. Keys arrive as
 * strings, hence Number().
 */
export const moves: Move[] = Object.entries(names).map(([id, name]) => ({
  ...{ id: Number(id), name, action: ["attack_1"], skill: { canMove: true } },
  looks: { behitSoundId: [1101], behitEffect: ["hit/claw.sk"] },
  effects: [strike(9000)],
}));

/**
 * A boon whose only effect is DUMMY, with `param4` left undefined unless it is given. `more` is
 * spread last and could even replace the effects.
 */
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
  ...[65, 102502, 102902, 103402, 103502, 104302, 190001, 1000014, 1000298, 1009999, 3000001, 4000001].map((id) =>
    scripted(id),
  ),
  scripted(1000305, {}, ["0.7", "0.4"]),
  scripted(1000307),
  scripted(1002003),
  scripted(1002004),
];
