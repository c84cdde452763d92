import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { GardenCartState, LineMoveComp } from "../../../world/actor/LineMoveComp.ts";
import type { Facing } from "../../../world/Consts.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import { TrapScript } from "./TrapScript.ts";

// Traps that carry whoever stands on them.

abstract class Plank extends TrapScript {
  protected lay(type: GridTypes, { x, y }: { x: number; y: number } = this.cast.actor) {
    this.cast.SetTrapPlatformByPos(x, y, this.cast.trapCFG.collisionWidth, type);
  }

  override onDead() {
    this.lay(GridTypes.None);
  }
}

/** There one moment, gone the next. */
@TrapScript.reg(94)
export class Trap_94 extends Plank {
  private isThere = true;

  override onInit() {
    this.lay(GridTypes.Platform);
  }

  override onCastSkill() {
    this.isThere = !this.isThere;
    this.lay(this.isThere ? GridTypes.Platform : GridTypes.None);
    const { skeleton } = this.cast.actor;
    if (skeleton) skeleton.visible = this.isThere;
  }
}

/** Moves along its line with its riders. */
@TrapScript.reg(117)
export class Trap_117 extends Plank {
  /** Where its tiles lie. */
  protected laid?: { x: number; y: number };

  override onInit() {
    const { x, y } = this.cast.actor;
    this.layAt({ x, y });
  }

  private layAt(place: { x: number; y: number }) {
    if (this.laid) this.lay(GridTypes.None, this.laid);
    this.lay(GridTypes.Platform, place);
    this.laid = place;
  }

  override onChangePos(x: number, y: number) {
    const way = Math.sign(x - (this.laid?.x ?? x));
    this.layAt({ x, y });
    if (way !== 0) this.carry(way);
  }

  private carry(way: Facing) {
    const { cast } = this;
    cast.checkCollision((riders) => {
      for (const { data } of riders) {
        const rider = data as Actor;
        const stands = rider !== cast.actor && rider.platform?.y === cast.actor.y;
        // A trap moves twice in a frame, its riders once.
        if (stands) rider.inputs.getInput(ActorInputType.Slide).Slide(way, 2 * cast.speed);
      }
    });
  }

  override onDead() {
    if (this.laid) this.lay(GridTypes.None, this.laid);
  }
}

/** A cart: a blow sends it rolling, away from whoever has struck it. */
@TrapScript.reg(173)
export class Trap_173 extends Trap_117 {
  override onInit() {}

  override onBeHit({ x }: Actor) {
    const { actor } = this.cast;
    const way = x > actor.x ? GardenCartState.anti_move : GardenCartState.forward_move;
    actor.getComp(LineMoveComp)?.setGardenCart(true, way);
  }
}

/** Stairs that appear when they are called. */
@TrapScript.reg(161)
export class Trap_161 extends TrapScript {
  override onEvent() {
    this.cast.actor.skeleton?.play("idle");
    this.cast.setBlocks(GridTypes.Platform);
  }
}
