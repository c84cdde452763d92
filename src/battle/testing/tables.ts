/*
 * Puts small hand-written tables in the place of the real ones for a test. useTables drops the
 * former rows, registers copies of the new ones and then sets up the skill and buff configs from
 * them. The rows are shared by the whole module, so one set is in force at a time and resetTables
 * has to end it.
 */
import type { Row, TableKey } from "../../config/rows.ts";
import { useRows } from "../../config/testing/rows.ts";
import { BuffConfig } from "../rows/BuffConfig.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import { initSkillAndBuffConfigs } from "../rows/initSkillAndBuffConfigs.ts";
import { MotionCompositeConfig } from "../rows/MotionCompositeConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";

/** Rows with the cells that matter. The others are empty. */
export type Cells<K extends TableKey> = Partial<Row<K>> & { id: number };

export interface TestTables {
  skill?: Cells<"skill">[];
  /** By skill id, in the order of their indexes. */
  skilleffect?: Record<number, Partial<Row<"skilleffect">>[]>;
  buff?: Cells<"buff">[];
  buffEffect?: Record<number, Partial<Row<"buffEffect">>[]>;
  MotionComposite?: Cells<"MotionComposite">[];
  skillClient?: Cells<"skillClient">[];
  skillLevel?: Cells<"skillLevel">[];
  monster?: Cells<"monster">[];
  trap?: Cells<"trap">[];
}

/**
 * Undoes the last useRows. It does nothing at first, so clear() can run before any tables are set.
 */
let clearRows = () => {};

/** Battles complete the rows that they read. */
const copies = <R extends object>(rows: readonly R[] = []) => rows.map((row) => ({ ...row }));

/**
 * Flattens the lists into rows with an id, owner and index: the second effect of skill 3 gets id
 * 30001 and index 1. The row's own cells are spread last and win over these.
 */
const effectRows = (owner: "skillID" | "buffID", effects: Record<number, object[]> = {}) =>
  Object.entries(effects).flatMap(([id, rows]) =>
    rows.map((row, index) => ({ id: Number(id) * 10000 + index, [owner]: Number(id), index, ...row })),
  );

function clear() {
  // The configs are cleared along with the rows, or they could still hold entries from the former
  // tables.
  clearRows();
  for (const config of [SkillConfig, SkillEffectConfig, BuffConfig, BuffEffectConfig, MotionCompositeConfig]) {
    config.clear();
  }
}

/** Makes these the tables of all battles, until `resetTables`. */
export function useTables(tables: TestTables) {
  clear();
  clearRows = useRows({
    skill: copies(tables.skill),
    skilleffect: copies(effectRows("skillID", tables.skilleffect)),
    buff: copies(tables.buff),
    buffEffect: copies(effectRows("buffID", tables.buffEffect)),
    MotionComposite: copies(tables.MotionComposite),
    skillClient: copies(tables.skillClient),
    skillLevel: copies(tables.skillLevel),
    monster: copies(tables.monster),
    trap: copies(tables.trap),
  });
  // Both run on each call, after the new rows are in place.
  SkillConfig.regBuiltinTags();
  initSkillAndBuffConfigs();
}

/** Leaves nothing behind for other tests. */
export function resetTables() {
  clear();
  // A second reset then doesn't run the old undo again.
  clearRows = () => {};
}
