/*
 * Takes the simulation's notices and spreads them over those who show them. Units coming and going
 * are left to the link, casts to CastShow, and hits and buffs to HitShow, while bars and cooldowns
 * go out as events for whoever listens. Apart from these helpers it keeps no state; each notice is
 * handled from its own arguments. Nothing here changes the fight itself.
 */
import type { BattleFieldNotify } from "../../battle/BattleFieldNotify.ts";
import { UnitProperty } from "../../battle/battleTypes.ts";
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { SkillCastResult } from "../../battle/skill/SkillCastResult.ts";
import type { SkillHitOutcome } from "../../battle/skill/SkillHitOutcome.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Skill } from "../../common/names/Skill.ts";
import type { StatType } from "../../config/StatType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { UnitCreateType } from "../../world/UnitCreateContext.ts";
import type { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { CastShow } from "./CastShow.ts";
import { HitShow } from "./HitShow.ts";

/** What a bar shows of each power: its value and its maximum. */
const PROPERTIES: Partial<Record<PowerType, readonly [UnitProperty, UnitProperty]>> = {
  [PowerType.HEALTH]: [UnitProperty.Health, UnitProperty.HealthMax],
  [PowerType.MANA]: [UnitProperty.Mana, UnitProperty.ManaMax],
  [PowerType.RAGE]: [UnitProperty.Rage, UnitProperty.RageMax],
};

/** Hears everything that the simulation tells, and shows it. */
export class FightShow implements BattleFieldNotify {
  readonly casts: CastShow;
  private readonly hits: HitShow;

  constructor(private readonly link: BattleSharedComp) {
    // Made first, because HitShow is handed it in the next line.
    this.casts = new CastShow(link);
    this.hits = new HitShow(link, this.casts);
  }

  // ---- units come and go

  onUnitCreate(unit: Unit) {
    this.link.onUnitCreate(unit);
    // Passive skills have given their buffs before there was a body to show them on.
    for (const { id, buffID, duration, remaining, stack } of unit.buff.getViewData()) {
      this.onUnitAddBuff(unit, id, buffID, duration, remaining, stack);
    }
  }
  /**
   * The reverse of onUnitCreate: buffs leave the view one by one before the link hears of the
   * death. Only their display ends here; the unit's own list isn't touched.
   */
  onUnitDead(unit: Unit, murder?: Unit) {
    for (const { id } of unit.buff.getViewData()) this.onUnitDelBuff(unit, id);
    this.link.onUnitDead(unit, murder);
  }
  onUnitDestroy(unit: Unit) {
    this.link.onUnitDestroy(unit);
  }

  // ---- bars

  onUnitStatSet(_unit: Unit, _type: StatType, _value: number) {}

  /**
   * Powers without an entry in PROPERTIES have no bar and are passed over, as are units without an
   * actor. The test is for undefined, since an enum member may be 0. The first event names the
   * actor's typeID, the second the actor itself.
   */
  onUnitPowerSet(unit: Unit, type: PowerType, value: number) {
    const property = PROPERTIES[type]?.[0];
    const actor = unit.data as Actor | undefined;
    if (!actor || property === undefined) return;
    E.eventParam(Rezirevaro.Evt.UPDATE_ATTR_SHOW, this, actor.typeID, property, value);
    E.eventParam(Rezirevaro.Evt.UPDATE_TOPBAR_ATTR_SHOW, this, actor, property, value);
  }

  /**
   * Unlike the value, the maximum is announced for heroes alone, under the uid from the context in
   * which they were created. That needs no actor, so it also works before the unit has a body.
   */
  onUnitPowerSetMax(unit: Unit, type: PowerType, max: number) {
    const property = PROPERTIES[type]?.[1];
    const context = this.link.getCreateContext(unit.tid);
    if (context?.type !== UnitCreateType.Hero || property === undefined) return;
    E.eventParam(Rezirevaro.Evt.UPDATE_ININ_ATTR_SHOW, this, context.hero!.uid, property, max, unit);
  }

  // ---- buffs

  onUnitAddBuff(unit: Unit, id: number, buffID: number, duration: number, _remaining: number, _stack: number) {
    // How much time is left and the stack aren't passed on, so a replayed buff is shown with its
    // full duration as its only time.
    this.hits.onUnitAddBuff(unit, id, buffID, duration);
  }
  onUnitDelBuff(unit: Unit, id: number) {
    this.hits.onUnitDelBuff(unit, id);
  }
  /**
   * A buff that changes while it runs leaves its display as it is.
   */
  onUnitUpdateBuff() {}

  // ---- casts

  onSkillCast(cast: SkillCast) {
    this.casts.onSkillCast(cast);
  }
  onSkillCastFinished(cast: SkillCast) {
    this.casts.onSkillCastFinished(cast);
  }
  /**
   * The loose caster and ids are dropped, because the cast carries them all.
   */
  onSkillLaunchBegin(_caster: Unit, _castID: number, _skillID: number, cast: SkillCast) {
    this.casts.onSkillLaunchBegin(cast);
  }
  /**
   * Nothing is left to show, as effect, sound and projectile have started with onSkillLaunchBegin.
   */
  onSkillLaunch() {}
  onSkillHitEvent(cast: SkillCast) {
    this.casts.onSkillHitEvent(cast);
  }
  onSkillFailure(caster: Unit, castID: number, reason: SkillCastResult) {
    this.casts.onSkillFailure(caster, castID, reason);
  }
  /**
   * Goes straight out as an event, since a cooldown belongs to a unit and a skill and not to one
   * cast.
   */
  onSkillCooldown(unit: Unit, skillID: number, time: number) {
    E.eventParam(Skill.Evt.ON_SKILL_COOLDOWN, this, unit, skillID, time);
  }

  // ---- hits

  onSkillOrBuffHit(
    _index: number,
    casterID: number,
    castID: number,
    skillOrBuffID: number,
    targetID: number,
    outcome: SkillHitOutcome,
    damage: number | undefined,
    heal: number | undefined,
    _suck: number | undefined,
    _reflect: number | undefined,
    isKnockFly: boolean,
    knockFacing: number,
    xOffset: number,
    yOffset: number,
    knockTime: number,
  ) {
    // Offsets and time mean something only when the hit really knocks; otherwise HitShow gets
    // undefined instead of an empty knock. Damage and heal pass through as they are, so undefined
    // stays distinct from 0.
    const knock = isKnockFly ? { facing: knockFacing, x: xOffset, y: yOffset, ms: knockTime } : undefined;
    this.hits.onHit({ casterID, castID, skillOrBuffID, targetID, outcome, damage, heal, knock });
  }
}
