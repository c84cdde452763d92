import type { MotionType } from "./MotionType.ts";
import type { Unit } from "./Unit.ts";

/** Hits on units with one of the tags are remembered for the skill. */
export interface DiscernBuff {
  tags: readonly string[];
  skillID: number;
}

/** Stores a value, or forgets the key for nothing, 0 and the like. */
function store<K, V>(map: Map<K, V>, key: K, value: V | undefined) {
  if (value) map.set(key, value);
  else map.delete(key);
}

/** What the effects of skills and buffs remember about a unit. */
export class UnitStores {
  /** By buff id. */
  readonly discernBuffMap = new Map<number, DiscernBuff>();
  /** By skill id. */
  readonly saveHitTargetsMap = new Map<number, Unit[]>();
  private readonly strengthCores = new Map<number, number>();
  private readonly attackSkills = new Map<number, number>();
  private readonly motionSkills = new Map<MotionType, Map<number, number>>();
  private readonly motionBuffs = new Map<number, number>();

  /** Raises the base points of a skill, in 1/10000. */
  getSkillStrengthCore(skillID: number): number | undefined {
    return this.strengthCores.get(skillID);
  }

  setSkillStrengthCore(skillID: number, value?: number) {
    store(this.strengthCores, skillID, value);
  }

  /** How often buffs may still trigger the skill. */
  getAttackSkillCount(skillID: number): number | undefined {
    return this.attackSkills.get(skillID);
  }

  setAttackSkill(skillID: number, count?: number) {
    store(this.attackSkills, skillID, count);
  }

  /** Uses left by skill id, for skills that go with a movement only so many times. */
  getMotionSkill(type: MotionType): ReadonlyMap<number, number> | undefined {
    return this.motionSkills.get(type);
  }

  setMotionSKill(type: MotionType, skillID: number, count?: number) {
    const counts = this.motionSkills.get(type) ?? new Map<number, number>();
    store(counts, skillID, count);
    store(this.motionSkills, type, counts.size > 0 ? counts : undefined);
  }

  /** The buff that goes when the uses of the skill are spent. */
  getBuffIDWhickEnableMotionSkill(skillID: number): number | undefined {
    return this.motionBuffs.get(skillID);
  }

  regBuffIDWhichEnableMotionSkill(skillID: number, buffID?: number) {
    store(this.motionBuffs, skillID, buffID);
  }

  getDiscernBuff(buffID: number): DiscernBuff | undefined {
    return this.discernBuffMap.get(buffID);
  }

  setDiscernBuff(buffID: number, discern: DiscernBuff) {
    this.discernBuffMap.set(buffID, discern);
  }

  /** Units that the skill is to hit again. */
  getHitTargets(skillID: number): Unit[] | undefined {
    return this.saveHitTargetsMap.get(skillID);
  }

  /** Forgets the list, but does not empty it: a hit may be running over it. */
  setHitTargets(skillID: number, targets?: Unit[]) {
    store(this.saveHitTargetsMap, skillID, targets);
  }

  protected clearStores() {
    this.discernBuffMap.clear();
    this.saveHitTargetsMap.clear();
    this.strengthCores.clear();
    this.attackSkills.clear();
    this.motionSkills.clear();
    this.motionBuffs.clear();
  }
}
