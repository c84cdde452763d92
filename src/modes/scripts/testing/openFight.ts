/*
 * Builds a small battle for tests from rows, a text map and fixed stats, and returns helpers that
 * place units and advance time. Rows and tables are installed before the world opens; the mode
 * follows, since it is made from the world. The helpers share the one fight that the mode holds. A
 * test places its units, steps frames with `run` and ends with `close`, which takes down the
 * world, the rows and the tables.
 */
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../../../battle/battleTypes.ts";
import type { TestTables } from "../../../battle/testing/tables.ts";
import { resetTables, useTables } from "../../../battle/testing/tables.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { Unit as Names } from "../../../common/names/Unit.ts";
import { StatType } from "../../../config/StatType.ts";
import { useRows } from "../../../config/testing/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { Facing } from "../../../world/Consts.ts";
import type { Mode } from "../../../world/Mode.ts";
import { Port, SpawnPoint, TrapPoint } from "../../../world/map/records.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import type { World } from "../../../world/World.ts";
import { BattleSharedComp } from "../../link/BattleSharedComp.ts";

const VOCATION = 8;
const MONSTERS = 666;
const STATS = { HEALTH_MAX: 1000, ATK: 100, MOVE_SPEED: 300 };
const SIZE = { width: 60, height: 120 };

/**
 * The helpers' default y. A plan with its ground at another height needs y passed in.
 */
export const FLOOR = 300;
const FLAT = `
  ........................................
  ........................................
  ........................................
  ........................................
  ........................................
  ########################################`;

/**
 * A real fight on a drawn map, with the rows that a test names. Each monster id is a seed group of one, too.
 * @param makeMode has the fight run by the rules of a mode
 */
export function openFight<M extends Mode & { battleShared: BattleSharedComp } = { battleShared: BattleSharedComp }>(
  { monster = [], trap = [], ...tables }: TestTables,
  rows: Parameters<typeof useRows>[0] = {},
  plan = FLAT,
  makeMode?: (world: World) => M,
) {
  // A test's row overrides these defaults. `Trap` destructures `filpXY` and calls `some` on
  // `interval`, so both must be arrays, and a missing offset would make its place NaN.
  const traps = trap.map((row) => ({
    ...{
      camp: MONSTERS,
      neutral: 0,
      attribute: 1,
      filpXY: [],
      interval: [],
      offsetX: 0,
      offsetY: 0,
      param1: 0,
      speed: 0,
      isLoopMove: 0,
    },
    ...row,
  }));
  useTables({ ...tables, trap: traps });
  // `rows` is spread last, so a `monster` list given there replaces this one whole, without the
  // defaults.
  const clearRows = useRows({
    monster: monster.map((row) => ({ ...SIZE, attribute: 1, sightArea: [], skills: [], ...row })),
    seedGroup: monster.map(({ id }) => ({ id, typeids: [id], type: Names.Type.MONSTER, camp: MONSTERS, neutral: 0 })),
    attribute: [{ id: 1, ...STATS }],
    heroVocation: [{ id: VOCATION, sightArea: [], features: [], scale: 1, ...SIZE }],
    ...{ skin: [], feel: [], weapon: [], skillClient: [] },
    shockScreen: [{ id: 99999 }],
    ...rows,
  });
  const world = openWorld(plan);
  // All of it is near the view.
  stage.size(2 * world.level.width, 2 * world.level.height);
  // Without `makeMode` the mode has no `update`, so `run` ticks the fight itself.
  const mode = makeMode?.(world) ?? ({ battleShared: new BattleSharedComp(world) } as M);
  const fight = mode.battleShared;
  world.mode = mode;
  let heroes = 0;

  return {
    world,
    mode,
    fight,

    hero(x: number, y = FLOOR): Unit {
      const context = fight.allocCreateContext();
      context.Hero(new Port(0, x, y), { uid: ++heroes, cid: VOCATION } as Hero);
      // The `tid` ties the unit to the context filled above. Each stat becomes a list of one under
      // its `StatType` key, so ATK gives [100].
      return fight.bf.addUnit({
        ...{ type: UnitType.Creature, neutral: BattleNeutral.UNneutral, camp: BattleCamp.Hero, skills: {} },
        ...{ pos: GroupPosType.Front, vocation: VOCATION, tid: context.index, ...SIZE },
        propertys: Object.fromEntries(
          Object.entries(STATS).map(([name, value]) => [StatType[name as keyof typeof StatType], [value]]),
        ),
      });
    },
    spawnPoint(id: number, x: number, y = FLOOR): SpawnPoint {
      const point = new SpawnPoint(id, x, y, world.level.getLandPlatform(x, y), 0, Facing.Right, 0);
      world.records.spawnPoints.push(point);
      return point;
    },
    monster(id: number, x: number, y = FLOOR): Unit {
      // The id serves as spawn point and seed group alike. `this` has to be the returned object,
      // so don't destructure this helper.
      return fight.spawnMonsters(this.spawnPoint(id, x, y), id)[0];
    },
    /** Its figure counts as loaded. */
    trap(id: number, x: number, y = FLOOR, summoner?: Actor, line: { x: number; y: number }[] = []) {
      const unit = fight.spawnTrap(id, new TrapPoint(id, x, y, line), summoner);
      return fight.traps.addTrap(unit.data as Actor);
    },

    run(seconds: number) {
      // A part of a frame counts as a whole one: 0.5 seconds run 30 frames, 0.01 runs one. The
      // clock steps in milliseconds, the fight and the world in seconds.
      for (let frame = 0; frame < seconds * 60; frame++) {
        clock.step(1000 / 60);
        if (!mode.update) fight.tickBattle(1 / 60);
        world.update(1 / 60);
      }
    },
    close() {
      leaveWorld();
      clearRows();
      resetTables();
    },
  };
}
