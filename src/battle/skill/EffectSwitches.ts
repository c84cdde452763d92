/** Counts what forces single effects of skills on or off. Off wins. */
export class EffectSwitches {
  private readonly on = new Map<number, number[]>();
  private readonly off = new Map<number, number[]>();

  mod(skillID: number, index: number, enable: boolean, apply: boolean) {
    const counts = enable ? this.on : this.off;
    let ofSkill = counts.get(skillID);
    if (!ofSkill) counts.set(skillID, (ofSkill = []));
    ofSkill[index] = (ofSkill[index] ?? 0) + (apply ? 1 : -1);
  }

  /** Nothing when the effect's row decides. */
  get(skillID: number, index: number): boolean | undefined {
    if (isCounted(this.off, skillID, index)) return false;
    if (isCounted(this.on, skillID, index)) return true;
    return undefined;
  }
}

const isCounted = (counts: Map<number, number[]>, skillID: number, index: number) =>
  counts.size > 0 && (counts.get(skillID)?.[index] ?? 0) > 0;
