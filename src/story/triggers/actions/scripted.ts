/*
 * Plays the scene that a trigger's scriptType picks: it wakes a companion, asks for a jump, shows
 * the hero, kills certain monsters or lets actors cast a skill after a delay. Actors are looked up
 * when the trigger fires, so those who arrive later take no part. Delayed casts go through
 * castLater, which looks at the actor again when the time has come. A scriptType without a case
 * does nothing.
 */
import { StateType } from "../../../battle/unit/StateType.ts";
import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot, BrainSlot, KeyboardCtrlSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";
import { ScripteEventType } from "../triggerTypes.ts";

/** File of the companion's skeleton. */
const COMPANION = "baie";
/** Function jump. */
const RENAME = 41;
const BALL = 3146;
const BOSS = { typeID: 40075, skill: 399000, after: 2500 };
const ALLY = { typeID: 13, skill: 9004, after: 1000 };

const unitOf = (actor: Actor) => actor.getComp(BattleUnitSlot)?.unit;

/** Each has a time of his own. */
function castLater(actor: Actor, { skill, after }: typeof BOSS) {
  const cast = () => {
    // The actor may be gone after the wait; then there is no unit, and both calls below are
    // skipped.
    const unit = actor.isDestroyed ? undefined : unitOf(actor);
    unit?.skill.setCastingSkill();
    unit?.castSkill(skill, false, false);
  };
  // Caller and function are new in each call, so the timers of several actors can't be taken for
  // one another.
  clock.once(after, { cast }, cast);
}

/** Scenes that only one stage has. */
@TriggerRegisterMgr.regClz()
export class TriggerScriptType extends TriggerEventBase {
  override onHandler() {
    const { actors } = this.world;
    // The filter makes a list of its own, so a kill that changes the actors can't upset the loop
    // over it.
    const monsters = (id: number) => actors.filter(({ type, typeID }) => type === ActorType.Monster && typeID === id);
    switch (this.triggerCfg.scriptType) {
      case ScripteEventType.JoinTeam:
        actors.find(({ look }) => look.basename === COMPANION)?.enableComp(BrainSlot, true);
        break;
      case ScripteEventType.Rename:
        E.event(FunJump.Evt.FUNCTION_JUMP, this, [[RENAME]]);
        break;
      case ScripteEventType.ShowPlayer:
        this.showPlayer(this.mode.battleShared.focusHero);
        break;
      case ScripteEventType.DestroyBall:
        for (const ball of monsters(BALL)) unitOf(ball)?.kill(unitOf(ball));
        break;
      case ScripteEventType.BossCastSkill:
        for (const boss of monsters(BOSS.typeID)) {
          // The state is set at once, 2500 before the cast.
          unitOf(boss)?.state.set(StateType.CANT_BE_TARGET, true);
          castLater(boss, BOSS);
        }
        break;
      case ScripteEventType.SaiErMaCastSkill:
        // Here the typeID alone decides, whatever type the actor has.
        for (const actor of actors) if (actor.typeID === ALLY.typeID) castLater(actor, ALLY);
    }
  }

  /** He comes without a weapon. */
  private showPlayer(hero?: Actor) {
    if (!hero) return;
    hero.visible = true;
    hero.enableComp(KeyboardCtrlSlot, true);
    hero.enableComp(KinematicSlot, true);
    hero.look.hideHeroWeapon(true);
  }
}
