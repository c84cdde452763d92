const DEPTH_MAX = 32;
/** For each unit: a blow to a whole crowd is no endless loop. */
const TRIGGERS_MAX = 1000;

/** Buffs can set each other off. This keeps them from doing so for ever over one event. */
class TriggerGuard {
  private depth = 0;
  /** By unit id. */
  private readonly triggers = new Map<number, number>();
  private isReported = false;

  /** Whether an event may go to the buffs of a unit. If so, `leave` has to follow. */
  enter(unitID: number): boolean {
    if (this.depth === DEPTH_MAX) return this.refuse(unitID);
    this.depth++;
    return true;
  }

  /** Whether a buff may act. */
  spend(unitID: number): boolean {
    const count = this.triggers.get(unitID) ?? 0;
    if (count === TRIGGERS_MAX) return this.refuse(unitID);
    this.triggers.set(unitID, count + 1);
    return true;
  }

  leave() {
    this.depth--;
    if (this.depth > 0) return;
    this.triggers.clear();
    this.isReported = false;
  }

  private refuse(unitID: number): false {
    if (!this.isReported) console.warn(`buffs on unit ${unitID} set each other off without end and are stopped`);
    this.isReported = true;
    return false;
  }
}

export const triggerGuard = new TriggerGuard();
