import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { HeroArtifactsSlot } from "../../../model/artifacts/HeroArtifactsSlot.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { compareBy, SortType } from "./order.ts";
import { getTypeIds } from "./worn.ts";

/** What an artifact may need of others to gain a star: so many with exactly these stars. */
export interface AddStarCostGroup {
  star: number;
  num: number;
  /** 0 for artifacts that everybody may wear. */
  vocation: number;
  /** Of artifacts that have to be of one kind. */
  cid?: number;
}

/** Below it the next star costs nothing that the bag must hold. */
const FIRST_COSTLY_STAR = 3;
/** These take artifacts with a skill of their own, all others take none. */
const MAIN_SLOTS = 2;
const BEST_QUALITY = 6;

/** The artifact bag, or of it what the hero's vocation may wear. */
export function getArtifactsBag(heroUid?: number): Artifacts[] {
  const all = clientPlayer()?.artifacts.bagDict.values() ?? [];
  const hero = heroUid ? heroOf(heroUid) : undefined;
  if (!hero) return all;
  return all.filter((artifact) => [0, hero.cid].includes(artifact.getCfg()?.vocation ?? -1));
}

export const getStarArtifactsFromBag = (): Artifacts[] => getArtifactsBag().filter(({ star }) => star > 0);

/** Those of other kinds than the artifact. */
export const getStarArtifactsUIDFromBag = (artifact?: Artifacts): number[] =>
  getStarArtifactsFromBag().flatMap(({ uid, cid }) => (cid === artifact?.cid ? [] : uid));

/** What is made for the vocation alone, or else what everybody may wear. The most stars come first, then the highest level. */
export const getArtifactsVocationBag = (isLimitVocation: boolean, vocation: number): Artifacts[] =>
  getArtifactsBag()
    .filter((artifact) => artifact.getCfg()?.vocation === (isLimitVocation ? vocation : 0))
    .sort((a, b) => compareBy([SortType.star, SortType.lv], b, a) || a.cid - b.cid);

export const getArtifactsStore = (): Artifacts[] => clientPlayer()?.artifacts.warehouseDict.values() ?? [];

export const getIsArtifactsInBag = ({ uid }: Artifacts, isWareHost: boolean): boolean =>
  (isWareHost ? getArtifactsStore() : getArtifactsBag()).some((artifact) => artifact.uid === uid);

export const sortArtifactsBest = (artifacts: readonly Artifacts[]): Artifacts[] =>
  sortByScore(artifacts, (artifact) => artifact.getFightScore());

export const getCostList = (costs: readonly ItemSpec[]): ItemSpec[] => costs.filter(({ count }) => count > 0);

/** Material that fits a group of costs. More stars than it asks for are too good. */
export const filterArtifactsByAddStarData = ({ star, vocation, cid }: Omit<AddStarCostGroup, "num">): Artifacts[] =>
  getArtifactsBag().filter(
    (artifact) =>
      artifact.star === star && artifact.getCfg()?.vocation === vocation && (cid === undefined || artifact.cid === cid),
  );

/** What the artifact's next star costs in others: of its kind, of its vocation, and of any. */
export function costGroups(artifact: Artifacts): AddStarCostGroup[] {
  const row = artifact.getStarCfg();
  const vocation = artifact.getCfg()?.vocation;
  if (!row || vocation === undefined) return [];
  const groups = [
    { star: row.costSameIdStar, num: row.costSameIdNum, vocation, cid: artifact.cid },
    ...row.costSameVocationStar.map(({ cid, count }) => ({ star: cid, num: count, vocation })),
    { star: row.costAnyTypeStar, num: row.costAnyTypeNum, vocation: 0 },
  ];
  return groups.filter(({ star, num }) => star > 0 && num > 0);
}

/** Whether the player seems to hold what the next star costs. */
export function canAddStar(artifact: Artifacts): boolean {
  const row = artifact.star >= FIRST_COSTLY_STAR ? artifact.getStarCfg() : undefined;
  if (!row || !clientPlayer()!.item.isItemSpecsEnough(getCostList(row.cost))) return false;
  return costGroups(artifact).every((group) => filterArtifactsByAddStarData(group).length >= group.num);
}

export const getArtifactByCidAndStar = (uid: number, cid: number, star: number): Artifacts[] =>
  getArtifactsBag().filter((artifact) => artifact.uid !== uid && artifact.cid === cid && artifact.star === star);

/** What the bag has of a vocation for a main slot or another one, the best first. `taken` names types to leave out. */
export function getCanShowArtifacts(taken: readonly number[], vocation: number, isMainSoul: boolean): Artifacts[] {
  const fitting = getArtifactsBag().filter((artifact) => {
    const cfg = artifact.getCfg();
    if (cfg?.vocation !== vocation || taken.includes(cfg.Type)) return false;
    return (isMainSoul ? cfg.effSkilID : cfg.mainSkillID).length === 0;
  });
  return sortArtifactsBest(fitting);
}

/** Whether the bag holds something for the hero's slot that beats what is in it. */
export function canReplaceOrAbsorb(hero: Hero, slot: number): boolean {
  if (!hero.artifacts.isSlotOpen(slot)) return false;
  const [best] = getCanShowArtifacts(getTypeIds(hero, slot), hero.cid, slot <= MAIN_SLOTS);
  const worn = hero.artifacts.getSlot(slot).artifacts;
  return !!best && (!worn || best.getFightScore() > worn.getFightScore());
}

/** Whether the slot can rise, and the player holds anything that it takes. */
export function isCanAffine({ level }: HeroArtifactsSlot): boolean {
  const { exp = 0 } = DBC.artifactsInjectLevel.get(level) ?? {};
  return exp > 0 && DBC.artifactsInjectCost.rows().some(({ item }) => clientPlayer()!.item.getItemNum(item) > 0);
}

/** The best kinds of the artifact's suit, other than its own. */
export function getRecommendList(artifact: Artifacts): ExtRow<"artifacts">[] {
  const suit = artifact.getCfg()?.suitId;
  if (!suit) return [];
  return DBC.artifacts
    .rows()
    .filter(({ suitId, id, quality }) => suitId === suit && id !== artifact.cid && quality === BEST_QUALITY);
}
