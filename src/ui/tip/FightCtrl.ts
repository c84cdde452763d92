/*
 * Shows a fight score rolling from its old to its new value, then the size of the change, and
 * fades the whole away. The notice event starts it: onShow() stores both scores and opens the
 * view, and onViewReady() reads them and starts the roll, the light and the timer for the fade.
 * onViewRemove() stops the roll and the timer.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { stage } from "../../engine/Stage.ts";
import type { Tween } from "../../engine/Tween.ts";
import { tween } from "../../engine/Tween.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import type { Routine } from "../Routines.ts";
import { FightUI } from "../resui/Common.ts";
import { rollNumber } from "../rollNumber.ts";

const Y = 140;
const ROLL_MS = 300;
const STAY_MS = 1000;
const FADE_MS = 800;
const FADE_WAY = 100;
/** Between the score and its change. */
const GAP = 16;

export class FightView extends FightUI {}

/** Shows how a fight score rises or falls. A new change takes the place of the one on show. */
@BaseUiCtrl.bindView(FightView, UI.UICtrlEnum.FightCtrl)
export class FightCtrl extends BaseUiCtrl<FightView> {
  /**
   * Filled before the view is opened, because onViewReady() takes the scores from here.
   */
  private before = 0;
  private after = 0;
  private rolling?: Tween;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Common/Fight.json");
    E.on(Evt.UI_FIGHT_TIP, this, this.onShow);
  }

  private onShow(before?: number, after?: number) {
    // Missing scores count as 0 and fractions are cut off, so 10.2 to 10.9 is no change and shows
    // nothing.
    const [from, to] = [Math.trunc(before ?? 0), Math.trunc(after ?? 0)];
    if (from === to) return;
    // Closes the one on show before its scores are overwritten.
    RV.UI.close(FightCtrl);
    this.before = from;
    this.after = to;
    RV.UI.open(FightCtrl, stage);
  }

  override onViewReady() {
    super.onViewReady();
    const { before, after } = this;
    const view = this.view!;
    const isRise = after > before;
    const gain = isRise ? view.fontClip_addFight : view.fontClip_delFight;
    view.pos((stage.width - view.width) / 2, Y);
    // Both stay hidden until the roll ends, then the one that fits appears.
    view.box_addFight.visible = view.box_delFight.visible = false;
    view.fontClip_totalFight.value = before;
    gain.value = Math.abs(after - before);
    this.rolling = rollNumber(
      before,
      after,
      ROLL_MS,
      (score) => {
        view.fontClip_totalFight.value = score;
      },
      () => {
        const box = isRise ? view.box_addFight : view.box_delFight;
        // Placed only now, since the width of the total depends on its final digits.
        box.x = view.fontClip_totalFight.x + view.fontClip_totalFight.width + GAP;
        box.visible = true;
      },
    );
    this.co(this.shine(isRise));
    // Counted from the start of the roll: the change stands for about 700 ms before the fade,
    // which takes another 800.
    clock.once(STAY_MS, this, this.fade);
  }

  /** The light behind the numbers. They show without it where it can't be had. */
  private *shine(isRise: boolean): Routine {
    const name = isRise ? "UI_zhanlitisheng" : "UI_zhanlixiajiang";
    const template = yield ResourceMgr.loadSpine(`${ResourceMgr.RES_UI_PATH}${name}.sk`);
    const light = template.build();
    this.view!.img_spContainer.addChild(light).pos(200, 50);
    light.play(0, true);
  }

  private fade() {
    // A rise drifts from 140 to 40, a fall from 140 to 240.
    const way = this.after > this.before ? -FADE_WAY : FADE_WAY;
    tween(this.view!, { alpha: 0, y: Y + way }, FADE_MS, { done: () => RV.UI.close(FightCtrl) });
  }

  override onViewRemove() {
    super.onViewRemove();
    // Otherwise the timer would call fade() when the view is gone, or too early for the next
    // change.
    clock.clear(this, this.fade);
    this.rolling?.stop();
  }
}
