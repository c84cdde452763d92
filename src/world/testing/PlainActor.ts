/*
 * Supplies a StandingActor with the fields and methods that MovingActor asks for, at plain default
 * values. A test builds it on a Ground, adds components and calls update() itself, once per frame.
 * Skins and effects are not played but written to a list of strings that the test can read.
 */
import type { CompKind } from "../actor/ActorComp.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorInputs } from "../actor/ActorInputs.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { KinematicSlot } from "../actor/slots.ts";
import { Consts, Facing } from "../Consts.ts";
import { StandingActor } from "../kinematics/StandingActor.ts";
import { LandingMode, MoveAttrMode } from "../kinematics/states.ts";
import type { Ground } from "../level/Ground.ts";

/** An actor without looks, for tests and for trying out the ground. */
export class PlainActor extends StandingActor implements MovingActor {
  type = ActorType.Monster;
  typeID = 100;
  dead = false;
  visible = true;
  moveAttrMode = MoveAttrMode.Normal;
  speedAttr: number = Consts.MoveSpeed;
  arriveRadius: number = Consts.ArriveEpsilon;
  skeleton?: MovingActor["skeleton"] = undefined;
  skinCFG?: MovingActor["skinCFG"] = undefined;
  useColliderFromSK = false;
  noCollisionSlow = false;
  readonly inputs = new ActorInputs();
  /** Everything that was to be seen, for tests. */
  readonly effects: string[] = [];

  constructor(
    readonly level: Ground,
    x: number,
    y: number,
    width = 60,
    height = 120,
  ) {
    super(width, height);
    this.setPosition(x, y);
    // Comes after setPosition, since the platform depends on where the actor stands.
    this.markLandPlatform();
  }

  get alive(): boolean {
    return !this.dead;
  }

  /** Adds a component, or anything that stands in for one. */
  add<T, C extends Partial<T>>(kind: CompKind<T>, comp: C): C {
    const { update, release, destroy } = ActorComp.prototype;
    const whole =
      comp instanceof ActorComp ? comp : Object.assign(comp as object, { update, release, destroy, ...comp });
    this.addComp(kind.type, whole as unknown as ActorComp);
    return comp;
  }

  update(dt: number) {
    this.followCarrier();
    this.updateComps(dt);
    this.updateCollisionPass();
    this.rememberPlace();
    // Nobody plays the landing animation, so it ends at once.
    if (this.getComp(KinematicSlot)?.landingMode !== LandingMode.None) this.addNextFrameEvent(ActorEvents.EndLanding);
    // Comes last, after the landing event above has been queued.
    this.turnEvents();
  }

  destroy() {
    this.destroyComps();
  }

  setFacing(facing: Facing) {
    this._facing = facing;
  }
  faceToPosition(x: number) {
    // At the same x the facing stays as it was.
    if (x !== this.x) this._facing = x > this.x ? Facing.Right : Facing.Left;
  }

  loadSkin(skinID: number) {
    this.effects.push(`skin ${skinID}`);
  }
  playActorEffect(url: string) {
    this.effects.push(url);
  }
}
