import { HabitType } from "../actor/ActorType.ts";
import { CompHolder } from "../actor/CompHolder.ts";
import { DynamicPlatformSlot } from "../actor/slots.ts";
import { Facing } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import type { Ground, XY } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";
import { PlatformType } from "../level/Platform.ts";
import { collisonPass } from "./collisionPass.ts";

const at: XY = { x: 0, y: 0 };

/** An actor as the ground knows it: where it stands and stood a frame ago, its body, and what it pushes. */
export abstract class StandingActor extends CompHolder {
  habit = HabitType.None;
  /** Where it landed last, also while it is in the air. */
  platform?: Platform = undefined;
  /** Place at the end of the last frame. */
  prevX?: number = undefined;
  prevY?: number = undefined;

  protected _facing = Facing.Right;
  private readonly place: XY = { x: 0, y: 0 };
  private _body: Body;
  private bodyOffsetX = 0;
  private bodyOffsetY = 0;
  private cargo?: StandingActor = undefined;
  /** The moving platform that carried it at the end of the last frame, and its top then. */
  private carrier?: Platform = undefined;
  private carrierY = 0;

  constructor(
    public width: number,
    public height: number,
  ) {
    super();
    this.initBody(width, height);
  }

  abstract readonly level: Ground;

  get x(): number {
    return this.place.x;
  }
  get y(): number {
    return this.place.y;
  }
  /** Its feet, for whoever follows them. */
  get pos(): Readonly<XY> {
    return this.place;
  }
  get facing(): Facing {
    return this._facing;
  }

  // ---- body

  get body(): Body {
    return this._body;
  }
  set body(body: Body) {
    this._body = body;
  }

  initBody(width: number, height: number) {
    this.setBox(width, height, 0.5, 1);
  }

  /** A box with its anchor, in shares of its size, at the actor's feet. */
  protected setBox(width: number, height: number, anchorX: number, anchorY: number) {
    const body = createColliderBox(this.x, this.y, width, height, anchorX, anchorY);
    body.tag |= CollisionTags.Actor;
    body.data = this;
    this._body = body;
  }

  setBodyOffset(x: number, y: number) {
    this.bodyOffsetX = x;
    this.bodyOffsetY = y;
  }

  // ---- place

  /** Moves it, within the level. */
  setPosition(x: number, y: number) {
    const { rect } = this.level;
    const { place } = this;
    place.x = Math.min(Math.max(x, rect.x), rect.right - 1);
    place.y = Math.min(Math.max(y, rect.y), rect.bottom - 1);
    this.prevX ??= place.x;
    this.prevY ??= place.y;
    this._body.x = place.x + this.bodyOffsetX * this._facing;
    this._body.y = place.y + this.bodyOffsetY;
    this.getComp(DynamicPlatformSlot)?.updatePlatformPosition?.();
  }

  /** Puts it somewhere else, with nothing in between. */
  setPositionForce(x: number, y: number) {
    this.prevX = x;
    this.prevY = y;
    this.setPosition(x, y);
  }

  setLandPlatform(platform: Platform) {
    this.platform = platform;
    this.setPosition(this.x, platform.y);
  }

  /** Puts it on the ground below. */
  land() {
    this.markLandPlatform();
    if (this.platform) this.setLandPlatform(this.platform);
  }

  markLandPlatform() {
    this.platform = this.level.getLandPlatform(this.x, this.y);
  }

  /** Lets the next pass begin a little above the feet, so that they find the ground again. */
  enablePassThrough() {
    this.prevY = this.y - 0.1;
  }

  /** Lets its feet into a one-way platform, through which it then falls. */
  beginFallThough() {
    if (this.prevY! > this.y) return;
    this.prevY! += 0.9;
    this.place.y += 1;
  }

  // ---- the pass: corrects the way since the last frame against the ground

  /** Takes the actor along in this frame's pass. */
  carry(actor: StandingActor) {
    this.cargo = actor;
  }

  updateCollisionPass() {
    if (this.habit === HabitType.Flying) return;
    const { cargo } = this;
    this.cargo = undefined;
    if (cargo && this.isMovingTowards(cargo)) this.push(cargo);
    else this.pass(this);
  }

  private isMovingTowards(cargo: StandingActor): boolean {
    const way = Math.sign(this.x - this.prevX!);
    return way === 0 || way === Math.sign(cargo.x - this.prevX!);
  }

  private push(cargo: StandingActor) {
    this.pass(cargo);
    let x = cargo.prevX! + this.x - this.prevX!;
    let { y } = cargo;
    const { platform } = cargo;
    if (platform) {
      // Over the edge by half its width, and a pixel down, it drops.
      const half = cargo.width / 2;
      const held = Math.min(Math.max(x, platform.left - half), platform.right + half);
      if (held !== x && y <= platform.y) y = platform.y + 1;
      x = held;
    }
    cargo.setPosition(x, y);
    cargo.pass(cargo);
    this.pass();
  }

  /** Leaves out the moving platform that `ignored` is. */
  private pass(ignored?: StandingActor) {
    const platform = ignored?.getComp(DynamicPlatformSlot)?.platform;
    collisonPass(at, this.level, this.prevX!, this.prevY!, this.x, this.y, this.width, this.height, platform);
    this.setPosition(at.x, at.y);
  }

  // ---- a frame

  /** Rises and sinks with the moving platform that it stood on. Comes before it moves by itself. */
  protected followCarrier() {
    const { carrier, carrierY } = this;
    if (!carrier || carrier.disable_ || carrier.y === carrierY || this.habit === HabitType.Flying) return;
    if (this.y === carrierY && this.x >= carrier.left && this.x <= carrier.right) {
      this.setPositionForce(this.x, carrier.y);
    }
  }

  protected rememberPlace() {
    this.prevX = this.x;
    this.prevY = this.y;
    const { platform } = this;
    this.carrier = platform && platform.type !== PlatformType.Static && platform.y === this.y ? platform : undefined;
    this.carrierY = this.y;
  }
}
