import type { Check } from "../../src/model/util/Check.ts";

/** Ends a call that the rules refuse. The player reads the reason. */
export function ensure([isOk, code]: Check) {
  if (!isOk) throw new Error(code);
}
