import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import type { List } from "../../../engine/controls/List.ts";
import { ease } from "../../../engine/ease.ts";
import { tween } from "../../../engine/Tween.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import type { SpoilsCell } from "./spoils.ts";

const BETWEEN_CELLS_MS = 70;
const CELL_MS = 240;
/** From where cells fall into their places. */
const RISE = 40;

/** Shows what a fight has brought, piece by piece. A short row stands in the middle, a long one scrolls. */
export function showSpoils(list: List, cells: readonly SpoilsCell[], delay = 0) {
  const most = list.width;
  list.itemRender = IconView;
  list.renderHandler = (view: IconView, i) => {
    const { type, cid, num, star, level, label } = cells[i];
    const { control } = view;
    if (type === UI.Icon.Em.Artifact) control.setData(type, cid, num, [star, level]);
    else control.setData(type, cid, num);
    control.isShowTip = true;
    if (label) control.setName(Lang(label));
  };
  list.scroll = "none";
  list.width = Number.NaN;
  list.array = cells;
  if (list.width > most) {
    list.scroll = "x";
    list.width = most;
  }
  for (const [i, cell] of (list.cells as IconView[]).entries()) {
    const { y } = cell;
    cell.alpha = 0;
    cell.y = y - RISE;
    tween(cell, { alpha: 1, y }, CELL_MS, { delay: delay + i * BETWEEN_CELLS_MS, ease: ease.backOut });
  }
}
