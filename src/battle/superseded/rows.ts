import type { SkillEffectTargetOrder } from "../skill/SkillEffectTarget.ts";
import type { PowerType } from "../unit/PowerType.ts";
import type { BuffEffectType, SkillEffectTarget, SkillEffectType } from "./enums.ts";

/** A skill and the buff that it leaves. Times in milliseconds, chances in parts of 10000. */
export interface SkillRow {
  id: number;
  isNATK: boolean;
  isPositive: boolean;
  isPassive: boolean;
  castTime: number;
  cd: number;
  gcd: number;
  gcdCategory: number;
  costType: PowerType;
  costNum: number;
  hitTime: number;
  stackMax: number;
  /** 0 lasts until it is removed. */
  buffTime: number;
  triggerChance: number;
  triggerFlag: number;
  /** 0 for any detail. */
  triggerFlagEx: number;
  /** 0 for any skill. */
  triggerSkillID: number;
  triggerCD: number;
}

export interface SkillEffectRow {
  skillID: number;
  /** Its bit in masks. */
  index: number;
  type: SkillEffectType;
  target: SkillEffectTarget;
  targetOrder: SkillEffectTargetOrder;
  targetOrder2: SkillEffectTargetOrder;
  /** 0 for all. */
  targetNumLimit: number;
  /** By level, from 1. */
  basePoint: readonly number[];
  buffType: BuffEffectType;
  param1: number;
  param2: number;
  /** Of a buff's ticks. */
  period: number;
}

class Rows<Row> {
  private readonly rows = new Map<number, Row>();

  findByID(skillID: number): Row | undefined {
    return this.rows.get(skillID);
  }
  set(skillID: number, row: Row) {
    this.rows.set(skillID, row);
  }
  clear() {
    this.rows.clear();
  }
}

export const SkillConfig = new Rows<SkillRow>();
/** In the order of their `index`. */
export const SkillEffectConfig = new Rows<readonly SkillEffectRow[]>();
