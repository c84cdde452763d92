/** Classes that have been reported. */
const faulty = new Set<unknown>();

/** A script that fails is a rule that doesn't hold, not the end of the fight. Each class is reported once. */
export function reportScript(scriptClass: { name: string }, moment: string, error: unknown) {
  if (faulty.has(scriptClass)) return;
  faulty.add(scriptClass);
  console.error(`${scriptClass.name} fails in ${moment}`, error);
}

type HookOf<Script> = {
  [K in keyof Script]: Script[K] extends (...args: never[]) => unknown ? K : never;
}[keyof Script];
type Call<F> = F extends (...args: infer Args) => infer Result ? { args: Args; result: Result } : never;

/**
 * The way in which a fight calls a script. Answers nothing without a script or when it fails, and the caller goes on as
 * if there were none.
 */
export function callHook<Script extends object, K extends HookOf<Script>>(
  script: Script | undefined,
  hook: K,
  ...args: Call<Script[K]>["args"]
): Call<Script[K]>["result"] | undefined {
  if (!script) return undefined;
  try {
    return (script[hook] as (...args: unknown[]) => Call<Script[K]>["result"])(...(args as unknown[]));
  } catch (error) {
    reportScript(script.constructor, String(hook), error);
    return undefined;
  }
}
