import { BattleNeutral } from "../../../battle/battleTypes.ts";
import { callHook } from "../../../battle/callHook.ts";
import type { SkillCast } from "../../../battle/skill/SkillCast.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { assert } from "../../../common/assert.ts";
import { E } from "../../../common/E.ts";
import { Listening } from "../../../common/Listening.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Label } from "../../../engine/skeleton/SkeletonFile.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { HabitType } from "../../../world/actor/ActorType.ts";
import { GardenCartState, LineMoveComp } from "../../../world/actor/LineMoveComp.ts";
import type { MovingActor } from "../../../world/actor/MovingActor.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { Consts, Facing } from "../../../world/Consts.ts";
import type { Body } from "../../../world/collision/Body.ts";
import { Circle } from "../../../world/collision/Circle.ts";
import { CollisionTags } from "../../../world/collision/CollisionTags.ts";
import { createColliderBox } from "../../../world/collision/createColliderBox.ts";
import { GameTools } from "../../../world/kinematics/GameTools.ts";
import { LandKinematicComp } from "../../../world/kinematics/LandKinematicComp.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import type { TrapLogic } from "../../../world/offers.ts";
import { worldServices } from "../../../world/services.ts";
import { slotPlace } from "../slotPlace.ts";
import { TrapScript } from "./TrapScript.ts";

export enum TrapShape {
  /** Touches nobody, and never fires. */
  Note = 0,
  /** An upright box. */
  Polygon = 1,
  Circle = 2,
}

/** What makes a trap fire, beside its script and the labels of its figure. */
export enum TrapTriggerMode {
  /** Its clock. */
  Note = 0,
  /** Whoever touches it. */
  Collision = 1,
  Event = 2,
  Script = 3,
  CanUse = 4,
}

/** By so much the place where it can be used is wider than the trap. */
const USE_MARGIN = 60;
const TAGS_PER_MAP = 100;

/** What a trap does while its actor stands there: it waits, fires its skill at whoever touches it, blocks the way, dies. */
export class Trap implements TrapLogic {
  readonly trapCFG: Row<"trap">;
  readonly unit: Unit;
  readonly shapeType: TrapShape;
  /** Carries its riders so fast. */
  speed: number;
  body?: Body;
  /** Where a hero stands who can use it. */
  triggerBody?: Body;
  isDie = false;

  /** Seconds until it may fire again. */
  private timer: number;
  private isDelaying = false;
  private delayTime = 0;
  private attackCount = 0;
  /** Kinds that have been struck since somebody was last inside. */
  private readonly entered = new Set<number>();
  private readonly script?: TrapScript;
  private readonly listening = new Listening(this);
  private lastCast?: SkillCast;
  private isOffered = false;

  constructor(
    readonly actor: Actor,
    readonly trapId = actor.typeID,
  ) {
    this.trapCFG = assert(DB.TrapJson.get(trapId), `trap ${trapId} has no row`);
    this.unit = assert(actor.getComp(BattleUnitSlot), `trap ${trapId} has no battle unit`).unit;
    const { speed, isCarMove, shape, triggerMode } = this.trapCFG;
    this.speed = speed;
    if (isCarMove) actor.getComp(LineMoveComp)?.setGardenCart(true, GardenCartState.none);
    this.shapeType = shape;
    this.timer = triggerMode === TrapTriggerMode.Collision ? 0 : this.getInterval();
    this.initFigure();
    this.script = TrapScript.create(this);
    this.initBody();
    this.listen();
    if (this.trapCFG.platformType) {
      this.actor.habit = HabitType.Flying;
      this.setBlocks(GridTypes.Block);
    }
  }

  // ---- the beginning

  private initFigure() {
    const { actor, trapCFG } = this;
    const { skeleton } = actor;
    const [facing, scaleY] = trapCFG.filpXY;
    if (facing !== undefined) {
      actor.setFacing(facing === Facing.Left ? Facing.Left : Facing.Right);
      if (skeleton) skeleton.scale.y *= scaleY ?? 1;
    }
    skeleton?.on("label", this.onEvnet, this);
    if (trapCFG.initAnimName) skeleton?.play(trapCFG.initAnimName, true);
  }

  /** Where its row puts it, seen from its actor. */
  private get place() {
    const { actor, trapCFG } = this;
    return { x: actor.x + trapCFG.offsetX, y: actor.y + trapCFG.offsetY };
  }

