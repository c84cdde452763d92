/*
 * Puts the picture of the wave's number on a banner and closes it after two seconds, without
 * holding the fight.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { WaveUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

const SHOW_MS = 2000;

export class WaveView extends WaveUI {}

/** Announces a wave of enemies. Opened with its number. */
@BaseUiCtrl.bindView(WaveView, UI.UICtrlEnum.WaveCtrl)
export class WaveCtrl extends BannerCtrl<WaveView, "WaveCtrl"> {
  constructor() {
    super("Interface/rezirevaro/Wave", false);
  }

  override onViewReady() {
    super.onViewReady();
    const { img_wave, img_bo } = this.view!;
    const wave = this.params?.[0];
    // Wave 3 takes img_3.png; without a number the picture of the layout stays.
    if (wave) img_wave.skin = `res/rezirevaro/img_${wave}.png`;
    // Follows the number's right edge: at x 40 and 30 wide, the next picture starts at 70.
    img_bo.x = img_wave.x + img_wave.width;
    clock.once(SHOW_MS, this.view!, () => RV.UI.close(WaveCtrl));
  }
}
