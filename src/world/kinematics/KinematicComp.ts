import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { SmallMap } from "../../common/names/SmallMap.ts";
import { clock } from "../../engine/Clock.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Consts } from "../Consts.ts";
import { GridCollisionType } from "../level/GridCollisionType.ts";
import { DashCoolDown } from "./DashCoolDown.ts";
import { FEET } from "./footing.ts";
import { Slowdown } from "./Slowdown.ts";
import { JumpState, LandingMode, MoveState } from "./states.ts";
import { Transformation } from "./Transformation.ts";

const { kDefaultG, FloatingTime, SlowDownTime } = Consts;

/** Change of gravity a frame, and its bounds, while an actor rises and while it falls. */
const G_STEP = 0.05 * kDefaultG;
const LEAST_RISING_G = 0.75 * kDefaultG;
const LEAST_FALLING_G = 0.8 * kDefaultG;
const MOST_FALLING_G = 1.2 * kDefaultG;

/** Squared distance at which a pull has reached its point. */
const SUCKED_IN = 720;

/** Frames that the run-down after a dash counts in a second. */
const FRAMES_A_SECOND = 60;

/** The wish to fall, carried out if the actor is still at the same height then. */
interface FallEvent {
  isFired: boolean;
  g: number;
  fastMode: boolean;
  /** Number of the frame it was made in, 0 to fall at once. */
  frame: number;
  y: number;
}

/**
 * Moves an actor through the level: turns its requests of a frame into a way of moving and keeps that going. What walks
 * and what flies differ in the moves themselves.
 *
 * Pixels, seconds, pixels per second, gravity in pixels per second squared; positive speeds lead right and down.
 */
export abstract class KinematicComp extends ActorComp {
  static override readonly type = ActorComps.Kinematic;

  /** False takes all vertical motion away. */
  useGravity = true;
  /** Fastest fall; 0 and below sets no limit. */
  velYMax = -1;
  /** Switched by buffs. */
  isCanDash = false;
  isCanJump = false;
  /** Shows the dash-ready effect once the cool-down is over. */
  isDashCD = false;

  protected _moveState = MoveState.None;
  /** Own speed: walking, jumping, falling. */
  protected _actorVelX = 0;
  protected _actorVelY = 0;
  /** Speed of the current dash, knock, pull, slide or forced path. */
  protected _addVelX = 0;
  protected _addVelY = 0;
  /** Anything but 0 means that the actor is in the air. */
  protected _g = 0;
  protected _fastMode = false;
  protected _jumpCount = 0;
  protected _jumpHeight: number = Consts.JumpHeight;
  protected _jumpTimeToPeak: number = Consts.JumpTimeToPeak;
  protected _jumpState = JumpState.Ground;
  protected _moveDir = 0;
  /** Facing to take after the move, 0 for none. */
  protected _actorFacing = 0;
  protected _dx = 0;
  protected _dy = 0;
  /** What a dash that ends within this frame has still to go. */
  protected restX = 0;
  protected restY = 0;
  /** Lets the actor down through one-way platforms, for one frame. */
  protected _enablePassThrough = false;
  protected _dashEnableThrough = true;
  /** What is left of a timed state. */
  protected _time = 0;
  /** Whole length of the running knock. */
  protected _knockFlyTime = 0;
  protected _isDashFloating = false;
  protected _isDashSlowDown = false;
  protected dashSpeed = 2000;
  /** Direction of the dash or forced path in whole degrees. */
  protected _angle = 0;
  protected _landingMode = LandingMode.None;

  protected readonly slowdown = new Slowdown(this.actor);
  protected readonly transformation = new Transformation(this.actor);
  private readonly coolDown = new DashCoolDown(this.actor);
  /** The arguments of the event that every frame raises. */
  private readonly moved: [Actor] = [this.actor as Actor];
  private _isSuck = false;
  private readonly _fallEvent: FallEvent = { isFired: false, g: 0, fastMode: false, frame: 0, y: 0 };

