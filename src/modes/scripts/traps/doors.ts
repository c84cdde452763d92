import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { ActorZOrder } from "../../../world/actor/drawOrder.ts";
import { shakeCamera } from "../../../world/camera/shakeCamera.ts";
import { Errand } from "../Errand.ts";
import { TrapScript } from "./TrapScript.ts";

// Traps that set off others, or shut a passage.

/** Fires when its group is set off. */
@TrapScript.reg(131)
export class Trap_131 extends TrapScript {
  override onEvent() {
    this.cast.trapReleaseSkills();
    this.cast.actor.skeleton?.play("line_idle");
  }
}

/** A switch: whoever breaks it sets off its group. */
@TrapScript.reg(132)
export class Trap_132 extends TrapScript {
  override onDead() {
    E.eventParam(Rezirevaro.Evt.TRIGGER_TRAP, this, false, this.cast.mapTag);
  }
}

/** Gives way when its group is set off. */
@TrapScript.reg(135)
export class Trap_135 extends TrapScript {
  override onEvent() {
    this.cast.actor.requestDestroy();
  }
}

const DOOR = 102;
const WALL = 110;
const IMPACT_MS = 1000;
const IMPACT = 80106;

/** Shuts the passage behind the heroes. */
@TrapScript.reg(168)
export class Trap_16 extends TrapScript {
  override onEvent() {
    void this.cast.actor.level.addPassagewayIDs([DOOR], false, false);
  }
}

/** A wall that comes down into a passage. */
@TrapScript.reg(156)
export class Trap_156 extends TrapScript {
  /** Passages by trap. */
  static readonly trapWallAreaId: Readonly<Record<number, number>> = {
    ...{ 156: WALL, 183: 111, 184: 112, 185: 113, 186: 114, 187: 115, 188: 116 },
  };

  override onInit() {
    this.cast.actor.setSpecialZOrder(ActorZOrder.Special);
  }

  override onEvent() {
    const { actor, trapId } = this.cast;
    const { skeleton, level, world } = actor;
    skeleton?.play("skill_1");
    new Errand(this)
      .after(IMPACT_MS, () => shakeCamera(world, IMPACT))
      .after(skeleton?.duration ?? 0, () => skeleton?.play("die", true));
    void level.addPassagewayIDs([Trap_156.trapWallAreaId[trapId] ?? WALL], false, false);
  }
}
