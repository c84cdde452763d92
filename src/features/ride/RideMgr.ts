import { E } from "../../common/E.ts";
import { Ride } from "../../common/names/Ride.ts";
import { DBC } from "../../config/DBC.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

export interface Mount {
  cid: number;
  isActive: boolean;
}

/** Answers questions about mounts. */
export class RideMgr {
  private static _ins?: RideMgr;

  static get ins(): RideMgr {
    return (RideMgr._ins ??= new RideMgr());
  }

  private constructor() {
    E.on(Ride.Evt.GET_ALL_RIDE_OR_SKIN, this, this.getAllRideOrSkin);
    E.on(Ride.Evt.GET_RIDE_MASTER_BY_VOCATION, this, this.getMasterByVocation);
  }

  /** Adds all mounts to the list, or all skins. */
  getAllRideOrSkin(list: Mount[], isSkin: boolean): Mount[] {
    for (const row of DBC.horse.rows()) {
      if (row.isSkin !== isSkin) continue;
      list.push({ cid: row.id, isActive: clientPlayer()?.horse.isActived(row.id) ?? false });
    }
    return list;
  }

  /** Adds the ids of a vocation's talents to the list. */
  getMasterByVocation(list: number[], vocation: number): number[] {
    for (const talent of DBC.horseTalent.rows()) if (talent.vocation === vocation) list.push(talent.id);
    return list;
  }
}
