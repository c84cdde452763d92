import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { getHeros } from "../../heroes/heroes.ts";
import { getArtifactSkillDesc } from "../../heroes/skillDesc.ts";
import * as stock from "./stock.ts";
import * as worn from "./worn.ts";

/** Answers questions about artifacts: who wears what, what lies in the bag, and what would be better. */
export class ArtifactsMgr {
  private static _ins?: ArtifactsMgr;

  static get ins(): ArtifactsMgr {
    return (ArtifactsMgr._ins ??= new ArtifactsMgr());
  }

  private constructor() {
    E.on(Evt.ARTIFACTS_GET_EQUIPED_CIDLIST, this, worn.getEquipArtifactList);
    E.on(Evt.ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA, this, worn.getEquipArtifactsData);
    E.on(Role.Evt.GET_ALLHERO_EQUIP_ARTIFACTSID, this, this.getAllHeroEquipArtifactList);
    E.on(Role.Evt.SCREEN_OUT_DEFAULT_ARTIFACTSID, this, this.screenOutDefaultId);
    E.on(Artifact.Evt.OPEN_REPLACE_BAG, this, this.onOpenReplaceView);
  }

  static readonly getArtifactsList = worn.getArtifactsList;
  static readonly getEquipArtifactsData = worn.getEquipArtifactsData;
  static readonly getArtifactsSlot = worn.getArtifactsSlot;
  static readonly getArtifactOwnwerUID = worn.getArtifactOwnwerUID;
  static readonly getArtifactIsOnBody_new = worn.getArtifactIsOnBody_new;
  static readonly getTypeIds = worn.getTypeIds;
  static readonly getSlotByType = worn.getSlotByType;

  static readonly getArtifactsBag = stock.getArtifactsBag;
  static readonly getArtifactsStore = stock.getArtifactsStore;
  static readonly sortArtifactsBest = stock.sortArtifactsBest;
  static readonly getCostList = stock.getCostList;
  static readonly filterArtifactsByAddStarData = stock.filterArtifactsByAddStarData;
  static readonly canAddStar = stock.canAddStar;
  static readonly canReplaceOrAbsorb = stock.canReplaceOrAbsorb;
  static readonly getRecommendList = stock.getRecommendList;

  static readonly getSkillDesc = getArtifactSkillDesc;

  /** The hero of a vocation; 0 if there is none. */
  static getHeroUIDByArtifactsVoc(vocation: number): number {
    return getHeros().find(({ cid }) => cid === vocation)?.uid ?? 0;
  }

  private getAllHeroEquipArtifactList(): number[] {
    return getHeros().flatMap(({ uid }) => worn.getEquipArtifactList(uid));
  }

  /** Leaves out the weapons that a vocation begins with. */
  private screenOutDefaultId(ids: readonly number[]): number[] {
    const plain = DBC.heroVocation.rows().map(({ weaponId }) => weaponId);
    return ids.filter((id) => !plain.includes(id));
  }

  private onOpenReplaceView(heroUid: number, artifactUid: number) {
    openScreen(UI.UICtrlEnum.ArtifactsReplaceCtrl, [heroUid, artifactUid]);
  }
}
