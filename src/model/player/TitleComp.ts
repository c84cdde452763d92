/*
 * Decides which titles a player owns and wears, and passes their stats on. Ownership is an
 * activation time measured against the row's limit, so it lapses by itself; `equiped` isn't tidied
 * then, and reads go through `isActived` to leave out expired titles.
 */
import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_DAY } from "../util/TimeUtil.ts";

/** Most titles worn at once. */
export const EquipMax = 7;

/** Titles owned and worn. Both add to the stats of every hero. */
export class TitleComp {
  /** When each was activated. */
  activeTime: Record<number, number> = {};
  /** May still name titles whose time is over. */
  equiped: number[] = [];

  getCfg(cid: number) {
    return DBC.title.get(cid);
  }

  isActived(cid: number): boolean {
    const since = this.activeTime[cid];
    if (since === undefined) return false;
    const { timeLimit } = DBC.title.need(cid);
    // The limit is in days; 0 or less never runs out.
    return timeLimit <= 0 || now() - since <= timeLimit * TIME_DAY;
  }

  isEquiped(cid: number): boolean {
    return this.equiped.includes(cid) && this.isActived(cid);
  }

  getAttActive(cid: number): StatSpec[] {
    return DBC.title.need(cid).attActive;
  }

  getAttEquip(cid: number): StatSpec[] {
    return DBC.title.need(cid).attEquip;
  }

  applyStat(stat: StatHost) {
    for (const cid of DBC.title.keys()) {
      // A worn title adds both sets, one for being owned and one for being worn.
      if (this.isActived(cid)) applyStatSpecs(stat, this.getAttActive(cid));
      if (this.isEquiped(cid)) applyStatSpecs(stat, this.getAttEquip(cid));
    }
  }

  active(cid: number) {
    DBC.title.need(cid);
    // Activating again overwrites the time, so the limit starts anew.
    this.activeTime[cid] = now();
  }

  canPuton(cid: number): Check {
    if (!this.isActived(cid)) return refused("title_not_active");
    if (this.isEquiped(cid)) return refused("title_is_equip");
    // Expired titles take no place: with 7 listed and 1 expired, 6 count and another fits.
    return this.calcEquiped().length >= EquipMax ? refused("title_equip_max") : allowed;
  }

  canPutoff(cid: number): Check {
    return this.isEquiped(cid) ? allowed : refused("title_not_equip");
  }

  calcEquiped(): number[] {
    return this.equiped.filter((cid) => this.isActived(cid));
  }
}
