import type { SkillCastTarget } from "../../../battle/skill/SkillCastTarget.ts";
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { addIgnite, closeIgniteAndDealAllDamage, hasIgnite } from "../buffs/ignite.ts";

// The fires last a few milliseconds: they are there to be set off by the next blow.

@SkillScript.reg(103002)
export class Skill_103002 extends SkillScript {
  override afterHit({ target }: SkillCastTarget) {
    addIgnite(this.cast.caster, target, 2500, 3);
  }
}

/** Sets off a fire, or may lay one where there is none. */
@SkillScript.reg(103102)
export class Skill_103102 extends SkillScript {
  override afterHit({ target }: SkillCastTarget) {
    const { caster, skillID } = this.cast;
    if (hasIgnite(target)) closeIgniteAndDealAllDamage(caster, target, skillID);
    else if (this.bf.chance.rollChance(7000)) addIgnite(caster, target, 1500, 2);
  }
}
