/*
 * Moves the caster in the course of a cast, by two routes. Skill 25 and the pounces book timed
 * steps with an Errand in onInit and then set the position outright, without crossing the space
 * between. The other scripts wait for onHit and hand a dash, a jump or a fall to the caster's
 * inputs.
 */
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { MoveState } from "../../../world/kinematics/states.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";

// Casters who are suddenly somewhere else.

/** Falls upon one of the heroes who stand on the caster's platform. */
@SkillScript.reg(25)
export class Skill_25 extends SkillScript {
  override onInit() {
    new Errand(this).afterTicks(1550, () => {
      const actor = actorOf(this.cast.caster);
      const heroes = actor.world.actors.filter(
        ({ type, platform }) => type === ActorType.Hero && platform === actor.platform,
      );
      // A hero counts by where he stands after the 1550 ms, not at the cast. When nobody shares
      // the platform the list is empty, any index gives undefined, and the caster stays put.
      const hero = heroes[this.bf.chance.getRandomInt(0, heroes.length - 1)];
      if (hero) actor.setPosition(hero.x, hero.y);
    });
  }
}

/** Comes down on its target a second later, and is protected until it stands again. */
abstract class Pounce extends SkillScript {
  protected abstract readonly protection: StateType;
  protected abstract readonly protectedMs: number;

  override onInit() {
    const { caster } = this.cast;
    caster.state.set(this.protection, true);
    // Both times count from the cast. The target is read at 1000 ms, so the caster lands where it
    // is by then; without one it stays, but the protection still ends on time.
    new Errand(this)
      .afterTicks(this.protectedMs, () => caster.state.set(this.protection, false))
      .afterTicks(1000, () => {
        const { target } = caster;
        if (target) actorOf(caster).setPosition(target.x, target.y);
      });
  }
}

@SkillScript.reg(166)
@SkillScript.reg(169)
@SkillScript.reg(401833)
export class Skill_166 extends Pounce {
  protected readonly protection = StateType.CANT_BE_TARGET;
  protected readonly protectedMs = 2234;
}

@SkillScript.reg(163)
export class Skill_163 extends Pounce {
  protected readonly protection = StateType.SUPER_ARMOR;
  protected readonly protectedMs = 2200;
}

/** Dashes on with each blow that lands. */
@SkillScript.reg(900010)
export class Skill_900010 extends SkillScript {
  override onHit(): boolean {
    const actor = actorOf(this.cast.caster);
    const { x, y, facing } = actor;
    const isDashing = actor.getComp(KinematicSlot)?.moveState === MoveState.Dash;
    // Blows that land during a dash don't start another one.
    if (!isDashing) actor.inputs.getInput(ActorInputType.Dash).Dash(facing, x + facing, y);
    return false;
  }
}

@SkillScript.reg(900011)
export class Skill_900011 extends SkillScript {
  override onHit(): boolean {
    actorOf(this.cast.caster).inputs.getInput(ActorInputType.Jump).Jump();
    return false;
  }
}

@SkillScript.reg(900025)
export class Skill_900025 extends SkillScript {
  override onHit(): boolean {
    actorOf(this.cast.caster).inputs.getInput(ActorInputType.Fall).Fall();
    return false;
  }
}
