/*
 * Turns an actor's requests into walking, jumping, falling, dashing, being thrown or following a
 * forced path, and moves the actor accordingly on each update. `processInputEvents` picks requests
 * by rank and calls a begin method, which sets up the state, speeds, gravity and duration it
 * needs. `updateMove` then sums the actor's own speed and the added speed, shifts the position and
 * handles landing. Jumping has no move state of its own; it shows in the vertical speed, `_g` and
 * `_jumpCount`, so an actor can walk and fall at once. Gravity builds up in `_actorVelY`, while
 * dashes, knocks and forced paths put their speed into `_addVelX` and `_addVelY`.
 */
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { resPaths } from "../../common/resPaths.ts";
import { StatType } from "../../config/StatType.ts";
import { ActionType } from "../actor/ActionType.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import type { ActorInput } from "../actor/ActorInput.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import { HabitType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { AnimationSlot } from "../actor/slots.ts";
import type { Facing } from "../Consts.ts";
import { Consts } from "../Consts.ts";
import type { XY } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";
import { calcParabola, ParabolaResult } from "./calcParabola.ts";
import { ForcedPath } from "./ForcedPath.ts";
import { checkFallAtPos, checkLand, FEET, useStrictFallAndLandLogic } from "./footing.ts";
import { KinematicComp } from "./KinematicComp.ts";
import { MotionSkills } from "./MotionSkills.ts";
import { kMaxJumpCount, MoveAttrMode, MoveState } from "./states.ts";

const { kDefaultG, DashSpeed } = Consts;

const FAST_FALL_G = 5 * kDefaultG;
/** Makes an actor count as falling from the first frame on. */
const FIRST_FALL_SPEED = 0.0001;
const LEAST_TIME_TO_PEAK = 0.01;
/** Keeps the corners of an actor that is a platform itself off the tiles beside it. */
const CORNER_INSET = 0.00001;
/** Row of the screen shake at a fast landing. */
const FAST_LANDING_SHAKE = 80011;

// Results that each call fills again.
const parabola = new ParabolaResult();
const velocity: XY = { x: 0, y: 0 };

/** Degrees of a direction, rounded down. Opposite directions have the same; the facing tells them apart. */
function angleOf(dx: number, dy: number): number {
  if (dx === 0) return 270;
  // A way of (100, 60) gives 30.96 degrees, so 30, and (-100, -60) gives the same. `updateMove`
  // relies on 0 standing for a level way.
  return dy === 0 ? 0 : Math.floor((Math.atan(dy / dx) * 180) / Math.PI);
}

/** Walks, jumps and falls. */
export class LandKinematicComp extends KinematicComp {
  private readonly motionSkills = new MotionSkills(this.actor);
  private readonly forcedPath = new ForcedPath();

  constructor(actor: MovingActor) {
    super(actor);
    actor.habit = HabitType.Land;
  }

  /** The player has tapped to go on along a forced path. */
  set isClickForceMove(isClicked: boolean) {
    this.forcedPath.isClicked = isClicked;
  }

  override update(dt: number) {
    super.update(dt);
    this.updateMove(dt);
    const { unit } = this;
    if (unit && this.actor.moveAttrMode === MoveAttrMode.FromUnit) {
      this.motionSkills.update(unit, this, this.updateJumpState());
    }
  }

  // ---- requests

  /** The first request that takes the actor over decides; the order is their rank. */
  protected processInputEvents() {
    const { unit } = this;
    const { inputs } = this.actor;
    // The state on entry. Later branches compare with this one, so a slide begun further down does
    // not change their answer.
    const before = this._moveState;

    const forceMove = inputs.getTriggedInput(ActorInputType.ForceMove);
    if (forceMove) return this.beginForceMove(forceMove.points, forceMove.speed!);

    const transform = inputs.getTriggedInput(ActorInputType.Transform);
    if (transform && unit && !this.transformed) this.transformation.begin(unit, transform.transformId);

    if (!unit?.state.get(StateType.SUPER_ARMOR)) {
      const suck = inputs.getTriggedInput(ActorInputType.Suck);
      if (suck) return this.beginSuck(suck.x, suck.y, suck.speed!, suck.isThrough);
      const knock = inputs.getTriggedInput(ActorInputType.KnockFly);
      if (knock && knock.time > 0) {
        return this.beginKnockFly(knock.time, knock.xOffset, knock.yOffset, knock.facing!);
      }
    }

    const dash = inputs.getTriggedInput(ActorInputType.Dash);
    if (dash && (dash.isAutoBattle ? this.canAutoBattkeDash() : this.canDash())) {
      // A unit that is casting does not dash, but the request still uses up the frame: nothing of
      // lower rank is looked at.
      if (!unit?.skill.isCastingSkill()) this.dash(dash);
      return;
    }

    // A knock holds the actor for half its time, all other timed states until they are over.
    if (this._time > 0 && this._time > 0.5 * this._knockFlyTime) return;

    const slide = inputs.getTriggedInput(ActorInputType.Slide);
    if (slide) this.beginSlide(slide.slideFacing!, slide.speed!);

    if (unit && (!unit.canMove || unit.state.checkStateCantMove())) {
      this.beginNone();
      // `beginNone` has just ended the slide begun above, so it is begun again. That way a held
      // actor can still be pushed, though it cannot walk or jump.
      if (slide) this.beginSlide(slide.slideFacing!, slide.speed!);
      return;
    }

    const safeJump = inputs.getTriggedInput(ActorInputType.SafeJump);
    if (safeJump && before !== MoveState.SafeJump) return this.beginSafeJump(safeJump.x, safeJump.platform!.y);

    const canFall = before === MoveState.None || before === MoveState.XMove || before === MoveState.KnockFly;
    if (canFall && inputs.getTriggedInput(ActorInputType.Fall)) {
      // In the air this is a fast fall with five times the gravity; on the ground it is a drop at
      // normal gravity. During a fast fall the request does nothing, but still keeps jump and move
      // from being looked at in this frame.
      if (!this._fastMode) this.beginFall(this.jumping ? FAST_FALL_G : kDefaultG, this.jumping, true);
      return;
    }

    if (inputs.getTriggedInput(ActorInputType.Jump) && this.jump(unit)) return;

    const move = inputs.getTriggedInput(ActorInputType.Move);
    if (move && before !== MoveState.KnockFly) this.beginNormal(move.facing!, move.speed);
  }

  /** False when no jump is left. */
  private jump(unit: Unit | undefined): boolean {
    const { stat } = (this.actor.moveAttrMode === MoveAttrMode.FromUnit && unit) || {};
    const count = stat?.get(StatType.JUMP_COUNT) ?? 0;
    const allowed = count > 0 ? count : kMaxJumpCount;
    // A spent count on an actor that is not in the air starts again from 0, so it cannot block a
    // jump from the ground.
    if (this._jumpCount >= allowed && !this.jumping) this._jumpCount = 0;
    if (this._jumpCount >= allowed) return false;
    if (stat) this.beginJumpByPeakInfo(stat.get(StatType.JUMP_HEIGHT), stat.get(StatType.JUMP_TIME) / 1000);
    else this.beginJumpByPeakInfo(this._jumpHeight, this._jumpTimeToPeak);
    return true;
  }

  // ---- moves

  beginNormal(dir: number, speed?: number) {
    this.changeState(MoveState.XMove);
    this._moveDir = this._actorFacing = dir;
    this._actorVelX = (speed || this.actor.speedAttr) * dir;
  }

  beginJumpByPeakInfo(peak: number, timeToPeak: number) {
    const time = Math.max(timeToPeak, LEAST_TIME_TO_PEAK);
    // Speed and gravity follow from the height and the time to reach it. A peak of 180 px in 0.3
    // seconds gives -1200 px a second and a gravity of 4000: after 0.3 seconds the speed is 0 and
    // the way 360 - 180 = 180 px. The lower limit on the time prevents a division by zero.
    this._actorVelY = (-2 * peak) / time;
    this.beginJump((2 * peak) / (time * time));
  }

  beginJump(g: number) {
    this.changeState(MoveState.None);
    this._g = g;
    this._jumpCount++;
  }

  beginFall(g: number = kDefaultG, fastMode = false, atOnce = false) {
    this.fireFall(g, fastMode, atOnce);
  }

  /** A fall from the ground counts as the first jump. */
  protected override doBeginFall(g: number, fastMode: boolean) {
    this._enablePassThrough = true;
    // Together with the increment in `beginJump` this turns a count of 0 into 1 and leaves 1 or 2
    // as they are, so falling in the air costs no further jump.
    if (this._jumpCount >= 1) this._jumpCount--;
    this.beginJump(g);
    // Replaces any upward speed, so a fall asked for during the rise turns the actor downwards at
    // once.
    this._actorVelY = FIRST_FALL_SPEED;
    this._fastMode = fastMode;
  }

  protected checkFall() {
    if (this._actorVelY !== 0) return;
    const { actor } = this;
    const { x, y } = actor;
    const half = useStrictFallAndLandLogic(actor) ? actor.width / 2 - CORNER_INSET : 0;
    // With the strict logic both lower corners must be without support before the actor falls;
    // otherwise its centre alone decides.
    if (checkFallAtPos(actor, x - half, y) && (half === 0 || checkFallAtPos(actor, x + half, y))) this.beginFall();
    // A knock may come back a hair above the floor it began on.
    else if (this._g === 0 && actor.platform && Math.abs(actor.platform.y - y) < FEET)
      actor.setPosition(x, actor.platform.y);
  }

  private dash(input: ActorInput) {
    if (!this.beginHandleDash(input.x, input.y, input.speed, input.isThrough)) return;
    // Set only after the dash has begun, because `beginHandleDash` resets both flags to its own
    // defaults.
    this._isDashFloating = input.isFloating;
    this._isDashSlowDown = input.isSlowDown;
  }

  /** Flies straight to a point. False for one that needs no way. */
  beginHandleDash(targetX: number, targetY: number, speed: number = DashSpeed, isThrough = true): boolean {
    const { actor } = this;
    const dx = targetX - actor.x;
    const dy = targetY - actor.y;
    const distance = Math.hypot(dx, dy);
    const time = distance / speed;
    // Written as a negation so that NaN, from a distance and a speed of 0, is turned down as well.
    // Past this point the distance is above 0 and can be divided by.
    if (!(time > 0)) {
      this.beginNone();
      return false;
    }
    this.changeState(MoveState.Dash);
    this._isDashFloating = false;
    this._isDashSlowDown = true;
    this._dashEnableThrough = isThrough;
    this._actorFacing = this._moveDir = dx >= 0 ? 1 : -1;
    this._g = this._actorVelY = 0;
    actor.faceToPosition(targetX);
    this._angle = angleOf(dx, dy);
    this._time = time;
    this._addVelX = (dx / distance) * speed;
    this._addVelY = (dy / distance) * speed;
    this.dashSpeed = speed;
    return true;
  }

  /** A jump that comes down at (x, y). */
  beginSafeJump(x: number, y: number) {
    const { actor } = this;
    this.changeState(MoveState.SafeJump);
    if (x !== actor.x) this._actorFacing = this._moveDir = Math.sign(x - actor.x);
    this._g = kDefaultG;
    const isDown = y > actor.y;
    if (isDown) this._enablePassThrough = true;
    const up = isDown ? 0 : (-2 * this._jumpHeight) / this._jumpTimeToPeak;
    // The later root of the fall equation, which is the moment of coming down and not of passing
    // the height on the way up. For a level target it is twice the upward speed divided by
    // gravity. If the target lies above the peak, the root is taken as 0 and the time is that of
    // the peak.
    const time = (-up + Math.sqrt(Math.max(0, up * up + 2 * kDefaultG * (y - actor.y)))) / kDefaultG;
    this._actorVelY = up;
    this._actorVelX = (x - actor.x) / time;
  }

  /** Thrown `yOffset` up and `xOffset` away, back at the old height after `time`. */
  beginKnockFly(time: number, xOffset: number, yOffset: number, facing: Facing) {
    const { x, y } = this.actor;
    this.changeState(MoveState.KnockFly);
    calcParabola(parabola, x, y, x + xOffset, y, time, Math.abs(yOffset));
    this._time = this._knockFlyTime = time;
    this._moveDir = facing;
    this._actorFacing = -facing;
    this._addVelX = parabola.velX * facing;
    this._addVelY = parabola.velY * Math.sign(yOffset);
    // The throw's starting speed stays in `_addVelY`, and gravity adds up in `_actorVelY` from 0.
    // Their sum is what moves the actor.
    this._actorVelY = 0;
    this._g = parabola.g;
    // A throw with height counts as a jump, so it uses up one of those allowed in the air and gets
    // a landing effect.
    if (yOffset !== 0) this._jumpCount++;
  }

  beginForceMove(points: readonly XY[], speed: number) {
    // The state changes first, so that whatever this ends is over before the new path begins.
    this.changeState(MoveState.ForceMove);
    this.forcedPath.begin(points, speed);
  }

  /** A forced path holds the game's speed and the player's hands. */
  override release() {
    if (this.forceMoveing) this.beginNone();
  }

  protected override endState(state: MoveState) {
    super.endState(state);
    if (state === MoveState.ForceMove) this.forcedPath.end();
  }

  private updateForceMove(dt: number) {
    const { actor } = this;
    const target = this.forcedPath.step(dt, actor, velocity);
    if (!target) return this.beginNone();
    this._addVelX = velocity.x;
    this._addVelY = velocity.y;
    this._g = this._actorVelY = 0;
    // No speed means waiting at a point: the actor keeps its angle and facing, and hangs there
    // without gravity.
    if (velocity.x === 0 && velocity.y === 0) return;
    this._angle = angleOf(target.x - actor.x, target.y - actor.y);
    actor.faceToPosition(target.x);
  }

  // ---- the move itself

  private updateMove(dt: number) {
    const { actor } = this;
    // This may end the path, so the state is asked for again below.
    if (this.forceMoveing) this.updateForceMove(dt);
    const isCarried = this.dashing || this.floating || this.dashSlowDowning || this.forceMoveing;
    let vx = this._actorVelX + this._addVelX;
    let vy = this._actorVelY + this._addVelY;
    if (this.velYMax > 0) vy = Math.min(vy, this.velYMax);
    if (!isCarried) vx *= this.slowdown.scaleOf(vx);
    if (actor.dead) vx = 0;
    if (!this.useGravity) vy = 0;
    const g = this.useGravity ? this._g : 0;
    // Added after `vy` was taken, so a frame moves at the speed it began with.
    this._actorVelY += g * dt;

    // A level run-down after a dash does not pass through platforms, only a slanted one does.
    const isDashThrough = this.dashing || (this.dashSlowDowning && this._angle !== 0);
    if (this.forceMoveing || (isDashThrough && this._dashEnableThrough)) this._enablePassThrough = true;

    const { x: x0, y: y0 } = actor;
    let x = x0 + vx * dt + this.restX;
    let y = y0 + vy * dt + this.restY;
    this.restX = this.restY = 0;
    // Looks at the place before this frame's move, and claims the platform even when the actor is
    // not falling.
    const ground = this.findLanding(x0, y0);
    // Landing needs gravity and a downward speed. A frame that passes through is left out, or the
    // actor would land again on the plank it is just leaving.
    if (g !== 0 && vy > 0 && !this._enablePassThrough) {
      actor.setPosition(x, y);
      actor.updateCollisionPass();
      x = actor.x;
      y = actor.y;
      if (ground) {
        this.land();
        // Takes back this frame's drop, so the feet stay exactly on the platform.
        y = ground.y;
      }
    }
    this._dx = x - x0;
    this._dy = y - y0;
    actor.setPosition(x, y);

    if (this._enablePassThrough) {
      // The wish to pass through holds for one frame and has to be renewed by moves that last
      // longer. Over a solid block it lapses without effect.
      this._enablePassThrough = false;
      if (!this.isOverBlock()) actor.beginFallThough();
    }
    const animation = actor.getComp(AnimationSlot);
    if (this._actorFacing !== 0 && animation && animation.action !== ActionType.cast) {
      actor.setFacing(this._actorFacing);
    }
    this.tellMove();
  }

  /** The platform that the feet stand on exactly. It becomes the actor's own. */
  private findLanding(x: number, y: number): Platform | undefined {
    const { actor } = this;
    const half = useStrictFallAndLandLogic(actor) ? actor.width / 2 : 0;
    const ground =
      checkLand(actor.level, x - half, y, y) ?? (half > 0 ? checkLand(actor.level, x + half, y, y) : undefined);
    if (!ground) return undefined;
    actor.setLandPlatform(ground);
    this.dropFall();
    return ground;
  }

  private land() {
    // `_fastMode` is copied first, because the field is cleared before `beginLanding` needs it.
    const { actor, _fastMode } = this;
    this.beginNone();
    // Has to be asked before the count is cleared below; a count of 0 means no jump or fall came
    // before, and so no effect.
    if (this._jumpCount !== 0) {
      actor.playActorEffect(resPaths.RES_FALL_GROUND_URL);
      if (_fastMode) E.eventParam(Rezirevaro.Evt.CAST_SKILL_SCENE, this, FAST_LANDING_SHAKE);
    }
    this._jumpCount = this._actorVelY = this._g = 0;
    if (_fastMode) actor.addEvent(ActorEvents.FastLanding);
    this._fastMode = false;
    actor.addEvent(ActorEvents.Landing);
    this.beginLanding(_fastMode);
  }
}
