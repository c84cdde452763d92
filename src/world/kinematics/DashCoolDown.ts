/*
 * Decides whether a dash may start and notes it in the same call: `canDash` and
 * `canAutoBattkeDash` store the time once the cool-down has run out, so a yes uses the dash up.
 * `isReady` only looks.
 */
import type { Unit } from "../../battle/unit/Unit.ts";
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { now } from "../../model/util/TimeUtil.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { BattleUnitSlot } from "../actor/slots.ts";

/** When an actor may dash again. Dashes by hand and by the automatic fight each have their own cool-down. */
export class DashCoolDown {
  lastDashTime = 0;
  lastDashTime_autoBattle = 0;

  constructor(private readonly actor: MovingActor) {}

  private get unit(): Unit | undefined {
    return this.actor.getComp(BattleUnitSlot)?.unit;
  }

  canDash(): boolean {
    // The battle unit's stat comes before the hero's own property. With neither, the dash is
    // allowed and no time is stored.
    const coolDown = this.unit?.stat.get(StatType.DASH_CD) ?? this.hero?.getPropertys()[StatType.DASH_CD];
    if (coolDown === undefined) return true;
    const time = now();
    if (time - this.lastDashTime < coolDown) return false;
    this.lastDashTime = time;
    return true;
  }

  canAutoBattkeDash(): boolean {
    const { unit } = this;
    if (!unit) return true;
    const { time } = unit.bf;
    const cid = this.hero?.cid;
    // No hero or no `slashCD` gives 0, so the next dash needs no wait. With 500 and a last dash at
    // 1000, 1499 is refused and 1500 allowed.
    const coolDown = (cid && DB.HeroVocationJson.get(cid)?.slashCD) || 0;
    if (time - this.lastDashTime_autoBattle < coolDown) return false;
    this.lastDashTime_autoBattle = time;
    return true;
  }

  isReady(unit: Unit): boolean {
    return unit.stat.get(StatType.DASH_CD) <= unit.bf.time - this.lastDashTime;
  }

  private get hero() {
    return clientPlayer()?.hero.getHero(this.actor.typeID);
  }
}
