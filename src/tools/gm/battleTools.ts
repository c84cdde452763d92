import { BuffParam } from "../../battle/buff/BuffParam.ts";
import type { Point } from "../../common/MathUtil.ts";
import { HandCtrlMgr } from "../../features/fight/hands/HandCtrlMgr.ts";
import { InstanceBattleComp } from "../../modes/chapter/InstanceBattleComp.ts";
import { BattleSharedComp } from "../../modes/link/BattleSharedComp.ts";
import { Facing } from "../../world/Consts.ts";
import { current } from "../../world/current.ts";
import { makeMapObject } from "../../world/level/mapObjects.ts";
import { tiledObject } from "../../world/map/tiled.ts";

const TEST_BUFF = 9000005;
const TEST_CAST = 99;

/** The fight of the running world. */
export function currentBattle(): BattleSharedComp | undefined {
  const battle = current.world?.mode?.battleShared;
  return battle instanceof BattleSharedComp ? battle : undefined;
}

/** Ids far from those of the maps. */
let nextSpawner = 10000;

/** Lets a group of monsters appear at a point of a chapter's map, if there is ground below it. */
export function spawnGroup(groupID: number, { x, y }: Point) {
  const { world } = current;
  const { mode } = world ?? {};
  if (!world || !(mode instanceof InstanceBattleComp)) return;
  const { level, records } = world;
  const place = { x: 0, y: 0 };
  const map = level.getMapAndRelativePos(place, x, y);
  if (!map || !level.getLandPlatform(x, y)) return;

  const id = nextSpawner;
  const properties = Object.entries({ facing: Facing.Left, id, move_area: 1, patrol_area: 1 });
  const spawner = tiledObject(id, {
    ...place,
    name: `yingyingying${id}`,
    type: "Spawner",
    properties: properties.map(([name, value]) => ({ name, type: "int", value })),
  });
  const known = records.spawnPoints.length;
  records.add(level, makeMapObject(map.index, spawner));
  const point = records.spawnPoints[known];
  // A closed passage lies there.
  if (!point) return;
  mode.battleShared.spawnMonsters(Object.assign(point, { showAppearAction: true }), groupID);
  nextSpawner++;
}

/** All enemies fall at once. `isSettled` tells whether the fight may then be won. */
export function killAll(isSettled: boolean) {
  const { mode } = current.world ?? {};
  if (mode instanceof InstanceBattleComp) mode.rules.isEnable = isSettled;
  currentBattle()?.killAllMonster();
}

/** The hero in the player's hand gets the buff that is being tried. */
export function giveTestBuff() {
  const unit = HandCtrlMgr.inst.handlerUnit;
  if (!unit) return;
  const param = BuffParam.create();
  Object.assign(param, { buffID: TEST_BUFF, caster: unit, level: 1, castID: TEST_CAST });
  unit.buff.addBuff(param);
}
