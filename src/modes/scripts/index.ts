// Every skill, buff and trap with rules that the tables can't express has a class here, which joins by its decorator:
// `@SkillScript.reg(82)`, `@BuffScript.reg(1000305)` or `@TrapScript.reg(94)`. Being imported is enough for that, so a new
// file needs a line below. Whoever starts fights imports this one.
//
// A script reaches the world of its fight by `fightOf(this)`. What it goes on with after a call, listening and waiting, is
// an `Errand`. `summons.ts` helps to call others into the fight.

import "./buffs/arms.ts";
import "./buffs/followers.ts";
import "./buffs/healthSteps.ts";
import "./buffs/gains.ts";
import "./buffs/guards.ts";
import "./buffs/ignite.ts";
import "./buffs/recasts.ts";
import "./buffs/stomp.ts";
import "./skills/bodies.ts";
import "./skills/heroes.ts";
import "./skills/ignite.ts";
import "./skills/leaps.ts";
import "./skills/slides.ts";
import "./skills/summons.ts";
import "./skills/trapPatterns.ts";
import "./skills/walls.ts";
import "./traps/blocks.ts";
import "./traps/doors.ts";
import "./traps/ends.ts";
import "./traps/platforms.ts";
