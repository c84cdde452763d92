import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Lang } from "../../../config/DB.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import { clock } from "../../../engine/Clock.ts";
import { ease } from "../../../engine/ease.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const digits = (step: number) => `res/rezirevaro/combat/hit_text${step + 1}.png`;

/** Blows in a row: their number, the bar that runs out, and what the heroes gain by it. */
export class ComboCounter {
  /** What each hero has of the bonus, so that just this is taken back. */
  private readonly bonus = new Map<Unit, number>();
  private shownBonus = 0;
  /** Milliseconds until the combo lapses. */
  private left = 0;

  constructor(
    private readonly view: CombatUI,
    private readonly heroes: () => readonly Unit[],
  ) {}

  private get milestones(): [count: number, bonus: number][] {
    const steps = Object.entries(GG.Setting.ACTOR_COMBO_RAGE_RECOVER);
    return steps.map(([count, bonus]): [number, number] => [Number(count), bonus]).sort(([a], [b]) => a - b);
  }

  show(count: number) {
    // A combo that has lapsed pays until the next one begins.
    if (!(count > 0)) return;
    this.setBonus(this.milestones.findLast(([least]) => count >= least)?.[1] ?? 0);
    const { img_comboCount, lab_comboCount } = this.view;
    const step = this.milestones.findIndex(([least]) => least === count);
    if (step >= 0) lab_comboCount.skin = digits(step + 1);
    lab_comboCount.value = String(count);
    img_comboCount.visible = true;
    this.pulse(step >= 0);
    this.left = GG.Setting.CLEAR_COMBO_TIME * 1000;
    clock.everyFrame(this, this.drain);
  }

  /** The number jumps at each blow, the whole counter at a milestone. */
  private pulse(isMilestone: boolean) {
    const { img_comboCount, lab_comboCount } = this.view;
    const { Setting } = GG;
    const [image, text] = [Setting.COMBO_COUNT_IMAGE_SCALE_MIN, Setting.COMBO_COUNT_TEXT_SCALE_MIN];
    for (const [node, rest] of [[img_comboCount, image] as const, [lab_comboCount, text] as const]) {
      stopTweens(node);
      node.scale.set(rest);
    }
    const [node, rest, most, up, down] = isMilestone
      ? [
          img_comboCount,
          image,
          Setting.COMBO_COUNT_IMAGE_SCALE_MAX,
          Setting.COMBO_COUNT_IMAGE_TIME_1,
          Setting.COMBO_COUNT_IMAGE_TIME_2,
        ]
      : [
          lab_comboCount,
          text,
          Setting.COMBO_COUNT_TEXT_SCALE_MAX,
          Setting.COMBO_COUNT_TEXT_TIME_1,
          Setting.COMBO_COUNT_TEXT_TIME_2,
        ];
    tween(node, { scaleX: most, scaleY: most }, up, {
      ease: ease.circIn,
      done: () => void tween(node, { scaleX: rest, scaleY: rest }, down, { ease: ease.circIn }),
    });
  }

  private drain() {
    this.left -= clock.delta;
    const { sp_mask, img_combat } = this.view;
    sp_mask.scaleX = Math.max(0, this.left / (GG.Setting.CLEAR_COMBO_TIME * 1000));
    img_combat.visible = this.left > 0;
    if (this.left <= 0) this.hide();
  }

  private hide() {
    this.view.img_comboCount.visible = false;
    this.view.lab_comboCount.skin = digits(0);
    clock.clearAll(this);
  }

  /** Heroes win energy faster while the combo is long. */
  private setBonus(bonus: number) {
    for (const unit of this.heroes()) {
      const change = bonus - (this.bonus.get(unit) ?? 0);
      if (change) unit.stat.mod(StatType.NATK_MANA_RECOVER, StatModType.TotalPct, change);
      this.bonus.set(unit, bonus);
    }
    const gain = (bonus - this.shownBonus) / 100;
    this.shownBonus = bonus;
    if (gain > 0) E.eventParam(Evt.TIP_NOTICE, this, Lang("actor_recover_rage_up_notice", String(gain)));
  }

  /** Another world: its heroes have nothing of the bonus yet. */
  reset() {
    this.bonus.clear();
    this.shownBonus = 0;
    this.hide();
  }
}
