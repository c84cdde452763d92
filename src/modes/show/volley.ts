import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import { Skill } from "../../common/names/Skill.ts";
import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { readParams } from "../projectiles/ProjectileParams.ts";
import type { Projectiles } from "../projectiles/Projectiles.ts";

/** Lets the projectiles of a cast fly: spread evenly, and one after the other if its row says so. */
export function spawnProjectileByCast(projectiles: Projectiles, caster: Actor, cast: SkillCast) {
  const skill = DB.SkillJson.get(cast.skillID);
  const cfg = DB.ProjectileJson.get(skill?.projectile ?? 0);
  if (!skill || !cfg) return;
  const [offsetX = 0, offsetY = 0] = DB.SkillClientJson.get(cast.skillID)?.bulletOffset ?? [];
  const { facing, world } = caster;
  const x = cast.startX ?? caster.x + offsetX * facing;
  const y = cast.startY ?? caster.y + offsetY;
  if (skill.projectileParams.length !== 8) return tellOnce(`projectileParams of skill ${skill.id} aren't 8 numbers`);
  const params = readParams(skill.projectileParams);
  const count = skill.projectileNum || 1;
  let aim: number | undefined;

  const fire = (i: number) => {
    if (!world.running) return;
    const angle = count > 1 ? -skill.projectileAngle / 2 + (skill.projectileAngle / (count - 1)) * i : 0;
    const { flight } = projectiles.fire({ cast, cfg, params, x, y, angle, facing });
    if (cfg.specialTrackType !== Skill.ProjectileTrackEm.OnceTrack || !cfg.trackRadius) return;
    // Those that follow fly where the first one aimed.
    if (aim !== undefined) flight.fixRad = aim;
    flight.searchTarget();
    flight.aim();
    aim = flight.fixRad;
  };
  for (let i = 0; i < count; i++) {
    const delay = skill.projectileCD * i;
    // An owner of its own for each, or the later one would replace the earlier.
    if (delay > 0) clock.once(delay, { i }, () => fire(i));
    else fire(i);
  }
}
