import type { RootMotionKey } from "../../common/GameGlobal.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { getLerpTransitionFrame } from "../../common/rootMotion.ts";
import type { Actor } from "../actor/Actor.ts";
import { KinematicSlot } from "../actor/slots.ts";
import type { Facing } from "../Consts.ts";

const offset = { x: 0, y: 0 };

/** Takes an actor along with what its figure does: a step forward with a blow, a leap. */
export class RootMotion {
  private frames?: readonly RootMotionKey[] = undefined;
  private originX = 0;
  private originY = 0;
  private facing: Facing;

  constructor(private readonly actor: Actor) {}

  /** Nothing for an animation that stays in its place. With gravity the actor goes on falling meanwhile. */
  begin(animName: string, useGravity: boolean) {
    const { actor } = this;
    const frames = GameGlobal.ResMeta[actor.look.basename]?.rootMotions?.[animName];
    if (!frames?.length) return;
    this.frames = frames;
    this.originX = actor.x;
    this.originY = actor.y;
    this.facing = actor.facing;
    const kinematic = actor.getComp(KinematicSlot);
    if (kinematic) kinematic.useGravity = useGravity;
  }

  /** `time` is in seconds since the start, `rate` the speed of the animation. */
  update(time: number, rate: number) {
    const { actor, frames } = this;
    if (!frames) return;
    getLerpTransitionFrame(offset, time * rate, frames);
    const kinematic = actor.getComp(KinematicSlot);
    if (kinematic?.useGravity) {
      this.originX += kinematic.dx;
      this.originY = Math.floor(this.originY + kinematic.dy);
    }
    const scale = rate * actor.look.scale;
    actor.setPosition(this.originX + offset.x * this.facing * scale, this.originY - offset.y * scale);
  }

  end() {
    if (!this.frames) return;
    this.frames = undefined;
    const kinematic = this.actor.getComp(KinematicSlot);
    if (kinematic) kinematic.useGravity = true;
  }
}
