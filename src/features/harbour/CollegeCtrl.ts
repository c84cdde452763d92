/*
 * Loads the tower's two scenes and gives the screen its two ways out, one with the back animation
 * and one with the close animation.
 */
import { UI } from "../../common/names/UI.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { CollegeUI } from "../../ui/resui/Interface/college.ts";

export class CollegeView extends CollegeUI {}

/** A tower to be climbed floor by floor. Its floors are still empty. */
@BaseUiCtrl.bindView(CollegeView, UI.UICtrlEnum.CollegeCtrl)
export class CollegeCtrl extends BaseUiCtrl<CollegeView> {
  constructor() {
    super();
    for (const scene of ["College", "CollegeCell"]) this.addUrl(`resui/Interface/college/${scene}.json`);
  }

  /**
   * Listeners are put on after super.create, once the view is there to take them.
   */
  override create() {
    super.create();
    this.view!.btn_back.on("click", this.playUIBackAni, this);
    this.view!.btn_main.on("click", this.playUICloseAni, this);
  }
}
