import { E } from "../../common/E.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import { LootGroupType } from "../../model/item/LootGroupType.ts";
import type { IconEntry, RewardPayload } from "../../ui/icon/Icon.ts";
import { Icon } from "../../ui/icon/Icon.ts";

const { Evt } = Gacha;

const COLUMNS_MAX = 19;
/** Of drops that never fail. */
const CERTAIN = 10000;

const EVENTS: Partial<Record<ItemType, string>> = {
  [ItemType.Material]: Evt.GACHA_GAIN_ITEM_MATERIAL,
  [ItemType.Equip]: Evt.GACHA_GAIN_ITEM_EQUIP,
  [ItemType.Wing]: Evt.GACHA_GAIN_ITEM_WING,
  [ItemType.Pet]: Evt.GACHA_GAIN_ITEM_PET,
};

const CURRENCY_EVENTS: Record<number, string> = {
  [CurrencyType.Money]: Evt.GACHA_GAIN_ITEM_CURRENCY_MONEY,
  [CurrencyType.Diamond]: Evt.GACHA_GAIN_ITEM_CURRENCY_DIAMOND,
  [CurrencyType.HeroExp]: Evt.GACHA_GAIN_ITEM_CURRENCY_HEROEXP,
};

const typeOf = ({ cid }: ItemSpec): ItemType | undefined => DBC.item.get(cid)?.type;

/** Sorts by type, in the order in which the types come up. */
function byType(specs: readonly ItemSpec[]): Map<ItemType, ItemSpec[]> {
  const groups = new Map<ItemType, ItemSpec[]>();
  for (const spec of specs) {
    const type = typeOf(spec)!;
    const group = groups.get(type);
    if (group) group.push(spec);
    else groups.set(type, [spec]);
  }
  return groups;
}

/** Tells everybody what has come in. */
function announce(groups: ReadonlyMap<ItemType, ItemSpec[]>) {
  E.event(Evt.GACHA_GAIN_ITEM, announce);
  for (const [type, specs] of groups) {
    if (type !== ItemType.Currency) {
      if (EVENTS[type]) E.event(EVENTS[type], announce, [specs]);
      continue;
    }
    for (const { cid } of specs) if (CURRENCY_EVENTS[cid]) E.event(CURRENCY_EVENTS[cid], announce);
    E.event(Evt.GACHA_GAIN_ITEM_CURRENCY, announce, [specs]);
    E.event(UI.Evt.MAIN_PLAYER_INFO_UPDATE, announce);
  }
}

/** One spec for each currency, where it first stood. */
function mergeCurrencies(specs: readonly ItemSpec[]): ItemSpec[] {
  const sums = new Map<number, ItemSpec>();
  return specs.flatMap((spec) => {
    if (typeOf(spec) !== ItemType.Currency) return [spec];
    const sum = sums.get(spec.cid);
    if (sum) {
      sum.count += spec.count;
      return [];
    }
    const first = { cid: spec.cid, count: spec.count };
    sums.set(spec.cid, first);
    return [first];
  });
}

/** What the server gave, as list entries. Says so to everybody. */
export function getRewardByGachaResult(result?: RewardPayload | null, merge = true): IconEntry[] {
  if (!result) return [];
  const specs = [...(result.items ?? []), ...(result.itemsTemp ?? [])].filter((spec) => spec && typeOf(spec));
  announce(byType(specs));
  return Icon.formatData({ items: merge ? mergeCurrencies(specs) : specs });
}

/** Things that a table names, as list entries, type by type. */
function entriesOf(specs: readonly ItemSpec[]): IconEntry[] {
  if (specs.length === 0) return [];
  const groups = byType(specs.filter((spec) => typeOf(spec) !== undefined));
  announce(groups);
  return Icon.formatData({ items: [...groups.values()].flat() });
}

/** What is certain to drop, or with `withChances` all that can. */
export function dropsOf(lootId: number, withChances = false): ItemSpec[] {
  const groups = DBC.loot.get(lootId)?.entry.filter(({ prob }) => withChances || prob === CERTAIN) ?? [];
  const rows = DBC.lootGroup.groupBy("group");
  const counts = new Map<number, number>();
  // Of a group from which only one thing comes, none is certain.
  const isCertain = (things: readonly { type: number }[]) =>
    withChances || things.length < 2 || things.every(({ type }) => type !== LootGroupType.One);
  const drops = groups.map(({ group }) => rows.get(group) ?? []).filter(isCertain);
  for (const { cid, paramB } of drops.flat()) {
    counts.set(cid, (counts.get(cid) ?? 0) + paramB);
  }
  return [...counts].map(([cid, count]) => ({ cid, count }));
}

/** The same as list entries. Nothing if there is no such thing. */
export function getRewardDataByGacha(lootId: number, withChances = false): IconEntry[] | undefined {
  const drops = dropsOf(lootId, withChances);
  return drops.length === 0 ? undefined : entriesOf(drops);
}

/** What the columns `<prefix>Type1`, `<prefix>Num1` and so on of a row name, up to the first gap. */
export function getRewardDataByConfig(row: Readonly<Record<string, any>>, prefix = "reward"): IconEntry[] {
  const specs: ItemSpec[] = [];
  for (let i = 1; i <= COLUMNS_MAX && row[`${prefix}Type${i}`]; i++) {
    specs.push({ cid: row[`${prefix}Type${i}`], count: row[`${prefix}Num${i}`] });
  }
  return entriesOf(specs);
}
