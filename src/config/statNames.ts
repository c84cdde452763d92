import { StatType } from "./StatType.ts";

export type StatName = Exclude<keyof typeof StatType, "NONE" | "FIRST" | "LAST" | "TOP">;

/** Columns of the attribute table. The place in this list, from 1, is the number of the stat in all tables. */
export const statNames = Array.from({ length: StatType.LAST }, (_, i) => StatType[i + 1] as StatName);
