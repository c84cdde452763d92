import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { FunOpen } from "../common/names/FunOpen.ts";
import { UI } from "../common/names/UI.ts";
import { ResourceMgr } from "../common/ResourceMgr.ts";
import { numFormat } from "../common/StringUtil.ts";
import { DBC } from "../config/DBC.ts";
import type { Touch } from "../engine/Touch.ts";
import { CurrencyType } from "../model/item/CurrencyType.ts";
import { clientPlayer } from "../model/player/rootPlayer.ts";
import { CellCtrl } from "./CellCtrl.ts";
import { CurrencyBarUI } from "./resui/Common.ts";
import { TipEm } from "./tip/TipEm.ts";

const { physicalStrength, Money, Diamond, HeroExp } = CurrencyType;

const SLOTS = ["strength", "gold", "diamond", "exp"] as const;
const LAST = SLOTS.length - 1;
const SLOT_WIDTH = 158;

const CHANGES = [
  UI.Evt.EXP_UPDATEEXP,
  UI.Evt.MAIN_PLAYER_INFO_UPDATE,
  FunOpen.Evt.FUNOPEN_CLOSE_VIEW,
  Evt.REFRESH_ITEM,
];

/** Keeps the counts of up to four things current, for as long as its view is there. */
export class CurrencyBarCtrl extends CellCtrl<CurrencyBarView> {
  /** Item ids, one for each slot; 0 leaves a slot out. */
  items?: readonly number[] = [physicalStrength, Money, Diamond, HeroExp];

  constructor(
    view: CurrencyBarView,
    readonly isShowExp = true,
  ) {
    super(view);
    for (const event of CHANGES) this.hear(event, this.refreshValues);
    for (const [i, slot] of SLOTS.entries()) view[`btn_${slot}`].on("click", (touch: Touch) => this.explain(i, touch));
    this.refreshValues();
  }

  onChangeBar(items?: readonly number[]) {
    this.items = items;
    this.refreshValues();
  }

  private explain(slot: number, touch: Touch) {
    touch.stop();
    E.event(Evt.UI_TIP_SHOW, this, [TipEm.ItemTip, [[{ cid: this.items?.[slot] }]]]);
  }

  refreshValues() {
    if (!this.items) return;
    let left = this.view!.width;
    // From the right, where the bar hangs: a slot that is left out leaves no gap.
    for (const [i, slot] of [...SLOTS.entries()].reverse()) {
      const id = this.items[i] ?? 0;
      const row = DBC.item.get(id);
      const button = this.view![`btn_${slot}`];
      button.visible = !!row && (i < LAST || this.isShowExp);
      if (!row || !button.visible) continue;
      left -= SLOT_WIDTH;
      button.x = left;
      this.view![`img_${slot}`].skin = ResourceMgr.getIconUrl(UI.Icon.PathEm.Item, row.icon);
      this.view![`lab_${slot}`].text = numFormat(clientPlayer()?.item.getItemNum(id) ?? 0);
    }
  }
}

/** Stands in the top of screens. A screen that holds it loads "resui/Common/CurrencyBar.json" with its own files. */
export class CurrencyBarView extends CurrencyBarUI {
  override control: CurrencyBarCtrl;

  /** @param isShowExp whether there is a fourth slot */
  constructor(isShowExp = true) {
    super();
    this.control = new CurrencyBarCtrl(this, isShowExp);
  }
}
