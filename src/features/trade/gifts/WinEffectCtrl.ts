/*
 * Places a banner, plays its entry once and then either loops a second animation or closes the
 * screen, depending on the kind. Fireworks start from a timer while the entry is running.
 */
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { clock } from "../../../engine/Clock.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { WinEffectUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const { BattleWin, SpecialSettlement, HangUpSettlement, BossDead } = UiIndex.WinEffectEm;

const WORDS: Record<number, string> = {
  [BattleWin]: "win",
  [SpecialSettlement]: "special",
  [HangUpSettlement]: "hangUp",
  [BossDead]: "win",
};

/** 20 frames after the entry has begun. */
const FIREWORKS_MS = 333;

export class WinEffectView extends WinEffectUI {}

/** A banner over a result. Opened with its place, its word and its size. */
@BaseUiCtrl.bindView(WinEffectView, UI.UICtrlEnum.WinEffectCtrl)
export class WinEffectCtrl extends BaseUiCtrl<WinEffectView, "WinEffectCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/rezirevaro/WinEffect.json");
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    const [x, y, kind, scale] = this.params ?? [];
    // An argument that is left out, or a scale or kind of 0, keeps what the scene has set.
    if (this.params) view.img_victory.pos(x ?? 0, y ?? 0);
    if (scale) view.img_victory.scale.set(scale);
    if (kind) view.img_result.skin = `res/bag/${WORDS[kind]}.png`;
    // Attached before the entry is played, so its end can't be missed. After a boss's death the
    // banner closes itself; other kinds stay until somebody closes them.
    view.in.once("complete", () => {
      if (kind === BossDead) RV.UI.close(WinEffectCtrl);
      else view.Victorycycle.play(0, true);
    });
    view.in.play(0, false);
    clock.once(FIREWORKS_MS, this, () =>
      this.playEffect(view.img_skContianer, resPaths.RES_VICTORY_FIREWORKS_URL, 0, 0, false, 1),
    );
  }

  override onViewRemove() {
    // Closing within the first 333 ms must also cancel the fireworks, which would otherwise start
    // on a removed view.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
