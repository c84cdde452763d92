import type { SkillCastTarget } from "../../../battle/skill/SkillCastTarget.ts";
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorEvents } from "../../../world/actor/ActorEvents.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { Facing } from "../../../world/Consts.ts";
import { MoveState } from "../../../world/kinematics/states.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";

// Whoever is hit loses his footing.

function slide(actor: Actor, facing: Facing, speed = GG.Setting.SUCK_MOVE_SPEED) {
  actor.inputs.getInput(ActorInputType.Slide).Slide(facing, speed);
  actor.addEvent(ActorEvents.Slide);
}

/** Slides on in the direction in which he looks. */
@SkillScript.reg(666676)
@SkillScript.reg(666677)
export class Skill_666676 extends SkillScript {
  override onHit({ target }: SkillCastTarget): boolean {
    const actor = actorOf(target);
    slide(actor, actor.facing);
    return false;
  }
}

/** What walking against a pull costs each hero at the moment. */
const slowed = new WeakMap<Unit, number>();

/** Slows him or gives him back his own pace. Answers the change. */
function changePace(hero: Unit, slowdown: number): number {
  const change = (slowed.get(hero) ?? 0) - slowdown;
  hero.stat.mod(StatType.MOVE_SPEED, StatModType.BaseValue, change);
  slowed.set(hero, slowdown);
  return change;
}

/** Half the pace that a hero brings into his fights. */
function halfPaceOf({ typeID }: Actor): number {
  const stats = clientPlayer()?.hero.heros[typeID]?.getPropertysForBattle();
  return (stats?.[StatType.MOVE_SPEED]?.[StatModType.BaseValue] ?? 0) / 2;
}

/** Draws a hero to one side. Walking against it is slow. Answers the change of his pace, nothing for all others. */
function pull(target: Unit, facing: Facing): number | undefined {
  const actor = actorOf(target);
  const halfPace = actor.type === ActorType.Hero ? halfPaceOf(actor) : 0;
  if (!halfPace) return undefined;
  const isResisting = actor.getComp(KinematicSlot)?.moveState === MoveState.XMove && actor.facing !== facing;
  return changePace(target, isResisting ? halfPace : 0);
}

/** Pulls to the left. Whoever has been slowed stays so until a pull finds him going along. */
@SkillScript.reg(666680)
export class Skill_666680 extends SkillScript {
  override onHit({ target }: SkillCastTarget): boolean {
    if (pull(target, Facing.Left) !== undefined) slide(actorOf(target), Facing.Left);
    return false;
  }
}

/** Pulls to the right. Whoever has been slowed has his pace back a second later. */
@SkillScript.reg(666681)
export class Skill_666681 extends SkillScript {
  private recovery?: Errand;

  override onHit({ target }: SkillCastTarget): boolean {
    const change = pull(target, Facing.Right);
    if (change === undefined) return false;
    slide(actorOf(target), Facing.Right, change || undefined);
    this.recovery?.end();
    this.recovery = new Errand(this).after(1000, () => changePace(target, 0));
    return false;
  }
}
