import { BattleCamp } from "../../../../battle/battleTypes.ts";
import { SkillTypeEm } from "../../../../battle/skill/SkillTypeEm.ts";
import type { Unit } from "../../../../battle/unit/Unit.ts";
import type { SkillDataEntry } from "../../../../battle/unit/UnitInitData.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { DB } from "../../../../config/DB.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { Hero } from "../../../../model/hero/Hero.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import type { Actor } from "../../../../world/actor/Actor.ts";
import { ActorType } from "../../../../world/actor/ActorType.ts";
import { holdForGuide } from "../../../../world/effects/holdForGuide.ts";

/** A skill that a hero would cast now, if the player wants it. */
export interface TriggerSkill {
  readonly caster: Unit;
  readonly skillID: number;
  /** Seconds that its button is still there. */
  showTime: number;
  /** A beam leads to its button first. */
  isTgIndicator: boolean;
  /** The player has pressed it. It is cast as soon as the caster has done what he is at. */
  isWanted?: boolean;
}

/** Somebody who fights beside the hero for one lesson, and its step in the guide. */
const GUEST = { typeID: 13, skill: 9004, seconds: 3, lesson: 1009 };
/** Buttons for them. Whoever comes later waits. */
const SLOTS = 2;
const SHOW_SECONDS = 4;
const LONGEST_STEP = 1 / 30;
const MARK_Z = 999;

/** What the other heroes offer to add to a blow. */
export class TriggerSkills {
  /** By button; after them those who wait. */
  readonly infos: (TriggerSkill | undefined)[] = Array(SLOTS).fill(undefined);
  /** Lights over those who offer something, by their `tid`. */
  private readonly marks = new Map<number, Node>();

  constructor(private readonly steered: () => unknown) {}

  clear() {
    this.infos.fill(undefined).length = SLOTS;
    for (const mark of this.marks.values()) mark.destroy();
    this.marks.clear();
  }

  /** A skill has given those in the team an opening. Great ones do so whoever casts them, others in the player's hand. */
  offer(buffType: number, openedBy: number, by: Unit) {
    const type = DB.SkillJson.get(openedBy)?.skillType;
    const isCombo = type === SkillTypeEm.ResonanceSkill || type === SkillTypeEm.UltimateSkill;
    const steered = this.steered();
    if (!isCombo && by.data !== steered) return;
    for (const caster of by.bf.getUNneutralCampUnits(BattleCamp.Hero)) {
      const hero = caster.data?.type === ActorType.Hero && clientPlayer()?.hero.getHero(caster.data.typeID);
      if (!hero || caster.isDead() || caster.data === steered) continue;
      const skills: readonly SkillDataEntry[] = caster.allSkillData.resonanceSkillDatas ?? [];
      for (const { id } of skills) if (id !== openedBy && isOpen(hero, buffType, id)) this.add(caster, id, isCombo);
    }
  }

  /** The guest offers his skill, and all wait until the player has found the button. */
  offerOfGuest(by: Unit) {
    const guests = by.bf.getUNneutralCampUnits(by.camp).filter(({ data }) => data?.typeID === GUEST.typeID);
    if (guests.length === 0) return;
    const { skill: skillID, seconds: showTime } = GUEST;
    for (const caster of guests) this.infos.push({ caster, skillID, showTime, isTgIndicator: false });
    holdForGuide((by.data as Actor).world, GUEST.lesson);
  }

  private add(caster: Unit, skillID: number, isTgIndicator: boolean) {
    const known = this.infos.find((info) => info?.caster === caster && info.skillID === skillID);
    if (known) known.showTime = SHOW_SECONDS;
    else this.infos.push({ caster, skillID, showTime: SHOW_SECONDS, isTgIndicator });
    void this.mark(caster);
  }

  /** `dt` is in seconds. */
  update(dt: number) {
    const { infos } = this;
    for (let slot = 0; slot < SLOTS; slot++) {
      const info = infos[slot];
      if (info) {
        info.showTime -= Math.min(dt, LONGEST_STEP);
        if (info.showTime <= 0 || info.caster.isDead()) this.drop(slot);
      }
      // The newest has the best chance to fit.
      if (!infos[slot] && infos.length > SLOTS) infos[slot] = infos.pop();
    }
  }

  /** It has been cast, by whomever. */
  onCast(skillID: number) {
    for (let slot = 0; slot < SLOTS; slot++) if (this.infos[slot]?.skillID === skillID) this.drop(slot);
  }

  private drop(slot: number) {
    const { caster } = this.infos[slot]!;
    this.infos[slot] = undefined;
    if (!this.infos.some((info) => info?.caster === caster)) this.unmark(caster);
  }

  // ---- the light over a hero

  private async mark({ tid, data }: Unit) {
    const { world, skeletonBody } = data as Actor;
    if (this.marks.has(tid)) return;
    const template = await world.templetCache.load(resPaths.RES_COMMON_DAZHAO_LIHUI_3);
    const isWanted = this.infos.some((info) => info?.caster.tid === tid);
    if (!template || !isWanted || this.marks.has(tid) || skeletonBody.destroyed) return;
    const light = skeletonBody.addChild(template.build());
    light.zIndex = MARK_Z;
    light.play(0, true);
    this.marks.set(tid, light);
  }

  unmark({ tid }: Unit) {
    this.marks.get(tid)?.destroy();
    this.marks.delete(tid);
  }
}

/** Some skills join in only once their place in the hero's weapon has been woken. */
function isOpen(hero: Hero, buffType: number, skillID: number): boolean {
  const { artifacts } = hero;
  const upgrades = DB.WeaponJson.get(DB.HeroVocationJson.get(hero.cid)?.weaponId ?? 0)?.SkillUpgrade ?? [];
  const stars = artifacts.getArtifactsAllStar();
  const place = upgrades.findIndex((text) => {
    const [star, type, skill] = text.split(":").map(Number);
    return text !== "" && star <= stars && type === buffType && skill === skillID;
  });
  return place < 0 || artifacts.isActivation(place + 1);
}
