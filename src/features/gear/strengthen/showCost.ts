import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { BaseIconCtrl } from "../../../ui/icon/BaseIconCtrl.ts";

/** Fills a cell with something that a step costs: how many the player holds, and how many it takes. */
export function showCost(cell: BaseIconCtrl, { cid, count }: ItemSpec) {
  const held = clientPlayer()?.item.getItemNum(cid) ?? 0;
  const { COLOR_GREEN, COLOR_RED } = GG.Setting;
  cell.setData(UI.Icon.Em.Item, cid);
  cell.setName("");
  cell.setCount(`${numFormat(held)}/${numFormat(count)}`, held >= count ? COLOR_GREEN : COLOR_RED);
}
