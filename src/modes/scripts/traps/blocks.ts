/*
 * Makes traps solid by laying block tiles in the level and lifting them again. Traps 119 to 121
 * share one route: the trap's skill finds its targets, onCastSkill picks out a hero whose head
 * meets the underside, and onBump decides what follows. The box, 157, starts on onUse and is then
 * moved frame by frame in onUpdate: it slides, arrives, and perhaps falls. Its tiles are lifted
 * while it moves and laid again once it rests.
 */
import type { Unit } from "../../../battle/unit/Unit.ts";
import { GameGlobal } from "../../../common/GameGlobal.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorEvents } from "../../../world/actor/ActorEvents.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { ActorType, HabitType } from "../../../world/actor/ActorType.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { Consts, Facing } from "../../../world/Consts.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import { Errand } from "../Errand.ts";
import { TrapScript } from "./TrapScript.ts";

// Solid traps: heroes bump into them with their heads, or push them.

/** So near a head has to be. */
const REACH = 5;
const SURPRISE = 10536;
/** Seconds in which a block that has been bumped goes on giving. */
const GENEROUS_SECONDS = 3;

abstract class Block extends TrapScript {
  override onInit() {
    this.lay(GridTypes.Block);
  }

  /**
   * The actor's y is the block's lower edge, and y grows downwards, so y - 1 lies in the block's
   * own row where y would already name the row beneath.
   */
  protected lay(type: GridTypes) {
    const { x, y } = this.cast.actor;
    this.cast.SetTrapPlatformByPos(x, y - 1, 0, type);
  }

  /**
   * Only a hero on the way up counts, so coming down on the block does nothing. The head is at y
   * minus height: for a block at 180 and a hero 100 tall, feet from 275 to 285 are a bump.
   */
  override onCastSkill(targets: readonly Unit[]) {
    const hero = targets.find(({ data }) => data?.type === ActorType.Hero)?.data as Actor | undefined;
    const kinematic = hero?.getComp(KinematicSlot);
    if (!hero || !kinematic?.jumping || kinematic.falling) return;
    if (Math.abs(hero.y - hero.height - this.cast.actor.y) <= REACH) this.onBump(hero);
  }

  /** A hero has jumped against it from below. */
  protected abstract onBump(hero: Actor): void;

  override onDead() {
    this.lay(GridTypes.None);
  }
}

const knockDown = (hero: Actor) => hero.inputs.getInput(ActorInputType.KnockFly).KnockFly(Facing.Right, 0, -80, 0.3);

/** Breaks. */
@TrapScript.reg(119)
export class Trap_119 extends Block {
  protected onBump() {
    this.lay(GridTypes.None);
    this.cast.actor.requestDestroy();
  }
}

/** Sends back whoever bumps into it. */
@TrapScript.reg(120)
export class Trap_120 extends Block {
  private isFresh = true;

  protected onBump(hero: Actor) {
    knockDown(hero);
    if (this.isFresh) this.cast.actor.skeleton?.play("idle1");
    this.isFresh = false;
  }
}

/** Gives something for each bump of a short while, and once more for the first one after it. */
@TrapScript.reg(121)
export class Trap_121 extends Block {
  private isFresh = true;
  private isOpen = false;
  private seconds = GENEROUS_SECONDS;
  private calm?: Errand;

  override onUpdate(dt: number) {
    if (this.isOpen && this.seconds > 0) this.seconds -= dt;
  }

  /**
   * With bumps at 0, 1, 2.9, 5 and 6 seconds, the first four each drop an item. The one at 5 finds
   * no time left and clears isFresh, so the one at 6 only knocks the hero.
   */
  protected onBump(hero: Actor) {
    knockDown(hero);
    if (!this.isFresh) return;
    const { x, y, skeleton, world } = this.cast.actor;
    world.dropMgr.fixedSkillItem(x, y - Consts.TileHeight, SURPRISE);
    // A return to "idle" still waiting from an earlier bump would otherwise break into the
    // animation started below.
    this.calm?.end();
    this.isOpen = true;
    this.isFresh = this.seconds > 0;
    skeleton?.play(this.isFresh ? "idle2" : "idle1");
    if (skeleton && this.isFresh)
      this.calm = new Errand(this).after(skeleton.duration, () => skeleton.play("idle", true));
  }
}

