import { chanceFrom } from "../../common/Chance.ts";
import { BattleField } from "../BattleField.ts";
import type { BattleHost } from "../BattleHost.ts";
import { FightLog } from "./FightLog.ts";
import type { TestTables } from "./tables.ts";
import { useTables } from "./tables.ts";

/** A battle all by itself: nobody is steered, nobody can be summoned. */
export const inertHost: BattleHost = {
  seed: 1,
  hasInstanceBattle: () => false,
  worldBossTypeID: () => undefined,
  spawnPoints: () => [],
  summon: () => undefined,
  mainHeroCid: () => undefined,
  handlerActor: () => undefined,
  checkOtherHeroTriggerSkill: () => {},
};

export interface Surroundings extends Partial<BattleHost> {
  /** In place of the numbers that the seed gives. */
  random?: () => number;
}

/** A battle with these tables that writes down what happens. `resetTables` has to follow. */
export function fight(tables: TestTables = {}, { random, ...host }: Surroundings = {}) {
  useTables(tables);
  const field = new BattleField({ ...inertHost, ...host });
  if (random) Object.assign(field, { chance: chanceFrom(random) });
  return { field, log: new FightLog(field) };
}
