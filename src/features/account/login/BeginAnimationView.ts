/*
 * Plays the opening animation over a background as large as the stage, from the first display
 * until it completes or is skipped.
 */
import { UI } from "../../../common/names/UI.ts";
import { stage } from "../../../engine/Stage.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BeginAnimationUI } from "../../../ui/resui/root.ts";

class BeginAnimationCtrl extends BaseUiCtrl {
  override uienum = UI.MainEm.NONE;
}

/** The opening cartoon. It ends by itself or when the player skips it, and then runs `onEnd` once. */
export class BeginAnimationView extends BeginAnimationUI {
  onEnd?: () => void;

  constructor() {
    super();
    this.control = new BeginAnimationCtrl();
    this.centerX = this.centerY = 0;
    this.once("display", this.begin, this);
  }

  private begin() {
    this.lab_bg.size(stage.width, stage.height);
    // Centres the background on the view: with a view 1000 wide and a stage 1400 wide, x is -200.
    this.lab_bg.pos((this.width - stage.width) / 2, (this.height - stage.height) / 2);
    this.ani1.play();
    this.ani1.on("complete", this.end, this);
    this.btn_skip.on("click", this.end, this);
  }

  /**
   * Both listeners go before the animation is stopped, so neither a late "complete" nor a second
   * press can run onEnd again.
   */
  private end() {
    this.ani1.off("complete", this.end, this);
    this.btn_skip.off("click", this.end, this);
    this.ani1.stop();
    this.onEnd?.();
  }
}
