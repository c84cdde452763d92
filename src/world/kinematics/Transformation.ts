import { BuffEffectConfig } from "../../battle/rows/BuffEffectConfig.ts";
import { SkillEffectConfig } from "../../battle/rows/SkillEffectConfig.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { assert } from "../../common/assert.ts";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { worldServices } from "../services.ts";

/** Turns an actor into the look of a monster or of another vocation for a time. Only heroes turn back. */
export class Transformation {
  /** Milliseconds left. */
  private life = 0;
  /** Skin worn before the first change, until the actor has it back. */
  private skinID?: number = undefined;
  /** Skills that the change has bound to moves, by `MotionType`. */
  private readonly skills: { type: number; skillID: number }[] = [];

  constructor(private readonly actor: MovingActor) {}

  get isRunning(): boolean {
    return this.life > 0;
  }

  begin(unit: Unit, transformId: number) {
    const row = assert(DB.TransformJson.get(transformId), `TransformJson has no row ${transformId}`);
    const { actor } = this;
    this.skinID ??= actor.skinCFG?.id;
    this.life = unit.stat.get(StatType.TRANSFORM_TIME);
    const look = lookOf(row.transformId, row.isMonster);
    actor.loadSkin(look.skin, false, true);
    this.addSkills(unit, row.artifactsIds);
    this.changeBody(look);
  }

  update(dt: number) {
    if (this.life > 0) {
      this.life -= dt * 1000;
      return;
    }
    const { actor, skinID } = this;
    if (skinID === undefined || actor.type !== ActorType.Hero || !actor.skeleton || !actor.skinCFG) return;
    this.skinID = undefined;
    if (actor.skinCFG.id === skinID) return;
    const led = worldServices.handCtrl?.handlerActor;
    actor.loadSkin(skinID, led !== undefined && led.typeID !== actor.typeID, true);
    const hero = clientPlayer()?.hero.getHero(actor.typeID);
    if (hero) this.changeBody(lookOf(hero.cid, false));
    const unit = actor.getComp(BattleUnitSlot)?.unit;
    if (unit) this.removeSkills(unit);
  }

  /** A box of the new size, with the tags and the owner of the old body. */
  private changeBody({ width, height }: { width: number; height: number }) {
    const { actor } = this;
    const body = createColliderBox(actor.x, actor.y, width, height, 0.5, 1);
    body.tag |= actor.body.tag;
    body.data = actor.body.data;
    actor.body = body;
  }

  /** The last skill of each artifact may, through its buffs, bind others to moves. */
  private addSkills(unit: Unit, artifactsIds: readonly number[]) {
    for (const id of artifactsIds) {
      const skillID = DB.ArtifactsJson.get(id)?.effSkilID.at(-1);
      if (!skillID) continue;
      for (const effect of SkillEffectConfig.findBySkillID(skillID) ?? []) {
        for (const { buffType, param1, param2 } of BuffEffectConfig.findByBuffID(effect.param1) ?? []) {
          if (buffType !== BuffEffectType.SET_MOTION_SKILL) continue;
          this.skills.push({ type: param1, skillID: param2 });
          unit.motion.modMotionSkill(param1, param2, true);
        }
      }
    }
  }

  private removeSkills(unit: Unit) {
    for (const { type, skillID } of this.skills) {
      if (unit.motion.getMotionSkills(type)?.includes(skillID)) unit.motion.modMotionSkill(type, skillID, false);
    }
    this.skills.length = 0;
  }
}

function lookOf(id: number, isMonster: boolean) {
  const row = isMonster ? DB.MonsterJson.get(id) : DB.HeroVocationJson.get(id);
  return assert(row, `${isMonster ? "MonsterJson" : "HeroVocationJson"} has no row ${id}`);
}
