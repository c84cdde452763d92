import { NAtkWaitTime } from "../battleTypes.ts";
import type { SkillDataEntry, UnitInitData } from "./UnitInitData.ts";

/** The row of normal attacks that follow one another for as long as they come soon enough. */
export class NAtkCombo {
  index = 0;
  private validUntil = 0;

  constructor(private readonly data: UnitInitData) {}

  /** A hero can learn more of them in a fight. */
  private get steps(): readonly SkillDataEntry[] {
    return this.data.skills.natkSkillDatas ?? [];
  }

  /** The step that is next at `time`. */
  next(time: number): SkillDataEntry | undefined {
    if (time > this.validUntil) this.index = 0;
    return this.steps[this.index];
  }

  /** The present step was cast at `time`. */
  advance(time: number) {
    const step = this.steps[this.index];
    if (!step) return;
    this.validUntil = time + step.interval + NAtkWaitTime;
    this.index = (this.index + 1) % this.steps.length;
  }
}
