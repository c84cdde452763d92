/*
 * Tracks until when each privilege runs and tells which is in force and which can be bought.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now } from "../util/TimeUtil.ts";

export enum PrivilegeType {
  None = 0,
  Privilege1 = 1,
  Privilege2 = 2,
  Privilege3 = 3,
}

export class PrivilegeComp {
  expiredTime: Record<number, number> = {};

  getCfg(cid: number) {
    return DBC.privilege.get(cid);
  }

  isExpired(cid: number): boolean {
    // An id never bought has no entry and falls back to 0, so it counts as expired. The moment of
    // expiry itself is already expired.
    return now() >= (this.expiredTime[cid] ?? 0);
  }

  /** The highest in force, 0 for none. */
  getCurPrivilege(): number {
    return Math.max(0, ...DBC.privilege.keys().filter((cid) => !this.isExpired(cid)));
  }

  getBuyReward(cid: number): ItemSpec[] {
    return DBC.privilege.need(cid).reward;
  }

  canBuy(cid: number): Check {
    if (!this.getCfg(cid)) return refused("invalid_cfg");
    // Looks at this id alone: privilege 1 can be bought while 3 is running.
    return this.isExpired(cid) ? allowed : refused("privilege_not_expired");
  }
}
