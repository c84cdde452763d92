/*
 * Fills a list with the player's heroes and announces the chosen row, counted from 0. Taps and the
 * enabling go through `onSetSelectIndex`, which redraws and tells the bus only if the row changes.
 * Choices made elsewhere aren't followed, apart from the order to cancel.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { hear } from "../hear.ts";
import { HeroSelectListUI } from "../resui/Common/hero.ts";
import { HeroSelectItemView } from "./HeroSelectItemView.ts";

/** All heroes of the player in a list, of whom one is chosen. It tells and answers by events. */
export class HeroSelectListCtrl extends HeroSelectListUI {
  private chosen?: number;

  protected override onAwake() {
    hear(this, UI.Evt.EXP_UPDATEEXP, this.updateUI);
    hear(this, Evt.UI_GET_HEROSELECT_INDEX, this.getSelectIndex);
    hear(this, Evt.UI_HEROSELECT_CANCEL, this.cancelSelect);
  }

  getSelectIndex(): number | undefined {
    return this.chosen;
  }

  protected override onEnable() {
    const list = this.list_hero;
    if (!list) return;
    list.itemRender = HeroSelectItemView;
    list.selectEnable = true;
    list.selectHandler = (row) => this.onHeroClck(row);
    list.renderHandler = (cell: HeroSelectItemView, row) =>
      cell.getControl().setData(list.array[row], row, this.chosen);
    this.updateUI();
    this.onSetSelectIndex(0);
  }

  updateUI() {
    this.list_hero.array = Object.values(clientPlayer()?.hero.heros ?? {});
  }

  private onHeroClck(row: number) {
    // Row n has to hold hero n + 1, as the tap is checked by that number and not by the row's own
    // record.
    if (clientPlayer()?.hero.getHero(row + 1)) this.onSetSelectIndex(row);
  }

  onSetSelectIndex(row: number) {
    if (row === this.chosen) return;
    // Comes before the redraw, because `renderHandler` reads it to mark the row.
    this.chosen = row;
    this.list_hero.selectedIndex = row;
    this.list_hero.refresh();
    E.event(Evt.UI_HEROSELECT_INDEX, this, [row]);
  }

  cancelSelect() {
    // No row has index -1, so every cell is drawn unchosen.
    this.chosen = -1;
    this.list_hero.selectedIndex = -1;
    this.list_hero.refresh();
    E.event(Evt.UI_HEROSELECT_INDEX, this, [-1]);
  }
}

registerClass("game/interface/common/hero/HeroSelectListCtrl.ts", HeroSelectListCtrl);
