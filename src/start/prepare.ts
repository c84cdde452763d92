import { stage } from "../engine/Stage.ts";
import { UiCtrl } from "../ui/UiCtrl.ts";
import type { How, Step } from "./steps.ts";

const wake: Record<How, (service: any) => unknown> = {
  ins: (service) => service.ins,
  inst: (service) => service.inst,
  init: (service) => service.init(),
  run: (service) => service(),
  screen: (service) => UiCtrl.load(service),
  open: (service) => UiCtrl.open(service, stage),
};

/** Loads the code of services side by side. The function it gives wakes them one after the other, in their order. */
export async function prepare(steps: readonly Step[]): Promise<() => unknown[]> {
  const built = steps.filter(([, how]) => how);
  const modules = await Promise.all(built.map(([, , load]) => load!()));
  return () =>
    built.map(([name, how], i) => {
      const service = (modules[i] as Record<string, unknown>)[name];
      if (!service) throw new Error(`The start finds no ${name} where it should be`);
      return wake[how!](service);
    });
}
