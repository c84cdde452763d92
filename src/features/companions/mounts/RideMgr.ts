import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Panel } from "../../../engine/controls/Panel.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { line } from "../../gear/panels/blocks/lines.ts";

const FONT = 20;
const GAP = 5;
const ROW_GAP = 10;

/** All heroes together. */
const HEROES = 5;

/** What a stat that every hero gains is worth to the whole team, in words. */
export const teamGain = ({ type, mod, value }: StatSpec) => AttributeMgr.getAttrData(type, mod, value * HEROES);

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
    E.on(Ride.Evt.GET_RIDE_ATTR_INFO, this, this.getAttrPanel);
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

  /** Lays out on the panel what all heroes together gain, names at the left and amounts behind the longest of them. */
  getAttrPanel(specs: readonly StatSpec[], panel: Panel): Panel {
    const { COLOR_GRAY, COLOR_GREEN } = GG.Setting;
    const gains = specs.map(teamGain).filter(({ name, value }) => name && value);
    const longest = (texts: string[]) => Math.max(0, ...texts.map((text) => text.length));
    const x = longest(gains.map(({ name }) => name)) * FONT + GAP;
    const width = (longest(gains.map(({ value }) => value)) + 1) * (FONT / 2);
    let y = 0;
    for (const { name, value } of gains) {
      const label = panel.addChild(line(name, { fontSize: FONT, color: COLOR_GRAY }));
      const amount = panel.addChild(line(`+${value}`, { fontSize: FONT, color: COLOR_GREEN, width, align: "right" }));
      label.y = y;
      amount.pos(x, y);
      y += label.height + ROW_GAP;
    }
    panel.height = y;
    panel.scroll = "y";
    return panel;
  }
}
