/*
 * Shows a row of legacy cards and reports exactly one answer per display through
 * UPDATE_LEGACY_USE. When the view is displayed, the ids from params fill the list, the cards
 * appear one after another and a CardClock starts. A selected card leads through take to choose
 * with its id and the steered hero's typeID. The end of the clock, the closing event and the
 * removal of the view go through leaveToChance, which sends autoChoose without an id. The flag
 * isChosen lets only the first of these count.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { LegacyItemUI, LegacyUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { worldServices } from "../../../world/services.ts";
import { CardClock } from "./CardClock.ts";

const { Evt } = Rezirevaro;
const { UICtrlEnum } = UI;
const FOLDER = "res/rezirevaro/legacy/";
/** By quality, from 1. */
const FRAMES = ["blue", "purple", "orange", "yellow", "red"];
const CARD_WIDTH = 248;
const BETWEEN_CARDS = 5;

export const legacyIcon = (icon: string) => ResourceMgr.getIconUrl("legacy", icon);

export class LegacyItemCtrl extends CellCtrl<LegacyItemView> {
  setData(id: number) {
    const { img_bg, img_icon, img_skill, lab_name, rich_desc } = this.view!;
    const row = DB.LegacyJson.get(id);
    if (!row) return;
    // Quality 1 gives the blue frame and 5 the red one. Any other number finds none, and the
    // background keeps the skin it has.
    const frame = FRAMES[row.quality - 1];
    if (frame) img_bg.skin = `${FOLDER}${frame}.png`;
    img_icon.skin = `${FOLDER}${row.typeIcon}.png`;
    img_skill.skin = legacyIcon(row.icon);
    lab_name.text = row.name;
    rich_desc.innerHTML = row.description;
  }
}

/** A legacy as a card. */
export class LegacyItemView extends LegacyItemUI {
  override control = new LegacyItemCtrl(this);
}

export class LegacyView extends LegacyUI {}

/** Offers the legacies whose ids it is opened with. One is taken, by the player or by chance when the time is up. */
@BaseUiCtrl.bindView(LegacyView, UICtrlEnum.LegacyCtrl)
export class LegacyCtrl extends BaseUiCtrl<LegacyView, "LegacyCtrl"> {
  private time?: CardClock = undefined;
  private isChosen = false;

  constructor() {
    super();
    for (const scene of ["Legacy", "LegacyItem", "HeroBuffItem"])
      this.addUrl(`resui/Interface/rezirevaro/${scene}.json`);
    this.addUrl("res/atlas/res/rezirevaro/legacy.atlas");
  }

  override create() {
    super.create();
    const { list_legacy: list, btn_buff } = this.view!;
    list.itemRender = LegacyItemView;
    list.selectEnable = true;
    list.renderHandler = (cell: LegacyItemView, i) => cell.control.setData(list.array[i]);
    list.selectHandler = (i) => this.take(i);
    // Any press on the view ends the countdown for good, so from then on time alone no longer
    // decides.
    this.view!.on("down", () => this.time?.stop());
    btn_buff.on("click", () => openScreen(UICtrlEnum.BuffTipInfoCtrl, E.get(Evt.GET_HERO_INFOS, this)));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { list_legacy: list, lab_countdown } = this.view!;
    // A flag left from an earlier display would make choose return at once, and nothing would be
    // sent.
    this.isChosen = false;
    const ids = this.params!;
    list.width = ids.length * CARD_WIDTH;
    list.array = ids;
    for (const [i, card] of (list.cells as LegacyItemView[]).entries()) {
      card.visible = false;
      // Cards start hidden and follow each other by five frames: with three cards, the delays are
      // 0, 5 and 10.
      clock.onceFrames(i * BETWEEN_CARDS, card, () => {
        card.visible = true;
        card.ani1.play();
      });
    }
    this.time = new CardClock(lab_countdown, () => this.leaveToChance());
    this.hear(Evt.CLOSE_LEGACY_CHOOSE_VIEW, this.leaveToChance);
  }

  private take(index: number) {
    const cid = this.view!.list_legacy.array[index];
    if (cid === undefined) return;
    (this.view!.list_legacy.cellAt(index) as LegacyItemView).img_select.visible = true;
    this.choose({ cid, heroUid: worldServices.handCtrl?.handlerActor?.typeID, autoChoose: false });
  }

  private leaveToChance() {
    this.choose({ autoChoose: true });
  }

  /**
   * The flag is set before the event goes out and the view closes. The removal that follows calls
   * leaveToChance again, which then stops here instead of sending a second answer.
   */
  private choose(choice: { cid?: number; heroUid?: number; autoChoose: boolean }) {
    if (this.isChosen) return;
    this.isChosen = true;
    E.eventParam(Evt.UPDATE_LEGACY_USE, this, choice);
    RV.UI.close(LegacyCtrl);
  }

  override onViewRemove() {
    this.time?.stop();
    super.onViewRemove();
    // Somebody else has closed it: the fight waits for an answer.
    this.leaveToChance();
  }
}
