/*
 * Lists what the bag has for one slot of one hero, on two tabs, and puts the marked artifact on.
 * Opening the screen or pressing a tab builds the offer anew and marks its first entry, while a
 * tap on the list only moves the mark. Putting on waits for the answer and closes the screen if it
 * went well.
 */
import { UI } from "../../../common/names/UI.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { ArtifactsInsteadBagUI } from "../../../ui/resui/Interface/artifacts.ts";
import { heroOf } from "../../heroes/heroes.ts";
import type { ArtifactsInsteadBagItem } from "./ArtifactsInsteadBagItem.ts";
import { putOnArtifact } from "./putOnArtifact.ts";
import { getArtifactsBag, sortArtifactsBest } from "./stock.ts";

export class ArtifactsInsteadBagView extends ArtifactsInsteadBagUI {}

/** What the bag has for a hero's slot, the best first. Opened with the hero's uid and the slot. */
@BaseUiCtrl.bindView(ArtifactsInsteadBagView, UI.UICtrlEnum.ArtifactsInsteadBagCtrl)
export class ArtifactsInsteadBagCtrl extends BaseUiCtrl<ArtifactsInsteadBagView, "ArtifactsInsteadBagCtrl"> {
  private hero!: Hero;
  private slot = 0;
  /** Made for the hero's vocation, or for everybody. */
  private isCommon = false;
  /**
   * In the order of the list's cells, because the handlers find an artifact by its index.
   */
  private offer: Artifacts[] = [];
  private chosen?: Artifacts;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/artifacts/ArtifactsInsteadBag.json");
    this.addUrl("resui/Interface/artifacts/ArtifactsInsteadbagItem.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.list_bag.renderHandler = (cell: ArtifactsInsteadBagItem, index) => this.showCell(cell, this.offer[index]);
    view.list_bag.pointerHandler = (touch, index) => {
      if (touch.type !== "click") return;
      this.chosen = this.offer[index];
      // Only the cells are drawn again. Going through show would put the mark back on the first
      // entry.
      view.list_bag.refresh();
    };
    view.btn_exclusive.on("click", () => this.show(false));
    view.btn_common.on("click", () => this.show(true));
    view.btn_cancel.on("click", this.playUICloseAni, this);
    view.btn_instead.on("click", this.putOn, this);
  }

  override onViewReady() {
    super.onViewReady();
    const [heroUid, slot] = this.params!;
    // The uid has to belong to a hero that exists, since everything below relies on him.
    this.hero = heroOf(heroUid)!;
    this.slot = slot;
    this.show(false);
  }

  private show(isCommon: boolean) {
    const view = this.view!;
    this.isCommon = isCommon;
    view.btn_exclusive.selected = !isCommon;
    view.btn_common.selected = isCommon;
    // Vocation 0 means made for everybody. The filter tells only 0 from the rest, so vocation 2
    // lands on the exclusive tab.
    const fitting = getArtifactsBag(this.hero.uid).filter(
      (artifact) => (artifact.getCfg()!.vocation === 0) === this.isCommon,
    );
    // What can't go into this slot stands last.
    const best = sortArtifactsBest(fitting);
    const fits = (artifact: Artifacts) => artifact.canEquipOnHeroSlot(this.hero, this.slot)[0];
    // Both halves keep the order of best: if B alone doesn't fit, A, B, C becomes A, C, B.
    this.offer = [...best.filter(fits), ...best.filter((artifact) => !fits(artifact))];
    // Undefined on an empty tab, which putOn answers with a refusal.
    this.chosen = this.offer[0];
    view.list_bag.array = this.offer;
  }

  private showCell(cell: ArtifactsInsteadBagItem, artifact: Artifacts) {
    const worn = this.hero.artifacts.getSlot(this.slot).artifacts;
    cell.setData(artifact);
    cell.showSelect(artifact === this.chosen);
    cell.gray = !artifact.canEquipOnHeroSlot(this.hero, this.slot)[0];
    // With nothing worn there is nothing to compare, and both arrows stay hidden as setData left
    // them. An equal score isn't better and gets the arrow down.
    if (worn) cell.showArrow(artifact.getFightScore() > worn.getFightScore());
  }

  @oneAtATime
  private async putOn() {
    if (!this.chosen) return tellRefusal("cost_artifacts_not_enough");
    const isWorn = await putOnArtifact(this.chosen, this.hero, this.slot);
    // The player may have closed the screen while the request was under way.
    if (isWorn && this.uiReady) this.playUICloseAni();
  }
}
