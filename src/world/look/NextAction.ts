/*
 * Picks one action for an actor by going through its conditions in a fixed order and returning at
 * the first that holds. `choose` handles landing, death, dormancy, casts, states and blows itself,
 * then asks `moving`, which hands jumps on to `rising` and `falling`. One flag lasts between
 * calls, so that the turn at the top of a jump comes once.
 */
import { StateType } from "../../battle/unit/StateType.ts";
import { ActionType } from "../actor/ActionType.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { BattleUnitSlot, KinematicSlot } from "../actor/slots.ts";
import type { KinematicComp } from "../kinematics/KinematicComp.ts";
import { LandingMode } from "../kinematics/states.ts";

/** What happens to an actor in a single frame, the most urgent first. */
const struck: readonly [ActorEvents, ActionType][] = [
  [ActorEvents.Block, ActionType.block],
  [ActorEvents.Dodge, ActionType.dodge],
  [ActorEvents.Behit, ActionType.behit],
  [ActorEvents.Slide, ActionType.slide],
  [ActorEvents.Bounce, ActionType.bounce],
  [ActorEvents.Push, ActionType.push],
];

/** Works out what an actor ought to show, from all that is going on with it. */
export class NextAction {
  /** The turn from rising to falling is shown once a jump. */
  private isTurnShown = false;

  constructor(private readonly actor: Actor) {}

  /** @param shown what it shows now */
  choose(shown: ActionType): ActionType {
    const { actor } = this;
    // A disabled component counts as none: the actor then gets neither landings nor movements,
    // even if old values are still in it.
    const kinematic = actor.isCompEnable(KinematicSlot) ? actor.getComp(KinematicSlot) : undefined;
    if (kinematic?.landingMode === LandingMode.Fast) return ActionType.landing_fast;
    if (actor.dead) return ActionType.die;
    if (actor.hasEvent(ActorEvents.WakeUp)) return ActionType.show_wakeup;
    if (actor.isDormancy) return ActionType.show_dormancy;
    if (actor.hasEvent(ActorEvents.Cast)) return ActionType.cast;
    const state = actor.getComp(BattleUnitSlot)?.unit?.state;
    if (state?.get(StateType.STUNNED)) return ActionType.stun;
    if (state?.get(StateType.FROZEN)) return ActionType.frozen;
    // Several of these can happen in one frame, and the order of the list decides: a blocked blow
    // that also pushes shows the block.
    for (const [event, action] of struck) if (actor.hasEvent(event)) return action;
    const moving = kinematic && this.moving(kinematic, shown);
    // Undefined means that the movement has nothing to show, and the calmer actions below get
    // their turn.
    if (moving !== undefined) return moving;
    if (actor.hasEvent(ActorEvents.Dormancy)) return ActionType.show_dormancy;
    return actor.hasWon ? ActionType.victory : ActionType.idle;
  }

  private moving(kinematic: KinematicComp, shown: ActionType): ActionType | undefined {
    if (kinematic.forceMoveing || kinematic.dashing || kinematic.dashSlowDowning) return ActionType.dash;
    if (kinematic.floating) return ActionType.jump_2;
    if (kinematic.jumping) return kinematic.falling ? this.falling(kinematic, shown) : this.rising(kinematic);
    if (kinematic.running) return ActionType.run;
    if (kinematic.landingMode !== LandingMode.Normal) return undefined;
    // Being on the ground again ends the jump, so the next fall may show its turn.
    this.isTurnShown = false;
    return ActionType.landing;
  }

  private rising({ jumpCount }: KinematicComp): ActionType {
    // A second jump in the air comes through here too and earns a turn of its own.
    this.isTurnShown = false;
    return jumpCount <= 1 ? ActionType.jump_1 : ActionType.jump_2;
  }

  private falling({ fastMode }: KinematicComp, shown: ActionType): ActionType {
    const hasRisen = shown === ActionType.jump_1 || shown === ActionType.jump_2;
    // With jump_1 shown, the first falling call gives pre_fall and the next gives fall or
    // fall_fast. The flag holds back a second pre_fall if the caller still reports a jump.
    if (hasRisen && !this.isTurnShown) {
      this.isTurnShown = true;
      return ActionType.pre_fall;
    }
    return fastMode ? ActionType.fall_fast : ActionType.fall;
  }
}
