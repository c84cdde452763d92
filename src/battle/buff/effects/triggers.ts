import type { Unit } from "../../unit/Unit.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";
import type { BuffTriggerEvent } from "../BuffTriggerEvent.ts";

/** Where a triggered skill starts. */
export enum SkillProjectileHitPositionEm {
  CasterPos = 0,
  /** Where the hit landed that set off the buff. */
  ProjectilePos = 1,
  /** At the unit that the bearer is hitting. */
  TargetPos = 2,
}

interface Place {
  x?: number;
  y?: number;
}

const atCaster: Place = {};

function startOf(kind: SkillProjectileHitPositionEm, bearer: Unit, evt?: BuffTriggerEvent): Place {
  switch (kind) {
    case SkillProjectileHitPositionEm.ProjectilePos:
      return { x: evt?.hitX, y: evt?.hitY };
    case SkillProjectileHitPositionEm.TargetPos:
      return bearer.skill.getCastingSkill()?.lastTarget?.data ?? atCaster;
    default:
      return atCaster;
  }
}

/**
 * Queues skill `param1`. With tags in `param4` the skill later hits those again who carried such buffs when the bearer
 * hit them. With a number in `param2` the buff goes after that many times, counted together with others of its skill.
 */
export function handleBuffEffectTriggerSkill({ app, cfg, evt }: Context) {
  const { buffID, param1: skillID, param2: count, param3: startKind, param4: tags } = cfg;
  const buff = app.getBase();
  const bearer = app.getTarget();
  const queue = () => {
    const { x, y } = startOf(startKind, bearer, evt);
    bearer.queueSkill(skillID, true, buff.getLevel(), x, y);
  };
  if (tags.length > 0) {
    if (!bearer.getDiscernBuff(buffID)) bearer.setDiscernBuff(buffID, { tags, skillID });
    queue();
    return;
  }
  if (count <= 0) {
    queue();
    return;
  }
  const left = (bearer.getAttackSkillCount(skillID) ?? count) - 1;
  bearer.setAttackSkill(skillID, left);
  queue();
  if (left <= 0) buff.remove();
}
