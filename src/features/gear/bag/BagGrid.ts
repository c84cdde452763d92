/*
 * Draws items into a grid, fills the rest with empty cells, passes taps on, and reports new items
 * to the server once they have been drawn. The data given to show is stored first, because the
 * cells are drawn from it by index. Drawing also gathers the uids of new items, which go out
 * together at the end of the frame.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { clock } from "../../../engine/Clock.ts";
import type { List } from "../../../engine/controls/List.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { isBetterFor } from "./sortGear.ts";

const COLUMNS = 5;
const ROW_HEIGHT = 118;

/** The things of a tab, each with what a hero wants to know about it. */
export class BagGrid {
  private items: readonly Item[] = [];
  private hero!: Hero;
  private selected?: Item;
  /** New things that have been seen, until the server knows; those that it hasn't been told of. */
  private readonly seen = new Set<number>();
  private untold: number[] = [];

  constructor(
    private readonly list: List,
    onTap: (item: Item | undefined, touch: Touch) => void,
  ) {
    // An index past the last item gives undefined, which draw turns into an empty cell and a tap
    // passes on as no item.
    list.renderHandler = (cell: IconBigView, index) => this.draw(cell, this.items[index]);
    list.pointerHandler = (touch, index) => touch.type === "click" && onTap(this.items[index], touch);
  }

  show(items: readonly Item[], hero: Hero, selected?: Item) {
    Object.assign(this, { items, hero, selected });
    // Where there are fewer things, empty cells show the room that is left.
    const seen = Math.ceil(this.list.height / ROW_HEIGHT) * COLUMNS;
    // A list 600 high needs 6 rows, so 30 cells: 8 items get 22 empty ones, 40 items get none.
    this.list.array = [...items, ...Array(Math.max(0, seen - items.length))];
  }

  scrollTo(item?: Item) {
    // Compares by identity; an item that isn't in the current tab leaves the list where it is.
    const place = item ? this.items.indexOf(item) : -1;
    if (place >= 0) this.list.scrollToIndex(place);
  }

  private draw({ control: cell }: IconBigView, item?: Item) {
    cell.isShowTip = false;
    cell.setData(UI.Icon.Em.Item, item?.cid, item && item.num > 1 ? item.num : 0);
    if (!item) return void cell.setVisible("img_qualityBg", false);
    cell.setName("");
    cell.setIsNew(item.isNew);
    cell.setSelect(item === this.selected);
    const cfg = item.equip ? item.getEquipCfg() : undefined;
    if (cfg) {
      // A hero of level 20 sees gear for level 25 in red and masked; at level 25 it is normal.
      const isTooHigh = this.hero.level < cfg.heroLevel;
      cell.setIdentfy(item.equip!.identify);
      cell.showArrow(isBetterFor(this.hero, item));
      cell.setArtifactsLv(cfg.heroLevel, isTooHigh ? GG.Setting.COLOR_RED : GG.Setting.COLOR_WHITE);
      cell.setRedMask(isTooHigh);
      cell.setLv(item.level);
    }
    if (item.isExpired()) {
      cell.showExpired(true);
      cell.showGray();
    }
    if (item.isNew) this.noteSeen(item.uid);
  }

  /** The marks stay until the list is drawn again. */
  private noteSeen(uid: number) {
    // Cells are redrawn often before the server answers; this keeps a uid from being sent again.
    if (this.seen.has(uid)) return;
    this.seen.add(uid);
    this.untold.push(uid);
    clock.endOfFrame(this, this.tellSeen);
  }

  private async tellSeen() {
    const uids = this.untold.filter((uid) => NetMgr.inst.player.item.get(uid)?.isNew);
    // Emptied before the wait, so items drawn meanwhile gather for the next report.
    this.untold = [];
    if (uids.length === 0) return;
    await NetMgr.inst.rpc.item.setNewFalse(uids).catch((reason) => console.warn("New things stay new:", reason));
    // Runs after a failure too, since the error is caught above: what is still new is then
    // reported again when next drawn.
    for (const uid of uids) this.seen.delete(uid);
  }
}
