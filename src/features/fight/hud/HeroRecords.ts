/*
 * Keeps one record of health, energy, level, buffs and legacies for each listed hero that the
 * client's player has. `build` fills the list afresh from the battle units, and the other methods
 * then change the records in place, looked up by `uid`. A call for a hero without a record changes
 * nothing. The share of health is stored beside the health itself, so that the health can follow
 * when its maximum changes.
 */
import { UnitProperty } from "../../../battle/battleTypes.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";

/** How a hero of the fight is doing, for all who show it. */
export interface HeroRecord {
  cid: number;
  uid: number;
  level: number;
  legacyIds: number[];
  /** Durations in milliseconds, in the order in which the buffs came. */
  buffIds: Map<number, number>;
  curHp: number;
  totalHp: number;
  /** From 0 to 1. */
  curHpPer: number;
  curEnergy: number;
  totalEnergy: number;
}

/** The heroes of the fight, in its order. */
export class HeroRecords {
  readonly list: HeroRecord[] = [];

  build(uids: readonly number[], actors: readonly Actor[]) {
    // The same array is emptied and refilled, so whoever holds `list` sees the new heroes.
    this.list.length = 0;
    for (const uid of uids) {
      const hero = clientPlayer()?.hero.heros[uid];
      if (!hero) continue;
      // Without an actor or a unit there is no power: health and energy then start at 0, but the
      // share of health at 1.
      const power = actors.find((actor) => actor.typeID === uid)?.getComp(BattleUnitSlot)?.unit?.power;
      const [curHp, totalHp] = [power?.get(PowerType.HEALTH) ?? 0, power?.max(PowerType.HEALTH) ?? 0];
      this.list.push({
        cid: hero.cid,
        uid,
        level: hero.level,
        legacyIds: [],
        buffIds: new Map(),
        curHp,
        totalHp,
        curHpPer: totalHp ? curHp / totalHp : 1,
        curEnergy: power?.get(PowerType.RAGE) ?? 0,
        totalEnergy: power?.max(PowerType.RAGE) ?? 0,
      });
    }
  }

  /** The records, with what the heroes have gained on their way. */
  withLegacies(actors: readonly Actor[]): HeroRecord[] {
    for (const record of this.list) {
      const hero = actors.find(({ type, typeID }) => type === ActorType.Hero && typeID === record.uid);
      // A copy, so what the actor gains later shows only after another call. Without an actor the
      // list becomes empty.
      record.legacyIds = [...(hero?.getComp(BattleUnitSlot)?.legacies ?? [])];
    }
    return this.list;
  }

  find(uid: number): HeroRecord | undefined {
    return this.list.find((record) => record.uid === uid);
  }

  setMax(uid: number, property: UnitProperty, value: number, unit?: Unit) {
    const record = this.find(uid);
    if (!record || !unit) return;
    if (property === UnitProperty.HealthMax) {
      record.totalHp = value;
      // The share stays and the health moves with the maximum: 50 of 100 becomes 100 of 200. After
      // `die` the share is 0, so the health stays 0 here.
      record.curHp = value * record.curHpPer;
    } else if (property === UnitProperty.RageMax) record.totalEnergy = value;
  }

  set(uid: number, property: UnitProperty, value: number) {
    const record = this.find(uid);
    if (!record) return;
    if (property === UnitProperty.Health) {
      record.curHp = value;
      record.curHpPer = record.totalHp ? value / record.totalHp : 1;
    } else if (property === UnitProperty.Rage) record.curEnergy = value;
  }

  addBuff(buffID: number, uid: number, duration: number) {
    // A buff that is already there gets the new duration but keeps its place in the order, as a
    // Map does with a known key.
    this.find(uid)?.buffIds.set(buffID, duration);
  }

  levelUp(uid: number) {
    const record = this.find(uid);
    if (record) record.level = clientPlayer()?.hero.heros[uid]?.level ?? record.level;
  }

  die(uid: number) {
    const record = this.find(uid);
    if (record) record.curHp = record.curHpPer = record.curEnergy = 0;
  }
}
