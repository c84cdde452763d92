/*
 * Lets the player pay for the next star of an artifact with items and with other artifacts.
 * updateData starts each round: it works out the groups of artifacts needed, with nothing chosen
 * yet, and draws stars, costs and panel. A tap on a cell opens the picker with the group's list of
 * choices, and an event then redraws the costs from these same lists. Once the server has granted
 * the star, updateData runs again for the next one. At the highest star there are no costs and the
 * button stays grey.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { ArtifactsStarUpUI } from "../../../ui/resui/Interface/artifacts.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { GrowthPopup } from "../strengthen/GrowthPopup.ts";
import { celebrate } from "../strengthen/SuccessCommonEffCtrl.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";
import { ArtifactsAddStarItemView } from "./ArtifactsAddStarItemView.ts";
import { showStarsToWin } from "./stars.ts";
import type { AddStarCostGroup } from "./stock.ts";
import { canAddStar, costGroups, filterArtifactsByAddStarData, getCostList } from "./stock.ts";

const CELL_SCALE = 0.5;
const GAP = 10;
/** The panel then leaves out its own way to here. */
const FROM_HERE = 2;

/** Others that a star costs, and those that the player gives. */
interface Material {
  group: AddStarCostGroup;
  /**
   * The picker gets this very array, and pick tells the groups apart by its identity, so it must
   * not be replaced by a copy while a choice is going on.
   */
  chosen: Artifacts[];
}

export class ArtifactsStarUpView extends ArtifactsStarUpUI {}

/** Gives an artifact that a hero wears one more star, for things and for other artifacts. Opened with the artifact. */
@BaseUiCtrl.bindView(ArtifactsStarUpView, UI.UICtrlEnum.ArtifactsStarUpCtrl)
export class ArtifactsStarUpCtrl extends GrowthPopup<ArtifactsStarUpView, "ArtifactsStarUpCtrl"> {
  /**
   * Set by updateData when the view is ready; the getters below can't be read before that.
   */
  private artifact!: Artifacts;
  private materials: Material[] = [];

  constructor() {
    super("resui/Interface/artifacts/ArtifactsStarUp.json");
    // The layout of the cost cells, which showCosts creates in code.
    this.addUrl("resui/Interface/artifacts/ArtifactsAddStarItem.json");
  }

