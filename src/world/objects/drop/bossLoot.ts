import { GG } from "../../../common/GameGlobal.ts";
import { DropSortType } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";

function groupOf({ cid }: IconEntry): DropSortType | undefined {
  const row = DB.LootControlJson.get(cid);
  if (cid === CurrencyType.Diamond) return DropSortType.Diamond;
  if (GG.Setting.NEED_SHOW_ITEM_CIDS.includes(cid)) return DropSortType.RezirevaroItem;
  if (cid === CurrencyType.HeroExp || !row) return undefined;
  if (row.type === SpecialGachaType.Equip) return DropSortType.Equip;
  const isGold = row.type === SpecialGachaType.Item && DB.ItemJson.get(cid)?.useType === ItemUseType.GoldItem;
  return isGold ? DropSortType.Gold : DropSortType.Other;
}

/** The loot of a boss in the order of its groups, without experience. */
export function sortBossDrop(entries: readonly IconEntry[]): IconEntry[] {
  return GG.Setting.DROP_BOSS_SORT.flatMap((group) => entries.filter((entry) => groupOf(entry) === group));
}

const GOLD_PER_COIN = 4000;
const MOST_COINS = 12;

/** The purse of a boss bursts: all its coins fly, and the first one counts. */
export function burstPurse(entries: readonly IconEntry[]): IconEntry[] {
  return entries.flatMap((entry) => {
    if (entry.cid !== CurrencyType.Money) return entry;
    const others = Math.min(MOST_COINS, Math.ceil(entry.num / GOLD_PER_COIN)) - 1;
    return [entry, ...Array.from({ length: Math.max(0, others) }, () => ({ ...entry, num: 0 }))];
  });
}

/** Much loot comes in more batches. The setting lists pairs of a length and its batches. */
function batchesFor(length: number): number {
  const { DROP_BOSS_BATCH_BY_NUM: steps } = GG.Setting;
  for (let i = steps.length - 2; i >= 2; i -= 2) if (steps[i] <= length) return steps[i + 1];
  return steps[1] || 1;
}

/** Sorted loot, each with the seconds until it falls. */
export function spreadBossDrop(sorted: readonly IconEntry[]): [entry: IconEntry, seconds: number][] {
  const { DROP_BOSS_BATCH_INTERVAL, DROP_BOSS_INIT_INTERVAL, DROP_BOSS_INIT_ACC } = GG.Setting;
  const size = Math.ceil(sorted.length / batchesFor(sorted.length));
  return sorted.map((entry, i) => {
    const place = i % size;
    const inBatch = DROP_BOSS_INIT_INTERVAL * place - DROP_BOSS_INIT_ACC * Math.max(0, place - 1);
    return [entry, DROP_BOSS_BATCH_INTERVAL * Math.floor(i / size) + inBatch];
  });
}
