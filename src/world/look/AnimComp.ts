import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Label } from "../../engine/skeleton/SkeletonFile.ts";
import { ActionType } from "../actor/ActionType.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot, KinematicSlot } from "../actor/slots.ts";
import type { Polygon } from "../collision/Polygon.ts";
import { GameTools } from "../kinematics/GameTools.ts";
import { MoveState } from "../kinematics/states.ts";
import type { AnimEvent } from "./AnimEventQueue.ts";
import { AnimEventQueue } from "./AnimEventQueue.ts";
import { getAnimationInfo, isEscaping } from "./animations.ts";
import { Bearing } from "./Bearing.ts";
import { LoopCast } from "./LoopCast.ts";
import { NextAction } from "./NextAction.ts";
import { RootMotion } from "./RootMotion.ts";

/** Answers to a blow. They begin anew with every blow, and have their time. */
const answers: ReadonlySet<ActionType> = new Set([ActionType.behit, ActionType.dodge, ActionType.block]);
/** A figure that was about to fall drops this for nothing else. */
const endsOfFall: ReadonlySet<ActionType> = new Set([ActionType.landing, ActionType.landing_fast, ActionType.dash]);
const landings: ReadonlySet<ActionType> = new Set([ActionType.landing, ActionType.landing_fast]);
/** One that plays already just goes on. */
const unforced: ReadonlySet<ActionType> = new Set([ActionType.run, ActionType.idle]);

/**
 * Shows what its actor does, and tells what happens in the animations: its fighter launches, hits and ends its casts by
 * their labels.
 */
export class AnimComp extends ActorComp {
  static override readonly type = ActorComps.Animation;
  declare readonly actor: Actor;

  private shown = ActionType.idle;
  private name = "";
  private cast = 0;
  /** Seconds since the animation began, without pauses, and how long one pass of it takes. */
  private time = 0;
  private duration = 0;
  /** Whose labels are heard. */
  private skeleton?: Skeleton = undefined;
  /** Nothing has been played on this skeleton yet, or somebody else has played on it. */
  private isStale = true;
  private isPaused = false;
  /** Seconds for which a blow holds the figure. */
  private hitStop = 0;

  private readonly queue = new AnimEventQueue();
  private readonly next = new NextAction(this.actor);
  private readonly rootMotion = new RootMotion(this.actor);
  private readonly loop = new LoopCast();
  private readonly bearing = new Bearing();
  private readonly dust =
    this.actor.type === ActorType.Hero ? new PeriodTrigger(GG.Setting.SEED_DUST_INTERVAL / 1000) : undefined;

  get action(): ActionType {
    return this.shown;
  }
  get animName(): string {
    return this.name;
  }
  /** Of the cast that is shown, until its backswing. */
  get castID(): number {
    return this.cast;
  }
  /** What has happened since the last update. */
  get animEvents(): readonly AnimEvent[] {
    return this.queue.events;
  }
  get isAnimFinishedOneTime(): boolean {
    return this.time >= this.duration;
  }
  getAnimationName(action: ActionType): string {
    return getAnimationInfo(action, this.actor).name;
  }

  /** The outline of a blow, or without a name that of the whole animation. Whoever takes it places it first. */
  getCollider(name: string): Polygon | undefined {
    const { look, facing } = this.actor;
    return GameTools.getCollider(look.basename, name || this.name, facing * look.scale);
  }

  // ---- holding still

  pause() {
    this.isPaused = true;
  }
  resume() {
    this.isPaused = false;
  }

  /** Holds the figure for a moment, so that a blow is felt. Looping casts go on. */
  setAnimPlaybackRate(seconds: number) {
    if (this.actor.loopCount > 0) return;
    this.hitStop += seconds;
    this.actor.skeleton?.pause();
  }

  handEndRootMotion() {
    this.rootMotion.end();
  }

  /** The player wants something else: what is left of a blow neither holds the figure nor is shown. */
  breakCast() {
    this.rootMotion.end();
    if (this.shown === ActionType.cast) this.isStale = true;
  }

