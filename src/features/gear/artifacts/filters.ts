import { DBC } from "../../../config/DBC.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { getHeros } from "../../heroes/heroes.ts";
import { compareBy, getNeedSortTypes, keyOf, passes, SortType } from "./order.ts";
import { getArtifactsBag, getArtifactsStore } from "./stock.ts";

/** An entry of a drop-down list, with the least and the greatest key that it keeps. */
type Choice = readonly [label: string, min: number, max: number];

const only = (label: string, key: number): Choice => [label, key, key];

/** What each list offers below its first entry, which keeps all. */
const choices: Record<SortType, () => Choice[]> = {
  [SortType.vocation]: () => [
    only("通用", 0),
    ...getHeros().map(({ cid }) => only(DBC.heroVocation.need(cid).nickName, cid)),
  ],
  [SortType.equalOrder]: () => [1, 2, 3, 4, 5, 6].map((order) => only(`${order}阶`, order)),
  [SortType.quality]: () => [
    only("精良品质(蓝)", 2),
    only("稀有品质(紫)", 3),
    only("卓越品质(黄)", 4),
    only("史诗品质(橙)", 5),
    only("传说品质(红)", 6),
    only("完美品质(彩)", 7),
  ],
  [SortType.star]: () => [
    only("0星", 0),
    ["紫星", 1, 3],
    ["黄星", 4, 6],
    ["橙星", 7, 9],
    ["红星", 10, 12],
    only("幻彩", 13),
  ],
  [SortType.lv]: () => [
    ["1-99级", 1, 99],
    ["100-499级", 100, 499],
    ["500-999级", 500, 999],
    ["1000级以上", 1000, Infinity],
  ],
};

/** As a drop-down list takes them. */
export const labelsOf = (type: SortType): string => ["全部", ...choices[type]().map(([label]) => label)].join(",");

const stock = (isStore: boolean): Artifacts[] => (isStore ? getArtifactsStore() : getArtifactsBag());

const between = (artifacts: readonly Artifacts[], type: SortType, min: number, max: number): Artifacts[] =>
  artifacts.filter((artifact) => keyOf(artifact, type) >= min && keyOf(artifact, type) <= max);

export const getArtifactsBagByLevel = (min: number, max = Infinity, isStore = false): Artifacts[] =>
  between(stock(isStore), SortType.lv, min, max);

export const getArtifactsBagByEqualOrder = (order: number, isStore = false): Artifacts[] =>
  between(stock(isStore), SortType.equalOrder, order, order);

export const getArtifactsBagByQuality = (quality: number, isStore = false): Artifacts[] =>
  between(stock(isStore), SortType.quality, quality, quality);

/** Stars of one colour make a band; band 0 has none. */
export const getArtifactsBagByStar = (band: number, isStore = false): Artifacts[] =>
  getNeedArtifacts(SortType.star, band + 1, isStore);

/** What an entry of a drop-down list keeps of the bag, or of the warehouse. */
export function getNeedArtifacts(type: SortType, index: number, isStore = false): Artifacts[] {
  const artifacts = stock(isStore);
  if (index <= 0 || !(type in choices)) return artifacts;
  const choice = choices[type]()[index - 1];
  return choice ? between(artifacts, type, choice[1], choice[2]) : [];
}

/** The same in the order of the list's own key, from the highest down if `isSort`. */
export function sortArtifacts(type: SortType, index: number, isStore: boolean, isSort: boolean): Artifacts[] {
  const types = getNeedSortTypes(type);
  const direction = isSort ? -1 : 1;
  return getNeedArtifacts(type, index, isStore).sort((a, b) => direction * compareBy(types, a, b));
}

/** The same, but vocations always go from the highest down. */
export function sortArtifacts01(type: SortType, index: number, isStore: boolean, isSort: boolean): Artifacts[] {
  const artifacts = getNeedArtifacts(type, index, isStore);
  const done: SortType[] = [];
  for (const next of getNeedSortTypes(type)) passes[next](done, artifacts, isSort);
  return artifacts;
}
