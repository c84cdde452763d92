import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { RandomPeriodTrigger } from "../../common/RandomPeriodTrigger.ts";
import { Consts, Facing } from "../Consts.ts";
import { multiRayCastX } from "../kinematics/collisionPass.ts";
import { checkFallAtPos } from "../kinematics/footing.ts";
import { GridCollisionType } from "../level/GridCollisionType.ts";
import type { Platform } from "../level/Platform.ts";
import { PlatformType } from "../level/Platform.ts";
import type { Edge, GraphNode } from "../path/Graph.ts";
import { EdgeType } from "../path/Graph.ts";
import { worldServices } from "../services.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorDestination } from "./ActorDestination.ts";
import { ActorInputType } from "./ActorInput.ts";
import { HabitType } from "./ActorType.ts";
import { KinematicSlot } from "./slots.ts";

const { TileWidth, TileHeight, JumpWidth, JumpHeight } = Consts;

/** Whoever leaps over a box comes down so far behind it. */
const LEAP_MARGIN = 40;

/** Seconds that an actor waits before a jump, so that a group doesn't jump as one. */
const SHORTEST_WAIT = 0.1;
const LONGEST_WAIT = 0.4;

// Used by one search at a time.
const path: Edge[] = [];
const target = { x: 0, y: 0 };

/** Whether the next step leads to where the one after it is too. */
export function hasRedundantDest(stack: readonly ActorDestination[]): boolean {
  return stack.length >= 2 && stack.at(-1)!.platform === stack.at(-2)!.platform;
}

/** Takes its actor to a destination: on land along the level's ways, in the air straight ahead. */
export class NavigationComp extends ActorComp {
  static override readonly type = ActorComps.Navigation;

  readonly destination = new ActorDestination();
  /** Take-offs, landings and the end of the way; the next one lies on top. */
  private readonly steps: ActorDestination[] = [];
  private arriveAction?: () => void = undefined;
  private readonly jumpTrigger = new RandomPeriodTrigger(SHORTEST_WAIT, LONGEST_WAIT);

  get curDestination(): ActorDestination | undefined {
    return this.steps.at(-1);
  }
  get finalDestination(): ActorDestination | undefined {
    return this.steps[0];
  }

  private get isJumping(): boolean {
    return this.actor.getComp(KinematicSlot)?.jumping ?? false;
  }

  override update(dt: number) {
    const { actor, destination } = this;
    if (actor.world?.pause && !worldServices.story?.movesActors) return;
    if (!actor.dead) this.processInputEvents();
    if (!destination.isValid) return;
    if (actor.habit === HabitType.Land) this.walk(dt);
    else if (actor.habit === HabitType.Flying) this.updateFlyToDestination();
  }

  /** Gives up the destination and what was to happen there. */
  stop() {
    this.destination.clear();
    this.arriveAction = undefined;
  }

  private processInputEvents() {
    const { destination, finalDestination } = this;
    const { inputs } = this.actor;
    const walk = inputs.getTriggedInput(ActorInputType.Navigation);
    if (walk) {
      destination.setLand(walk.platform, walk.x);
      this.arriveAction = walk.action;
      // A target that moves along its platform is followed without a new search.
      if (finalDestination && finalDestination.platform === walk.platform) finalDestination.x = walk.x;
    }
    const fly = inputs.getTriggedInput(ActorInputType.FlyNavigation);
    if (fly) {
      destination.setFly(fly.x, fly.y);
      this.arriveAction = fly.action;
      if (finalDestination?.y === fly.y) finalDestination.x = fly.x;
    }
  }

  // ---- on land

  private walk(dt: number) {
    const { destination } = this;
    // A flying actor that is held to the ground goes on to its point in the air afterwards.
    if (!destination.platform) return;
    if (this.isNeedSearchPath()) this.searchTo(destination);
    if (this.steps.length > 0) return this.moveToDestination(dt);
    const hasArrived = this.isArrivedDest(destination);
    // The way begins where the actor lands.
    if (!hasArrived && this.isInTheAir) return;
    // No way begins on top of a box: whoever stands there steps down.
    if (!hasArrived && this.actor.platform && this.actor.platform.type !== PlatformType.Static) {
      return this.landMove(destination.x);
    }
    // Nor on a roof that only leaps by hand lead to: over the edge that lies nearer to the destination.
    const { platform } = this.actor;
    if (!hasArrived && platform && platform.y < destination.platform.y) {
      const isLeft = destination.x - platform.left < platform.right - destination.x;
      return this.landMove(isLeft ? platform.left - TileWidth : platform.right + TileWidth);
    }
    destination.clear();
    if (hasArrived) this.callArriveCallback();
  }

  /** Also just over the edge of its platform, before the fall begins. */
  private get isInTheAir(): boolean {
    const { actor } = this;
    return this.isJumping || checkFallAtPos(actor, actor.x, actor.y);
  }

  private isNeedSearchPath(): boolean {
    const { actor, destination, curDestination, finalDestination } = this;
    if (this.isArrivedDest(destination) || this.isInTheAir) return false;
    return finalDestination?.platform !== destination.platform || curDestination?.platform !== actor.platform;
  }

