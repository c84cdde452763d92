import { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { Facing } from "../Consts.ts";
import type { Level } from "../level/Level.ts";
import type { World } from "../World.ts";
import type { ActorComp, CompKind } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorInputs } from "./ActorInputs.ts";
import type { ActorType } from "./ActorType.ts";

/** Everybody and everything that moves in a world. What it does lies in its components. */
export class Actor {
  x = 0;
  y = 0;
  facing = Facing.Right;
  dead = false;
  readonly inputs = new ActorInputs();
  /** Carries the skeleton, its feet at (0, 0). */
  readonly skeletonBody = new Node();
  skeleton?: Skeleton;

  private readonly comps: (ActorComp | undefined)[] = new Array(ActorComps.Num);
  private readonly enabled: boolean[] = new Array(ActorComps.Num).fill(false);
  private events = 0;
  private nextEvents = 0;
  private isEndRequested = false;
  private isEndConfirmed = false;
  private isGone = false;

  constructor(
    readonly world: World,
    readonly type: ActorType,
    /** Uid of a hero, table id of all others. */
    readonly typeID: number,
    readonly width: number,
    readonly height: number,
  ) {
    world._addActor(this);
  }

  get level(): Level {
    return this.world.level;
  }
  get alive(): boolean {
    return !this.dead;
  }

  // ---- components

  addComp(slot: ActorComps, comp: ActorComp) {
    this.comps[slot] = comp;
    this.enabled[slot] = true;
  }
  getComp<T>(kind: CompKind<T>): T | undefined {
    return this.comps[kind.type] as T | undefined;
  }
  isCompEnable(kind: CompKind<unknown>): boolean {
    return this.enabled[kind.type];
  }
  enableComp(kind: CompKind<unknown>, enable: boolean) {
    this.enabled[kind.type] = enable;
  }
  deleteComp(kind: CompKind<unknown>) {
    this.comps[kind.type] = undefined;
    this.enabled[kind.type] = false;
  }

  // ---- what happened to it, as bits of `ActorEvents`

  hasEvent(events: number): boolean {
    return (this.events & events) === events;
  }
  addEvent(events: number) {
    this.events |= events;
  }
  addNextFrameEvent(events: number) {
    this.nextEvents |= events;
  }

  update(dt: number) {
    for (let slot = 0; slot < ActorComps.Num; slot++) if (this.enabled[slot]) this.comps[slot]?.update(dt);
    this.events = this.nextEvents;
    this.nextEvents = 0;
  }

  // ---- the end: asked for by the fight, confirmed by whoever shows the death

  requestDestroy() {
    this.isEndRequested = true;
  }
  comfirmDestroy() {
    this.isEndConfirmed = true;
  }
  get canDestroy(): boolean {
    return this.isEndRequested && this.isEndConfirmed;
  }
  get isDestroyed(): boolean {
    return this.isGone;
  }

  destroy() {
    if (this.isGone) return;
    this.isGone = true;
    for (const comp of this.comps) comp?.destroy();
    this.skeletonBody.destroy();
  }
}
