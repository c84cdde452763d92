/*
 * Hosts a single RankItemView and fills it with the selected hero. The selection travels as an
 * event: onViewReady sends the slot of the hero that the screen was opened with, and show
 * refreshes the page for that slot and for later ones. The back and home buttons send the closing
 * event too, so the screen shuts in one place.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { isNum } from "../../../common/StringUtil.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { RankMainUI } from "../../../ui/resui/Interface/rankup.ts";
import { heroOf } from "../heroes.ts";
import { RankItemView } from "./RankItemView.ts";

export class RankMainView extends RankMainUI {}

/** Where heroes rise to their next rank. Opened with the uid of one. */
@BaseUiCtrl.bindView(RankMainView, UI.UICtrlEnum.RankMainCtrl)
export class RankMainCtrl extends BaseUiCtrl<RankMainView, "RankMainCtrl"> {
  private page!: RankItemView;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    for (const scene of ["RankMain", "RankItem", "RankTaskItem"]) this.addUrl(`resui/Interface/rankup/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const leave = () => E.event(UI.Evt.CLOSE_RANK_UI, this);
    view.btn_back.on("click", leave);
    view.btn_home.on("click", leave);
    this.page = view.panel_content.addChild(new RankItemView());
  }

  override onViewAdd() {
    super.onViewAdd();
    // Has to be listening by the time onViewReady sends the first selection, or the page would
    // stay unfilled.
    this.hear(Evt.UI_HEROSELECT_INDEX, this.show);
    this.hear(UI.Evt.CLOSE_RANK_UI, () => RV.UI.close(RankMainCtrl));
  }

  override onViewReady() {
    super.onViewReady();
    // Slots count from 0 and uids from 1: uid 2 is sent as slot 1, and show adds the 1 again.
    // Without a number the first hero is taken.
    const uid = this.params?.[0];
    // The strips of this screen and of those below follow.
    E.event(Evt.UI_HEROSELECT_INDEX, this, [isNum(uid) ? uid - 1 : 0]);
  }

  private show(slot: number) {
    const hero = heroOf(slot + 1);
    if (hero) this.page.control.refreshView(hero);
  }
}
