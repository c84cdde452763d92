export { NumberMod as SkillMod } from "../rows/NumberMod.ts";
