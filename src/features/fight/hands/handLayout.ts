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

/** The layout that the player has chosen, as it is in his world. */
function usualLayout(): number {
  const chosen = NetMgr.inst.player.set.operation || OperationType.slide;
  return chosen === OperationType.normal && current.type === WorldType.Guild ? GUILD : chosen;
}

const isBuilt = (layout?: string): layout is string => !!layout && RV.UI.getClassByName(layout) !== undefined;

export function prefetchHandLayout() {
  const layout = LAYOUTS[usualLayout()];
  if (isBuilt(layout)) RV.UI.load(layout).prefetch();
}

/** Puts a hero under the player's hands, by this layout or by the one he has chosen. */
export function openHandLayout(type?: number, uid = NetMgr.inst.player.hero.main.uid) {
  const { handCtrl } = worldServices;
  closeHandLayout();
  handCtrl?.setHandlerHeroIndex?.(uid, true);
  const layout = LAYOUTS[type ?? usualLayout()];
  if (isBuilt(layout)) RV.UI.open(layout);
  if (handCtrl) handCtrl.isCanHandler = true;
}

export function closeHandLayout() {
  if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = false;
  for (const layout of Object.values(LAYOUTS)) RV.UI.close(layout!);
}

/** Makes room for a while. The hero stays in the player's hands. */
export function showHandLayout(isShown: boolean) {
  for (const layout of Object.values(LAYOUTS)) RV.UI.get(layout!)?.setVisible(isShown);
}
