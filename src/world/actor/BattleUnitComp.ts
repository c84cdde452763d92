import type { Unit } from "../../battle/unit/Unit.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { tween } from "../../engine/Tween.ts";
import { CollisionTags, kGroupTags } from "../collision/CollisionTags.ts";
import { GameTools } from "../kinematics/GameTools.ts";
import type { Heuristic } from "../path/AStar.ts";
import { ActionType } from "./ActionType.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorEvents } from "./ActorEvents.ts";
import { ActorSpawnType } from "./ActorSpawnType.ts";
import type { Features } from "./feel.ts";
import { Feel, featuresOf, heuristicOf, selectFeel } from "./feel.ts";
import { AnimationSlot } from "./slots.ts";

/** What is left of the dead lies there for so long, and takes so long to fade. */
const REST_MS = 200;
const FADE_MS = 1000;
const PUFF_SCALE = 0.7;
const PUFF_Z = -50;

// Filled anew by each use.
const struck: Unit[] = [];
const gone: number[] = [];

/** Ties an actor to its fighter in the simulation: where it stands, when its blows land, how it dies. */
export class BattleUnitComp extends ActorComp {
  static override readonly type = ActorComps.BattleUnit;
  declare readonly actor: Actor;

  readonly feel?: Row<"feel">;
  /** How its mood makes it choose its ways. */
  readonly heuristic?: Heuristic;
  features: Features;
  /** Ids of the legacies that it has gained, in their order. */
  readonly legacies: number[] = [];
  private wasInBattle = false;

  constructor(
    actor: Actor,
    readonly unit: Unit,
    /** Word for its animations in the table of weapon actions. */
    public weaponType?: string,
  ) {
    super(actor);
    unit.setData(actor);
    this.tickSyncUnitPosition();
    this.feel = selectFeel(unit.vocation);
    this.heuristic = heuristicOf(this.feel);
    this.features = featuresOf(unit.vocation, this.feel);
    actor.addEvent(ActorEvents.EnterLevel);
    actor.body.tag |= kGroupTags[unit.selfCollTag];
  }

  override update() {
    this.tryInitNAtkIntervals();
    this.checkInBattleEvent();
    this.processAnimEvents();
    this.removeInvalidHatreds();
  }

  tickSyncUnitPosition() {
    this.unit.setPosition(this.actor.x, this.actor.y);
  }

  /** To be called after each choice of a way. */
  updateFeatures() {
    if (this.feel?.type === Feel.Chaos) this.features = featuresOf(this.unit.vocation, this.feel);
  }

  addLegacy({ id, skill }: Pick<Row<"legacy">, "id" | "skill">, disableEvent = false) {
    for (const skillID of skill) this.unit.skill.addLegacySkillAndCast(skillID, 1);
    if (!disableEvent) this.actor.addEvent(ActorEvents.GetLegacy);
    this.legacies.push(id);
  }

  /** The combo waits for the next blow as long as the animation of the last one takes. */
  private tryInitNAtkIntervals() {
    const { unit, actor } = this;
    if (unit.isNAtkIntervalsInit || !actor.skeleton) return;
    unit.setNAtkIntervalsInit();
    const { template } = actor.skeleton;
    for (const step of unit.allSkillData.natkSkillDatas ?? []) {
      const name = DB.SkillClientJson.get(step.id)?.action[0];
      if (name && template.hasAnimation(name)) step.interval = template.animation(name).duration;
    }
  }

  private checkInBattleEvent() {
    const { isInBattle } = this.unit;
    if (isInBattle === this.wasInBattle) return;
    this.wasInBattle = isInBattle;
    this.actor.addEvent(isInBattle ? ActorEvents.EnterBattle : ActorEvents.BattleWin);
  }

  private removeInvalidHatreds() {
    const { hatred, bf } = this.unit;
    gone.length = 0;
    for (const id of hatred.hatredMap.keys()) if (!bf.getUnit(id)) gone.push(id);
    for (const id of gone) hatred.remove(id);
  }

  // ---- what its animations say

  private processAnimEvents() {
    for (const { name, intValue, stringValue } of this.actor.getComp(AnimationSlot)?.animEvents ?? []) {
      if (name === "launch") this.castOf(intValue)?.launch();
      else if (name === "hit") this.onHitFrame(intValue, stringValue === "null" ? "" : stringValue);
      else if (name === "backswing") this.unit.onBackSwing(intValue);
      else if (name === "complete") this.onAnimComplete(intValue);
    }
  }

  private castOf(castID: number) {
    const cast = this.unit.skill.getCastingSkill();
    return cast?.castID === castID ? cast : undefined;
  }

  /** Without an outline the blow reaches nobody, but is done. */
  private onHitFrame(castID: number, colliderName: string) {
    const cast = this.castOf(castID);
    if (!cast) return;
    const { actor } = this;
    const { world } = actor;
    struck.length = 0;
    const outline = actor.getComp(AnimationSlot)?.getCollider(colliderName);
    if (outline) {
      outline.x = actor.x;
      outline.y = actor.y;
      GameTools.queryCollideUnits(struck, world.actors, outline, CollisionTags.Actor);
      for (const listen of world.sfxMgr.blowListeners) listen(outline, actor);
    }
    cast.onHit(true, struck);
  }

  private onAnimComplete(action: ActionType) {
    const { actor } = this;
    if (action === ActionType.die && actor.isRequestDestroy) {
      if (actor.isWood) actor.comfirmDestroy();
      else clock.once(REST_MS, this, this.vanish);
    } else if (action === ActionType.show_wakeup) {
      actor.spawnType = ActorSpawnType.Spawned;
      this.unit.skill.setCastingSkill(undefined);
      actor.world.monsterAppearMgr?.onPlayWakeUpEnd(actor);
    }
  }

  // ---- death

  /** The figure may be exchanged meanwhile, so the end doesn't wait for its fading. */
  private vanish() {
    const { actor } = this;
    if (actor.skeleton) {
      tween(actor.skeleton, { alpha: 0 }, FADE_MS);
      clock.once(FADE_MS, actor, actor.comfirmDestroy);
    } else actor.comfirmDestroy();
    this.playDieSFX();
  }

  private playDieSFX() {
    const { actor } = this;
    const { world, facing, scale, isShowDieEff, isDestroyed } = actor;
    actor.isShowDieEff = true;
    if (!isShowDieEff || isDestroyed) return;
    world.sfxMgr.playOnceSFX(resPaths.RES_SEED_DEADEFF_URL, actor, facing, PUFF_SCALE * scale, PUFF_Z);
  }

  override destroy() {
    clock.clearAll(this);
    clock.clear(this.actor, this.actor.comfirmDestroy);
    this.unit.onDead(this.unit, false);
  }
}
