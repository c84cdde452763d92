/*
 * Hosts the pages of the adventure log, one for each tab, inside a common frame. Choosing a tab
 * closes the page that is open and opens the one that PAGES names, in the frame's container. The
 * field page remembers which one that is, so that it can be closed on the next choice or when the
 * log itself goes away. PAGES, DOTS and the item names in the scene all go by the same tab
 * numbers.
 */
import { E } from "../../../../common/E.ts";
import { FunOpen } from "../../../../common/names/FunOpen.ts";
import { ExperiencedTabEm } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { isNum } from "../../../../common/StringUtil.ts";
import type { Node } from "../../../../engine/Node.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { RedEm } from "../../../../ui/red/RedEm.ts";
import type { RedHits } from "../../../../ui/red/RedHits.ts";
import { ExperiencedUI } from "../../../../ui/resui/Interface/guide.ts";

const { UICtrlEnum } = UI;

const PAGES: Record<ExperiencedTabEm, string> = {
  [ExperiencedTabEm.DailyTask]: UICtrlEnum.ExperiencedDailyCtrl,
  [ExperiencedTabEm.AchieveTask]: UICtrlEnum.ExperiencedAchievesCtrl,
  [ExperiencedTabEm.NoviceTask]: UICtrlEnum.ExperiencedNoviceTaskCtrl,
  [ExperiencedTabEm.HeroTask]: UICtrlEnum.ExperiencedHeroTaskCtrl,
  [ExperiencedTabEm.AdventureTask]: UICtrlEnum.ExperiencedAdventureCtrl,
  [ExperiencedTabEm.CarrierHomeTask]: UICtrlEnum.ExperiencedCarrierHomeCtrl,
};

const DOTS: Record<ExperiencedTabEm, number> = {
  [ExperiencedTabEm.DailyTask]: RedEm.task_Daily,
  [ExperiencedTabEm.AchieveTask]: RedEm.task_Achieve,
  [ExperiencedTabEm.NoviceTask]: RedEm.task_Novice,
  [ExperiencedTabEm.HeroTask]: RedEm.task_Hero,
  [ExperiencedTabEm.AdventureTask]: RedEm.task_Adventure,
  [ExperiencedTabEm.CarrierHomeTask]: RedEm.task_CarrierHome,
};

/** The home ship, whose tasks nobody has before it. */
const HOME_SHIP = 45;

export class ExperiencedMainView extends ExperiencedUI {}

/** The adventure log: one page for each kind of quests and tasks. It may be opened with the number of a page. */
@BaseUiCtrl.bindView(ExperiencedMainView, UICtrlEnum.ExperiencedMainCtrl)
export class ExperiencedMainCtrl extends BaseUiCtrl<ExperiencedMainView, "ExperiencedMainCtrl"> {
  /**
   * Id of the page now open in the container, or undefined when there is none.
   */
  private page?: string = undefined;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/guide/Experienced.json");
    this.addUrl("res/atlas/res/experienced.atlas");
  }

  override create() {
    super.create();
    const { btn_back, btn_home } = this.view!;
    btn_back.on("click", () => RV.UI.close(ExperiencedMainCtrl));
    btn_home.on("click", () => this.playUICloseAni());
  }

  override onViewReady() {
    super.onViewReady();
    const { tab_func } = this.view!;
    // Object.entries gives the tab numbers as strings, which is all that the names item0, item1
    // and so on need.
    for (const [tab, dot] of Object.entries(DOTS)) {
      tab_func.childByName(`item${tab}`)?.childByName<RedHits>("sp_redPoint")?.changeStateByEm(dot);
    }
    const homeTasks = tab_func.childByName<Node>(`item${ExperiencedTabEm.CarrierHomeTask}`);
    // Only a plain true shows the tab, so it stays hidden when the event brings back nothing.
    if (homeTasks) homeTasks.visible = E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, this, [HOME_SHIP]) === true;
    const [asked] = this.params ?? [];
    const tab = isNum(asked) ? asked : ExperiencedTabEm.DailyTask;
    // Setting the index calls the handler if there is one. Taking it off first and calling it by
    // hand below opens the page exactly once, even when the index was already the wanted one.
    tab_func.selectHandler = undefined;
    tab_func.selectedIndex = tab;
    tab_func.selectHandler = (index: number) => this.onTabSelectHandler(index);
    this.onTabSelectHandler(tab);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.CLOSE_GUIDEMAIN_UI, () => this.playUICloseAni());
  }

  private onTabSelectHandler(tab: ExperiencedTabEm) {
    // The old page must be closed before the field is overwritten, as its id is kept nowhere else.
    this.removeAllView();
    this.page = PAGES[tab];
    if (this.page) RV.UI.open(this.page, this.view!.box_uiContainer);
  }

  private removeAllView() {
    if (this.page) RV.UI.close(this.page);
    this.page = undefined;
  }

  override onViewRemove() {
    // Pages are opened as screens of their own, so the log has to close its page itself.
    this.removeAllView();
    super.onViewRemove();
  }
}
