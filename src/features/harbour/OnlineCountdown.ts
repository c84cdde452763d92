import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { formatMillisecond } from "../../common/StringUtil.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { RedEm } from "../../ui/red/RedEm.ts";

/** How long the player still has to play for his next reward. When it waits, a red dot says so. */
export class OnlineCountdown {
  constructor(
    private readonly plate: Node,
    private readonly label: Label,
  ) {}

  update() {
    const { onLine } = NetMgr.inst.player;
    const stages = onLine.getCfg()?.onLine ?? [];
    const next = stages.findIndex((_, index) => onLine.canRecvReward(index + 1)[1] !== "reward_recved");
    const left = next < 0 ? 0 : stages[next].stage - onLine.getOnLineTime();
    // Where nothing can be claimed a dot would never go out.
    const isClaimable = next >= 0 && left <= 0 && !!RV.UI.getClassByName(UI.UICtrlEnum.OnLinesCtrl);
    E.event(Evt.UI_RED_SET_STATE, this, [RedEm.online_rewards_1, isClaimable]);
    this.plate.visible = left > 0;
    if (left > 0) this.label.text = formatMillisecond(left * 1000);
  }
}
