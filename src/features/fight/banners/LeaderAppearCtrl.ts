/*
 * Plays a warning animation once and closes the banner when it completes. The fight isn't held
 * meanwhile, so enemies and heroes go on behind it.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LeaderAppearUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

export class LeaderAppearView extends LeaderAppearUI {}

/** Warns of the leader of the enemies. */
@BaseUiCtrl.bindView(LeaderAppearView, UI.UICtrlEnum.LeaderAppearCtrl)
export class LeaderAppearCtrl extends BannerCtrl<LeaderAppearView> {
  constructor() {
    super("Interface/rezirevaro/LeaderAppear", false);
  }

  override onViewReady() {
    super.onViewReady();
    const { ani1 } = this.view!;
    // Registered before play, as closing depends on this one event.
    ani1.once("complete", () => RV.UI.close(LeaderAppearCtrl));
    ani1.play();
  }
}