  get jumping(): boolean {
    return this._g !== 0;
  }
  get falling(): boolean {
    return this._g !== 0 && this._actorVelY > 0;
  }
  get running(): boolean {
    return this._g === 0 && this._actorVelX !== 0;
  }
  get dashing(): boolean {
    return this._moveState === MoveState.Dash;
  }
  get floating(): boolean {
    return this._moveState === MoveState.Floating;
  }
  get dashSlowDowning(): boolean {
    return this._moveState === MoveState.DashSlownDown;
  }
  get forceMoveing(): boolean {
    return this._moveState === MoveState.ForceMove;
  }
  get moveState(): MoveState {
    return this._moveState;
  }
  get jumpCount(): number {
    return this._jumpCount;
  }
  /** It may jump once more before it stands again. */
  giveJumpBack() {
    this._jumpCount--;
  }
  get jumpState(): JumpState {
    return this._jumpState;
  }
  get dx(): number {
    return this._dx;
  }
  get dy(): number {
    return this._dy;
  }
  get fastMode(): boolean {
    return this._fastMode;
  }
  get landingMode(): LandingMode {
    return this._landingMode;
  }
  get angle(): number {
    return this._angle;
  }
  get transformed(): boolean {
    return this.transformation.isRunning;
  }
  /** Milliseconds of the server's clock. */
  get lastDashTime(): number {
    return this.coolDown.lastDashTime;
  }
  /** Milliseconds of the battle's clock. */
  get lastDashTime_autoBattle(): number {
    return this.coolDown.lastDashTime_autoBattle;
  }

  protected get unit(): Unit | undefined {
    return this.actor.getComp(BattleUnitSlot)?.unit;
  }

  /** All but the move itself, which subclasses make afterwards. */
  override update(dt: number) {
    const { actor } = this;
    this.transformation.update(dt);
    // Requests made during a fast landing wait for its end.
    if (this.updateLandingState() === LandingMode.Fast) return;
    this.updateVelXScale();
    if (
      this._moveState === MoveState.XMove ||
      this._moveState === MoveState.Suck ||
      this._moveState === MoveState.Slide
    ) {
      // These last as long as they are asked for in every frame.
      this.beginNone();
    }
    if (actor.alive) this.processInputEvents();
    actor.inputs.clear();
    const isFree = this._moveState === MoveState.None || this._moveState === MoveState.XMove;
    if (isFree && this.useGravity) this.checkFall();
    this.updateFallEvent();
    if (this._time > 0) this.updateTimedState(dt);
    this.judgeDash();
  }

  protected abstract processInputEvents(): void;
  /** Lets go an actor that stands on nothing. */
  protected abstract checkFall(): void;
  protected doBeginFall(_g: number, _fastMode: boolean) {}

  // ---- states

  toNoneState(ySpeed = 0, g = 0) {
    this.changeState(MoveState.None);
    this._g = g;
    this._actorVelY = ySpeed;
  }

  beginNone() {
    this.changeState(MoveState.None);
  }

  changeState(state: MoveState) {
    this.endState(this._moveState);
    this._moveState = state;
    if (state === MoveState.DashSlownDown) this.endDash();
  }

  protected endState(state: MoveState) {
    this.resetStateData();
    if (state === MoveState.Suck) this.endSuck();
  }

  protected resetStateData() {
    this._actorVelX = this._addVelX = this._addVelY = 0;
    this._actorFacing = 0;
    this._time = this._knockFlyTime = 0;
  }

  private endDash() {
    this._dashEnableThrough = true;
  }

  /** Goes over from a timed state into free motion, with what it has gathered. */
  private endTimedState(left: number) {
    if (this._moveState === MoveState.KnockFly) this._actorVelY += this._addVelY;
    else if (this._moveState === MoveState.Dash) {
      this.restX = this._addVelX * left;
      this.restY = this._addVelY * left;
    }
  }

  /** Runs down the clock of a dash, a knock, a hover or a run-down, and goes on with what follows. */
  private updateTimedState(dt: number) {
    const left = this._time;
    this._time -= dt;
    if (this._moveState === MoveState.DashSlownDown) {
      this._addVelX = this.slowedDown(this._addVelX);
      this._addVelY = this.slowedDown(this._addVelY);
    }
    if (this._time > 0) return;
    // A dash that was cut short leaves its wishes behind; they aren't meant for what has followed.
    const { dashing, dashSlowDowning } = this;
    if (dashing && this._isDashSlowDown) {
      const { _addVelX, _addVelY } = this;
      this.changeState(MoveState.DashSlownDown);
      this._isDashSlowDown = false;
      this._time = SlowDownTime;
      this._addVelX = _addVelX;
      this._addVelY = _addVelY;
      return;
    }
    this.endTimedState(left);
    if ((dashing || dashSlowDowning) && this._isDashFloating) {
      this.changeState(MoveState.Floating);
      this._isDashFloating = false;
      this._time = FloatingTime;
    } else this.beginNone();
  }

  private slowedDown(speed: number): number {
    if (this._time <= 0) return 0;
    const slower = speed - speed / this._time / FRAMES_A_SECOND;
    return Math.abs(slower) >= this.dashSpeed ? 0 : slower;
  }

