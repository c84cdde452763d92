/*
 * Prepares entries for the reward panel: `coinsAsGold` replaces special coins by their worth in
 * money, and `sortForPanel` puts the entries in order. Both return new arrays and leave the given
 * entries unchanged.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import type { IconEntry } from "../../ui/icon/Icon.ts";

const { Em } = UI.Icon;

const rowOf = ({ type, cid }: IconEntry) => (type === Em.Item ? DBC.item.get(cid) : undefined);

/** Old coins are shown as the gold that they are worth. */
export function coinsAsGold(entries: readonly IconEntry[]): IconEntry[] {
  const special = GG.Setting.REWARD_PANEL_REMOVE_SPECIAL_ITEM_IDS;
  const isCoin = ({ cid }: IconEntry) => special.includes(cid);
  // Three coins worth 5 each and one worth 1000 make 1015.
  const worth = entries.filter(isCoin).reduce((sum, coin) => sum + (rowOf(coin)?.useParam ?? 0) * coin.num, 0);
  const others = entries.filter((entry) => !isCoin(entry));
  if (worth === 0) return others;
  const at = others.findIndex(({ cid }) => cid === CurrencyType.Money);
  if (at < 0) return [...others, { type: Em.Item, cid: CurrencyType.Money, num: worth }];
  return others.with(at, { ...others[at], num: others[at].num + worth });
}

/** Diamonds first, then equipment, then the other types by their lowest id; within a type the best quality first. */
export function sortForPanel(entries: readonly IconEntry[]): IconEntry[] {
  const lowest = new Map<number | undefined, number>();
  for (const entry of entries) {
    const type = rowOf(entry)?.type;
    lowest.set(type, Math.min(entry.cid, lowest.get(type) ?? entry.cid));
  }
  // The keys belong to the entry objects and not to their ids, so two entries with the same id
  // don't overwrite each other.
  const keys = new Map(
    entries.map((entry) => {
      const row = rowOf(entry);
      const rank = entry.cid === CurrencyType.Diamond ? 0 : row?.type === ItemType.Equip ? 1 : 2;
      // Materials 500 and 501 with qualities 2 and 5 get [2, 500, -2] and [2, 500, -5]. The
      // smaller last number wins, so 501 comes first.
      return [entry, [rank, lowest.get(row?.type)!, -(row?.quality ?? 0)]];
    }),
  );
  return [...entries].sort((a, b) => {
    const [x, y] = [keys.get(a)!, keys.get(b)!];
    return x[0] - y[0] || x[1] - y[1] || x[2] - y[2];
  });
}
