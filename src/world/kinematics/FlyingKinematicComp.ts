/*
 * Turns the fly requests of a frame into speeds and moves the actor by them. The base class
 * settles state, speeds and gravity first, then `updateMove` makes the move. Gravity tells the two
 * modes apart: it is 0 in flight, and `checkFall` sets it while the unit's state forbids moving.
 */
import { ActorInputType } from "../actor/ActorInput.ts";
import { HabitType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { Facing } from "../Consts.ts";
import { Consts } from "../Consts.ts";
import { isOverGap } from "./footing.ts";
import { KinematicComp } from "./KinematicComp.ts";
import { MoveState } from "./states.ts";

const { kDefaultG, VelYMax } = Consts;

/** Flies freely. An actor that is stunned, frozen or held drops until it can move again. */
export class FlyingKinematicComp extends KinematicComp {
  constructor(actor: MovingActor) {
    super(actor);
    actor.habit = HabitType.Flying;
  }

  override update(dt: number) {
    super.update(dt);
    this.updateMove(dt);
  }

  protected override resetStateData() {
    super.resetStateData();
    // In flight the vertical speed belongs to one request and ends with its state. In a drop it
    // has to survive, because a stunned actor's state is reset in every frame and the fall would
    // never gather speed.
    if (this._g === 0) this._actorVelY = 0;
  }

  protected processInputEvents() {
    const { inputs } = this.actor;
    const suck = inputs.getTriggedInput(ActorInputType.Suck);
    if (suck) return this.beginSuck(suck.x, suck.y, suck.speed!, suck.isThrough);
    // Fly requests made during a timed state are lost, not kept for later; a pull has already been
    // taken above.
    if (this._time > 0) return;
    const { unit } = this;
    if (unit && (!unit.canMove || unit.state.checkStateCantMove())) return this.beginNone();
    const fly = inputs.getTriggedInput(ActorInputType.Fly);
    if (fly) this.beginNormal(fly.x || this.actor.facing, fly.x, fly.y);
  }

  beginNormal(facing: number, dirX: number, dirY: number) {
    const { speedAttr } = this.actor;
    this.changeState(MoveState.XMove);
    this._actorFacing = facing;
    this._actorVelX = speedAttr * dirX;
    this._actorVelY = speedAttr * dirY;
  }

  /** Changes between hovering and dropping. */
  protected checkFall() {
    const { actor, unit } = this;
    if (!unit) return;
    if (unit.state.checkStateCantMove()) {
      this._g ||= kDefaultG;
      actor.habit = HabitType.Land;
      if (this._actorVelY === 0 && isOverGap(actor.level, actor.x, actor.y)) this.beginFall();
    } else if (this._g !== 0) {
      this._actorVelY = this._g = 0;
      actor.habit = HabitType.Flying;
    }
  }

  beginFall(g: number = kDefaultG, fastMode = false) {
    this._enablePassThrough = true;
    // This comes before the new speed is set, since it clears the vertical speed while gravity is
    // still 0.
    this.changeState(MoveState.None);
    this._g = g;
    // Just above 0, so that `falling` holds from the first frame.
    this._actorVelY = 0.0001;
    this._fastMode = fastMode;
  }

  private updateMove(dt: number) {
    const { actor } = this;
    const { x, y } = actor;
    // The dead don't drift sideways but still drop.
    const vx = actor.dead ? 0 : this._actorVelX + this._addVelX;
    const vy = Math.min(this._actorVelY + this._addVelY, VelYMax);
    this._dx = vx * dt;
    this._dy = vy * dt;
    this._actorVelY += this._g * dt;
    actor.setPosition(x + this._dx, y + this._dy);
    if (this._actorFacing !== 0) actor.setFacing(this._actorFacing as Facing);
    this.tellMove();
  }
}
