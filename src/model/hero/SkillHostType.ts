/** Whom a skill is made for. */
export enum SkillHostType {
  Hero = 1,
  Monster = 2,
  Pet = 3,
  Haildom = 4,
}
