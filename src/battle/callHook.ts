import type { BattleField } from "./BattleField.ts";

/** Rules of a single thing in a fight that the tables can't express. */
export interface Script {
  readonly bf: BattleField;
}

/**
 * Runs a piece of a script. One that fails is a rule that doesn't hold, not the end of the fight: its class is named once
 * and does nothing until the fight is over.
 */
export function attempt<T>(bf: BattleField, cls: { name: string }, moment: string, run: () => T): T | undefined {
  if (bf.brokenScripts.has(cls)) return undefined;
  try {
    return run();
  } catch (error) {
    bf.brokenScripts.add(cls);
    console.error(`${cls.name} fails in ${moment}`, error);
    return undefined;
  }
}

type HookOf<S> = {
  [K in keyof S]: S[K] extends (...args: never[]) => unknown ? K : never;
}[keyof S];
type Call<F> = F extends (...args: infer Args) => infer Result ? { args: Args; result: Result } : never;

/**
 * The way in which a fight calls a script. Answers nothing without a script or when it fails, and the caller goes on as
 * if there were none.
 */
export function callHook<S extends Script, K extends HookOf<S>>(
  script: S | undefined,
  hook: K,
  ...args: Call<S[K]>["args"]
): Call<S[K]>["result"] | undefined {
  if (!script) return undefined;
  return attempt(script.bf, script.constructor, String(hook), () =>
    (script[hook] as (...args: unknown[]) => Call<S[K]>["result"])(...(args as unknown[])),
  );
}
