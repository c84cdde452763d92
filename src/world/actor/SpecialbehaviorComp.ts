/*
 * Each update either carries on with a behaviour or looks through the map's areas for one to
 * begin. Beginning switches the brain off, clears the inputs and stops navigation, so that these
 * don't steer against the jump or dash. A jump ends on landing, a dash when the kinematics no
 * longer report one, and a wait only through `handleSpecialbehavior(false)`. `tryBegin` sets
 * `area` and `behaviorType` together and `end` clears them together, since the area's speed is
 * needed at both ends of a jump.
 */
import type { Chance } from "../../common/Chance.ts";
import { chance } from "../../common/Chance.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { Consts } from "../Consts.ts";
import type { SpecialbehaviorArea } from "../map/records.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorInputType } from "./ActorInput.ts";
import { BattleUnitSlot, BrainSlot, KinematicSlot, NavigationSlot } from "./slots.ts";

export enum BehaviorType {
  none = 0,
  jump = 1,
  dash = 2,
  wait = 3,
}

/** Takes heroes who act by themselves past places of the map that walking can't manage: there they jump, dash or wait. */
export class SpecialbehaviorComp extends ActorComp {
  static override readonly type = ActorComps.Specialbehavior;
  declare readonly actor: Actor;

  behaviorType = BehaviorType.none;
  private area?: SpecialbehaviorArea = undefined;
  /** Whether the hero thinks for himself as long as nobody leads him. */
  private hasOwnMind = true;
  private readonly listening = new Listening(this).on(Rezirevaro.Evt.CHANGE_HERO, this.updateDefaultBrainComp);

  get behavioring(): boolean {
    return this.behaviorType !== BehaviorType.none;
  }

  /**
   * Notes whether the brain is on when the event comes. Only a wait or dash that is broken off
   * reads it.
   */
  updateDefaultBrainComp() {
    this.hasOwnMind = this.actor.isCompEnable(BrainSlot);
  }

  override update() {
    const { actor } = this;
    const leader = actor.world.getMainHeroActor();
    if (actor.dead || !leader || leader.typeID === actor.typeID) return;
    if (this.behavioring) {
      this.goOn();
      return;
    }
    for (const area of actor.world.records.specialbehaviorArea) {
      if (!area.area.contain(actor.x, actor.y)) continue;
      const type = this.choose(area);
      if (type === BehaviorType.none) continue;
      // The first area that holds the actor and offers something decides, even if `tryBegin` then
      // refuses. Where areas overlap, the order of the records counts.
      this.tryBegin(area, type);
      return;
    }
  }

  private choose({ is_wait, is_dash, is_jump }: SpecialbehaviorArea): BehaviorType {
    if (is_wait) return BehaviorType.wait;
    // Rolls only if both are allowed: 5000 gives a dash, 4999 a jump. A start that is refused
    // rolls again in the next update.
    if (is_dash && (!is_jump || this.chance.roll() >= 5000)) return BehaviorType.dash;
    return is_jump ? BehaviorType.jump : BehaviorType.none;
  }

  /** That of its fight, if it is in one. */
  private get chance(): Chance {
    return this.actor.getComp(BattleUnitSlot)?.unit.bf.chance ?? chance;
  }

  private get isStanding(): boolean {
    const { platform, y } = this.actor;
    return platform?.y === y;
  }

  private tryBegin(area: SpecialbehaviorArea, type: BehaviorType) {
    const { actor } = this;
    const { inputs, facing, x, y } = actor;
    if (type !== BehaviorType.wait && area.req_facing !== facing) return;
    if (type === BehaviorType.jump && !this.isStanding) return;
    this.area = area;
    this.behaviorType = type;
    actor.enableComp(BrainSlot, false);
    // Must come before the dash or jump is asked for below, or it would wipe that out.
    inputs.clear();
    actor.getComp(NavigationSlot)?.stop();
    if (type === BehaviorType.dash) {
      inputs.getInput(ActorInputType.Dash).Dash(facing, x + facing, y, Consts.DashSpeed, false, false, true);
    } else if (type === BehaviorType.jump) {
      inputs.getInput(ActorInputType.Jump).Jump();
      this.addSpeed(area.jump_speed);
    }
  }

  private addSpeed(speed: number) {
    this.actor.getComp(BattleUnitSlot)?.unit.stat.mod(StatType.MOVE_SPEED, StatModType.CreateValue, speed);
  }

  /**
   * A jump asks for the move again in each update until he lands. A wait matches neither branch
   * and so goes on.
   */
  private goOn() {
    const { actor, behaviorType } = this;
    if (behaviorType === BehaviorType.jump) {
      if (this.isStanding) this.end(true);
      else actor.inputs.getInput(ActorInputType.Move).Move(actor.facing);
    } else if (behaviorType === BehaviorType.dash && !actor.getComp(KinematicSlot)?.dashing) this.end(true);
  }

  private end(withBrain: boolean) {
    // Takes back exactly what `tryBegin` added, 200 and then -200, so it must run before the type
    // and the area are cleared.
    if (this.behaviorType === BehaviorType.jump) this.addSpeed(-this.area!.jump_speed);
    this.behaviorType = BehaviorType.none;
    this.area = undefined;
    this.actor.enableComp(BrainSlot, withBrain);
  }

  /** `false` ends what is going on, because somebody else leads the hero now. */
  handleSpecialbehavior(on: boolean) {
    // A jump broken off leaves the brain off, so the caller must switch it on if it is wanted, as
    // `catchUp` does.
    if (!on && this.behavioring) this.end(this.behaviorType !== BehaviorType.jump && this.hasOwnMind);
  }

  override destroy() {
    this.listening.end();
    this.behaviorType = BehaviorType.none;
  }
}
