import type { Unit } from "../unit/Unit.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { TriggerEventFlag } from "./TriggerEventFlag.ts";

/**
 * Tells the buffs of both sides of a hit, and of a kill if it was one. All get the same event, so that a change by one
 * is seen by the next. Where no buff listens, none is made.
 */
export function raiseHitTriggers(
  caster: Unit | undefined,
  target: Unit,
  hit: TriggerEventFlag,
  beHit: TriggerEventFlag,
  makeEvent: () => BuffTriggerEvent,
) {
  const { KILL, BE_KILL } = TriggerEventFlag;
  if (!caster?.buff.isListening(hit | KILL) && !target.buff.isListening(beHit | BE_KILL)) return;
  const event = makeEvent();
  const send = (receiver: Unit, flag: TriggerEventFlag, other: Unit | undefined) => {
    event.flag = flag;
    event.target = other;
    receiver.buff.handleTriggerEvent(event);
  };
  if (caster) send(caster, hit, target);
  send(target, beHit, caster);
  if (!target.isDead()) return;
  if (caster) send(caster, KILL, target);
  send(target, BE_KILL, caster);
}
