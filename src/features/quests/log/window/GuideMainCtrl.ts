/*
 * Hosts three pages behind tabs and shows how far the experience points reach towards the next
 * reward. One page at a time is open inside box_uiContainer, and its name is remembered so that it
 * can be closed on a change of tab or together with the window. The points are read afresh on
 * opening and on GUIDE_UPDATE_GUIDE_STATE, while CLOSE_GUIDEMAIN_UI lets a page close the whole
 * window.
 */
import { ExperiencedTabEm, Guide } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { isNum } from "../../../../common/StringUtil.ts";
import { DBC } from "../../../../config/DBC.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../../ui/openScreen.ts";
import { GuideMainUI } from "../../../../ui/resui/Interface/guide.ts";
import { guide } from "../records.ts";
import { getCurExperPointLv } from "../track.ts";
import { light } from "./lamps.ts";

const { UICtrlEnum } = UI;
/**
 * Pages and titles belong together by the index of the tab: tab 1 opens GuideRewardCtrl under
 * txt_0006.
 */
const PAGES = [UICtrlEnum.GuideTaskCtrl, UICtrlEnum.GuideRewardCtrl, UICtrlEnum.FunctionOpenCtrl];
const TITLES = ["txt_0000", "txt_0006", "txt_0012"];
const LAMP = 64;
const GAP = 16;

export class GuideMainView extends GuideMainUI {}

/** What comes next: the main quest, the gifts of the experience track, the functions that will open. */
@BaseUiCtrl.bindView(GuideMainView, UICtrlEnum.GuideMainCtrl)
export class GuideMainCtrl extends BaseUiCtrl<GuideMainView, "GuideMainCtrl"> {
  private page?: string = undefined;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/guide/GuideMain.json");
    this.addUrl("res/atlas/res/guide.atlas");
  }

  override create() {
    super.create();
    const { btn_back, btn_home, btn_icon } = this.view!;
    btn_back.on("click", () => RV.UI.close(GuideMainCtrl));
    btn_home.on("click", () => this.playUICloseAni());
    btn_icon.on("click", () => openScreen(UICtrlEnum.ExperiencedMainCtrl, [ExperiencedTabEm.AdventureTask]));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.CLOSE_GUIDEMAIN_UI, () => this.playUICloseAni());
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this.showPoints);
  }

  override onViewReady() {
    super.onViewReady();
    const { tab_func } = this.view!;
    const [asked] = this.params ?? [];
    const tab = isNum(asked) ? asked : 0;
    // The handler is off while the index is set, so that the page is opened once, by the call
    // below, even if the index doesn't change.
    tab_func.selectHandler = undefined;
    tab_func.selectedIndex = tab;
    tab_func.selectHandler = (index: number) => this.choose(index);
    this.choose(tab);
    this.showPoints();
  }

  private choose(tab: number) {
    if (this.page) RV.UI.close(this.page);
    this.page = PAGES[tab];
    this.view!.img_title.skin = `res/guide/${TITLES[tab]}.png`;
    if (this.page) RV.UI.open(this.page, this.view!.box_uiContainer);
  }

  /** Of the experience track, up to its next gift. */
  private showPoints() {
    const { lab_curCount, lab_totalCount, list_light } = this.view!;
    const { experiencePoint: count } = guide();
    // Past the last stage there is no row, and the count stands for the total: 130 reads 130/130.
    // With a row at 100 the same count is capped to 100/100.
    const total = DBC.experiencePoints.get(getCurExperPointLv())?.experiencePoint ?? count;
    lab_curCount.text = `${Math.min(count, total)}`;
    lab_totalCount.text = `/${total}`;
    light(list_light, count, total, LAMP, GAP);
  }

  /**
   * The page was opened under its own name, so it is closed by that name here.
   */
  override onViewRemove() {
    if (this.page) RV.UI.close(this.page);
    this.page = undefined;
    super.onViewRemove();
  }
}
