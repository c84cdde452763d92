/*
 * Holds the timed parts that the fighting moves are built from: one wanders while there is no
 * target, the other picks targets. Both are ticked from outside and do their costlier work only
 * when their trigger fires.
 */
import type { Unit } from "../../battle/unit/Unit.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { AreaLimitSlot } from "../../world/actor/slots.ts";
import { AIComp } from "../AIComp.ts";
import type { MindHost } from "../MindHost.ts";
import { getClosestMaxHatredTarget } from "../queries/hatred.ts";
import { moveCloseToPosition } from "../queries/moves.ts";
import { unitOf } from "../queries/who.ts";

/** Sends a walker to another place of its area once in a while. */
export class NormalPatrolAI extends AIComp {
  private readonly trigger: PeriodTrigger;

  constructor(actor: MindHost, period: number) {
    super(actor);
    this.trigger = new PeriodTrigger(period);
    this.trigger.clearTime();
  }

  tick(dt: number) {
    if (!this.trigger.tick(dt).isTriggered) return;
    const { patrolAreaRect: area, spawnPlatform } = this.actor.getComp(AreaLimitSlot) ?? {};
    const chance = unitOf(this.actor)?.bf.chance;
    // Without an area, a spawn platform or a source of chance this turn is dropped, and the next
    // try waits for the trigger.
    if (!area || !spawnPlatform || !chance) return;
    moveCloseToPosition(this.actor, spawnPlatform, chance.getRandomArbitrary(area.minX, area.maxX));
  }
}

/** Looks for a target once in a while. */
export abstract class TargetSelectAI extends AIComp {
  isTargetValid = false;
  private readonly trigger: PeriodTrigger;

  constructor(actor: MindHost, period: number) {
    super(actor);
    this.trigger = new PeriodTrigger(period);
  }

  protected abstract selectTarget(unit: Unit): void;

  tick(dt: number) {
    const unit = unitOf(this.actor)!;
    // Choosing waits for the trigger, but validity is asked on every tick. A target lost in
    // between is therefore noticed at once, though a new one may take up to a period.
    if (this.trigger.tick(dt).isTriggered) this.selectTarget(unit);
    this.isTargetValid = unit.isTargetValid();
  }
}

export class ClosestMaxHatredUnitAsTargetAI extends TargetSelectAI {
  protected selectTarget(unit: Unit) {
    unit.setTarget(getClosestMaxHatredTarget(unit));
  }
}
