import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { fightOf } from "../fightOf.ts";
import { firstHero, placeTrap } from "../summons.ts";

const TRAP = 113;
const ASIDE = [0, 80, -80];

/** Traps at a hero's feet and on both sides of him. */
@SkillScript.reg(82)
export class Skill_82 extends SkillScript {
  override onInit() {
    const fight = fightOf(this);
    const hero = fight && firstHero(fight);
    if (hero) for (const x of ASIDE) placeTrap(fight, TRAP, hero.x + x, hero.y);
  }
}
