/*
 * Fills skill slots from two parallel lists of the vocation, ids and levels. Stats and score both
 * go through `counting`, so they cover the same slots.
 */
import { DBC } from "../../config/DBC.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { Skill } from "./Skill.ts";
import { SkillType } from "./SkillType.ts";

export class HeroSkill {
  /** By `SkillType`. A vocation may list more skills than there are slots; those never count. */
  skills: Record<number, Skill> = {};

  init(cid: number) {
    const { skills, skillslevel } = DBC.heroVocation.need(cid);
    // Checked before any skill is made, so lists of unequal length leave `skills` untouched.
    if (skills.length !== skillslevel.length) throw new Error(`skills_skillslevel${cid}`);
    for (const [slot, skillCid] of skills.entries()) {
      const skill = new Skill();
      skill.cid = skillCid;
      skill.level = skillslevel[slot] || 0;
      this.skills[slot] = skill;
    }
  }

  applyStat(stat: StatHost) {
    for (const skill of this.counting()) skill.applyStat(stat);
  }

  addScore(mod: number): number {
    return this.counting().reduce((sum, skill) => sum + skill.getskillAtkScore(mod), 0);
  }

  private counting(): Skill[] {
    const counting: Skill[] = [];
    for (let slot = SkillType.First; slot <= SkillType.Last; slot++) {
      // Slots may have gaps when a vocation lists few skills; those are passed over.
      if (this.skills[slot]) counting.push(this.skills[slot]);
    }
    return counting;
  }
}
