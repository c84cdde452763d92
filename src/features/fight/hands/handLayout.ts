import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { OperationType } from "../../../model/player/SetComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { current } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import { WorldType } from "../../../world/WorldType.ts";

const { UICtrlEnum } = UI;

/** What the buttons become in the guild's town. */
const GUILD = 5;

/** Touch layouts by the player's setting. */
const LAYOUTS: Partial<Record<number, string>> = {
  [OperationType.slide]: UICtrlEnum.HandControl85Ctrl,
  2: UICtrlEnum.HandControlTestPlan17_2Ctrl,
  [OperationType.normal]: UICtrlEnum.HandControl1Ctrl,
  [GUILD]: UICtrlEnum.HandControl5Ctrl,
};

/** Puts a hero under the player's hands, by this layout or by the one he has chosen. */
export function openHandLayout(type?: number, uid = NetMgr.inst.player.hero.main.uid) {
  const { set } = NetMgr.inst.player;
  const { handCtrl } = worldServices;
  closeHandLayout();
  handCtrl?.setHandlerHeroIndex?.(uid, true);
  const chosen = set.operation || OperationType.slide;
  const usual = chosen === OperationType.normal && current.type === WorldType.Guild ? GUILD : chosen;
  const layout = LAYOUTS[type ?? usual];
  if (layout && RV.UI.getClassByName(layout)) RV.UI.open(layout);
  if (handCtrl) handCtrl.isCanHandler = true;
}

export function closeHandLayout() {
  if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = false;
  for (const layout of Object.values(LAYOUTS)) RV.UI.close(layout!);
}
