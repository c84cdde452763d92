import { BattleField } from "../BattleField.ts";
import type { EnvironmentParts } from "../environment.ts";
import { FightLog } from "./FightLog.ts";
import type { TestTables } from "./tables.ts";
import { useTables } from "./tables.ts";

/** A battle with these tables that writes down what happens. `resetTables` has to follow. */
export function fight(tables: TestTables = {}, environment: EnvironmentParts = {}) {
  useTables(tables, environment);
  const field = new BattleField();
  return { field, log: new FightLog(field) };
}
