import type { ItemSpec } from "../../config/schema.ts";
import { ClassGachaResult } from "./ClassGachaResult.ts";

/** Counts by item id, in the order in which the ids came. */
export type ItemMap = Map<number, number>;

const add = (to: ItemMap, cid: number, count: number) => to.set(cid, (to.get(cid) ?? 0) + count);

export function itemMapMerge(to: ItemMap, from: ItemMap) {
  for (const [cid, count] of from) add(to, cid, count);
}

export function itemMapMergeSpecs(to: ItemMap, from: readonly ItemSpec[]) {
  for (const { cid, count } of from) add(to, cid, count);
}

export function toItemMap(specs: readonly ItemSpec[]): ItemMap {
  const map: ItemMap = new Map();
  itemMapMergeSpecs(map, specs);
  return map;
}

export const toItemSpecs = (map: ItemMap): ItemSpec[] => [...map].map(([cid, count]) => ({ cid, count }));

export const itemMapIsEnough = (itemMap: ItemMap, reqMap: ItemMap): boolean =>
  itemMapIsEnoughSpecs(itemMap, toItemSpecs(reqMap));

/** Each spec on its own: merge lists that may name an id twice. */
export const itemMapIsEnoughSpecs = (itemMap: ItemMap, req: readonly ItemSpec[]): boolean =>
  req.every(({ cid, count }) => itemMap.has(cid) && itemMap.get(cid)! >= count);

/** Stops at the first spec that isn't held; what came before it is gone by then. */
export function itemMapSubSpecs(itemMap: ItemMap, req: readonly ItemSpec[]) {
  for (const spec of req) {
    if (!itemMapIsEnoughSpecs(itemMap, [spec])) throw new Error(`item ${spec.cid}: fewer than ${spec.count}`);
    add(itemMap, spec.cid, -spec.count);
  }
}

/** One list with one spec for each id. */
export const mergeItemSpecs = (all: readonly (readonly ItemSpec[])[]): ItemSpec[] => toItemSpecs(toItemMap(all.flat()));

export const mergeGachaResults = (all: readonly ClassGachaResult[]): ClassGachaResult =>
  new ClassGachaResult(
    mergeItemSpecs(all.map(({ items }) => items)),
    mergeItemSpecs(all.map(({ itemsTemp }) => itemsTemp)),
  );
