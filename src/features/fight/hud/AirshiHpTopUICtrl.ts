/*
 * Shows the summed health of the heroes in this battle as one bar, with a second bar trailing
 * behind it. `begin` fixes the full amount and sets both bars at once; `follow` then measures what
 * is left against that amount after hits and deaths. `begin` runs on display and again when the
 * event says the heroes are no longer down.
 */
import { UnitProperty } from "../../../battle/battleTypes.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ease } from "../../../engine/ease.ts";
import { tween } from "../../../engine/Tween.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { airshipHpTopUIUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";

const TRAIL_MS = 500;

export class AirshiHpTopUIView extends airshipHpTopUIUI {}

/** The health of the whole team against a boss. */
@BaseUiCtrl.bindView(AirshiHpTopUIView, UI.UICtrlEnum.AirshiHpTopUICtrl)
export class AirshiHpTopUICtrl extends BaseUiCtrl<AirshiHpTopUIView> {
  /**
   * Full health of the team as of the last `begin`; 0 means there was none to measure.
   */
  private most = 0;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/rezirevaro/airshipHpTopUI.json");
    for (const atlas of ["HPTopBarImage", "common"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(Rezirevaro.Evt.UPDATE_TOPBAR_ATTR_SHOW, (actor, property) => {
      if (property === UnitProperty.Health && actor.type === ActorType.Hero) this.follow();
    });
    this.hear(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor) => actor.type === ActorType.Hero && this.follow());
    this.hear(Evt.WORLD_BOSS_UI_TIP, (side, isDown) => {
      if (side === ActorType.Hero && !isDown) this.begin();
    });
    this.begin();
  }

  private get powers() {
    // Heroes in the world who do not fight in this battle are left out.
    const uids = current.world?.mode?.battleShared?.battleHeroUids ?? [];
    const heroes = (current.world?.actors ?? []).filter(
      ({ type, typeID }) => type === ActorType.Hero && uids.includes(typeID),
    );
    // An actor without a battle unit adds nothing to the sums.
    return heroes.flatMap((actor) => actor.getComp(BattleUnitSlot)?.unit?.power ?? []);
  }

  /**
   * 500 left of 2000 gives 0.25. Callers must first make sure that `most` is above 0.
   */
  private get share(): number {
    const left = this.powers.reduce((sum, power) => sum + power.get(PowerType.HEALTH), 0);
    return Math.min(1, Math.max(0, left) / this.most);
  }

  /** The team stands here anew. */
  private begin() {
    // Not measured again in `follow`: a hero who vanishes from the world lowers what is left, but
    // not the whole.
    this.most = this.powers.reduce((sum, power) => sum + power.max(PowerType.HEALTH), 0);
    if (this.most > 0) this.view!.hpbar.scaleX = this.view!.bufferhpbar.scaleX = this.share;
  }

  private follow() {
    if (this.most <= 0) return;
    const { hpbar, bufferhpbar } = this.view!;
    hpbar.scaleX = this.share;
    // The front bar jumps and this one glides after it; `replace` lets a new hit take over from
    // the running glide.
    tween(bufferhpbar, { scaleX: hpbar.scaleX }, TRAIL_MS, { ease: ease.circInOut, replace: true });
  }
}
