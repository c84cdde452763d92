/*
 * Turns resolved hits and buffs into what the player perceives: floating text, flashes, sounds,
 * effects, knockback, camera shake and a short hit stop. For a hit, onHit looks up both actors,
 * settles a dodge at once, then lets react play the impact and showNumbers the text, and last
 * tells the mode of the damage. It isn't purely visual, since react may also give the struck unit
 * a new target. The units now in hit stop are the only state that HitShow itself changes. Buffs go
 * their own way: adding and deleting one meet through a key made of the unit's id and the buff's.
 */
import { UnitType } from "../../battle/battleTypes.ts";
import { isSkillID } from "../../battle/rows/ids.ts";
import { SkillHitOutcome } from "../../battle/skill/SkillHitOutcome.ts";
import { SkillTypeEm } from "../../battle/skill/SkillTypeEm.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { random } from "../../common/random.ts";
import { DB, Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { FontType } from "../../ui/tip/FontType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorEvents } from "../../world/actor/ActorEvents.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { AnimationSlot, FlashSlot, ShockSlot } from "../../world/actor/slots.ts";
import { Consts } from "../../world/Consts.ts";
import { shakeCamera } from "../../world/camera/shakeCamera.ts";
import { worldServices } from "../../world/services.ts";
import { InstanceBattleDataMgr } from "../chapter/InstanceBattleDataMgr.ts";
import type { BattleSharedComp } from "../link/BattleSharedComp.ts";
import type { CastShow } from "./CastShow.ts";
import { floatText, floatWord } from "./floatingText.ts";
import { skillEffect } from "./skillEffect.ts";
import { getActorHitPoint } from "./unitRows.ts";

const { Crit, Lucky, Deadly, NoDef, Holy, IgnDef, Shura, Dodge, Def } = SkillHitOutcome;
const CRITICAL = [Crit, Lucky, Deadly, NoDef, Holy, IgnDef, Shura];
/** Shake of whoever is struck. */
const STRUCK_SHOCK = 99999;
const STOP_FRAMES_PER_SECOND = 60;
const BUFF_SIZE = 60;
const LARGEST_BUFF = 2;

/** One resolved hit, as the simulation tells it. */
export interface Hit {
  casterID: number;
  castID: number;
  skillOrBuffID: number;
  targetID: number;
  outcome: SkillHitOutcome;
  damage?: number;
  heal?: number;
  knock?: { facing: number; x: number; y: number; ms: number };
}

/** What is seen, heard and felt of a blow. */
export class HitShow {
  /** Whose blow has just landed. */
  private readonly standing = new Set<Unit>();

  constructor(
    private readonly link: BattleSharedComp,
    private readonly casts: CastShow,
  ) {}

  onHit(hit: Hit) {
    const { bf } = this.link;
    const caster = this.link.findActorByUID(hit.casterID);
    const target = this.link.findActorByUID(hit.targetID);
    // A missing caster is allowed, unlike a missing target: the reaction and numbers are then
    // skipped, but the mode still hears of the damage.
    if (!target) return;
    // A dodge returns before everything below, so it neither adds to the combo nor reaches the
    // mode as damage.
    if (hit.outcome === Dodge) {
      if (caster) floatText(caster, target, FontType.Dodge, Lang("battlefont_textdodge"));
      target.addEvent(ActorEvents.Dodge);
      return;
    }
    const casterUnit = bf.getUnit(hit.casterID);
    const targetUnit = bf.getUnit(hit.targetID);
    // Whoever hits or heals himself gets the numbers, but no flash, sound, hit stop or new target.
    if (caster && casterUnit && target !== caster) this.react(hit, caster, casterUnit, target, targetUnit);
    if (caster) {
      target.data?.onBeHit(caster);
      this.showNumbers(hit, caster, target);
      // A damage of 0 still raises this event, though showNumbers prints nothing for it. A pure
      // cure has no damage at all and raises none.
      if (hit.damage !== undefined) target.addEvent(ActorEvents.Behit);
      const isOurs = caster.type === ActorType.Hero || caster.type === ActorType.RobotHero;
      // Any hit of these casters that isn't dodged counts, even a cure.
      if (isOurs) InstanceBattleDataMgr.inst.addComboCount();
    }
    if (targetUnit) this.link.world.mode?.onDamage?.(targetUnit, hit.damage ?? 0);
  }

  /**
   * A hit by a buff has no client row here, so it skips the hit stop, the hit effect, the skill's
   * sound and the camera shake. Knockback, flash, the monster's sound and the change of target
   * don't depend on that row.
   */
  private react(hit: Hit, caster: Actor, casterUnit: Unit, target: Actor, targetUnit?: Unit) {
    const { skillOrBuffID: id, knock, damage } = hit;
    if (knock) knockFly(caster, target, knock);
    const row = isSkillID(id) ? DB.SkillClientJson.get(id) : undefined;
    if (row) {
      this.stopForHit(id, caster, casterUnit, target);
      this.playHitEffect(hit, caster, target);
      E.eventParam(Evt.SOUND_PLAY, this, row.behitSoundId[0]);
    }
    target.getComp(FlashSlot)?.flash();
    if (target.type === ActorType.Monster) {
      E.eventParam(Evt.SOUND_PLAY, this, DB.MonsterJson.get(target.typeID)?.behitSound ?? 0);
    }
    // A unit that is still fighting somebody alive keeps its target. One whose target is missing
    // or dead turns on the caster, provided the hit did damage.
    if (targetUnit && damage && !(targetUnit.target && !targetUnit.target.isDead())) targetUnit.setTarget(casterUnit);
    if (row?.shockScreenId && this.shakesView(caster)) shakeCamera(caster.world, row.shockScreenId);
  }

  /**
   * Among heroes only the main one moves the camera. Monsters and traps do so too, but other
   * casters, such as robot heroes, don't.
   */
  private shakesView({ type, typeID, world }: Actor): boolean {
    if (type === ActorType.Hero) return world.getMainHeroActor()?.typeID === typeID;
    return type === ActorType.Monster || type === ActorType.Trap;
  }

  /** Both stand still for a few frames when the player's own blow lands. */
  private stopForHit(skillID: number, caster: Actor, casterUnit: Unit, target: Actor) {
    const { hitStopFrames = 0, skillType } = DB.SkillJson.get(skillID) ?? {};
    // Skills that aren't normal attacks cause no stop, even if their row has hitStopFrames. A
    // missing row counts as 0 frames.
    if (!hitStopFrames || skillType !== SkillTypeEm.NormalAtk) return;
    if (worldServices.handCtrl?.handlerActor?.typeID !== caster.typeID) return;
    const seconds = hitStopFrames / STOP_FRAMES_PER_SECOND;
    // This comes before the check of the caster below, because a blow that strikes three monsters
    // must act on all three but on the caster just once.
    if (target.type === ActorType.Monster) target.getComp(AnimationSlot)?.setAnimPlaybackRate(seconds);
    // One blow may strike many.
    if (this.standing.has(casterUnit)) return;
    // Marked until the timer ends, so that further hits in that time neither pause the effect
    // again nor start a second timer.
    this.standing.add(casterUnit);
    caster.getComp(AnimationSlot)?.setAnimPlaybackRate(seconds);
    // Held in a local, so that the timer resumes the very effect that was paused, even if the unit
    // has another by then. It may be destroyed meanwhile, hence the second check.
    const { attackSFX: effect } = casterUnit;
    if (effect && !effect.destroyed) effect.pause();
    // With 6 hitStopFrames, 6 / 60 gives 0.1 s, so the timer fires after 100 ms. The new object as
    // owner keeps the stops of several casters from replacing one another.
    clock.once(seconds * 1000, { casterUnit }, () => {
      this.standing.delete(casterUnit);
      if (effect && !effect.destroyed) effect.resume();
    });
  }

  private playHitEffect({ castID, skillOrBuffID }: Hit, caster: Actor, target: Actor) {
    // The row surely exists, as react calls this method only after finding it under the same id.
    const row = DB.SkillClientJson.get(skillOrBuffID)!;
    // The row lists one effect per action of the cast. An index without an entry shows nothing.
    const file = row.behitEffect[this.casts.getActionIndex(castID)];
    if (!file) return;
    // The factor runs from -1 to just under 1, so the shift stays within TextOffsetOrigin to
    // either side. Each call draws anew, which makes x and y independent.
    const jitter = () => (random() * 2 - 1) * Consts.TextOffsetOrigin;
    const { x, y } = getActorHitPoint(target, caster);
    caster.world.sfxMgr.playOnceSFX_rotation(
      skillEffect(file),
      { x: target.x + x + jitter(), y: target.y + y + jitter() },
      row.behitVFXRotate ? Math.floor(random() * 361) : 0,
      caster.facing,
      caster.scale * (row.behitVFXScale || 1),
      target.topSFXZOrder,
      undefined,
      undefined,
      true,
    );
  }

  private showNumbers({ skillOrBuffID: id, outcome, damage, heal }: Hit, caster: Actor, target: Actor) {
    // The word is limited in time by floatWord, but the number below isn't: two blocked blows 100
    // ms apart show one word and two numbers.
    if (outcome === Def) floatWord(caster, target, FontType.Def, Lang("battlefont_textdef"));
    if (damage) {
      // A mood would cover the number.
      target.world.expressionMgr.end(target);
      floatText(caster, target, fontOf(id, outcome), `-${damage}`);
    }
    if (heal) floatText(caster, target, FontType.Heal, `+${heal}`);
    const shakes = target.type === ActorType.Hero || target.type === ActorType.Monster;
    if (shakes && damage && !target.isWood) target.getComp(ShockSlot)?.getShockScreen(STRUCK_SHOCK);
  }

  // ---- buffs

  onUnitAddBuff(unit: Unit, id: number, buffID: number, duration: number) {
    const actor = this.link.findActorByUID(unit.id);
    const row = DB.BuffJson.get(buffID);
    if (!actor || !row?.buffVFX || unit.type === UnitType.Trap || actor.isWood) return;
    // On a unit with super armour a harmful buff shows no effect, no icon and no buff display; a
    // positive one still does.
    if (!row.isPositive && unit.state.get(StateType.SUPER_ARMOR)) return;
    // The tighter side decides, up to the cap: an actor 90 wide and 180 high gets min(1.5, 3, 2) =
    // 1.5.
    const size = Math.min(actor.fixWidth / BUFF_SIZE, actor.fixHeight / BUFF_SIZE, LARGEST_BUFF);
    // The key is built from id and not from buffID. onUnitDelBuff must build the same string, or
    // the effect would not be found again.
    actor.world.sfxMgr.beginBuffSFX(
      `${unit.id}_${id}`,
      skillEffect(row.buffVFX),
      actor.pos,
      -actor.height * row.buffVFXYRatio,
      (row.buffVFXScale || 1) * size,
      actor.sfxZOrder,
      unit,
    );
    E.eventParam(Rezirevaro.Evt.UPDATE_BUFF_SHOW, this, buffID, actor.typeID, duration);
    if (row.inBattleIcon) floatText(actor, actor, FontType.AddBuff, row.inBattleIcon, row.isPositive);
  }

  /**
   * Called without the checks made on adding, so the key may belong to a buff for which no effect
   * was begun.
   */
  onUnitDelBuff(unit: Unit, id: number) {
    this.link.world.sfxMgr.endBuffSFX(`${unit.id}_${id}`);
  }
}

function fontOf(id: number, outcome: SkillHitOutcome): FontType {
  // The outcome outranks the source: a critical burn gets the critical font, not that of periodic
  // buffs. A skill without a row falls through to the skill font.
  if (CRITICAL.includes(outcome)) return FontType.Critical;
  if (!isSkillID(id)) return FontType.BuffPeriodic;
  return DB.SkillJson.get(id)?.skillType === SkillTypeEm.NormalAtk ? FontType.Normal : FontType.Skill;
}

/** The heavier the victim, the shorter its flight. */
function knockFly(caster: Actor, target: Actor, { facing, x, y, ms }: NonNullable<Hit["knock"]>) {
  // A mass of 0 counts as 1, which avoids dividing by zero. Distance and time both shrink: at mass
  // 2, 600 ms become 0.3 s.
  const mass = target.mass || 1;
  // A facing of 0 means that the hit names no direction, so the side on which the target stands
  // decides.
  const away = facing || Math.sign(target.x - caster.x);
  target.inputs.getInput(ActorInputType.KnockFly).KnockFly(away, x / mass, y / mass, ms / (1000 * mass));
}
