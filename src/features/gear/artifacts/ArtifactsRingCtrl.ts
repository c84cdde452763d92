/*
 * Draws the current hero with his artifact slots around him. Each refresh asks for the current
 * hero again and goes through all the slots, so a change of hero, of what he wears or of an
 * artifact's state needs no more than the matching event. An open slot without an artifact leads
 * to the bag. On removal the ring also closes the popups for levels and stars.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ArtifactsRingUI } from "../../../ui/resui/Interface/artifacts.ts";
import { getHeroSkinSpineUrlByCid } from "../../../world/look/skinUrls.ts";
import { Figure } from "../../heroes/Figure.ts";
import { getCurrentHero } from "../../heroes/heroes.ts";
import type { ArtifactsRingItem } from "./ArtifactsRingItem.ts";

/**
 * Slots count from 1, and the layout has to hold a node for each, view1 to view9.
 */
const SLOTS = 9;
/**
 * A further popup that should go away with the ring has to be added here.
 */
const POPUPS = [UI.UICtrlEnum.ArtifactsLevelUpCtrl, UI.UICtrlEnum.ArtifactsStarUpCtrl];

export class ArtifactsRingView extends ArtifactsRingUI {}

/** The artifacts that the chosen hero wears, around him. */
@BaseUiCtrl.bindView(ArtifactsRingView, UI.UICtrlEnum.ArtifactsRingCtrl)
export class ArtifactsRingCtrl extends BaseUiCtrl<ArtifactsRingView> {
  private figure!: Figure;

  constructor() {
    super();
    this.addUrl("resui/Interface/artifacts/ArtifactsRing.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_starSkill.visible = false;
    this.figure = new Figure(view.img_hero);
  }

  override onViewAdd() {
    super.onViewAdd();
    for (const event of [
      Evt.UI_HEROSELECT_INDEX,
      Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST,
      Artifact.Evt.REFRESH_MAIN_INFOS,
    ])
      this.hear(event, this.refresh);
    // What explains an artifact and lets it grow stands on the ring, and goes with it.
    this.hear(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, () => this.view!);
  }

  override onViewRemove() {
    // Sent without a tip, and before the base class does its part, like the closing of the popups.
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    for (const id of POPUPS) RV.UI.close(id);
    super.onViewRemove();
  }

  override onViewReady() {
    super.onViewReady();
    const { draw, width, height } = this.view!;
    // Cleared first, so that backgrounds don't pile up if the same view becomes ready again.
    draw.clear();
    draw.rect(0, 0, width, height, "#10303ae0");
    this.refresh();
  }

  private refresh() {
    const hero = getCurrentHero();
    if (!hero) return;
    // Not awaited: the slots below are filled without waiting for the figure.
    void this.figure.show(getHeroSkinSpineUrlByCid(hero.cid, hero.sex), { animation: "safe_idle" });
    for (let slot = 1; slot <= SLOTS; slot++) {
      const cell = this.view!.node<ArtifactsRingItem>(`view${slot}`)!;
      const worn = hero.artifacts.getSlot(slot).artifacts;
      const isOpen = hero.artifacts.isSlotOpen(slot);
      // Keeps the hero and slot of this pass. The next refresh hands every cell a new function, so
      // after a change of hero the bag opens for the new one.
      const fill = () => RV.UI.open(UI.UICtrlEnum.ArtifactsInsteadBagCtrl, null, [hero.uid, slot]);
      // A locked slot gets no way to the bag, even when it is empty.
      cell.showAdd(isOpen && !worn, this, fill);
      if (worn) cell.setData(worn, true, UI.TipBtnsEm.Instead, slot);
      cell.showLock(!isOpen);
    }
  }
}
