import { assert } from "../../src/common/assert.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import { getRandomInt, rollChance } from "../../src/model/util/Util.ts";
import { find } from "./refusal.ts";

/** Each group of a loot comes on its own chance, and then with all its rows. */
export function rollLoot(lootId: number): ItemSpec[] {
  const { entry } = DBC.loot.need(lootId);
  const groups = entry.filter(({ prob }) => rollChance(prob)).map(({ group }) => groupItems(group));
  return mergeItemSpecs(groups);
}

const groupItems = (group: number): ItemSpec[] =>
  assert(DBC.lootGroup.groupGet("group", group), `lootGroup ${group}`).map(({ cid, paramB }) => ({
    cid,
    count: paramB,
  }));

/** The content of a box: the loot that the player chose by its place, or else any one. */
export function openBox(boxId: number, choice?: number): ItemSpec[] {
  const { lootIds } = DBC.itemBox.need(boxId);
  return rollLoot(find(lootIds[choice ?? getRandomInt(0, lootIds.length - 1)], "invalid_param"));
}
