import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { ResourceMgr as RES } from "../../common/ResourceMgr.ts";
import { getInBattleHeroUnit } from "./heroes.ts";
import { playOverHero } from "./playOverHero.ts";
import { heroServices } from "./services.ts";

/** Brings the fallen heroes of a fight back after a count-down. */
export class Resurgence {
  /** Under the player's hands before the count-down, and after it again. */
  private controlled?: number;

  begin() {
    this.controlled = heroServices.world?.()?.fight?.focusHero?.typeID;
    E.off(Rezirevaro.Evt.TIME_COUNT_COMPLETE, this, this.reviveAll);
    E.once(Rezirevaro.Evt.TIME_COUNT_COMPLETE, this, this.reviveAll);
    E.event(Rezirevaro.Evt.SHOW_COUNT_DOWN, this);
  }

  /** One after another, as their effects are loaded. */
  async reviveAll() {
    E.off(Rezirevaro.Evt.TIME_COUNT_COMPLETE, this, this.reviveAll);
    const world = heroServices.world?.();
    for (const unit of getInBattleHeroUnit(true)) {
      if (!unit.isDead()) continue;
      unit.data?.skeleton?.play("idle", true);
      unit.resurgenceUnit();
      const body = unit.data?.skeletonBody;
      if (world && body) await playOverHero(world, body, RES.RES_ROLE_LVUP_URL);
    }
    if (this.controlled !== undefined) heroServices.controlHero?.(this.controlled);
    heroServices.resumeFight?.();
  }
}