  /** Somebody else moves the figure from now on. */
  override release() {
    this.queue.clear();
    this.rootMotion.end();
    this.bearing.rest(this.skeleton);
    this.isStale = true;
  }

  // ---- a frame

  override update(dt: number) {
    this.follow(this.actor.skeleton);
    this.queue.clear();
    if (!this.skeleton && !this.actor.look.hasFailed) this.waitForLook();
    else this.advance(this.isPaused ? 0 : dt);
  }

  /** Who has no skeleton yet wakes up when it has come. */
  private waitForLook() {
    if (this.actor.hasEvent(ActorEvents.WakeUp)) this.actor.addNextFrameEvent(ActorEvents.WakeUp);
  }

  private follow(skeleton?: Skeleton) {
    if (skeleton === this.skeleton) return;
    this.skeleton?.off("label", this.onAnimLabel, this);
    this.skeleton = skeleton;
    this.isStale = true;
    skeleton?.on("label", this.onAnimLabel, this);
  }

  private advance(dt: number) {
    const { actor } = this;
    if (actor.hasEvent(ActorEvents.EndMotionSkill)) this.endCast();
    const wasFinished = this.isAnimFinishedOneTime;
    const isHeld = this.hitStop > 0;
    if (isHeld) this.hitStop -= dt;
    else this.time += dt;
    this.rootMotion.update(this.time, this.skeleton?.playbackRate ?? 1);
    this.updateDust(dt);
    const isLooping = actor.alive && !actor.hasEvent(ActorEvents.Cast) && this.loop.isRunning(actor.loopCount);
    if (isLooping) this.loopCastAction(dt);
    else {
      if (!wasFinished && this.isAnimFinishedOneTime) this.onAnimComplete();
      this.renderAction(this.next.choose(this.shown));
    }
    this.carry(dt, isHeld || (this.isPaused && !isLooping));
  }

  private carry(dt: number, isHeld: boolean) {
    const { skeleton } = this;
    if (!skeleton) return;
    if (isHeld) skeleton.pause();
    else skeleton.resume();
    const kinematic = this.actor.getComp(KinematicSlot);
    if (kinematic && !isHeld) this.bearing.update(dt, skeleton, kinematic, this.shown === ActionType.run);
  }

  private updateDust(dt: number) {
    const { actor, dust } = this;
    if (!dust || this.shown !== ActionType.run || !actor.visible) return;
    if (dust.tick(dt).isTriggered) actor.playActorEffect(resPaths.RES_SEEDDUST_URL);
  }

  // ---- what to show

  private get castingID(): number | undefined {
    return this.actor.getComp(BattleUnitSlot)?.unit?.skill.getCastingSkill()?.castID;
  }

  /** Such a cast goes with a movement, which shows itself. */
  private get isCastByMotionSkill(): boolean {
    return this.actor.getComp(BattleUnitSlot) !== undefined && this.castingID === undefined;
  }

  private renderAction(next: ActionType) {
    const { actor, shown } = this;
    if (next === ActionType.cast) {
      if (!this.isCastByMotionSkill) this.playAnim(next);
    } else if (answers.has(next) && shown !== ActionType.cast) this.playAnim(next);
    else if (next === shown && !this.isStale && !(next === ActionType.idle && isEscaping(actor))) return;
    else if (next === ActionType.die && !actor.canPlayDieAnim) actor.comfirmDestroy();
    else if (next === ActionType.die || next === ActionType.stun || !this.isKept(next)) this.playAnim(next);
  }

  /** Whether what is shown has to end before the next. */
  private isKept(next: ActionType): boolean {
    const { shown } = this;
    if (this.isStale) return false;
    if (shown === ActionType.cast && this.cast !== 0 && this.castingID === this.cast) return true;
    if (this.isAnimFinishedOneTime) return false;
    switch (shown) {
      case ActionType.landing_fast:
      case ActionType.behit:
      case ActionType.dodge:
      case ActionType.block:
      case ActionType.show_wakeup:
        return true;
      case ActionType.pre_fall:
        return !endsOfFall.has(next);
      case ActionType.bounce:
        return next !== ActionType.run;
      case ActionType.landing:
        return next === ActionType.idle;
      case ActionType.cast:
        return this.actor.getComp(KinematicSlot)?.moveState === MoveState.None;
      default:
        return false;
    }
  }

