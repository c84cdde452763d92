import { assert } from "../../src/common/assert.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import { LootGroupType } from "../../src/model/item/LootGroupType.ts";
import { choice, getRandomInt, rollChance, sumOf } from "../../src/model/util/Util.ts";
import { find } from "./refusal.ts";

/** Each group of a loot comes on its own chance. */
export function rollLoot(lootId: number): ItemSpec[] {
  const { entry } = DBC.loot.need(lootId);
  const groups = entry.filter(({ prob }) => rollChance(prob)).map(({ group }) => groupItems(group));
  return mergeItemSpecs(groups);
}

/** Of several loots together; 0 stands for none. */
export const lootOf = (ids: readonly number[]): ItemSpec[] => ids.filter((id) => id > 0).flatMap(rollLoot);

const rowsOf = (group: number) => assert(DBC.lootGroup.groupGet("group", group), `lootGroup ${group}`);

/** All rows of the first kind, and one of the others by their weight. */
function groupItems(group: number): ItemSpec[] {
  const rows = rowsOf(group);
  const one = choice(rows.filter(({ type }) => type === LootGroupType.One));
  return rows
    .filter((row) => row === one || row.type !== LootGroupType.One)
    .map(({ cid, paramB }) => ({ cid, count: paramB }));
}

/** The most of a thing that this loot can hold. */
export function mostInLoot(cid: number, lootId: number): number {
  const countIn = (group: number) => sumOf(rowsOf(group).map((row) => (row.cid === cid ? row.paramB : 0)));
  return sumOf((DBC.loot.get(lootId)?.entry ?? []).map(({ group }) => countIn(group)));
}

/** The content of a box: the loot that the player chose by its place, or else any one. */
export function openBox(boxId: number, chosen?: number): ItemSpec[] {
  const { lootIds } = DBC.itemBox.need(boxId);
  return rollLoot(find(lootIds[chosen ?? getRandomInt(0, lootIds.length - 1)], "invalid_param"));
}
