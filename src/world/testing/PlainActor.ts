import type { ActorComp, CompKind } from "../actor/ActorComp.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorInputs } from "../actor/ActorInputs.ts";
import { ActorType, HabitType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { KinematicSlot } from "../actor/slots.ts";
import { Consts, Facing } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { collisonPass } from "../kinematics/collisionPass.ts";
import { LandingMode, MoveAttrMode } from "../kinematics/states.ts";
import type { Ground } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";

/** An actor without looks, for tests and for trying out the ground. */
export class PlainActor implements MovingActor {
  type = ActorType.Monster;
  typeID = 100;
  facing = Facing.Right;
  dead = false;
  visible = true;
  habit = HabitType.None;
  moveAttrMode = MoveAttrMode.Normal;
  speedAttr: number = Consts.MoveSpeed;
  arriveRadius: number = Consts.ArriveEpsilon;
  platform?: Platform = undefined;
  skeleton?: MovingActor["skeleton"] = undefined;
  skinCFG?: MovingActor["skinCFG"] = undefined;
  useColliderFromSK = false;
  noCollisionSlow = false;
  readonly inputs = new ActorInputs();
  body: Body;
  /** Everything that was to be seen, for tests. */
  readonly effects: string[] = [];

  private readonly comps = new Map<number, any>();
  private events = 0;
  private nextEvents = 0;
  private px: number;
  private py: number;

  constructor(
    readonly level: Ground,
    public x: number,
    public y: number,
    readonly width = 60,
    readonly height = 120,
  ) {
    this.px = x;
    this.py = y;
    this.platform = level.getLandPlatform(x, y);
    this.body = createColliderBox(x, y, width, height, 0.5, 1);
    this.body.tag = CollisionTags.Actor;
    this.body.data = this;
  }

  get alive(): boolean {
    return !this.dead;
  }

  /** Adds a component, or anything that stands in for one. */
  add<T, C extends T>(kind: CompKind<T>, comp: C): C {
    this.comps.set(kind.type, comp);
    return comp;
  }
  getComp<T>(kind: CompKind<T>): T | undefined {
    return this.comps.get(kind.type);
  }
  isCompEnable(kind: CompKind<unknown>): boolean {
    return this.comps.has(kind.type);
  }

  update(dt: number) {
    const comps = [...this.comps].sort(([a], [b]) => a - b);
    for (const [, comp] of comps) (comp as Partial<ActorComp>).update?.(dt);
    this.updateCollisionPass();
    this.px = this.x;
    this.py = this.y;
    // Nobody plays the landing animation, so it ends at once.
    if (this.getComp(KinematicSlot)?.landingMode !== LandingMode.None) this.addNextFrameEvent(ActorEvents.EndLanding);
    this.events = this.nextEvents;
    this.nextEvents = 0;
  }

  hasEvent(events: number): boolean {
    return (this.events & events) === events;
  }
  addEvent(events: number) {
    this.events |= events;
  }
  addNextFrameEvent(events: number) {
    this.nextEvents |= events;
  }

  setFacing(facing: Facing) {
    this.facing = facing;
  }
  faceToPosition(x: number) {
    if (x !== this.x) this.facing = x > this.x ? Facing.Right : Facing.Left;
  }

  setPosition(x: number, y: number) {
    const { rect } = this.level;
    this.x = Math.min(Math.max(x, rect.x), rect.right - 1);
    this.y = Math.min(Math.max(y, rect.y), rect.bottom - 1);
    this.body.x = this.x;
    this.body.y = this.y;
  }
  setLandPlatform(platform: Platform) {
    this.platform = platform;
    this.setPosition(this.x, platform.y);
  }
  enablePassThrough() {
    this.py = this.y + 0.1;
  }
  beginFallThough() {
    if (this.py > this.y) return;
    this.py += 0.9;
    this.y += 1;
  }
  updateCollisionPass() {
    if (this.habit === HabitType.Flying) return;
    const at = { x: 0, y: 0 };
    collisonPass(at, this.level, this.px, this.py, this.x, this.y, this.width, this.height);
    this.setPosition(at.x, at.y);
  }

  loadSkin(skinID: number) {
    this.effects.push(`skin ${skinID}`);
  }
  playActorEffect(url: string) {
    this.effects.push(url);
  }
}