  // ---- playing

  private playAnim(action: ActionType) {
    const { actor, skeleton } = this;
    this.stopAnim();
    const { name, speed, animLoop } = getAnimationInfo(action, actor);
    this.shown = action;
    this.name = name;
    this.cast = action === ActionType.cast ? actor.lastCastID : 0;
    this.time = 0;
    // Without a skeleton everything is over at once.
    this.duration = 0;
    this.isStale = false;
    if (skeleton) {
      skeleton.playbackRate = speed;
      skeleton.play(name, animLoop, !unforced.has(action));
      this.duration = skeleton.duration / speed / 1000;
    }
    this.beginAnim(action);
    if (this.duration <= 0) this.onAnimComplete();
  }

  private beginAnim(action: ActionType) {
    const { actor, skeleton, name } = this;
    this.queue.add("start", action, name);
    switch (action) {
      case ActionType.cast:
        this.loop.clear();
        if (!skeleton || !GameTools.hasAnimEvent(skeleton, name, "launch")) this.queue.add("launch", this.cast, name);
        this.rootMotion.begin(
          name,
          actor.getComp(BattleUnitSlot)?.unit?.skill.getCastingSkill()?.cfg.useGravity ?? false,
        );
        break;
      case ActionType.die:
        this.rootMotion.begin(name, true);
        break;
      case ActionType.run:
        this.dust?.clearTime();
        break;
      case ActionType.dash:
        if (this.dust) actor.playActorEffect(resPaths.RES_DASHDUST_URL);
        break;
      case ActionType.jump_2:
        if (this.dust) actor.playActorEffect(resPaths.RES_JUMP_URL);
        break;
    }
  }

  private stopAnim() {
    if (this.name) this.finish("stopped");
    else this.rootMotion.end();
  }

  private onAnimComplete() {
    if (this.name) this.finish("complete");
  }

  private finish(how: "stopped" | "complete") {
    this.rootMotion.end();
    if (this.shown === ActionType.cast && !this.isCastByMotionSkill) this.endCast();
    this.queue.add(how, this.shown, this.name);
    if (landings.has(this.shown)) this.actor.addNextFrameEvent(ActorEvents.EndLanding);
  }

  /** Tells the backswing of a cast, if its own label hasn't. */
  private endCast() {
    if (this.cast === 0) return;
    this.queue.add("backswing", this.cast, this.name);
    this.cast = 0;
  }

  private loopCastAction(dt: number) {
    const { actor, loop } = this;
    const step = loop.step(dt, actor.loopCount);
    if (step === "goes on") return;
    if (step === "again" && this.shown === ActionType.cast) {
      this.skeleton?.play(this.name, false, true, loop.start, loop.end);
      return;
    }
    this.onAnimComplete();
    loop.clear();
    actor.loopCount = 0;
  }

  // ---- labels

  private onAnimLabel({ name, stringValue, intValue, time }: Label) {
    if (!this.actor.isCompEnable(AnimComp)) return;
    const isOfCast = name === "launch" || name === "hit" || name === "backswing";
    this.queue.add(name, isOfCast ? this.cast : intValue, stringValue);
    if (name === "backswing") this.cast = 0;
    else if (name === "loopStart") this.loop.start = time;
    else if (name === "loopTrigger") this.loop.end = time;
    else if (name === "wakeup_sound") this.playWakeupSound();
  }

  private playWakeupSound() {
    const { type, typeID } = this.actor;
    const row = type === ActorType.Monster ? DB.MonsterJson.get(typeID) : undefined;
    if (row) E.eventParam(Evt.SOUND_PLAY, this, row.wakeupSound);
  }
}
