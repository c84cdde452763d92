/*
 * Shows what a hero has gained above his head, after a level-up animation if the request asks for
 * one. The controller hands content to its view, which splits it into up to three lines, while
 * param carries the position, the height and the level-up flag. With a level-up ani1 plays first
 * and its end starts ani2; otherwise ani2 starts at once. The end of ani2 takes the view away.
 */
import { UI } from "../../common/names/UI.ts";
import { clock } from "../../engine/Clock.ts";
import type { Label } from "../../engine/controls/Label.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { TipHeroBaseAttrUI } from "../resui/Interface/tip.ts";
import { FloatingTipCtrl } from "./FloatingTipCtrl.ts";

const ABOVE_HEAD = 85;
const THIRD_LINE_Y = 55;

export class TipHeroBaseAttrView extends TipHeroBaseAttrUI {
  /** Gains of attack, defence and life, each ended by "|". Lines without a gain are left out. */
  setContent(content: string) {
    // "5||20|" gives "5", "", "20" and "": the second line is hidden and the third moves up into
    // its place.
    const gains = content.split("|");
    const boxes = [this.box_1, this.box_2, this.box_3];
    boxes.forEach((box, index) => {
      box.visible = !!gains[index];
      const value = box.childByName<Label>("lab_value")!;
      value.text = `+${gains[index]}`;
      box.width = value.x + value.width;
      box.centerX = 0;
    });
    this.box_3.y = this.box_2.visible ? THIRD_LINE_Y : this.box_2.y;
  }
}

/** What a hero has gained, over his head wherever he goes. */
@BaseUiCtrl.bindView(TipHeroBaseAttrView, UI.UICtrlEnum.TipHeroBaseAttrCtrl)
export class TipHeroBaseAttrCtrl extends FloatingTipCtrl<TipHeroBaseAttrView> {
  constructor() {
    super("TipHeroBaseAttr");
  }

  protected override setContent() {
    this.view!.setContent(this.content);
  }

  protected tweenEff() {
    const view = this.view!;
    const isLevelUp = this.param![3];
    view.anchorX = 0.5;
    view.anchorY = 1;
    view.box_levelup.visible = isLevelUp;
    view.box_text.visible = !isLevelUp;
    this.follow();
    clock.everyFrame(this, this.follow);
    this.popNextTip();
    if (!isLevelUp) return this.showGains();
    view.ani1.offAll().once("complete", this.showGains, this);
    view.ani1.play();
  }

  private showGains() {
    const view = this.view!;
    view.box_levelup.visible = false;
    view.box_text.visible = true;
    view.ani2.offAll().once("complete", () => view.removeFromParent());
    view.ani2.play();
  }

  override onViewRemove() {
    // Stopped before the base class puts the controller back into its pool. That step also ends
    // follow, by clearing the clock.
    for (const movement of [this.view!.ani1, this.view!.ani2]) movement.stop();
    super.onViewRemove();
  }

  private follow() {
    // The position is read anew in each frame, so the tip moves with the object that was handed
    // in. With y 400 and height 150 the lower edge lies at 400 - 150 + 85 = 335.
    const [position, , height] = this.param!;
    this.view!.pos(position.x, position.y - height + ABOVE_HEAD);
  }
}
