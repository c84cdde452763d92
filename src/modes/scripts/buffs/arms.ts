/*
 * Gives a boss six arms that are monsters of their own, and a guard that lasts while one of them
 * lives. The first update with a spawn point calls the arms; as each is created it is entered at
 * its place, and a repeating errand then keeps it on the boss. Deaths count down to zero, which
 * takes the guard away and starts the wait for regrowth. The same arms are then revived, and a
 * second later guard and count are restored. The boss's death or the end of the effect stops both
 * errands.
 */
import type { BuffEffectHandlerContext } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Unit as Names } from "../../../common/names/Unit.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorEvents } from "../../../world/actor/ActorEvents.ts";
import { ActorSpawnType } from "../../../world/actor/ActorSpawnType.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { ActorZOrder } from "../../../world/actor/drawOrder.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { giveBuff } from "../giveBuff.ts";
import { slotPlace } from "../slotPlace.ts";
import { adopt } from "../summons.ts";

const { ACTOR_CREATE, ACTOR_NO_LIVE_DEAD, LOWER_SUCCESS_ACTOR_BOSSHPUI, SHOW_COUNT_DOWN } = Rezirevaro.Evt;

const ARMS = 20009;
/**
 * Runs parallel to ArmsSlotName: an id's index is the arm's place and picks its slot, so 2102 at
 * index 1 hangs on "zuozhongdabi". Both lists have to change together.
 */
const ArmsID = [2101, 2102, 2103, 2104, 2105, 2106];
/** Where each of them hangs on the boss. */
const ArmsSlotName = ["zuoshangdabi", "zuozhongdabi", "zuoxiadabi", "youshangdabi", "youzhongdabi", "youxiadabi"];

/** Guards the boss while he has an arm left. */
const GUARD = 1000296;
/** Calls helpers as an arm loses health. */
const HELPERS = 1000305;

const FRAME_MS = 1000 / 60;
const REGROWTH_MS = 30_000;
const RISING_MS = 1000;

const unitOf = (actor: Actor) => actor.getComp(BattleUnitSlot)!.unit;

/** A boss with six arms that fight for themselves. Without them he can be hurt, until they grow again. */
@BuffScript.reg(1000297)
export class Buff_1000297 extends BuffScript {
  private caster: Unit;
  /**
   * Arms alive: up with each one created, down with each death, and set anew once they have
   * regrown.
   */
  private monsterCount = 0;
  /**
   * True once the arms have been called, which also ends the updates through needUpdate.
   */
  private isLoad = false;
  /** By place. */
  private readonly armsActor: Actor[] = [];
  /**
   * Listens for arms and deaths and moves the arms along.
   */
  private watch?: Errand;
  /**
   * Holds first the long wait and then the short rise, so ending it stops whichever is under way.
   */
  private regrowth?: Errand;

  override onEffectApply({ app }: BuffEffectHandlerContext) {
    this.caster = app.getTarget();
    giveBuff(this.caster, GUARD);
    // When the effect is applied again, the earlier errand has to go first, or each creation and
    // death would count twice.
    this.watch?.end();
    this.watch = new Errand(this)
      .on(ACTOR_CREATE, (actor) => this.onActorCreate(actor))
      .on(ACTOR_NO_LIVE_DEAD, (actor) => this.onActorDead(actor))
      .every(FRAME_MS, () => this.updateMoveArm());
  }

  override needUpdate() {
    return !this.isLoad;
  }

  /** The arms come as soon as there is a place for them. */
  override onUpdate() {
    const fight = fightOf(this);
    const point = fight?.world.records.spawnPoints[0];
    if (!point || this.isLoad) return;
    // Set before the call, so that no later update can call a second set of arms.
    this.isLoad = true;
    fight.spawnMonsters(point, ARMS);
  }

