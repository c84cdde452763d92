import { BuffEffectHandleMode } from "../../config/BuffEffectType.ts";
import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Unit } from "../unit/Unit.ts";
import type { BuffApp } from "./BuffApp.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";

/** What a handler of a buff's effect is told. It serves again for others: take what you need while you are called. */
export class BuffEffectHandlerContext {
  app: BuffApp;
  cfg: BuffEffectRow;
  /** The effect's base point for one stack. */
  bp = 0;
  mode = BuffEffectHandleMode.PERSISTENT;
  /** The buff comes onto the unit, or else leaves it. */
  apply = false;
  evt?: BuffTriggerEvent;
  /** The other party of a damage or heal, if it is still there. */
  victim?: Unit;
  /** The skill that gave the buff, or what causes the damage or heal. */
  skillOrBuffID = 0;
  /** The amount on its way. Handlers may change it. */
  damageOrHeal = 0;
  hitOutcome = SkillHitOutcome.None;

  reset(app: BuffApp, cfg: BuffEffectRow, bp: number, mode: BuffEffectHandleMode): this {
    this.app = app;
    this.cfg = cfg;
    this.bp = bp;
    this.mode = mode;
    this.apply = false;
    this.evt = undefined;
    this.victim = undefined;
    this.skillOrBuffID = 0;
    this.damageOrHeal = 0;
    this.hitOutcome = SkillHitOutcome.None;
    return this;
  }
}
