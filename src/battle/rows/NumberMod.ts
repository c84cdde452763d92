/** What a buff can change about a skill. */
export enum SkillModOp {
  None = 0,
  CastTime = 1,
  CD = 2,
  GCD = 3,
  CostNum = 4,
  /** Base point of the effect with index 0. */
  Effect0 = 6,
  Effect1 = 7,
  Effect2 = 8,
}

/** What a buff can change about the buffs that its bearer gives. */
export enum BuffModOp {
  None = 0,
  BuffTime = 5,
  Effect0 = 6,
  Effect1 = 7,
  Effect2 = 8,
  TriggerChance = 9,
  StackMax = 10,
  TriggerCD = 11,
}

export enum NumberModType {
  FLAT = 0,
  /** In 1/10000. */
  PCT = 1,
  NUM = 2,
}

/** Sums of all that changes the numbers of one skill or buff, by operation. */
export class NumberMod {
  private readonly sums: (number[] | undefined)[] = [];

  /** Whether it was ever changed. */
  hasOp(op: number): boolean {
    return this.sums[op] !== undefined;
  }

  mod(op: number, type: NumberModType, value: number) {
    const sums = (this.sums[op] ??= [0, 0]);
    sums[type] += value;
  }

  /** Not rounded. */
  evaluate(op: number, value: number): number {
    const sums = this.sums[op];
    return sums ? ((value + sums[NumberModType.FLAT]) * (10000 + sums[NumberModType.PCT])) / 10000 : value;
  }
}

/** The operation that changes the base point of the effect with this index, if there is one. */
export const effectModOp = (index: number) => (index >= 0 && index <= 2 ? SkillModOp.Effect0 + index : undefined);
