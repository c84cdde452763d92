// Every skill and buff with rules that the tables can't express has a class here, and a line in this file:
//
//   import "./Skill_64.ts";
//
// Being imported is what makes it join, by its decorator `@SkillScript.reg(64)` or `@BuffScript.reg(...)`.

/**
 * For `setBattleEnvironment`, whose battles call both before anybody fights. There is nothing left to do then: whoever
 * hands them over has imported this file, and with it all scripts.
 */
export function initAllSkillScript() {}
export function initAllBuffScript() {}
