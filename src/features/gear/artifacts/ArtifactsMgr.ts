/*
 * Brings the functions of several artifact modules together under one class. Most members are
 * plain references to functions of those modules, some static and some on the single instance.
 * Making that instance also subscribes it to events through which other code asks about worn
 * artifacts without importing this class. The static members work without the instance, but the
 * events are answered only once it exists.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { getHeros } from "../../heroes/heroes.ts";
import { getArtifactSkillDesc } from "../../heroes/skillDesc.ts";
import * as advice from "./advice.ts";
import * as bestChoice from "./bestChoice.ts";
import * as filters from "./filters.ts";
import * as order from "./order.ts";
import * as skillValues from "./skillValues.ts";
import * as spare from "./spare.ts";
import * as stock from "./stock.ts";
import * as worn from "./worn.ts";

/** Answers questions about artifacts: who wears what, what lies in the bag, and what would be better. */
export class ArtifactsMgr {
  private static _ins?: ArtifactsMgr;

  /**
   * The first read makes the instance and with it the listeners, so it has to happen before the
   * first event that counts on an answer. Later reads return the same object, which keeps the
   * listeners from being added twice.
   */
  static get ins(): ArtifactsMgr {
    return (ArtifactsMgr._ins ??= new ArtifactsMgr());
  }

  private constructor() {
    // What a listener returns is the answer to the asker: ArtifactsReplaceCtrl gets the worn
    // artifacts this way, through E.get.
    E.on(Evt.ARTIFACTS_GET_EQUIPED_CIDLIST, this, worn.getEquipArtifactList);
    E.on(Evt.ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA, this, worn.getEquipArtifactsData);
    E.on(Role.Evt.GET_ALLHERO_EQUIP_ARTIFACTSID, this, this.getAllHeroEquipArtifactList);
    E.on(Role.Evt.SCREEN_OUT_DEFAULT_ARTIFACTSID, this, this.screenOutDefaultId);
    E.on(Artifact.Evt.OPEN_REPLACE_BAG, this, this.onOpenReplaceView);
  }

  /**
   * References and not wrappers, so parameters and results are those of the module, and a change
   * there reaches the users of this class directly.
   */
  static readonly getArtifactsList = worn.getArtifactsList;
  static readonly getEquipArtifactsData = worn.getEquipArtifactsData;
  static readonly getArtifactsSlot = worn.getArtifactsSlot;
  static readonly getArtifactOwnwerUID = worn.getArtifactOwnwerUID;
  /**
   * A second name for getArtifactsSlot. Both take the hero's uid first and the artifact's uid
   * second.
   */
  static readonly getArtifactOnCardSlot = worn.getArtifactsSlot;
  static readonly getArtifactIsOnBody = worn.getArtifactIsOnBody;
  static readonly getWearSuitById = worn.getWearSuitById;
  static readonly getArtifactsPartLowestRank = worn.getArtifactsPartLowestRank;
  static readonly getArtifactIsOnBody_new = worn.getArtifactIsOnBody_new;
  static readonly getArtifactOnBodyMinLv = worn.getArtifactOnBodyMinLv;
  static readonly getTypeIds = worn.getTypeIds;
  static readonly getSlotByType = worn.getSlotByType;

  static readonly getArtifactsBag = stock.getArtifactsBag;
  /**
   * Wrapped in a function because the bag has to be read at every call. A plain value would keep
   * the bag as it was when the class was loaded.
   */
  static readonly getArtifactsBagUIDDICT = () => spare.byUid(stock.getArtifactsBag());
  static readonly getArtifactsStore = stock.getArtifactsStore;
  static readonly getIsArtifactsInBag = stock.getIsArtifactsInBag;
  static readonly getStarArtifactsFromBag = stock.getStarArtifactsFromBag;
  static readonly getStarArtifactsUIDFromBag = stock.getStarArtifactsUIDFromBag;
  static readonly getArtifactsVocationBag = stock.getArtifactsVocationBag;
  static readonly sortArtifactsBest = stock.sortArtifactsBest;
  static readonly getCostList = stock.getCostList;
  static readonly filterArtifactsByAddStarData = stock.filterArtifactsByAddStarData;
  /**
   * The same function as the line above, so a change to the filter for star costs also reaches
   * those who use this name.
   */
  static readonly filterArtifactsByCondition = stock.filterArtifactsByAddStarData;
  static readonly getArtifactByCidAndStar = stock.getArtifactByCidAndStar;
  static readonly getCanShowArtifacts = stock.getCanShowArtifacts;
  static readonly canAddStar = stock.canAddStar;
  static readonly canReplaceOrAbsorb = stock.canReplaceOrAbsorb;
  static readonly getRecommendList = stock.getRecommendList;
  static readonly isCanAffine = stock.isCanAffine;

  static readonly isBetterSameTypeArtifact = advice.isBetterSameTypeArtifact;
  static readonly getCanReplaceHeroUidAndSlotForAnyHero = advice.getCanReplaceHeroUidAndSlotForAnyHero;
  static readonly getBestArtifacts = advice.getBestArtifacts;
  static readonly getHeroIsFullArtifact = advice.getHeroIsFullArtifact;
  static readonly getAnyHeroIsFullArtifact = advice.getAnyHeroIsFullArtifact;
  static readonly getSlotIsHaveCanPutOnArtifact = advice.getSlotIsHaveCanPutOnArtifact;
  static readonly getFirstFreeSlot = advice.getFirstFreeSlot;
  static readonly getEmptySlotBestArtifacts = advice.getEmptySlotBestArtifacts;

