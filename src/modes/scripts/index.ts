// Every skill and buff with rules that the tables can't express has a class here, and a line in this file:
//
//   import "./Skill_64.ts";
//
// Being imported is what makes it join, by its decorator `@SkillScript.reg(64)` or `@BuffScript.reg(...)`. Whoever
// starts fights imports this file.
