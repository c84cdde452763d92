import type { Unit } from "../unit/Unit.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { TriggerEventFlag } from "./TriggerEventFlag.ts";

const { HIT, BE_HIT, PERIODIC_HIT, PERIODIC_BE_HIT, KILL, BE_KILL } = TriggerEventFlag;

/** Whether a buff of either side may react to a hit. If none does, no event needs to be made. */
export const isHitHeard = (caster: Unit | undefined, target: Unit) =>
  caster?.buff.isListening(HIT | PERIODIC_HIT | KILL) || target.buff.isListening(BE_HIT | PERIODIC_BE_HIT | BE_KILL);

/**
 * Tells the buffs of both sides of a hit, and of a kill if it was one. All get the same event, so that a change by one
 * is seen by the next.
 */
export function raiseHitTriggers(
  event: BuffTriggerEvent,
  caster: Unit | undefined,
  target: Unit,
  hit: TriggerEventFlag,
  beHit: TriggerEventFlag,
) {
  send(event, caster, hit, target);
  send(event, target, beHit, caster);
  if (!target.isDead()) return;
  send(event, caster, KILL, target);
  send(event, target, BE_KILL, caster);
}

function send(event: BuffTriggerEvent, receiver: Unit | undefined, flag: TriggerEventFlag, other: Unit | undefined) {
  event.flag = flag;
  event.target = other;
  receiver?.buff.handleTriggerEvent(event);
}
