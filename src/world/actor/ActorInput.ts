import { E } from "../../common/E.ts";
import { Guide } from "../../common/names/Guide.ts";
import type { Facing } from "../Consts.ts";
import { Consts } from "../Consts.ts";
import type { XY } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";

/** What an actor can be asked to do. */
export enum ActorInputType {
  Move = 0,
  Jump = 1,
  SafeJump = 2,
  Fall = 3,
  Cast = 4,
  Navigation = 5,
  FlyNavigation = 6,
  Dash = 7,
  Slash = 8,
  KnockFly = 9,
  Suck = 10,
  Fly = 11,
  Shake = 12,
  Transform = 13,
  Slide = 14,
  SlideMove = 15,
  HitWall = 16,
  ForceMove = 17,
  /** Number of kinds. */
  Num = 18,
}

/**
 * A request of one kind, filled by the method of that name. Its values stay until the next request; `triggered` tells
 * whether it is meant for this frame. Pixels, seconds, pixels per second.
 */
export class ActorInput {
  triggered = false;

  facing?: Facing = undefined;
  speed?: number = undefined;
  x = 0;
  y = 0;
  platform?: Platform = undefined;
  /** Runs on arrival. */
  action?: () => void = undefined;
  isThrough = false;
  isFloating = false;
  isSlowDown = false;
  isAutoBattle = false;
  xOffset = 0;
  yOffset = 0;
  time = 0;
  shakeTime = 0;
  transformId = 0;
  slideFacing?: Facing = undefined;
  points: readonly XY[] = [];

  constructor(readonly type: ActorInputType) {}

  private trigger(type: ActorInputType) {
    if (this.type !== type) {
      throw new Error(`a request of kind ${ActorInputType[this.type]} was filled as ${ActorInputType[type]}`);
    }
    this.triggered = true;
  }

  /** Without a speed the actor walks at its own. */
  Move(facing: Facing, speed?: number) {
    this.trigger(ActorInputType.Move);
    this.facing = facing;
    this.speed = speed;
  }

  Jump() {
    this.trigger(ActorInputType.Jump);
  }

  /** A jump that lands on the platform at `x`. */
  SafeJump(platform: Platform, x: number) {
    this.trigger(ActorInputType.SafeJump);
    this.platform = platform;
    this.x = x;
  }

  Fall() {
    this.trigger(ActorInputType.Fall);
  }

  Cast() {
    this.trigger(ActorInputType.Cast);
  }

  /** Walks to `x` on the platform. */
  Navigation(platform: Platform | undefined, x: number, action?: () => void) {
    this.trigger(ActorInputType.Navigation);
    this.platform = platform;
    this.x = x;
    this.action = action;
  }

  FlyNavigation(x: number, y: number, action?: () => void) {
    this.trigger(ActorInputType.FlyNavigation);
    this.x = x;
    this.y = y;
    this.action = action;
  }

  /** Towards (x, y). `isThrough` passes down through one-way platforms; automatic fights have a cool-down of their own. */
  Dash(
    facing: Facing,
    x: number,
    y: number,
    speed: number = Consts.DashSpeed,
    isThrough = true,
    isFloating = false,
    isSlowDown = false,
    isAutoBattle = false,
  ) {
    this.trigger(ActorInputType.Dash);
    this.facing = facing;
    this.x = x;
    this.y = y;
    this.speed = speed;
    this.isThrough = isThrough;
    this.isFloating = isFloating;
    this.isSlowDown = isSlowDown;
    this.isAutoBattle = isAutoBattle;
    E.eventParam(Guide.Evt.CLOSE_MAIN_HERO_NAVIGATIONCOMP_FASLE, this);
  }

  KnockFly(facing: Facing, xOffset: number, yOffset: number, time: number) {
    this.trigger(ActorInputType.KnockFly);
    this.facing = facing;
    this.xOffset = xOffset;
    this.yOffset = yOffset;
    this.time = time;
  }

  /** Pulls towards (x, y). */
  Suck(x: number, y: number, speed: number, isThrough = false) {
    this.trigger(ActorInputType.Suck);
    this.x = x;
    this.y = y;
    this.speed = speed;
    this.isThrough = isThrough;
  }

  /** Each direction is -1, 0 or 1. */
  Fly(x: number, y: number) {
    this.trigger(ActorInputType.Fly);
    this.x = x;
    this.y = y;
  }

  Shake(time: number) {
    this.trigger(ActorInputType.Shake);
    this.shakeTime = time;
  }

  Transform(id = 1) {
    this.trigger(ActorInputType.Transform);
    this.transformId = id;
  }

  Slide(facing: Facing, speed: number) {
    this.trigger(ActorInputType.Slide);
    this.slideFacing = facing;
    this.speed = speed;
  }

  HitWall(facing: Facing) {
    this.trigger(ActorInputType.HitWall);
    this.facing = facing;
  }

  ForceMove(points: readonly XY[], speed: number) {
    this.trigger(ActorInputType.ForceMove);
    this.points = points;
    this.speed = speed;
  }
}
