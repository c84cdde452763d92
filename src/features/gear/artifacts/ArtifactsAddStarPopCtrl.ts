/*
 * Offers the artifacts that match one group of costs and lets the player mark them. The offer is
 * built once, when the view is ready; from then on a tap changes the chosen list and draws
 * everything again. The button sends the result as an event and closes the popup. When a single
 * artifact is wanted, the counter, the red points and the limit of the group play no part.
 */
import { E } from "../../../common/E.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ArtifactsAddStarPopUI } from "../../../ui/resui/Interface/artifacts.ts";
import type { ArtifactsRingItem } from "./ArtifactsRingItem.ts";
import type { AddStarCostGroup } from "./stock.ts";
import { filterArtifactsByAddStarData } from "./stock.ts";

export class ArtifactsAddStarPopView extends ArtifactsAddStarPopUI {}

/**
 * Lets the player choose which artifacts he gives for a star. Opened with the kind of choice, the group of costs, what is
 * chosen already, which changes with every tap, the group's place, and what is given for other groups. Or he chooses one
 * artifact of a kind, with these stars.
 */
@BaseUiCtrl.bindView(ArtifactsAddStarPopView, UI.UICtrlEnum.ArtifactsAddStarPopCtrl)
export class ArtifactsAddStarPopCtrl extends BaseUiCtrl<ArtifactsAddStarPopView, "ArtifactsAddStarPopCtrl"> {
  private isSingle = false;
  private group!: AddStarCostGroup;
  private chosen: Artifacts[] = [];
  private place = 0;
  private offer: Artifacts[] = [];

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/artifacts/ArtifactsAddStarPop.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.list_artifacts.renderHandler = (cell: ArtifactsRingItem, index) => this.showCell(cell, this.offer[index]);
    view.list_artifacts.pointerHandler = (touch, index) => touch.type === "click" && this.toggle(this.offer[index]);
    view.btn_sure.on("click", this.confirm, this);
  }

  override onViewReady() {
    super.onViewReady();
    const [kind, group, chosen = [], place = 0, given = []] = this.params!;
    const isSingle = kind === Artifact.ArtifactAddStarType.addStarArtifact;
    // The opener's array is kept, not copied, so push and splice in toggle change the opener's own
    // list before anything is confirmed. A group that brings no num counts as 1.
    Object.assign(this, { isSingle, group: { num: 1, ...group }, chosen, place });
    // What other groups have taken is left out, so that no artifact is given twice. The comparison
    // is by identity, so given has to hold the same objects as the offer.
    this.offer = filterArtifactsByAddStarData(group).filter((artifact) => !given.includes(artifact));
    this.refresh();
  }

  private get isFull(): boolean {
    return this.chosen.length >= this.group.num;
  }

  private refresh() {
    const view = this.view!;
    view.list_artifacts.array = this.offer;
    view.lab_count.visible = view.lab_needCount.visible = !this.isSingle;
    view.lab_count.text = String(this.chosen.length);
    view.lab_needCount.text = `/${this.group.num}`;
    view.btn_sure.childByName("sp_redPoint")!.visible = !this.isSingle && this.isFull;
  }

  private showCell(cell: ArtifactsRingItem, artifact: Artifacts) {
    const isChosen = this.chosen.includes(artifact);
    cell.setData(artifact);
    cell.showReplaceSelect(isChosen);
    // A point shows only while the group can still be filled. For a num of 3 with 2 on offer no
    // cell has one; with 3 on offer each unchosen cell has one until three are chosen.
    const isWanted = !isChosen && !this.isFull && this.offer.length >= this.group.num;
    cell.sp_redPoint.visible = !this.isSingle && isWanted;
  }

  private toggle(artifact: Artifacts) {
    // This is the index in the chosen list, not the group's place that confirm sends along.
    const place = this.chosen.indexOf(artifact);
    // A new array, so the opener's list stays as it was. A second tap on the same artifact keeps
    // it chosen.
    if (this.isSingle) this.chosen = [artifact];
    else if (place >= 0) this.chosen.splice(place, 1);
    else if (!this.isFull) this.chosen.push(artifact);
    this.refresh();
  }

  private confirm() {
    const { chosen, place } = this;
    // An empty or half-filled list is sent as well, whereas a single choice is sent only if there
    // is one.
    if (!this.isSingle) E.event(Artifact.Evt.SELECT_ADD_STAR_MATERIAL, this, [chosen, place]);
    else if (chosen[0]) E.event(Artifact.Evt.SELECT_ADD_STAR_ARTIFACTS, this, [chosen[0]]);
    RV.UI.close(ArtifactsAddStarPopCtrl);
  }
}