  /**
   * These belong to the instance, so they are reached through ins and not through the class. The
   * same goes for the other members below that aren't static.
   */
  readonly getBestArtifactsFromBag = bestChoice.getBestArtifactsFromBag;
  readonly getFirstMainArtifacts = bestChoice.getFirstMainArtifacts;
  readonly getArtifactsFromListBySuitId = bestChoice.getArtifactsFromListBySuitId;
  readonly oneKeyPutOnSort = bestChoice.oneKeyPutOnSort;

  static readonly getArtifactsBagByLevel = filters.getArtifactsBagByLevel;
  static readonly getArtifactsBagByEqualOrder = filters.getArtifactsBagByEqualOrder;
  static readonly getArtifactsBagByQuality = filters.getArtifactsBagByQuality;
  static readonly getArtifactsBagByStar = filters.getArtifactsBagByStar;
  readonly getNeedArtifacts = filters.getNeedArtifacts;
  readonly sortArtifacts = filters.sortArtifacts;
  readonly sortArtifacts01 = filters.sortArtifacts01;

  readonly getNeedSortTypes = order.getNeedSortTypes;
  readonly getNeedSortTypes01 = order.getNeedSortTypes01;
  readonly isNeedSort = order.isNeedSort;
  readonly sortArtifacts_vocation = order.sortArtifacts_vocation;
  readonly sortArtifacts_equalOrder = order.sortArtifacts_equalOrder;
  readonly sortArtifacts_quality = order.sortArtifacts_quality;
  readonly sortArtifacts_star = order.sortArtifacts_star;
  readonly sortArtifacts_lv = order.sortArtifacts_lv;

  static readonly getDecomposeBagListByCondtitonIndex = spare.getDecomposeBagListByCondtitonIndex;
  static readonly getArtifactLvlessThanAbsorb = spare.getArtifactLvlessThanAbsorb;
  static readonly getArtifactsLessThanLv = spare.getArtifactsLessThanLv;
  static readonly getSameArtifactsUnBest = spare.getSameArtifactsUnBest;

  /**
   * Comes from the skill descriptions of the heroes and not from skillValues, and has a shorter
   * name here.
   */
  static readonly getSkillDesc = getArtifactSkillDesc;
  static readonly getSkillAtt = skillValues.getSkillAtt;
  static readonly getSkillLevelUpDesc = skillValues.getSkillLevelUpDesc;
  static readonly getSkillEffectJsonList = skillValues.getSkillEffectJsonList;
  static readonly getSkillEffectBasePointList = skillValues.getSkillEffectBasePointList;

  /** What the filters offer, vocation by vocation of the player's heroes. */
  static get exclusiveStr(): string {
    // Made at every read, because it depends on the player's heroes, who can change after the
    // class is loaded.
    return filters.labelsOf(order.SortType.vocation);
  }
  /**
   * These four are made once, while the class is loaded. The modules filters and order must be
   * fully evaluated by then, so an import from them back to this class could break the start.
   */
  static readonly stageStr = filters.labelsOf(order.SortType.equalOrder);
  static readonly qualityStr = filters.labelsOf(order.SortType.quality);
  static readonly starStr = filters.labelsOf(order.SortType.star);
  static readonly lvStr = filters.labelsOf(order.SortType.lv);

  /** A copy that shares nothing with the artifact, and doesn't know what was spent on it. */
  static copyArtifactsData({ uid, cid, level, star }: Artifacts): Artifacts {
    // Only these four fields are carried over; a field added to Artifacts keeps its initial value
    // in the copy until it is named here. The uid is the same, so a search by uid can't tell the
    // copy from the original.
    return Object.assign(new Artifacts(), { uid, cid, level, star });
  }

  /** The hero of a vocation; 0 if there is none. */
  static getHeroUIDByArtifactsVoc(vocation: number): number {
    // A hero's cid is compared with the vocation directly, so both must use the same numbers. If
    // several heroes match, the first in the order of getHeros is taken.
    return getHeros().find(({ cid }) => cid === vocation)?.uid ?? 0;
  }

  private getAllHeroEquipArtifactList(): number[] {
    // One flat list in the order of the heroes, with duplicates kept: [5, 7] and [7] give [5, 7,
    // 7].
    return getHeros().flatMap(({ uid }) => worn.getEquipArtifactList(uid));
  }

  /** Leaves out the weapons that a vocation begins with. */
  private screenOutDefaultId(ids: readonly number[]): number[] {
    const plain = DBC.heroVocation.rows().map(({ weaponId }) => weaponId);
    // Order and duplicates stay. With 10 and 20 as first weapons, [10, 35, 20, 35] becomes [35,
    // 35].
    return ids.filter((id) => !plain.includes(id));
  }

  private onOpenReplaceView(heroUid: number, artifactUid: number) {
    // ArtifactsReplaceCtrl reads its parameters by position, the hero first and then the artifact.
    openScreen(UI.UICtrlEnum.ArtifactsReplaceCtrl, [heroUid, artifactUid]);
  }
}
