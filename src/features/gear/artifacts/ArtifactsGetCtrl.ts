/*
 * Starts two skeleton effects as soon as the view is ready, and leaves on a click anywhere on the
 * view. The event that switches the weapon hangs on the removal of the view and not on the click,
 * so it doesn't depend on how the screen came to close.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ArtifactsGetUI } from "../../../ui/resui/Interface/artifacts.ts";
import { MomentCtrl } from "../../rewards/MomentCtrl.ts";

export class ArtifactsGetView extends ArtifactsGetUI {}

/** Presents the weapon that the hero has found. He takes it up when the screen closes. */
@BaseUiCtrl.bindView(ArtifactsGetView, UI.UICtrlEnum.ArtifactsGetCtrl)
export class ArtifactsGetCtrl extends MomentCtrl<ArtifactsGetView> {
  constructor() {
    super("artifacts/ArtifactsGet", true);
  }

  override create() {
    super.create();
    this.view!.on("click", this.leave, this);
  }

  override onViewReady() {
    super.onViewReady();
    const { img_weaponFireEffCon, img_hero } = this.view!;
    this.playEffect(img_weaponFireEffCon, `${ResourceMgr.RES_UI_PATH}shenqi.sk`, 0, 0, true);
    this.playEffect(img_hero, `${ResourceMgr.RES_UI_PATH}zhujue_1.sk`, 0, 0, true);
  }

  override onViewRemove() {
    // Goes out before the base class does its own part of the removal.
    E.event(Rezirevaro.Evt.DROP_SWITCH_MAIN_WEAPON, this);
    super.onViewRemove();
  }
}