  private updateMoveArm() {
    for (const [place, arm] of this.armsActor.entries()) {
      // The list has holes until every arm has come, and entries() yields undefined for them.
      const at = arm && slotPlace(actorOf(this.caster), ArmsSlotName[place]);
      if (!at) continue;
      arm.setFacing(actorOf(this.caster).facing);
      arm.setPosition(at.x, at.y);
    }
  }

  private onActorCreate(actor: Actor) {
    const place = ArmsID.indexOf(actor.typeID);
    // Other monsters are created in the same fight; those that aren't among the six ids are left
    // alone.
    if (actor.type !== ActorType.Monster || place < 0) return;
    this.monsterCount++;
    adopt(actor, actorOf(this.caster));
    actor.setSpecialZOrder(ActorZOrder.Trap);
    const { offsetX, offsetY, subType } = DB.MonsterJson.get(actor.typeID)!;
    actor.setBodyOffset(offsetX, offsetY);
    unitOf(actor).state.set(StateType.NO_DEAD, true);
    // The place follows from the id and not from the order of arrival: 2104 goes to index 3 even
    // if it comes first.
    this.armsActor[place] = actor;
    if (subType === Names.subType.BOSS_LOWER) actor.world.blackboardComp.setStoreBossActorLowerData(actor);
    // Sent when the sixth arm has arrived and not before.
    if (this.monsterCount >= ArmsID.length) E.event(LOWER_SUCCESS_ACTOR_BOSSHPUI, this);
  }

  /** Others whom the boss has called don't guard him. */
  private onActorDead(actor: Actor) {
    if (actor === actorOf(this.caster)) this.onBossDead();
    else if (this.armsActor.includes(actor)) this.onArmDead(actor);
  }

  private onArmDead(arm: Actor) {
    this.monsterCount--;
    unitOf(arm).buff.removeBuffWithID(HELPERS);
    // With one arm still alive the guard stays; only the last death goes on from here.
    if (this.monsterCount > 0) return;
    actorOf(this.caster).loopCount = 0;
    this.caster.buff.removeBuffWithID(GUARD);
    // Waits by the game's clock, and the countdown below is told the same 30000 ms.
    this.regrowth = new Errand(this).after(REGROWTH_MS, () => this.addMonsterBuff());
    E.event(SHOW_COUNT_DOWN, this, [REGROWTH_MS]);
  }

  private onBossDead() {
    // Comes before the arms are killed, so that their deaths no longer reach onArmDead and start a
    // regrowth for a dead boss.
    this.watch?.end();
    this.regrowth?.end();
    this.caster.buff.removeBuffWithID(HELPERS);
    for (const arm of this.armsActor) {
      if (!arm) continue;
      const unit = unitOf(arm);
      // Set when the arm was created; it is lifted before the kill that is meant to last.
      unit.state.set(StateType.NO_DEAD, false);
      unit.kill(unit);
      unit.buff.removeBuffWithID(HELPERS);
    }
  }

  /** All arms are back, and out of the hero's way for a moment. */
  private addMonsterBuff() {
    // Drops the places that were never filled, so the count below is that of the arms really
    // there.
    const arms = this.armsActor.filter(Boolean);
    for (const arm of arms) {
      const unit = unitOf(arm);
      unit.resurgenceUnit();
      arm.spawnType = ActorSpawnType.Spawning;
      arm.addEvent(ActorEvents.WakeUp);
      // Holds only while the arms rise; the errand below takes it off again.
      unit.state.set(StateType.NO_KNOCK_FLY, true);
      giveBuff(unit, HELPERS);
    }
    // The guard returns after this second and not with the arms, so it is gone for 31 seconds from
    // the last arm's death.
    this.regrowth = new Errand(this).after(RISING_MS, () => {
      giveBuff(this.caster, GUARD);
      this.monsterCount = arms.length;
      for (const arm of arms) unitOf(arm).state.set(StateType.NO_KNOCK_FLY, false);
    });
  }

  override onEffectUnapply() {
    // Either may be unset or over already; ending twice does nothing. Arms that are there stay,
    // but are no longer moved with the boss.
    this.watch?.end();
    this.regrowth?.end();
  }
}