  private initBody() {
    const { actor, trapCFG } = this;
    const { x, y } = this.place;
    const { collisionWidth: width, collisionHeight: height, collisionRadius } = trapCFG;
    if (this.shapeType === TrapShape.Polygon) {
      this.body = this.own(createColliderBox(actor.facing === Facing.Left ? x - width : x, y, width, height, 0.5, 1));
    } else if (this.shapeType === TrapShape.Circle) this.body = this.own(new Circle(x, y, collisionRadius));
    if (trapCFG.triggerMode !== TrapTriggerMode.CanUse) return;
    this.triggerBody = this.own(createColliderBox(x, y, width + USE_MARGIN, height, 0.5, 1));
    actor.addComp(LandKinematicComp.type, new LandKinematicComp(actor));
  }

  private own(body: Body): Body {
    body.tag |= CollisionTags.Actor;
    body.data = this.actor;
    return body;
  }

  private listen() {
    const { TRIGGER_TRAP, TRIGGER_USE_TRAP } = Rezirevaro.Evt;
    const { triggerMode } = this.trapCFG;
    if (triggerMode === TrapTriggerMode.Event) this.listening.on(TRIGGER_TRAP, this.areaTriggerTrap);
    else if (triggerMode === TrapTriggerMode.CanUse) this.listening.on(TRIGGER_USE_TRAP, this.areaTriggerUseTrap);
  }

  // ---- a frame

  /** `dt` is in seconds. */
  update(dt: number) {
    if (this.isDie) return;
    const { actor } = this;
    const { skeleton } = actor;
    if (actor.world.pause) {
      skeleton?.pause();
      return;
    }
    if (skeleton?.isPaused) skeleton.resume();
    // The world moves it, too: speeds along lines are meant for both.
    actor.update(dt);
    callHook(this.script, "onUpdate", dt);
    this.updateTriggerTrap(dt);
    this.updateMoveCollision();
    this.offerUse(!actor.isRequestDestroy && this.isInReach(worldServices.handCtrl?.handlerActor));
    if (actor.isRequestDestroy) this.comfirmDestroy();
  }

  private updateTriggerTrap(dt: number) {
    const { triggerMode, triggerDelay, interval } = this.trapCFG;
    if (this.timer <= 0) {
      if (triggerMode === TrapTriggerMode.Note) this.cdTimeTriggerTrap();
      else if (triggerMode === TrapTriggerMode.Collision) this.triggerCollisionTrap();
    }
    if (this.isDelaying) {
      this.delayTime += dt;
      if (this.delayTime >= triggerDelay) {
        this.cdTimeTriggerTrap();
        this.isDelaying = false;
      }
    }
    if (interval.some((seconds) => seconds > 0)) this.timer -= dt;
  }

  /** Two numbers of the row are the ends of a range. */
  private getInterval(): number {
    const [from = 0, to] = this.trapCFG.interval;
    return to === undefined ? from : this.unit.bf.chance.getRandomArbitrary(from, to);
  }

  private updateMoveCollision() {
    const { body, actor } = this;
    const { collisionSlotName, collisionHeight } = this.trapCFG;
    if (!body) return;
    if (collisionSlotName) {
      const place = slotPlace(actor, collisionSlotName);
      if (!place) return;
      body.x = place.x;
      body.y = place.y + (this.shapeType === TrapShape.Polygon ? collisionHeight : 0);
    } else if (actor.getComp(LineMoveComp) || actor.getComp(KinematicSlot)) {
      for (const each of [body, this.triggerBody]) if (each) Object.assign(each, { x: actor.x, y: actor.y });
    }
  }

  // ---- firing

  onEvnet({ name }: Label) {
    if (name === this.trapCFG.eventName) this.trapReleaseSkills();
  }

  private cdTimeTriggerTrap() {
    const { attackAnimName, eventName } = this.trapCFG;
    if (attackAnimName) this.actor.skeleton?.play(attackAnimName);
    // Otherwise a label of that animation fires.
    if (!attackAnimName || !eventName) this.trapReleaseSkills();
    this.timer = this.getInterval();
  }

  private triggerCollisionTrap() {
    const { triggerDelay, attackAnimName } = this.trapCFG;
    this.checkCollision((targets) => {
      if (!triggerDelay && !attackAnimName) this.trapCastSkill(targets);
      else if (!this.isDelaying) {
        this.isDelaying = true;
        this.delayTime = 0;
      }
    });
  }

  /** Fires at whoever is inside now. A cart has to roll. */
  trapReleaseSkills() {
    const isResting =
      this.trapCFG.isCarMove && this.actor.getComp(LineMoveComp)?.gardenCart[1] === GardenCartState.none;
    if (!isResting) this.checkCollision((targets) => this.trapCastSkill(targets));
  }

