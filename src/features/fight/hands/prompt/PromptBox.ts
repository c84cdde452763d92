import { GG } from "../../../../common/GameGlobal.ts";
import { InteractiveTypeEm, playAnimType } from "../../../../common/names/Rezirevaro.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import type { SwipePad } from "../layouts/SwipePad.ts";
import type { Offer } from "./HandMapObjTriggerMgr.ts";
import { Interactive_UIView } from "./Interactive_UIView.ts";

/** Place of the one button for what stands next to the hero. */
export class PromptBox {
  private offer?: Offer;
  private sign?: Interactive_UIView;
  /** The finger has come down, and nothing has begun yet. */
  private isResting = false;

  constructor(
    private readonly box: Node,
    private readonly pad: SwipePad,
  ) {
    box.mouseThrough = false;
    box.mouseEnabled = false;
    this.show();
    box.on("down", this.pressed, this);
    box.on("out", this.left, this);
    box.on("up", this.released, this);
  }

  private get prompts() {
    return HandCtrlMgr.inst.handMapObjTriggerMgr;
  }

  /** Each frame. Answers whether the button is there. */
  update(): boolean {
    const { offer } = this.prompts;
    if (offer !== this.offer) this.show(offer);
    return offer !== undefined;
  }

  private show(offer?: Offer) {
    const { box, offer: before } = this;
    this.offer = offer;
    box.mouseEnabled = !!offer;
    const key = box.childByName("lab_key");
    if (key) key.alpha = offer ? 1 : 0;
    clock.clearAll(this);
    if (offer) {
      if (!this.sign?.parent) this.sign = box.addChild(new Interactive_UIView());
      this.sign.control.setData(offer.look, playAnimType.show);
    } else if (before) this.sign?.control.setData(before.look, playAnimType.hide);
  }

  /**
   * What can be held begins once the finger rests on it. All else happens when the finger lifts soon, so that a swipe may
   * begin here.
   */
  private pressed(touch: Touch) {
    if (this.offer?.look === InteractiveTypeEm.interactive) {
      this.isResting = true;
      clock.once(GG.Setting.HANDCTRL_BTN_DOWN_TRIGGER_DELAY, this, this.press);
      return;
    }
    const until = clock.realTime + GG.Setting.HANDCTRL_BTN_UP_TRIGGER_DELAY;
    this.pad.follow(touch, () => {
      if (clock.realTime <= until) {
        this.press();
        this.prompts.release();
      }
      return true;
    });
  }

  private press() {
    this.isResting = false;
    this.prompts.press();
  }

  /** A touchpad's tap is over before the finger could rest. */
  private released({ isLost }: Touch) {
    if (this.isResting && !isLost) this.press();
    this.left();
  }

  private left() {
    clock.clearAll(this);
    this.isResting = false;
    if (this.offer?.look === InteractiveTypeEm.interactive) this.prompts.release();
  }

  destroy() {
    clock.clearAll(this);
    this.prompts.release();
  }
}
