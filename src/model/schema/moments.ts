import { partsOf } from "./check.ts";
import type { TypeInfo } from "./declare.ts";

/**
 * Brings moments back that lie further ahead of the clock than they can. A day that began while the clock ran ahead would
 * otherwise last until the clock is there again.
 */
export function setMomentsRight(value: any, type: TypeInfo, time: number) {
  if (typeof value !== "object" || value === null) return;
  for (const { name, type: declared } of partsOf(value, type)) {
    if (declared.mostAhead !== undefined && value[name] - time > declared.mostAhead) value[name] = time;
    setMomentsRight(value[name], declared, time);
  }
}
