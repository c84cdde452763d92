/*
 * Fills a view with a dish: its icon, name, cooking time and a list of ingredients. `showDish`
 * looks the dish up in two tables and gives the list a renderer, which calls `showIngredient` for
 * a cell to compare what the player holds with what is needed.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { formatMillisecond, numFormat } from "../../common/StringUtil.ts";
import { DB } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { List } from "../../engine/controls/List.ts";
import type { Node } from "../../engine/Node.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { TIME_SECOND } from "../../model/util/TimeUtil.ts";
import type { IconBigView } from "../../ui/icon/IconBigView.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { partOf } from "./partOf.ts";

interface DishView {
  item_food: IconBigView;
  lab_itemName: Label;
  lab_itemCookTime: Label;
  list_costs: List;
}

/** A dish with the time that one takes and what goes into it. */
export function showDish(view: DishView, foodId: number, hasTips: boolean) {
  const food = DBC.homeFood.get(foodId);
  const item = DB.ItemJson.get(foodId);
  // The dish must be in both tables; otherwise the view keeps what it showed before.
  if (!food || !item) return;
  view.item_food.control.isShowTip = hasTips;
  view.item_food.control.setData(UI.Icon.Em.Item, foodId);
  view.lab_itemName.text = item.name;
  view.lab_itemCookTime.text = formatMillisecond(food.time * TIME_SECOND);
  // Set before the array, so that the cells of this dish are drawn with this call's `hasTips`. The
  // ingredient is looked up when a cell is drawn, from the array the list has by then.
  view.list_costs.renderHandler = (cell: Node, i) => showIngredient(cell, view.list_costs.array[i], hasTips);
  view.list_costs.array = food.cost;
}

function showIngredient(cell: Node, { cid, count }: ItemSpec, hasTips: boolean) {
  const icon = partOf<IconView>(cell, "item_cost");
  icon.control.isShowTip = hasTips;
  icon.control.setData(UI.Icon.Em.Item, cid);
  icon.control.setName("");
  // Without a player the count is 0, so an ingredient with a positive need shows as lacking.
  const held = clientPlayer()?.item.getItemNum(cid) ?? 0;
  const label = partOf(cell, "lab_needNum");
  label.text = `${numFormat(held)}/${numFormat(count)}`;
  // Exactly enough is enough: 3 held of 3 needed is green, 2 of 3 is red.
  label.color = held >= count ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED;
}