  beginSlide(dir: number, speed: number) {
    this.changeState(MoveState.Slide);
    this._addVelX = speed * dir;
  }

  /** Pulls the actor towards a point for one frame. */
  beginSuck(x: number, y: number, speed: number, isThrough: boolean) {
    const dx = x - this.actor.x;
    const dy = y - this.actor.y;
    const distance2 = dx * dx + dy * dy;
    this.changeState(MoveState.Suck);
    this._isSuck = true;
    if (isThrough) this._enablePassThrough = true;
    if (distance2 <= SUCKED_IN) return;
    const distance = Math.sqrt(distance2);
    this._addVelX = (dx / distance) * speed;
    this._addVelY = (dy / distance) * speed;
  }

  private endSuck() {
    this._isSuck = false;
    this.actor.enablePassThrough();
  }

  // ---- falling, landing, jumping

  /** Asks for a fall. It begins two frames later if the actor keeps its height, or at once. */
  protected fireFall(g: number, fastMode: boolean, atOnce: boolean) {
    const event = this._fallEvent;
    if (event.isFired) return;
    event.isFired = true;
    event.g = g;
    event.fastMode = fastMode;
    event.frame = atOnce ? 0 : clock.frame;
    event.y = this.actor.y;
  }

  protected dropFall() {
    this._fallEvent.isFired = false;
  }

  private updateFallEvent() {
    const { isFired, frame, y, g, fastMode } = this._fallEvent;
    if (!isFired || (frame !== 0 && clock.frame <= frame + 1)) return;
    this.dropFall();
    if (this.actor.y === y) this.doBeginFall(g, fastMode);
  }

  updateLandingState(): LandingMode {
    if (this._landingMode !== LandingMode.None && this.actor.hasEvent(ActorEvents.EndLanding)) this.endLanding();
    return this._landingMode;
  }

  beginLanding(fast: boolean) {
    this._landingMode = fast ? LandingMode.Fast : LandingMode.Normal;
    if (fast) this.unit?.skill.cancelCast();
  }

  endLanding() {
    this._landingMode = LandingMode.None;
  }

  getJumpState(): JumpState {
    if (this._g === 0) return JumpState.Ground;
    const speed = this._actorVelY + this._addVelY;
    if (speed > 0) return this._fastMode ? JumpState.FallFast : JumpState.Fall;
    if (speed < 0) return this._jumpCount <= 1 ? JumpState.RiseFirst : JumpState.RiseAgain;
    return this._jumpState;
  }

  /** Follows the jump and shapes its gravity: lighter on the way up, heavier on the way down. True if it changed. */
  updateJumpState(): boolean {
    if (this._knockFlyTime !== 0) return false;
    const before = this._jumpState;
    const next = this.getJumpState();
    if (this._isSuck) this._g = this._actorVelY = 0;
    else if (before === JumpState.Ground && next === JumpState.Fall && this.isOverBlock()) return false;
    else if (this._moveState === MoveState.SafeJump) {
      // Its way has been worked out for an even gravity.
    } else if (next === JumpState.Fall) this._g = Math.min(Math.max(this._g, LEAST_FALLING_G) + G_STEP, MOST_FALLING_G);
    else if (next === JumpState.RiseFirst || next === JumpState.RiseAgain) {
      this._g = Math.max(this._g - G_STEP, LEAST_RISING_G);
    }
    this._jumpState = next;
    return next !== before;
  }

  /** Whether the tile just below the feet is solid. */
  protected isOverBlock(): boolean {
    const { level, x, y } = this.actor;
    return level.getGridCollisionType(x, y + FEET) === GridCollisionType.Block;
  }

  /** Maps on the screen follow the actor. */
  protected tellMove() {
    E.event(SmallMap.Evt.UPDATE_ACTOR_MOVE, this, this.moved);
  }

  // ---- enemies and cool-downs

  private updateVelXScale() {
    if (this.dashing || this._moveState === MoveState.Suck || this.jumping) this.slowdown.reset();
    else this.slowdown.update();
  }

  /** Whether a manual dash is allowed now. If so, its cool-down begins. */
  canDash(): boolean {
    return this.coolDown.canDash();
  }

  /** The same for a dash of the automatic fight. */
  canAutoBattkeDash(): boolean {
    return this.coolDown.canAutoBattkeDash();
  }

  private judgeDash() {
    const { unit } = this;
    if (!this.isDashCD || !unit || !this.coolDown.isReady(unit)) return;
    unit.playEffects_dash();
    this.isDashCD = false;
  }
}
