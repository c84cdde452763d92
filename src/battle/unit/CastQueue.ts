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

  get isEmpty(): boolean {
    return this.entries.length === 0;
  }

  push(skillID: number, triggered: boolean, level: number, startX?: number, startY?: number) {
    this.entries.push(alloc(skillID, triggered, level, startX, startY));
  }

  pushFront(skillID: number, triggered: boolean, level: number) {
    this.entries.splice(this.next, 0, alloc(skillID, triggered, level));
  }

  /** Hands the next entry to `cast`. */
  take(cast: (entry: SkillCastEntry) => void) {
    if (this.isEmpty) return;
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
