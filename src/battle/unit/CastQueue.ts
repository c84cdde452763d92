/** A cast that waits for the unit's next backswing. */
export interface SkillCastEntry {
  skillID: number;
  triggered: boolean;
  /** 0 for the unit's own level. */
  level: number;
  startX?: number;
  startY?: number;
}

/** Entries that serve again, for all units. */
const free: SkillCastEntry[] = [];

/** The casts that a unit still has to do, one each backswing. */
export class CastQueue {
  private readonly entries: SkillCastEntry[] = [];
  /** Place of the next one. */
  private next = 0;

  get length(): number {
    return this.entries.length - this.next;
  }

  has(skillID: number): boolean {
    return this.entries.some((entry, at) => at >= this.next && entry.skillID === skillID);
  }

  clear() {
    free.push(...this.entries.splice(0).slice(this.next));
    this.next = 0;
  }

  push(skillID: number, triggered: boolean, level: number, startX?: number, startY?: number) {
    this.entries.push(alloc(skillID, triggered, level, startX, startY));
  }

  pushFront(skillID: number, triggered: boolean, level: number) {
    this.entries.splice(this.next, 0, alloc(skillID, triggered, level));
  }

  /** Hands the next entry to `cast`. */
  take(cast: (entry: SkillCastEntry) => void) {
    if (this.length === 0) return;
    const entry = this.entries[this.next++];
    if (this.next === this.entries.length) {
      this.entries.length = 0;
      this.next = 0;
    }
    cast(entry);
    free.push(entry);
  }
}

function alloc(skillID: number, triggered: boolean, level: number, startX?: number, startY?: number): SkillCastEntry {
  return Object.assign(free.pop() ?? {}, { skillID, triggered, level, startX, startY });
}
