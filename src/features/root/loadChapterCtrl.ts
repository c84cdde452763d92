import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { keyboard } from "../../engine/keyboard.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { LoadChapterUI } from "../../ui/resui/Common.ts";
import { current, isInCity } from "../../world/current.ts";
import { loadingPicture } from "../../world/flow/loadAhead.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";
import { showWhatTheStageBrought } from "../fight/results/showWhatTheStageBrought.ts";
import { showFinds } from "./showFinds.ts";

/** Before everything else on the stage. */
const TOP_Z = 9999;
/** The picture stands at least this long before the worlds change, and after the new one is there. */
const STAY_MS = 300;

/** What lies under the cover need not be drawn. */
const showGame = (isSeen: boolean) => {
  const game = RV.UI.getMain()?.view;
  if (game) game.renderable = isSeen;
};

export class LoadChapterView extends LoadChapterUI {}

/** Covers the view with a picture of the map ahead. The player's hands are off until he sees the new world. */
@BaseUiCtrl.bindView(LoadChapterView, UI.UICtrlEnum.loadChapterCtrl)
export class loadChapterCtrl extends BaseUiCtrl<LoadChapterView, "loadChapterCtrl"> {
  /** There was no world before, so the picture covers nothing that changes. */
  private isFirst = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Common/LoadChapter.json");
  }

  private get picture(): string {
    return loadingPicture(this.params![0]);
  }

  /** The world that is left stays in sight until there is something to cover it with. */
  override onViewInit() {
    super.onViewInit();
    if (current.world && this.picture) this.addUrl(this.picture);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    const [, covered] = this.params!;
    view.zIndex = TOP_Z;
    showGame(false);
    view.img_effContainer.covers = true;
    view.img_effContainer.skin = this.picture;
    worldServices.handCtrl?.handCtrlSwitches(false);
    keyboard.enabled = false;
    this.hear(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this.lift);
    this.isFirst = !current.world;
    clock.once(this.isFirst ? 0 : STAY_MS, covered, covered.run);
  }

  /**
   * The heroes stand in the new world. Whoever comes from the login into the city sees it as soon as its people are
   * there; elsewhere a story may still set its stage behind the picture.
   */
  private lift() {
    worldServices.triggers?.changeChapterInitEnterMapTrigger?.();
    clock.once(STAY_MS, this, this.end);
    if (this.isFirst && isInCity()) clock.everyFrame(this, this.endIfWhole);
  }

  private endIfWhole() {
    if (current.world?.isWhole) this.end();
  }

  private end() {
    clock.clearAll(this);
    if (worldServices.triggers) worldServices.triggers.isActive = true;
    this.removeSelf();
    if (current.type === WorldType.RezirevaroMainCity) worldServices.handCtrl?.playChangeHeroEff?.();
    if (current.type === WorldType.LevelMap) showWhatTheStageBrought();
    else void showFinds();
  }

  override onViewRemove() {
    clock.clearAll(this);
    showGame(true);
    worldServices.handCtrl?.handCtrlSwitches(true);
    keyboard.enabled = true;
    super.onViewRemove();
  }
}
