import type { Check } from "../../src/model/util/Check.ts";

/** The rules don't allow what a call asks for. Its message is the code that the player reads the text of. */
export class Refusal extends Error {}

/** Ends a call that the rules refuse. */
export function ensure([isOk, code]: Check) {
  if (!isOk) throw new Refusal(code);
}
