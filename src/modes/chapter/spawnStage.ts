/*
 * Fills one map of a stage with monsters. Pairs of spawn point and group come from the stage row
 * and the map's own points, are sorted into the level's spawner order, and are then handed to the
 * shared battle by the type of their group. A pair whose point or group is not found is passed
 * over.
 */
import { Unit as Names } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";

/** Lower half of a global id. */
const localID = (id: number) => id & 0xffff;

/** Which group appears at which spawn point of a map, in the order in which they act. */
function groupsOf({ world }: InstanceBattleComp, row: Row<"storyInstance">, mapIndex: number): [number, number][] {
  const ofRow = row.seedGroup.map(([spawner, group]): [number, number] => [Number(spawner), Number(group)]);
  // Points without a group of their own get none here; the row may still name them.
  const ofMap = world.records.spawnPoints
    .filter((point) => point.mapIndex === mapIndex && point.seedGroupId)
    .map((point): [number, number] => [localID(point.id), point.seedGroupId]);
  const order = world.level.spawners[mapIndex] ?? [];
  // A spawner missing from the order has index -1 and comes first: with order [7, 3], the spawners
  // 3, 7, 9 act as 9, 7, 3.
  return [...ofRow, ...ofMap].sort(([a], [b]) => order.indexOf(a) - order.indexOf(b));
}

/** The monsters of one map of a stage. */
export function spawnMonster(mode: InstanceBattleComp, row: Row<"storyInstance">, mapIndex = 0) {
  const { world, battleShared, levelDirector } = mode;
  for (const [spawner, groupID] of groupsOf(mode, row, mapIndex)) {
    // The pairs hold local ids, but the records are keyed by global ones.
    const id = makeGlobalID(mapIndex, spawner);
    const point = world.records.spawnPoints.find((each) => each.id === id);
    const group = DB.SeedGroupJson.get(groupID);
    if (!group) console.error(`注意：ID为 ${row.id} 的StoryInstance表配了不存在的怪物组id：${groupID}`);
    if (!group || !point) continue;
    if (group.type === Names.Type.worldBoss) {
      battleShared.spawnWorldBoss_boss(point, mode.bossCid, groupID, row);
    } else if (group.type === Names.Type.RobotHero) {
      const { chapterID, difficulty } = levelDirector;
      // Robot heroes stay away once this chapter is passed at this difficulty.
      if (InstanceBattleDataMgr.inst.isBattleChapterIdPassed(chapterID, difficulty)) continue;
      battleShared.spawnRobotHero(point, groupID, (robot) => OtherHeroMgr.inst.getOneHeroRobotDateByCFG(robot));
    } else battleShared.spawnMonsters(point, groupID, { stage: row, isOfMap: true });
  }
}
