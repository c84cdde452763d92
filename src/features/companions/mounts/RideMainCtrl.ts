/*
 * Holds four mount pages behind a tab bar and shows one at a time. The starting tab comes from the
 * params, and both it and later clicks go through onClickTab, which closes all pages before it
 * opens the new one in box_uiContainer.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { isNum } from "../../../common/StringUtil.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { RideMainUI } from "../../../ui/resui/Interface/ride.ts";

const { UICtrlEnum } = UI;

/** By tab. */
const PAGES = [UICtrlEnum.RideInfoCtrl, UICtrlEnum.RideStarCtrl, UICtrlEnum.RideMasterCtrl, UICtrlEnum.RideSkinCtrl];

export class RideMainView extends RideMainUI {}

/** Everything about mounts, page by page. Opened with a tab, or none. */
@BaseUiCtrl.bindView(RideMainView, UICtrlEnum.RideMainCtrl)
export class RideMainCtrl extends BaseUiCtrl<RideMainView, "RideMainCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/ride/RideMain.json");
    this.addUrl("resui/Interface/ride/RideHead.json");
  }

  override create() {
    super.create();
    this.view!.btn_home.on("click", () => RV.UI.close(RideMainCtrl));
  }

  override onViewReady() {
    super.onViewReady();
    const { tab_func } = this.view!;
    const tab = this.params?.[0];
    // Without a handler, setting the index cannot open a page. The direct call below then opens it
    // once, even if the index has not changed.
    tab_func.selectHandler = undefined;
    // Anything but a valid index falls back to the first page: 2 opens RideMasterCtrl, 7 or no tab
    // opens RideInfoCtrl.
    tab_func.selectedIndex = isNum(tab) && PAGES[tab] ? tab : 0;
    tab_func.selectHandler = (index) => this.onClickTab(index);
    this.onClickTab(tab_func.selectedIndex);
  }

  private onClickTab(index: number) {
    const page = PAGES[index];
    if (!page) return;
    this.closePages();
    for (const tab of PAGES.keys()) this.view!.node(`img_title${tab + 1}`)!.visible = tab === index;
    RV.UI.open(page, this.view!.box_uiContainer);
  }

  private closePages() {
    for (const page of PAGES) RV.UI.close(page);
  }

  override onViewRemove() {
    this.closePages();
    super.onViewRemove();
  }
}
