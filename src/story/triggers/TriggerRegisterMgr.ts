import type { TriggerEventBase } from "./TriggerEventBase.ts";

type ActionClass = new (...args: ConstructorParameters<typeof TriggerEventBase>) => TriggerEventBase;

const actions = new Map<string, ActionClass>();

/** Knows the classes of all actions by their names. */
export const TriggerRegisterMgr = {
  regClz: () => (action: ActionClass) => void actions.set(action.name, action),
  getClz: (name: string) => actions.get(name),
  /** The class for a column of the trigger table. */
  ofColumn: (column: string) => actions.get(`Trigger${column[0].toUpperCase()}${column.slice(1)}`),
};
