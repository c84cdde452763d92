import type { Player } from "../player/Player.ts";
import { isUnsafeKey } from "../util/unsafeKey.ts";
import { ChangeAction } from "../watch/ChangeAction.ts";
import { PATH_SEPARATOR } from "../watch/path.ts";
import { checkAndInitField, getSubType } from "./check.ts";
import type { TypeInfo } from "./declare.ts";
import { FieldType } from "./FieldType.ts";
import { PlayerType } from "./PlayerModelInfo.ts";

/** One change that the server made to the player's state. */
export interface Patch {
  /** From the player on: "hero.heros.1.level". */
  path: string;
  action: ChangeAction;
  data?: unknown;
}

interface Place {
  value: any;
  /** Without it nothing is checked or typed. */
  type?: TypeInfo;
}

/** Makes the same change here. One that doesn't fit the declared state throws. */
export const applyPatch = (player: Player, patch: Patch) => applyAt({ value: player, type: PlayerType }, patch);

/** Makes the change in a state that is mere JSON, and may have the form of an older version. */
export const applyToJson = (state: object, patch: Patch) => applyAt({ value: state }, patch);

function applyAt(place: Place, { path, action, data }: Patch) {
  const keys = path.split(PATH_SEPARATOR);
  try {
    const last = action === ChangeAction.Set || action === ChangeAction.Del ? keys.pop()! : undefined;
    for (const key of keys) place = enter(place, key);
    if (last === undefined) changeList(place, action, data);
    else changeEntry(place, last, action, data);
  } catch (error) {
    throw new Error(`patch ${ChangeAction[action] ?? action} of ${path}: ${(error as Error).message}`);
  }
}

/**
 * Maps inside maps may be missing: the daily counters empty themselves at this machine's reset hour, while the server
 * goes on writing into the old day's maps.
 */
function enter({ value, type }: Place, key: string): Place {
  const next = typeOf(type, key);
  if (!Object.hasOwn(value, key) && next?.type === FieldType.Map) value[key] = {};
  if (!Object.hasOwn(value, key) || typeof value[key] !== "object" || value[key] === null) {
    throw new Error(`nothing at ${key}`);
  }
  return { value: value[key], type: next };
}

function typeOf(type: TypeInfo | undefined, key: string): TypeInfo | undefined {
  if (isUnsafeKey(key)) throw new Error(`key ${key}`);
  return type && getSubType(type, key);
}

function changeEntry({ value, type }: Place, key: string, action: ChangeAction, data: unknown) {
  const declared = typeOf(type, key);
  if (action === ChangeAction.Del) {
    delete value[key];
    return;
  }
  if (declared) checkAndInitField(data, declared);
  value[key] = data;
}

function changeList({ value, type }: Place, action: ChangeAction, data: unknown) {
  if (!Array.isArray(value)) throw new Error("not a list");
  const takes = action === ChangeAction.ArrayPop || action === ChangeAction.ArrayShift;
  const items = Array.isArray(data) && !takes ? data : [];
  const inserted = action === ChangeAction.ArraySplice ? items.slice(2) : items;
  const declared = typeOf(type, "0");
  if (declared) for (const item of inserted) checkAndInitField(item, declared);
  switch (action) {
    case ChangeAction.ArrayPush:
      value.push(...items);
      break;
    case ChangeAction.ArrayPop:
      value.pop();
      break;
    case ChangeAction.ArrayShift:
      value.shift();
      break;
    case ChangeAction.ArrayUnShift:
      value.unshift(...items);
      break;
    case ChangeAction.ArraySplice:
      value.splice(items[0], items[1], ...inserted);
      break;
    default:
      throw new Error("unknown action");
  }
}