  private searchTo(dest: ActorDestination) {
    const { actor, steps } = this;
    while (steps.length > 0) this.dropStep();
    target.x = dest.x;
    target.y = dest.platform!.y;
    actor.level.search(path, actor, target);
    // Built from the end of the way, so that its beginning comes to lie on top.
    if (path.at(-1)?.type === EdgeType.Walk) this.addLandActorDestination(path.at(-1)!.end);
    for (let i = path.length - 1; i >= 0; i--) {
      if (path[i].type !== EdgeType.Jump) continue;
      this.addLandActorDestination(path[i].end);
      this.addLandActorDestination(path[i].start);
    }
  }

  private addLandActorDestination({ x, data }: GraphNode) {
    const step = ClassPoolCtrl.ins.getClz(ActorDestination);
    step.setLand(data.platform, (x + 0.5) * TileWidth);
    this.steps.push(step);
  }

  private dropStep() {
    ClassPoolCtrl.ins.recover(ActorDestination.name, this.steps.pop()!);
  }

  private moveToDestination(dt: number) {
    const { steps } = this;
    while (hasRedundantDest(steps)) this.dropStep();
    if (this.isArrivedDest(steps.at(-1)!)) this.dropStep();
    const step = steps.at(-1);
    if (!step) {
      this.destination.clear();
      this.callArriveCallback();
    } else if (this.canJumpTo(step)) {
      if (this.jumpTrigger.tick(dt).isTriggered) {
        this.actor.inputs.getInput(ActorInputType.SafeJump).SafeJump(step.platform!, step.x);
      }
    } else if (!this.isJumping && !this.leapTowards(step.x)) this.landMove(step.x);
  }

  /** Over a box in the way: the ways of the map know nothing of those. False when there is none, or no room behind it. */
  private leapTowards(destX: number): boolean {
    const { x, width, platform, level, inputs } = this.actor;
    const way = Math.sign(destX - x);
    const box = this.boxAhead(way);
    if (!box || !platform) return false;
    const landing = (way > 0 ? box.right : box.left) + way * (width / 2 + LEAP_MARGIN);
    if ((destX - landing) * way < 0 || level.getLandPlatform(landing, platform.y) !== platform) return false;
    inputs.getInput(ActorInputType.SafeJump).SafeJump(platform, landing);
    return true;
  }

  private boxAhead(way: number): Platform | undefined {
    const { x, y, width, height, level } = this.actor;
    const front = x + (way * width) / 2;
    return level.dynamicPlatforms.find(({ type, left, right, rect }) => {
      const isTouched = Math.abs((way > 0 ? left : right) - front) < 1;
      const isInTheWay = rect.y < y && rect.bottom > y - height && rect.y > y - JumpHeight;
      return type === PlatformType.DynamicBlock && isTouched && isInTheWay;
    });
  }

  private canJumpTo({ platform, x }: ActorDestination): boolean {
    const { actor } = this;
    if (!actor.platform || !platform || platform === actor.platform) return false;
    if (Math.abs(x - actor.x) > JumpWidth) return false;
    // Nobody drops through solid ground: the way down is over its edge.
    const isDown = platform.y > actor.platform.y;
    return !isDown || actor.level.getGridCollisionType(actor.x, actor.y + 0.1) !== GridCollisionType.Block;
  }

  /** Walks towards `destX` for this frame. */
  landMove(destX: number) {
    const { x, inputs } = this.actor;
    if (destX !== x) inputs.getInput(ActorInputType.Move).Move(destX > x ? Facing.Right : Facing.Left);
  }

  private isArrivedDest({ platform, x }: ActorDestination): boolean {
    const { actor } = this;
    if (actor.platform !== platform) return false;
    return this.isNear(actor.x, x, TileWidth) || this.isHeldOff(x);
  }

  /** Whether the place is within the body, but a wall keeps its middle from coming nearer. */
  private isHeldOff(destX: number): boolean {
    const { level, x, y, width, height } = this.actor;
    if (Math.abs(destX - x) > width / 2) return false;
    return Math.abs(multiRayCastX(level, x, destX, y, width, height) - x) < 1;
  }

  // ---- in the air

  private updateFlyToDestination() {
    const { destination } = this;
    if (this.isArrivedAirDest(destination)) {
      destination.clear();
      this.callArriveCallback();
    } else this.flightMove(destination.x, destination.y);
  }

  /** Flies towards a point for this frame. */
  flightMove(destX: number, destY: number) {
    const { x, y, arriveRadius, inputs } = this.actor;
    const way = (distance: number) => (Math.abs(distance) < arriveRadius ? 0 : Math.sign(distance));
    inputs.getInput(ActorInputType.Fly).Fly(way(destX - x), way(destY - y));
  }

  private isArrivedAirDest({ x, y }: ActorDestination): boolean {
    return this.isNear(this.actor.x, x, TileWidth) && this.isNear(this.actor.y, y, TileHeight);
  }

  // ---- arriving

  /** In the same row or column of tiles, or within the actor's own reach. */
  private isNear(from: number, to: number, tile: number): boolean {
    return Math.floor(from / tile) === Math.floor(to / tile) || Math.abs(from - to) < this.actor.arriveRadius;
  }

  private callArriveCallback() {
    const action = this.arriveAction;
    this.arriveAction = undefined;
    action?.();
  }
}
