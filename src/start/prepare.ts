import { stage } from "../engine/Stage.ts";
import { UiCtrl } from "../ui/UiCtrl.ts";
import type { How, Step } from "./steps.ts";

const wake: Record<How, (service: any) => unknown> = {
  load: () => {},
  ins: (service) => service.ins,
  inst: (service) => service.inst,
  init: (service) => service.init(),
  run: (service) => service(),
  screen: (service) => UiCtrl.load(service),
  prefetch: (service) => UiCtrl.load(service).prefetch(),
  open: (service) => UiCtrl.open(service, stage),
};

/** Wakes services one after the other, in their order, and gives what each has answered. */
export const wakeAll = (steps: readonly Step<unknown>[]): unknown[] =>
  steps.map(([, how, service]) => wake[how](service));

/** Lets the code of services come while there is time. Whoever needs it later learns of what can't be had. */
export function loadAhead(steps: readonly Step[]) {
  for (const [, , load] of steps) load().catch(() => {});
}

/** Loads the code of services side by side. The function it gives wakes them. */
export async function prepare(steps: readonly Step[]): Promise<() => unknown[]> {
  const loaded = steps.map(async ([name, how, load]): Promise<Step<unknown>> => {
    const service = ((await load()) as Record<string, unknown>)[name];
    if (!service && how !== "load") throw new Error(`The start finds no ${name} where it should be`);
    return [name, how, service];
  });
  const built = await Promise.all(loaded);
  return () => wakeAll(built);
}
