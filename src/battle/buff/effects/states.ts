/*
 * Keeps the states of a unit in step with the buff effects applied to it, both when they come and
 * when they go.
 */
import { BuffEffectType } from "../../../config/BuffEffectType.ts";
import { StateType } from "../../unit/StateType.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/**
 * The handler ignores a buff type without an entry here.
 */
const states: { [type in BuffEffectType]?: StateType } = {
  [BuffEffectType.TAUNT]: StateType.TAUNT,
  [BuffEffectType.SUPER_ARMOR]: StateType.SUPER_ARMOR,
  [BuffEffectType.IMMUNITY_KNOCK_FLY]: StateType.NO_KNOCK_FLY,
  [BuffEffectType.IMMUNITY_KNOCK_FLOAT]: StateType.NO_KNOCK_FLOAT,
  [BuffEffectType.SILENCED]: StateType.SILENCED,
  [BuffEffectType.CANT_BE_TARGET]: StateType.CANT_BE_TARGET,
  [BuffEffectType.IMMOBILIZE]: StateType.IMMOBILIZE,
  [BuffEffectType.STUNNED]: StateType.STUNNED,
  [BuffEffectType.FROZEN]: StateType.FROZEN,
  [BuffEffectType.SLOW_DOWN]: StateType.SLOW_DOWN,
};

/** The state is on for as long as any buff on the bearer causes it. Super armour keeps negative ones from coming on. */
export function handleBuffEffectState({ app, cfg }: Context) {
  const unit = app.getTarget();
  const state = states[cfg.buffType as BuffEffectType];
  if (state === undefined) return;
  // Asking for what is applied now, instead of switching, keeps a unit stunned when one of two
  // stuns ends.
  const on = unit.buff.getAppliedBuffAppsHasEffect(cfg.buffType).length > 0;
  if (unit.state.get(state) === on) return;
  // Only coming on is held back. A negative state that was there before the super armour can still
  // go off.
  if (on && unit.state.checkStateIsNegative(state) && unit.state.get(StateType.SUPER_ARMOR)) return;
  unit.state.set(state, on);
  if (on && unit.state.checkStateCantCast()) unit.skill.cancelCast();
}
