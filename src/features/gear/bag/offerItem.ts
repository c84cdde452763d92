import { E } from "../../../common/E.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Node } from "../../../engine/Node.ts";

const { QuickUsePopCtrl } = UI.UICtrlEnum;
/** The function that must be open for it. */
const QUICK_USE = 46;

/**
 * Offers what the player can best use or wear, where nobody fights. What he has turned down isn't offered again, and
 * `declined` from now on.
 */
export function offerItem(box: Node, declined?: number) {
  const unwanted = E.get(QuickUse.Evt.GET_NOT_USE_ITEM_CIDS, box) ?? [];
  if (declined) unwanted.push(declined);
  if (!RV.UI.getClassByName(QuickUsePopCtrl)) return;
  if (E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, box, [QUICK_USE]) !== true) return;
  if (E.get(Guide.Evt.GET_GUIDE_STATE, box) === true) return;
  const [first] = E.get(QuickUse.Evt.GET_USE_ITEM_LIST, box, [unwanted]) ?? [];
  if (first) RV.UI.open(QuickUsePopCtrl, box, [first, QuickUse.Type.MainCity]);
}
