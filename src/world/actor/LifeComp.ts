import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { BattleUnitSlot } from "./slots.ts";

/** Kills its fighter when the time given to it is over. */
export class LifeComp extends ActorComp {
  static override readonly type = ActorComps.Life;

  constructor(
    actor: Actor,
    /** Milliseconds. */
    private life: number,
  ) {
    super(actor);
  }

  override update(dt: number) {
    this.life -= dt * 1000;
    if (this.life > 0) return;
    const unit = this.actor.getComp(BattleUnitSlot)?.unit;
    if (unit && !unit.isDead()) unit.kill();
  }
}
