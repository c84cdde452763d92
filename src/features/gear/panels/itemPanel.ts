/*
 * Turns each entry of an item request into one panel: the head on top, then the description, the
 * ways to get it and the selling price in the middle. The exported describe builds those first two
 * blocks from the item table as a plain list, which itemPanel extends.
 */
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Item } from "../../../model/item/Item.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { ItemGetWayView } from "./blocks/ItemGetWayView.ts";
import { ItemInfoTopView } from "./blocks/ItemInfoTopView.ts";
import { ItemInfoDescView, ItemInfoSellView } from "./blocks/texts.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";

/** A thing to explain: one that the player owns, or just its kind. */
export interface ItemEntry {
  cid: number;
  item?: Item;
  btns?: PanelButton[];
}

/** What it is for and where more of it comes from. */
export function describe(id: number): Panel["mid"] {
  const { description, access } = DBC.item.need(id);
  const blocks: Panel["mid"] = [];
  if (description) {
    const text = new ItemInfoDescView();
    text.refreshView(description);
    blocks.push(text);
  }
  if (access?.length) {
    const ways = new ItemGetWayView();
    ways.refreshView(Lang("getWay"), access);
    blocks.push(ways);
  }
  return blocks;
}

function itemPanel({ item, cid, btns }: ItemEntry): Panel {
  // An owned item's own cid wins over the entry's, which serves when there is just a kind to show.
  const id = item?.cid ?? cid;
  const head = new ItemInfoTopView();
  head.refreshView(id);
  const price = new ItemInfoSellView();
  const { sellPrice } = DBC.item.need(id);
  price.refreshView(sellPrice ? Lang("sell_price").replace("{0}", `${sellPrice}`) : Lang("not_sell"));
  // The price is added even when describe gives an empty list, so the middle has at least one
  // block.
  return { top: [head], mid: [...describe(id)!, price], btns };
}

builders[TipEm.ItemTip] = (entries: ItemEntry[]) => entries.map(itemPanel);