  private trapCastSkill(targets: readonly Unit[]) {
    const { unit, actor } = this;
    const { natkSkillID, skillCount } = this.trapCFG;
    this.endLastCast();
    if (natkSkillID) unit.castSkill(natkSkillID, true, false);
    this.timer = this.getInterval();
    this.lastCast = unit.skill.borrowCastObject();
    if (targets.length > 0) this.lastCast?.onHit(true, targets);
    callHook(this.script, "onCastSkill", targets);
    if (skillCount && ++this.attackCount === skillCount) actor.requestDestroy();
  }

  /** Nobody else ends a cast that was borrowed, and its effects would go on for ever. */
  private endLastCast() {
    this.lastCast?.finish();
    this.lastCast = undefined;
  }

  /** Calls back with the living units inside. Without any it calls back only where the trap needs no target. */
  checkCollision(callback: (targets: readonly Unit[]) => void) {
    const { body, unit, actor, trapCFG } = this;
    if (!body) return;
    const tag = unit.neutral === BattleNeutral.Neutral ? CollisionTags.CampMask : CollisionTags.OtherCampActor;
    const inside: Unit[] = [];
    GameTools.queryCollideAliveUnits(inside, actor.world.actors, body, tag);
    const targets = inside.filter((each) => each !== unit);
    if (targets.length === 0) {
      if (trapCFG.isSetTarget) this.entered.clear();
      else callback(trapCFG.isCarMove ? [unit] : []);
    } else if (trapCFG.isCollisionEnter && this.getInterval() <= 0) {
      const fresh = targets.filter(({ data }) => !this.entered.has(data!.typeID));
      for (const { data } of fresh) this.entered.add(data!.typeID);
      if (fresh.length > 0) callback(fresh);
    } else callback(targets);
  }

  // ---- what it hears

  /** Number by which the traps of its group on this map are set off together. */
  get mapTag(): number {
    const { actor, trapCFG } = this;
    const map = actor.level.getMapInstance(actor.x, actor.y);
    return map ? map.index * TAGS_PER_MAP + trapCFG.param1 : 0;
  }

  private areaTriggerTrap(isTrigger: boolean, tag: number) {
    const isMeant = (isTrigger && tag === this.trapId) || (tag !== 0 && tag === this.mapTag);
    if (isMeant) callHook(this.script, "onEvent", tag);
  }

  private isInReach(user?: MovingActor): boolean {
    return !!user && !!this.triggerBody?.collides(user.body);
  }

  /** The hero in the player's hand gets a button. */
  private offerUse(on: boolean) {
    if (on === this.isOffered) return;
    this.isOffered = on;
    const { SHOW_CTRL_BTN, CLOSE_CTRL_BTN } = Rezirevaro.Evt;
    E.eventParam(on ? SHOW_CTRL_BTN : CLOSE_CTRL_BTN, this, "btn_use", undefined, this.actor);
  }

  private areaTriggerUseTrap(user: Actor) {
    if (this.isInReach(user)) callHook(this.script, "onUse", user);
  }

  onBeHit(caster: Actor) {
    callHook(this.script, "onBeHit", caster);
  }

  updateTrapPos(x: number, y: number) {
    if (!this.isDie) callHook(this.script, "onChangePos", x, y);
  }

  // ---- the ground

  /** Lays a row of tiles around x, or a single one without a width. Beyond the maps there is nothing to lay. */
  SetTrapPlatformByPos(x: number, y: number, width: number, type: GridTypes) {
    const { level } = this.actor;
    const [left, right] = [x - width / 2, x + width / 2];
    const map = level.getMapInstance(left, y);
    if (map && map === level.getMapInstance(right, y)) level.enableDynamicPlatformByWorldPos(left, right, y, type);
  }

  /** Stacks rows of tiles as high and wide as the trap. */
  setBlocks(type: GridTypes, { x, y } = this.place) {
    const { collisionWidth, collisionHeight } = this.trapCFG;
    for (let row = 0; row < Math.floor(collisionHeight / Consts.TileHeight); row++) {
      this.SetTrapPlatformByPos(x, y - row * Consts.TileHeight - 1, collisionWidth - 1, type);
    }
  }

  // ---- the end

  comfirmDestroy() {
    if (this.isDie) return;
    const { actor, trapCFG } = this;
    callHook(this.script, "onDead");
    this.isDie = true;
    this.endLastCast();
    actor.skeleton?.play("die");
    if (trapCFG.platformType) this.setBlocks(GridTypes.None);
    if (trapCFG.canDestroy) clock.once(actor.skeleton?.duration ?? 0, actor, actor.comfirmDestroy);
  }

  destroy() {
    this.listening.end();
    this.offerUse(false);
    this.endLastCast();
    callHook(this.script, "onDestroy");
  }
}
