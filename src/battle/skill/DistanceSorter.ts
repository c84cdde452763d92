/*
 * Puts a list in order of distance in place, near or far first, by way of reused entries that hold
 * each item's distance, so that it is computed once per item and not in each comparison.
 */
import { distanceSQ } from "../../common/MathUtil.ts";
import type { Unit } from "../unit/Unit.ts";

interface Entry<T> {
  item: T | undefined;
  distance: number;
}

const nearFirst = (a: Entry<unknown>, b: Entry<unknown>) => a.distance - b.distance;
const farFirst = (a: Entry<unknown>, b: Entry<unknown>) => b.distance - a.distance;

/** Sorts lists by the distance of their units from another one, and allocates nothing once it knows long lists. */
export class DistanceSorter<T> {
  private readonly pool: Entry<T>[] = [];
  private readonly entries: Entry<T>[] = [];

  constructor(private readonly unitOf: (item: T) => Unit) {}

  sort(items: T[], { x, y }: Unit, isFarFirst = false) {
    const { pool, entries } = this;
    if (items.length < 2) return;
    for (let i = 0; i < items.length; i++) {
      const unit = this.unitOf(items[i]);
      if (pool.length <= i) pool.push({ item: undefined, distance: 0 });
      const entry = pool[i];
      entry.item = items[i];
      entry.distance = distanceSQ(x, y, unit.x, unit.y);
      entries[i] = entry;
    }
    // A longer list sorted before would otherwise leave its entries at the end.
    entries.length = items.length;
    entries.sort(isFarFirst ? farFirst : nearFirst);
    for (let i = 0; i < items.length; i++) {
      items[i] = entries[i].item as T;
      // The pool lives on, and would keep the items from being collected.
      entries[i].item = undefined;
    }
  }
}
