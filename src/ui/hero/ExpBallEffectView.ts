import { CellCtrl } from "../CellCtrl.ts";
import { ExpBallEffUI } from "../resui/Interface/exp.ts";

export class ExpBallEffectCtrl extends CellCtrl<ExpBallEffectView> {
  /** `share` of the ball, which holds no more than all of it. */
  setWaterHeight(share: number) {
    const { img_water, img_ball } = this.view!;
    img_water.y = img_ball.height * (1 - Math.min(1, share));
  }

  setScale(factor: number) {
    this.view!.scale.set(factor);
  }
}

/** A glass ball with water, for how much of the heroes' experience is stored. */
export class ExpBallEffectView extends ExpBallEffUI {
  override control = new ExpBallEffectCtrl(this);
}
