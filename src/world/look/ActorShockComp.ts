/*
 * Shakes an actor's skeleton sideways with noise that fades out. A request looks up its row and
 * hangs a tick on the frame clock, not on the actor's own update. Each tick adds noise by the
 * strength that is left and writes the skeleton's x, until strength, target or skeleton is gone;
 * ending puts x back to 0.
 */
import { Perlin } from "../../common/Perlin.ts";
import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { BattleUnitSlot } from "../actor/slots.ts";

const LONGEST_STEP = 1 / 30;
const FOLLOW_SPEED = 2;
const SEED = 707;
const ROW_OF_NOISE = 77;

/** Trembles a figure sideways when it is hit, also while the world stands still. */
export class ActorShockComp extends ActorComp {
  static override readonly type = ActorComps.Shock;

  private readonly noise = new Perlin(SEED);
  private row: Row<"shockScreen">;
  private time = 0;
  private strength = 0;
  private offset = 0;

  /** Begins the shake of this row, in place of a running one. */
  getShockScreen(id: number) {
    this.end();
    const row = DB.ShockScreenJson.get(id);
    if (!row) return tellOnce(`shockScreen ${id} has no row`);
    if (!this.actor.skeleton) return;
    this.row = row;
    this.strength = row.shaky;
    clock.everyFrame(this, this.tick);
  }

  private tick() {
    const { actor, row } = this;
    // A frame of 200 ms counts as 33 ms, so one hitch can't use up the shake.
    const dt = Math.min(clock.delta / 1000, LONGEST_STEP);
    if (this.strength > 0) {
      this.time += dt * row.frequency;
      this.offset += row.maxOffsetX * this.strength ** 2 * this.noise.get(this.time, ROW_OF_NOISE);
      // Stops at exactly 0, which the comparison below relies on to end the shake.
      this.strength = Math.max(0, this.strength - dt * row.fateSpeed);
    }
    const target = actor.getComp(BattleUnitSlot)?.unit?.target;
    if (this.strength === 0 || !target || !actor.skeleton) {
      this.end();
      return;
    }
    this.offset *= Math.min(FOLLOW_SPEED * dt, 1) * (actor.x > target.x ? -1 : 1);
    actor.skeleton.x = this.offset;
  }

  private end() {
    clock.clear(this, this.tick);
    this.time = this.strength = this.offset = 0;
    if (this.actor.skeleton) this.actor.skeleton.x = 0;
  }

  override destroy() {
    clock.clear(this, this.tick);
  }
}
