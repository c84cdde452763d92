import { StatValue } from "../../battle/unit/StatValue.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import type { StatFactors } from "../../battle/unit/UnitInitData.ts";
import type { Row } from "../../config/rows.ts";
import { StatType } from "../../config/StatType.ts";

/** A stat of all monsters of a stage or a group, and what it is multiplied by. */
export interface StatCoefficient {
  statType: StatType;
  statCoe: number;
}

const PER_TEN_THOUSAND = 0.0001;

/** The coefficients of a stage or a seed group. They end at the first that names no stat. */
export function getStatDatasFromCFG(row?: object): StatCoefficient[] {
  const columns = (row ?? {}) as Record<string, number | undefined>;
  const found: StatCoefficient[] = [];
  for (let i = 1; columns[`attType${i}`]; i++) {
    const statCoe = columns[`attCoe${i}`];
    if (statCoe) found.push({ statType: columns[`attType${i}`]!, statCoe });
  }
  return found;
}

const rounded = (value: number) => Number(value.toFixed(4));

export function getMonsterPropertiesForBattle(
  row: Row<"attribute">,
  ...coefficients: readonly (readonly StatCoefficient[])[]
): StatFactors {
  const stats: StatFactors = {};
  for (const [name, value] of Object.entries(row)) {
    if (name === "id") continue;
    const type = StatType[name as keyof typeof StatType];
    const all = coefficients.flat().filter(({ statType }) => statType === type);
    stats[type] = [rounded(all.reduce((product, { statCoe }) => product * statCoe, value))];
  }
  return stats;
}

/** What the summoner's stat was when it entered the fight. */
function statAtCreation(summoner: Unit, type: StatType): number | undefined {
  const factors = summoner.unitInitData.propertys?.[type];
  if (!factors) return undefined;
  if (factors.length < 2) return factors[0];
  const stat = new StatValue();
  for (const [kind, value] of factors.entries()) stat.applyMod(kind, value);
  return stat.get();
}

/**
 * The row of a summoned unit with stats taken from its summoner: each change is "stat:share", the share in 1/10000.
 * What the summoner doesn't have stays as the row says.
 */
export function changeSummonAttr(
  summoner: Unit,
  row: Row<"attribute">,
  attrChange: readonly string[],
): Row<"attribute"> {
  const changed = { ...row };
  for (const [type, share] of attrChange.map((text) => text.split(":").map(Number))) {
    const value = statAtCreation(summoner, type);
    const column = StatType[type] as keyof Row<"attribute">;
    if (value !== undefined && column in row) changed[column] = value * share * PER_TEN_THOUSAND;
  }
  return changed;
}
