/*
 * Reacts to the start of a buff by announcing its caster's skill as a button, or by asking the
 * host to renew the offers of another player.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/names/Rezirevaro.ts";
import { ActorKind } from "../../BattleActor.ts";
import { SkillConfig } from "../../rows/SkillConfig.ts";
import { SkillTypeEm } from "../../skill/SkillTypeEm.ts";
import { PowerType } from "../../unit/PowerType.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/** Offers the player buttons for the skills with which other heroes can join in. */
export function handleBuffEffectTriggerSkillMod({ app, apply, cfg, skillOrBuffID }: Context) {
  const caster = app.getBase().getCaster();
  const actor = caster?.data;
  const skill = SkillConfig.findByID(skillOrBuffID);
  // The end of the buff withdraws nothing here.
  if (!apply || !actor || !skill) return;
  const isGreat = skill.skillType === SkillTypeEm.UltimateSkill || skill.skillType === SkillTypeEm.ResonanceSkill;
  // A function, so the host is only asked if the cheaper conditions fail. 10000 is full rage; 99
  // of 100 gives 9900.
  const isSteeredInRage = () => actor === caster.bf.host.handlerActor() && caster.power.getPct(PowerType.RAGE) >= 10000;
  if (isGreat || actor.type === ActorKind.RobotHero || isSteeredInRage()) {
    E.event(Evt.SHOW_CTRL_BTN, caster, ["TriggerSkill", [cfg.buffType, skillOrBuffID, caster]]);
  }
  if (actor.type === ActorKind.OtherHero) caster.bf.host.checkOtherHeroTriggerSkill();
}
