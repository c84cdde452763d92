import { assert } from "../../common/assert.ts";
import type { MotionAnimation } from "../rows/MotionCompositeConfig.ts";
import { MotionCompositeConfig } from "../rows/MotionCompositeConfig.ts";
import type { SkillCast } from "../skill/SkillCast.ts";
import { kMotionSubTypeNumMax, MotionType } from "./MotionType.ts";

/** How buffs change a unit's movement: its animations, and the skills that go with a phase of it. */
export class MotionHost {
  /** By phase and sub type. */
  private counters?: number[];
  private readonly skills = new Map<MotionType, number[]>();
  private readonly casts = new Map<MotionType, SkillCast[]>();

  modMotion(type: MotionType, subType: number, delta: number) {
    assert(subType >= 1 && subType <= kMotionSubTypeNumMax, `a movement has no sub type ${subType}`);
    this.counters ??= new Array(MotionType.Num * kMotionSubTypeNumMax).fill(0);
    this.counters[type * kMotionSubTypeNumMax + subType - 1] += delta;
  }

  /** Nothing while no buff has ever changed a movement, or where the tables have no animation for it. */
  getAnimationInfo(type: MotionType): MotionAnimation | undefined {
    if (!this.counters) return undefined;
    const first = type * kMotionSubTypeNumMax;
    const isActive = (subType: number) => this.counters?.[first + subType - 1] !== 0;
    return MotionCompositeConfig.get(type, isActive(1), isActive(2), isActive(3));
  }

  /** A skill joins once for each buff that brings it. */
  modMotionSkill(type: MotionType, skillID: number, add: boolean) {
    const skills = this.skills.get(type);
    if (!add) {
      const at = skills?.indexOf(skillID) ?? -1;
      assert(at >= 0, `skill ${skillID} does not belong to movement ${MotionType[type]}`);
      skills?.splice(at, 1);
    } else if (skills) skills.push(skillID);
    else this.skills.set(type, [skillID]);
  }

  getMotionSkills(type: MotionType): readonly number[] | undefined {
    return this.skills.get(type);
  }

  addMotionCast(type: MotionType, cast: SkillCast) {
    const casts = this.casts.get(type);
    if (casts) casts.push(cast);
    else this.casts.set(type, [cast]);
  }

  finishMotionCast(type: MotionType) {
    const casts = this.casts.get(type);
    if (!casts) return;
    this.casts.delete(type);
    for (const cast of casts) cast.finish();
  }
}