/** A box that heroes push from tile to tile, also over an edge. */
@TrapScript.reg(157)
export class Trap_157 extends TrapScript {
  private way = Facing.Right;
  private push?: { user: Actor; userX: number; boxX: number };
  /** The user wants to go on. */
  private isAskedAgain = false;
  /** Its tiles lie. */
  private stands = false;
  /** It has lost its ground, and then falls a frame later. */
  private drop?: "due" | "seen";

  override onInit() {
    this.stand(true);
  }

  /**
   * Tiles change only when the state does. setBlocks is handed the actor, not the place where the
   * tiles were laid, so they have to be lifted before the box moves.
   */
  private stand(on: boolean) {
    const { actor } = this.cast;
    if (on) actor.habit = HabitType.Flying;
    if (on !== this.stands) this.cast.setBlocks(on ? GridTypes.Block : GridTypes.None, actor);
    this.stands = on;
  }

  private setGravity(on: boolean) {
    const { actor } = this.cast;
    const kinematic = actor.getComp(KinematicSlot);
    if (kinematic) kinematic.useGravity = on;
    actor.habit = on ? HabitType.Land : HabitType.Flying;
  }

  private tileAt(aside: number, up: number): number {
    const { x, y, level } = this.cast.actor;
    return level.getGridCollisionType(x + aside * this.way, y - up);
  }
  /**
   * Asks for one point, a unit beyond the leading edge at the box's top: 120 wide and 60 high at
   * (660, 120), pushed right, that is (721, 60).
   */
  private get isWayFree(): boolean {
    const { collisionWidth, collisionHeight } = this.cast.trapCFG;
    return this.tileAt(collisionWidth / 2 + 1, collisionHeight) === GridTypes.None;
  }
  /**
   * One unit inside the trailing edge, at ground level: (601, 120) for the same box. While there
   * is ground here the box stays up, even if its front hangs over.
   */
  private get isRearCarried(): boolean {
    return this.tileAt(1 - this.cast.trapCFG.collisionWidth / 2, 0) !== GridTypes.None;
  }

  override onUse(user: Actor) {
    const { actor } = this.cast;
    this.way = user.facing;
    if (Math.sign(actor.x - user.x) !== this.way || !this.isWayFree || !this.isRearCarried) return;
    if (this.push) {
      this.isAskedAgain = true;
      return;
    }
    this.stand(false);
    this.setGravity(false);
    const boxX = Math.floor(actor.x / Consts.TileWidth) * Consts.TileWidth;
    this.push = { user, userX: user.x, boxX };
  }

  override onUpdate() {
    const { actor } = this.cast;
    const { push } = this;
    if (!push) this.land();
    else if (Math.abs(actor.x - push.boxX) <= Consts.TileWidth) {
      for (const each of [push.user, actor]) {
        each.inputs.getInput(ActorInputType.Slide).Slide(this.way, GameGlobal.Setting.SUCK_MOVE_SPEED / 2);
      }
      push.user.addEvent(ActorEvents.Push);
      // Cleared in each sliding frame, so only a request that comes after the last of them carries
      // the push on to another tile.
      this.isAskedAgain = false;
    } else this.arrive(push);
  }

  /**
   * In the frame after gravity is switched on the box may not be falling yet. Without "due" that
   * would pass for a landing, and the tiles would be laid in mid-air.
   */
  private land() {
    if (!this.drop) return;
    if (this.cast.actor.getComp(KinematicSlot)?.falling) this.drop = "seen";
    else if (this.drop === "seen") {
      this.drop = undefined;
      this.setGravity(false);
      this.stand(true);
    }
  }

  private arrive({ user, userX, boxX }: NonNullable<typeof this.push>) {
    const { actor } = this.cast;
    const step = Consts.TileWidth * this.way;
    // Cleared before onUse is called below, which would otherwise take this push for a running one
    // and merely note the request.
    this.push = undefined;
    actor.setPosition(boxX + step, actor.y);
    user.setPosition(userX + step, user.y);
    const goesOn = this.isAskedAgain && this.isWayFree && this.tileAt(0, 0) !== GridTypes.None;
    this.isAskedAgain = false;
    if (goesOn) this.onUse(user);
    else if (this.isRearCarried) this.stand(true);
    else {
      this.setGravity(true);
      this.drop = "due";
    }
  }

  override onDestroy() {
    this.stand(false);
  }
}
