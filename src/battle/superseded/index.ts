// The fight core that the one beside it has taken the place of: smaller, and whole. Nothing in the game uses it.
//
// It fights with live units: `hostsOf(unit).skill.cast(skillID, targetID)` once `SkillConfig` and `SkillEffectConfig`
// know the skill. `observe(bf, observer)` tells what happens.
import { BuffHost } from "./BuffHost.ts";
import { hostMaker } from "./hosts.ts";
import { SkillHost } from "./SkillHost.ts";

hostMaker.make = (unit) => ({ skill: new SkillHost(unit), buff: new BuffHost(unit) });

export { BuffScript } from "./BuffScript.ts";
export * from "./enums.ts";
export { hostsOf, observe } from "./hosts.ts";
export { SkillConfig, SkillEffectConfig } from "./rows.ts";
export { SkillScript } from "./SkillScript.ts";
