import { ExpBallEffUI } from "../resui/Interface/exp.ts";

/** A glass ball with water, for how much of the heroes' experience is stored. */
export class ExpBallEffectView extends ExpBallEffUI {
  /** `share` of the ball, of which it holds no more than all. */
  setWaterHeight(share: number) {
    this.img_water.y = this.img_ball.height * (1 - Math.min(1, share));
  }
}
