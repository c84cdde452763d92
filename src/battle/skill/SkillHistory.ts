import { assert } from "../../common/assert.ts";
import type { Timer } from "../Timer.ts";
import type { Unit } from "../unit/Unit.ts";

/** The cooldowns of a unit, in milliseconds of its battle. */
export class SkillHistory {
  /** One timer for each charge that is being regained, the oldest first. Their `data` is the time when they end. */
  private readonly charges = new Map<number, Timer[]>();
  private readonly categories = new Map<number, Timer>();

  constructor(private readonly owner: Unit) {}

  isReady(skillID: number, category: number, maxCharges: number): boolean {
    return !this.categories.has(category) && (this.charges.get(skillID)?.length ?? 0) < maxCharges;
  }

  /** Charges are regained one after the other. */
  startSkillCooldown(skillID: number, time: number) {
    assert(time > 0, `skill ${skillID} can't cool down for ${time} ms`);
    const last = this.charges.get(skillID)?.at(-1);
    this.addCharge(skillID, (last ? last.data : this.owner.time) + time);
  }

  startGlobalCooldown(category: number, time: number) {
    assert(!this.categories.has(category), `skill category ${category} is cooling down already`);
    this.categories.set(
      category,
      this.owner.timerDelay(time, () => this.categories.delete(category)),
    );
  }

  resetSkillCooldown(skillID: number) {
    for (const timer of this.charges.get(skillID) ?? []) timer.cancel();
    this.charges.delete(skillID);
    this.report(skillID, 0);
  }

  /** Moves the end of each charge. One that has then ended is regained at once. */
  modSkillCooldown(skillID: number, timeMod: number) {
    const ends = this.charges.get(skillID)?.map((timer) => timer.data);
    if (!ends) return;
    this.resetSkillCooldown(skillID);
    for (const end of ends) if (end + timeMod > this.owner.time) this.addCharge(skillID, end + timeMod);
  }

  private addCharge(skillID: number, end: number) {
    const delay = end - this.owner.time;
    assert(delay > 0, `the cooldown of skill ${skillID} has ended before it began`);
    this.report(skillID, delay);
    const timer = this.owner.timerDelay(delay, () => this.regainCharge(skillID));
    timer.data = end;
    const charges = this.charges.get(skillID);
    if (charges) charges.push(timer);
    else this.charges.set(skillID, [timer]);
  }

  private regainCharge(skillID: number) {
    const charges = this.charges.get(skillID);
    charges?.shift();
    if (charges?.length) return;
    this.charges.delete(skillID);
    this.report(skillID, 0);
  }

  private report(skillID: number, time: number) {
    this.owner.bf.notify?.onSkillCooldown(this.owner, skillID, time);
  }
}
