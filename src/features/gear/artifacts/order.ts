import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";

/** What artifacts are told apart by. */
export enum SortType {
  vocation = 0,
  equalOrder = 1,
  quality = 2,
  star = 3,
  lv = 4,
}

const SORT_TYPES = [SortType.vocation, SortType.equalOrder, SortType.quality, SortType.star, SortType.lv];

export function keyOf(artifact: Artifacts, type: SortType): number {
  switch (type) {
    case SortType.star:
      return artifact.star;
    case SortType.lv:
      return artifact.level;
    default:
      return artifact.getCfg()?.[SortType[type] as "vocation" | "equalOrder" | "quality"] ?? -1;
  }
}

/** By how much the first is ahead in the first key in which they differ; 0 if they agree in all. */
export function compareBy(types: readonly SortType[], a: Artifacts, b: Artifacts): number {
  for (const type of types) {
    const lead = keyOf(a, type) - keyOf(b, type);
    if (lead !== 0) return lead;
  }
  return 0;
}

/** The keys to sort by, the most telling first; none if nothing was chosen. */
export const getNeedSortTypes = (type: SortType): SortType[] =>
  SORT_TYPES.includes(type) ? [type, ...SORT_TYPES.filter((other) => other !== type)] : [];

export const getNeedSortTypes01 = (type: SortType): SortType[] => getNeedSortTypes(type).reverse();

/** Whether the next key decides, as all those before it are equal. */
export const isNeedSort = (types: readonly SortType[], a: Artifacts, b: Artifacts): boolean =>
  compareBy(types, a, b) === 0;

/** Sorts by one key what agrees in the keys `done`, and adds the key to them. */
type Pass = (done: SortType[], artifacts: Artifacts[], isSort: boolean) => void;

const passBy =
  (type: SortType): Pass =>
  (done, artifacts, isSort) => {
    const direction = isSort ? -1 : 1;
    artifacts.sort((a, b) => (isNeedSort(done, a, b) ? direction * compareBy([type], a, b) : 0));
    done.push(type);
  };

/** Always from the highest down, so that what everybody may wear comes last. */
export const sortArtifacts_vocation = (done: SortType[], artifacts: Artifacts[]) =>
  passBy(SortType.vocation)(done, artifacts, true);
export const sortArtifacts_equalOrder = passBy(SortType.equalOrder);
export const sortArtifacts_quality = passBy(SortType.quality);
export const sortArtifacts_star = passBy(SortType.star);
export const sortArtifacts_lv = passBy(SortType.lv);

export const passes: Record<SortType, Pass> = {
  [SortType.vocation]: sortArtifacts_vocation,
  [SortType.equalOrder]: sortArtifacts_equalOrder,
  [SortType.quality]: sortArtifacts_quality,
  [SortType.star]: sortArtifacts_star,
  [SortType.lv]: sortArtifacts_lv,
};
