/*
 * Takes a boss off the ground, puts him on one of two walls, lets him cross or leave, and brings
 * him back down. The wall skills share one start, which changes stance, protection and size at
 * once and runs the subclass's `arrive` after a delay. The crossing ends by casting one of the
 * skills that put him on a wall. What they change stays on the unit and its actor, so each skill
 * starts from what the one before left.
 */
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorStageType } from "../../../world/actor/ActorStageType.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { Facing } from "../../../world/Consts.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";

// A boss who leaves the ground and fights from the walls. Each wall has a marker, a monster that only stands there.

const { CANT_BE_TARGET } = StateType;

function changeStance(actor: Actor, weaponType: "wall" | "ground") {
  const fighter = actor.getComp(BattleUnitSlot);
  if (fighter) fighter.weaponType = weaponType;
  actor.enableComp(KinematicSlot, weaponType === "ground");
}

/** Lets go of the ground, and is somewhere else a little later. */
abstract class WallSkill extends SkillScript {
  protected readonly ms: number = 850;
  /** Nobody can strike the caster on his way. */
  protected readonly isSafe: boolean = true;

  protected abstract arrive(actor: Actor): void;

  override onInit() {
    const { caster } = this.cast;
    const actor = actorOf(caster);
    changeStance(actor, "wall");
    if (this.isSafe) caster.state.set(CANT_BE_TARGET, true);
    actor.inputs.clear();
    // He stays this small on the wall, too; of the skills here, only the return to the ground
    // gives him a size again.
    actor.width = 1;
    caster.setUnitWidthAndHeight(0, 0);
    new Errand(this).afterTicks(this.ms, () => this.arrive(actor));
  }
}

abstract class OntoWall extends WallSkill {
  protected abstract readonly marker: number;
  protected abstract readonly facing: Facing;

  protected arrive(actor: Actor) {
    actor.setFacing(this.facing);
    this.cast.caster.state.set(CANT_BE_TARGET, false);
    const marker = actor.world.getActorByMonsterId(this.marker);
    // Without the marker he turns and can be targeted again, but stays where he is.
    if (marker) actor.setPositionForce(marker.x, marker.y);
  }
}

@SkillScript.reg(186)
@SkillScript.reg(199)
export class Skill_186 extends OntoWall {
  protected readonly marker = 40138;
  protected readonly facing = Facing.Right;
}

@SkillScript.reg(196)
@SkillScript.reg(200)
export class Skill_196 extends OntoWall {
  protected readonly marker = 40139;
  protected readonly facing = Facing.Left;
}

/** From one wall to the other. */
@SkillScript.reg(197)
export class Skill_197 extends WallSkill {
  protected override readonly ms = 650;

  protected arrive(actor: Actor) {
    const { caster } = this.cast;
    actor.setPositionForce(0, 0);
    caster.state.set(CANT_BE_TARGET, false);
    // Facing left picks 199, which leaves him at marker 40138 facing right, so the next crossing
    // picks 200. That skill sets CANT_BE_TARGET anew, so it is cleared before this cast and not
    // after.
    caster.castSkill(actor.facing === Facing.Left ? 199 : 200, true, false);
  }
}

/** Leaves for good. */
@SkillScript.reg(401261)
export class Skill_401261 extends WallSkill {
  protected override readonly isSafe = false;

  protected arrive(actor: Actor) {
    const { caster } = this.cast;
    actor.setPositionForce(0, 0);
    caster.kill(caster);
  }
}

/** How wide the boss is on the ground. */
const GROUND_WIDTH = 300;

@SkillScript.reg(189)
@SkillScript.reg(401766)
export class Skill_189 extends SkillScript {
  override onInit() {
    const { caster } = this.cast;
    const actor = actorOf(caster);
    changeStance(actor, "ground");
    caster.state.set(CANT_BE_TARGET, true);
    new Errand(this).afterTicks(500, () => {
      actor.width = GROUND_WIDTH;
      // Reads the width just set on the actor, so the order matters. The wall skills leave the
      // actor's height alone.
      caster.setUnitWidthAndHeight(actor.width, actor.height);
      caster.state.set(CANT_BE_TARGET, false);
      actor.actorStageType = ActorStageType.NormalStage;
    });
  }
}