  override create() {
    super.create();
    this.view!.btn_addStar.on("click", this.addStar, this);
    this.view!.btn_star.on("click", this.showMastery, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // Answers whoever raises the event with the main box, or with undefined while there is no
    // view.
    this.hear(Artifact.Evt.GET_STAR_UP_VIEW, () => this.view?.box_main);
    this.hear(Artifact.Evt.SELECT_ADD_STAR_MATERIAL, this.showCosts);
  }

  override onViewReady() {
    super.onViewReady();
    this.updateData(this.params![0]);
  }

  /** Goes on with another artifact, or with the next star. */
  updateData(artifact: Artifacts) {
    // Has to be set first, because isFull and items read it.
    this.artifact = artifact;
    // Choices made for the previous artifact or star are dropped here.
    this.materials = this.isFull ? [] : costGroups(artifact).map((group) => ({ group, chosen: [] }));
    const view = this.view!;
    showStarsToWin([view.img_star1, view.img_star2, view.img_star3], artifact.star);
    // Adds 1 unless the artifact is full: 3 of 5 stars shows 4 as the next, 5 of 5 shows 5 again.
    const next = artifact.star + Number(!this.isFull);
    showStarsToWin([view.img_addStar1, view.img_addStar2, view.img_addStar3], next);
    this.showCosts();
    this.showPanel(TipEm.ArtifactsTip, [artifact, UI.TipBtnsEm.Instead, undefined, FROM_HERE, true]);
  }

  /** Has all the stars that there are for its kind. */
  private get isFull(): boolean {
    return this.artifact.star >= this.artifact.getCfg()!.maxStar;
  }

  /**
   * Worked out at each reading, so it follows the artifact's current star. A star without a table
   * row costs no items.
   */
  private get items(): ItemSpec[] {
    return this.isFull ? [] : getCostList(this.artifact.getStarCfg()?.cost ?? []);
  }

  // ---- what it costs

  private showCosts() {
    const view = this.view!;
    const box = view.img_costContainer;
    box.destroyChildren();
    // Asked once for all cells, since it concerns the artifact as a whole and not a single group.
    const isFeasible = canAddStar(this.artifact);
    let x = 0;
    for (const [place, { group, chosen }] of this.materials.entries()) {
      const cell = box.addChild(new ArtifactsAddStarItemView());
      cell.control.setData(group, chosen.length);
      cell.scale.set(CELL_SCALE);
      cell.x = x;
      cell.mouseEnabled = true;
      cell.on("click", () => this.pick(place));
      // The dot asks for a choice only where one can be completed: with 2 needed and 1 chosen it
      // needs 2 fitting artifacts in the bag, and with just 1 there it stays off.
      const isWanting = chosen.length < group.num && filterArtifactsByAddStarData(group).length >= group.num;
      cell.childByName("sp_redPoint")!.visible = isFeasible && isWanting;
      x += cell.width * CELL_SCALE + GAP;
    }
    // Takes off the gap after the last cell. Two cells of width 100 end at x = 120, which gives
    // 110.
    box.width = x - GAP;
    this.showItems();
    view.btn_addStar.childByName("sp_redPoint")!.visible = this.isReady;
    view.btn_addStar.gray = !this.isReady;
  }

  private showItems() {
    const view = this.view!;
    const { COLOR_GREEN, COLOR_RED } = GG.Setting;
    // The view has two numbered places for items. A third item would not be drawn, though isReady
    // would still count it.
    for (const place of [1, 2] as const) {
      const spec = this.items[place - 1];
      const [icon, held, needed] = [
        view[`img_costIcon${place}`],
        view[`lab_totalNum${place}`],
        view[`lab_costNum${place}`],
      ];
      icon.visible = held.visible = needed.visible = !!spec;
      if (!spec) continue;
      const { item } = NetMgr.inst.player;
      icon.skin = ResourceMgr.getIconUrl(UI.Icon.PathEm.Item, DBC.item.need(spec.cid).icon);
      held.text = numFormat(item.getItemNum(spec.cid));
      held.color = item.isItemSpecEnough(spec) ? COLOR_GREEN : COLOR_RED;
      needed.text = `/${numFormat(spec.count)}`;
    }
  }

  private get isReady(): boolean {
    // Has to be asked first: without groups and items, the checks below would find nothing lacking
    // and light the button.
    if (this.isFull) return false;
    const hasMaterials = this.materials.every(({ group, chosen }) => chosen.length === group.num);
    return hasMaterials && NetMgr.inst.player.item.isItemSpecsEnough(this.items);
  }

  private pick(place: number) {
    const { group, chosen } = this.materials[place];
    // What the other groups have taken, so that the picker can tell it from what is free. With
    // [21] and [34] chosen, picking for the first group passes [34].
    const given = this.materials.flatMap((other) => (other.chosen === chosen ? [] : other.chosen));
    const { Material } = Artifact.ArtifactAddStarType;
    RV.UI.open(UI.UICtrlEnum.ArtifactsAddStarPopCtrl, null, [Material, group, chosen, place + 1, given]);
  }

  // ---- the star

  @oneAtATime
  private async addStar() {
    // Held in a local, because updateData may change the field while the request runs; the request
    // and the redraw are then about the same artifact.
    const { artifact } = this;
    const uids = this.materials.flatMap(({ chosen }) => chosen.map(({ uid }) => uid));
    // The model checks the choice before anything is sent, so a refusal costs no request.
    const [isAllowed, code] = artifact.canAddStar(uids);
    if (!isAllowed) return tellRefusal(code);
    const asked = await ask(NetMgr.inst.rpc.artifacts.addStar(artifact.uid, uids));
    if (!asked) return;
    tellStrength();
    // These events go out even if the popup has been closed meanwhile, since other views show the
    // artifact too.
    E.event(Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST, this);
    E.event(Artifact.Evt.REFRESH_MAIN_INFOS, this);
    if (asked.answer.length > 0) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items: asked.answer }]);
    // What follows draws on this view, which may be gone after the wait.
    if (!this.uiReady) return;
    celebrate(Role.SuccessCommonEffType.StarUp);
    // Starts the next round with new groups and empty choices, so the artifacts just spent are no
    // longer listed.
    this.updateData(artifact);
  }

  private showMastery(touch: Touch) {
    touch.stop();
    // An artifact that nobody wears has no hero whose mastery could be shown, so the tap does
    // nothing more.
    const hero = this.artifact.getEquipHero();
    if (hero) E.event(Evt.UI_SMALL_TIP_SHOW, this, [TipEm.MasterTip, [hero, UI.MasterTipsEm.ArtifactsStar]]);
  }
}
