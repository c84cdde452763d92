import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { StoryInstanceResultType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { IconEntry, RewardPayload } from "../../../ui/icon/Icon.ts";
import { Icon } from "../../../ui/icon/Icon.ts";

const { Em } = UI.Icon;
const { Money, Diamond, HeroExp } = CurrencyType;
const { FirstReward, Star, AllStar } = StoryInstanceResultType;

/** Rewards of one cause, as the server tells the end of a fight. */
export interface Spoils {
  type: StoryInstanceResultType;
  gachaResults?: RewardPayload | null;
}

/** What the heroes have picked up on their way. */
export type Finds = readonly (RewardPayload | null | undefined)[];

export interface SpoilsCell extends IconEntry {
  /** Artifacts have these. */
  star?: number;
  level?: number;
  /** What it was given for, if that is worth a word. */
  label?: string;
}

export interface Won {
  cells: SpoilsCell[];
  gold: number;
  exp: number;
}

const LABELS: Partial<Record<StoryInstanceResultType, string>> = {
  [FirstReward]: "first_pass",
  [AllStar]: "all_star",
  [Star]: "star_level",
};

const isItem = ({ type }: IconEntry) => type === Em.Item;
const rowOf = ({ cid }: IconEntry) => DBC.item.get(cid);

/** Adds to the cell of the same thing, or makes a new one. */
function put(cells: SpoilsCell[], cell: SpoilsCell) {
  const known = isItem(cell) && cells.find((other) => isItem(other) && other.cid === cell.cid);
  if (known) known.num += cell.num;
  else cells.push(cell);
}

/** What a won fight has brought: money and experience as sums, diamonds last, everything else in its order. */
export function wonSpoils(given: readonly Spoils[] = [], finds: Finds = []): Won {
  const cells: SpoilsCell[] = [];
  const sums = new Map<number, number>();
  const count = (cid: number, num: number) => sums.set(cid, (sums.get(cid) ?? 0) + num);

  for (const { type, gachaResults } of given) {
    for (const entry of Icon.formatData(gachaResults)) {
      const cell = { ...entry, label: LABELS[type] };
      const row = rowOf(cell);
      if (!row || row.useType === ItemUseType.Skill) continue;
      if (row.useType === ItemUseType.GoldItem) count(Money, cell.num * Number(row.useParam));
      else if (cell.cid === HeroExp) count(HeroExp, cell.num);
      else if (cell.cid === Diamond) cells.push(cell);
      else if (cell.cid !== Money) put(cells, cell);
    }
  }
  for (const find of finds) {
    for (const cell of Icon.formatData(find)) {
      const row = rowOf(cell);
      if (!row || row.useType === ItemUseType.Skill) continue;
      if (row.useType === ItemUseType.GoldItem) {
        count(Money, cell.num * Number(row.useParam));
        continue;
      }
      if (row.type === ItemType.Currency) count(cell.cid, cell.num);
      if (cell.cid !== Money && cell.cid !== HeroExp && cell.cid !== Diamond) put(cells, cell);
    }
  }
  cells.push({ type: Em.Item, cid: Diamond, num: sums.get(Diamond) ?? 0 });
  return { cells, gold: sums.get(Money) ?? 0, exp: sums.get(HeroExp) ?? 0 };
}

/** What the heroes keep of a lost fight. Money doesn't count as such. */
export function keptSpoils(given: readonly Spoils[] | undefined, finds: Finds = []): SpoilsCell[] {
  const cells: SpoilsCell[] = [];
  if (!given) return cells;
  for (const payload of [...given.map(({ gachaResults }) => gachaResults), ...finds]) {
    for (const cell of Icon.formatData(payload)) {
      const useType = rowOf(cell)?.useType;
      const isHidden = useType === ItemUseType.Skill || useType === ItemUseType.GoldItem;
      if (useType === undefined || isHidden || [Money, HeroExp, Diamond].includes(cell.cid)) continue;
      put(cells, cell);
    }
  }
  return cells;
}
