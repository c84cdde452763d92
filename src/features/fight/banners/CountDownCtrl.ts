/*
 * Plays the countdown animation once and closes when it completes. The fight is held from the
 * moment the view is added until it is removed.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CountDownUI } from "../../../ui/resui/Common.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

export class CountDownView extends CountDownUI {}

/** Three, two, one. */
@BaseUiCtrl.bindView(CountDownView, UI.UICtrlEnum.CountDownCtrl)
export class CountDownCtrl extends BannerCtrl<CountDownView> {
  constructor() {
    super("Common/CountDown", true);
  }

  override onViewReady() {
    super.onViewReady();
    const { ani_countDown } = this.view!;
    // Listens before playing, so that the end can't be missed.
    ani_countDown.once("complete", () => RV.UI.close(CountDownCtrl));
    ani_countDown.play();
  }
}
