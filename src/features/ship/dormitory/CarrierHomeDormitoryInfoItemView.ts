/*
 * Draws one row in the list of heroes who could move into a dormitory. `setData` keeps the entry
 * and fills the row; a click on the button sends that entry as an event, and the screen that
 * listens does the moving.
 */
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { UI } from "../../../common/names/UI.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { CarrierHomeDormitoryInfoItemUI } from "../../../ui/resui/Interface/carrier.ts";

/** A hero and the dormitory where he lives, -1 for none. */
export interface Lodger {
  heroUid: number;
  pos: number;
}

export const showHero = ({ control }: IconView, { cid, level, sex }: Hero) =>
  control.setData(UI.Icon.Em.Hero, cid, level, [sex]);

/** A hero who could move in. */
export class CarrierHomeDormitoryInfoItemCtrl extends CellCtrl<CarrierHomeDormitoryInfoItemView> {
  private lodger?: Lodger;

  constructor(view: CarrierHomeDormitoryInfoItemView) {
    super(view);
    // Bound once, but it reads the entry at the time of the click, so a row that is given another
    // hero reports the new one. Before the first `setData` a click does nothing.
    view.btn_liveIn.on("click", () => {
      // The pair is nested because it travels as a single argument, which the listener takes
      // apart.
      if (this.lodger) E.event(Carrier.Evt.ROOM_LIVE_CLICK, this, [[this.lodger.heroUid, this.lodger.pos]]);
    });
  }

  setData(lodger: Lodger) {
    this.lodger = lodger;
    const view = this.view!;
    const hero = NetMgr.inst.player.hero.getHero(lodger.heroUid);
    if (hero) showHero(view.icon_head as IconView, hero);
    // Marks a hero who already has a home and would have to leave it.
    view.lab_isLive.visible = lodger.pos !== -1;
  }
}

export class CarrierHomeDormitoryInfoItemView extends CarrierHomeDormitoryInfoItemUI {
  override control = new CarrierHomeDormitoryInfoItemCtrl(this);

  getControl(): CarrierHomeDormitoryInfoItemCtrl {
    return this.control;
  }
}
