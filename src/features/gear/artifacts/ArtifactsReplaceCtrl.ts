/*
 * Shows what a hero wears and exchanges one piece for an artifact from the bag. The worn list is
 * asked for by event when the view is ready, and choosing an entry marks it and opens its panel.
 * The exchange goes to the slot of the marked piece and, if it went well, the screen leaves.
 * Leaving runs through the panels: their closing event starts the closing animation here.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ArtifactsReplaceUI } from "../../../ui/resui/Interface/artifacts.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";
import type { ArtifactsRingItem } from "./ArtifactsRingItem.ts";
import { putOnArtifact } from "./putOnArtifact.ts";
import type { WornArtifact } from "./worn.ts";

export class ArtifactsReplaceView extends ArtifactsReplaceUI {}

/** Chooses what a hero takes off for an artifact from the bag. Opened with the uids of both. */
@BaseUiCtrl.bindView(ArtifactsReplaceView, UI.UICtrlEnum.ArtifactsReplaceCtrl)
export class ArtifactsReplaceCtrl extends BaseUiCtrl<ArtifactsReplaceView, "ArtifactsReplaceCtrl"> {
  /**
   * Each entry brings its own slot, because its index in this list needn't match the slot's
   * number.
   */
  private worn: WornArtifact[] = [];
  private chosen = 0;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/artifacts/ArtifactsReplace.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.list_artifacts.renderHandler = (cell: ArtifactsRingItem, index) => {
      cell.setData(this.worn[index].artifact);
      cell.showSelect(index === this.chosen);
    };
    view.list_artifacts.pointerHandler = (touch, index) => {
      if (touch.type !== "click") return;
      touch.stop();
      this.choose(index);
    };
    view.btn_replace.on("click", this.replace, this);
    view.btn_cancel.on("click", this.leave, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // Whatever closes the panels closes this screen too, not only its own buttons.
    this.hear(Evt.UI_TIP_ClOSE, this.playUICloseAni);
  }

  override onViewReady() {
    super.onViewReady();
    const [heroUid] = this.params!;
    this.view!.img_icon.skin = getHeroActorHeadIconUrl(heroUid);
    // Without an answer the list is empty.
    this.worn = E.get(Evt.ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA, this, [heroUid]) ?? [];
    this.choose(0);
  }

  private choose(index: number) {
    this.chosen = index;
    // Set again at every choice, so that the cells are drawn with the new mark.
    this.view!.list_artifacts.array = this.worn;
    // An empty list has no entry 0; the empty object then leaves artifact undefined, and no panel
    // opens.
    const { artifact } = this.worn[index] ?? {};
    if (artifact) E.event(Evt.UI_TIP_SHOW2, this, [TipEm.ArtifactsTip, [artifact]]);
  }

  @oneAtATime
  private async replace() {
    const [heroUid, uid] = this.params!;
    // Looked up at the moment of the tap, as the artifact may have left the bag since the screen
    // opened.
    const artifact = clientPlayer()?.artifacts.bagDict.get(uid);
    const hero = heroOf(heroUid);
    const place = this.worn[this.chosen];
    // If the artifact, the hero or a worn piece is missing, nothing is sent and the screen stays.
    if (!artifact || !hero || !place) return;
    const isWorn = await putOnArtifact(artifact, hero, place.slot);
    // The screen may be gone by the time the answer arrives.
    if (isWorn && this.uiReady) this.leave();
  }

  /** The panels take the screen along. */
  private leave() {
    E.event(Evt.UI_TIP_SHOW, this);
  }
}
