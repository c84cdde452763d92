import { GG } from "../../../common/GameGlobal.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { sortArtifactsBest } from "./stock.ts";
import { getArtifactOnBodyMinLv } from "./worn.ts";

/** More stars than these are worth keeping. */
const FEW_STARS = 2;

type ByUid = Map<number, Artifacts>;

export const byUid = (artifacts: readonly Artifacts[]): ByUid =>
  new Map(artifacts.map((artifact) => [artifact.uid, artifact]));

/** With `noStar` without those that have more than a few stars. */
const cheap = (artifacts: readonly Artifacts[], noStar: boolean): Artifacts[] =>
  artifacts.filter(({ star }) => !noStar || star <= FEW_STARS);

export const getArtifactsLessThanLv = (level: number, noStar: boolean, artifacts: readonly Artifacts[]): ByUid =>
  byUid(cheap(artifacts, noStar).filter((artifact) => artifact.level < level));

/** Below everything that a hero wears. */
export const getArtifactLvlessThanAbsorb = (noStar: boolean, artifacts: readonly Artifacts[]): ByUid =>
  getArtifactsLessThanLv(getArtifactOnBodyMinLv(), noStar, artifacts);

/** All but the best `count` of each kind. */
export function getSameArtifactsUnBest(count: number, noStar: boolean, artifacts: readonly Artifacts[]): ByUid {
  const kinds: Record<number, Artifacts[]> = {};
  for (const artifact of cheap(artifacts, noStar)) (kinds[artifact.cid] ??= []).push(artifact);
  return byUid(Object.values(kinds).flatMap((twins) => sortArtifactsBest(twins).slice(count)));
}

/** What an entry of the list beside the button takes apart, without the first entry, "all". */
export function getDecomposeBagListByCondtitonIndex(index: number, artifacts: readonly Artifacts[]): ByUid | undefined {
  switch (index) {
    case 0:
      return getArtifactLvlessThanAbsorb(true, artifacts);
    case 1:
    case 2:
    case 3:
      return getSameArtifactsUnBest(index, true, artifacts);
    case 4:
      return getArtifactsLessThanLv(GG.Setting.ARTIFACTS_LESSTHAN_LEVEL, true, artifacts);
    default:
      return undefined;
  }
}
