/*
 * Turns the stages of a cast into animation, effects, sounds and projectiles. FightShow passes
 * each stage on; the caster's actor is looked up by unit id and the skill's row by skillID, and
 * the stages that need one of them show nothing without it. Casting and launching meet in
 * playEffect, which reads different columns for each. What spans several stages is tied together
 * by castID: the animation drawn at the start, and the name under which a looping effect is later
 * ended.
 */
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import { SkillCastResult } from "../../battle/skill/SkillCastResult.ts";
import { SkillTypeEm } from "../../battle/skill/SkillTypeEm.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { uiServices } from "../../ui/services.ts";
import { FontType } from "../../ui/tip/FontType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { shakeCamera } from "../../world/camera/shakeCamera.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { floatWord } from "./floatingText.ts";
import { skillEffect } from "./skillEffect.ts";
import { spawnProjectileByCast } from "./volley.ts";

/** Phases of a cast, as the columns `suckPhase`, `loopPhase` and `projectilePhase` name them. */
export enum SkillSFXPhaseFlags {
  /**
   * Powers of two, so that one column can hold several phases: 3 stands for Cast and Launch, and 3
   * & Hit is 0.
   */
  Cast = 1,
  Launch = 2,
  Hit = 4,
}

const { Cast, Launch, Hit } = SkillSFXPhaseFlags;

/** An offset column is empty where nothing is moved. */
const offsetOf = ([x = 0, y = 0]: readonly number[], facing: number) => ({ x: x * facing, y });
/**
 * Caster 7 with cast 12 gives "7_12". Starting and ending a loop both build the name here, and the
 * two must agree.
 */
const loopID = ({ caster, castID }: SkillCast) => `${caster.id}_${castID}`;

/** What is seen and heard of casts: the caster's movement, effects, projectiles, sounds. */
export class CastShow {
  /** The animation that each cast has drawn, where there are several. */
  private readonly actions = new Map<number, number>();

  constructor(private readonly link: BattleSharedComp) {}

  /**
   * Casts for which nothing was drawn, because the row has at most one action, get the first.
   */
  getActionIndex(castID: number): number {
    return this.actions.get(castID) ?? 0;
  }

  private row({ skillID }: SkillCast): Row<"skillClient"> | undefined {
    return DB.SkillClientJson.get(skillID);
  }

  onSkillCast(cast: SkillCast) {
    const caster = this.link.findActorByUID(cast.caster.id);
    const row = this.row(cast);
    if (!row || !caster) return;
    if (row.action.length > 1)
      this.actions.set(cast.castID, cast.caster.bf.chance.getRandomInt(0, row.action.length - 1));
    // The same index picks the action and its effect, so the two columns run in parallel. It has
    // to be read after the draw above.
    const index = this.getActionIndex(cast.castID);
    const action = row.action[index];
    if (!cast.isMotionSkill && action) {
      caster.addCastEvent(cast.castID, action, cast.cfg.skillType === SkillTypeEm.NormalAtk, row.actionLoopCount);
    }
    // Played before the check for an effect, so that a skill without one is still heard.
    E.eventParam(Evt.SOUND_PLAY, this, row.castSoundId[0]);
    const file = row.activateVFX[index];
    if (!file) return;
    // A start of 0 is a real place and is kept; only a missing one falls back to the caster, for x
    // and y separately.
    const at = { x: cast.startX ?? caster.x, y: cast.startY ?? caster.y };
    this.playEffect(cast, caster, row, Cast, file, at);
  }

  /** The effect that hits by its own labels. */
  private playEffect(
    cast: SkillCast,
    caster: Actor,
    row: Row<"skillClient">,
    phase: SkillSFXPhaseFlags,
    file: string,
    at: { x: number; y: number },
  ) {
    const isLaunch = phase === Launch;
    const name = uiServices.hero?.getHeroSkillEffUrl(caster, file) ?? file;
    // A scale of 0 counts as not set and becomes 1, or the effect would vanish.
    const scale = (isLaunch ? row.launchVFXScale : row.activateVFXScale) || 1;
    const z = GameTools.getActorSFXZOrder(caster) - (!isLaunch && row.activateVFXToBack ? 1 : 0);
    // At launch the offset is already part of the position that onSkillLaunchBegin hands over;
    // given here as well, it would count twice.
    const offset = isLaunch ? { x: 0, y: 0 } : offsetOf(row.activateVFXOffset, caster.facing);
    // An empty loop name goes with an effect that doesn't loop in this phase. hitPeriod is turned
    // from milliseconds into seconds, so 250 becomes 0.25.
    caster.world.sfxMgr.playAttackSFX(
      skillEffect(name),
      at,
      caster.facing,
      caster.scale * scale,
      z,
      !isLaunch && row.effectFollow,
      cast,
      row.loopPhase & phase ? loopID(cast) : "",
      isLaunch ? 0 : cast.cfg.hitPeriod / 1000,
      (row.suckPhase & phase) !== 0,
      cast.caster,
      isLaunch,
      offset.x,
      offset.y,
      [row.actShockId, row.launchShockId, row.hitShockId],
    );
    if (row.actShockId) shakeCamera(caster.world, row.actShockId);
  }

  onSkillLaunchBegin(cast: SkillCast) {
    const caster = this.link.findActorByUID(cast.caster.id);
    const row = this.row(cast);
    if (!row || !caster) return;
    if (row.launchVFX) {
      const { x, y } = offsetOf(row.launchVFXOffset, caster.facing);
      this.playEffect(cast, caster, row, Launch, row.launchVFX, { x: caster.x + x, y: caster.y + y });
    }
    // Stands apart from the effect above: a skill without a launch effect still sends its
    // projectile.
    if (row.projectilePhase & Launch) spawnProjectileByCast(this.link.projectiles, caster, cast);
    E.eventParam(Evt.SOUND_PLAY, this, row.effectSoundId[0]);
  }

  onSkillHitEvent(cast: SkillCast) {
    const caster = this.link.findActorByUID(cast.caster.id);
    if (caster && (this.row(cast)?.projectilePhase ?? 0) & Hit)
      spawnProjectileByCast(this.link.projectiles, caster, cast);
  }

  /**
   * Needs no actor, so a loop is ended even if the caster's has already gone.
   */
  onSkillCastFinished(cast: SkillCast) {
    const phases = this.row(cast)?.loopPhase ?? 0;
    if (phases & Cast) this.link.world.sfxMgr.endLoopAttackSFX(loopID(cast));
  }

  onSkillFailure(unit: Unit, castID: number, reason: SkillCastResult) {
    if (reason !== SkillCastResult.INTERRUPTED) return;
    // Comes before the checks below, so the effects of an interrupted cast also go when the caster
    // is dead or has no actor.
    this.link.world.sfxMgr.removeAttackSFXByCastID(castID);
    const caster = this.link.findActorByUID(unit.id);
    if (!caster || unit.isDead()) return;
    // A hero who dashes or jumps out of his own blow isn't interrupted.
    if (caster.type === ActorType.Hero && !unit.state.checkStateCantCast()) return;
    floatWord(caster, caster, FontType.AddBuff, "fontClip_break", false);
  }
}
