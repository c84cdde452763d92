/*
 * Keeps the running cool-downs of all heroes in one map and shortens them every frame, sending out
 * an update for each. Other code reaches it through events: it registers a cool-down, asks for a
 * state or clears everything. A pause takes the frame handler off the clock and a resume puts it
 * back, so the remaining times stand still in between.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";

/** What the button of a hero's main skill shows. */
export enum EquipMainSkillState {
  none = 0,
  inCD = 1,
  rageCollect = 2,
  rageFull = 3,
}

interface Cooldown {
  hero: number;
  skill: number;
  left: number;
}

/** Counts the cool-downs down that are told to it, and tells how long each still takes. */
export class SkillCDMgr {
  private static _ins?: SkillCDMgr;

  static get ins(): SkillCDMgr {
    return (SkillCDMgr._ins ??= new SkillCDMgr());
  }
  /**
   * Creating the instance is what attaches the listeners, so this has to run before the first
   * cool-down is registered.
   */
  static init() {
    return SkillCDMgr.ins;
  }

  private readonly cooldowns = new Map<string, Cooldown>();

  private constructor() {
    E.on(Evt.SKILLCD_REGISTER, this, this.register);
    E.on(Evt.SKILLCD_CHECK_STATE, this, this.stateOf);
    E.on(Evt.SKILLCD_CLEAR_ALL, this, this.clear);
    E.on(Evt.AREA_FIGHT_PAUSE_FIGHTEFFECT, this, () => clock.clear(this, this.updateCD));
    E.on(Evt.AREA_FIGHT_RESUME_FIGHTEFFECT, this, this.start);
    this.start();
  }

  private start() {
    clock.everyFrame(this, this.updateCD);
  }

  private register(hero: number, skill: number, ms: number) {
    // Registering the same hero and skill again replaces the time left; zero or less changes
    // nothing.
    if (ms > 0) this.cooldowns.set(`${hero}_${skill}`, { hero, skill, left: ms });
  }

  private stateOf(hero: number, skill: number): EquipMainSkillState {
    return this.cooldowns.has(`${hero}_${skill}`) ? EquipMainSkillState.inCD : EquipMainSkillState.rageCollect;
  }

  private clear() {
    this.cooldowns.clear();
    E.event(Evt.SEED_RAGE_INIT, this);
  }

  /**
   * The event carries the time from before this frame's share is taken: with 20 left and a delta
   * of 16 it tells 20 and keeps 4. A finished entry is deleted before its event, so a listener
   * that asks for the state no longer finds it cooling down.
   */
  private updateCD() {
    for (const [key, cooldown] of this.cooldowns) {
      const { hero, skill, left } = cooldown;
      cooldown.left -= clock.delta;
      if (cooldown.left <= 0) this.cooldowns.delete(key);
      E.event(Evt.SKILLCD_UPDATE, this, [[hero, skill, left, DBC.skill.get(skill)?.cd ?? 0]]);
    }
  }
}
