import { StatType } from "../../../battle/unit/StatType.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";

/** Share of the time until the steered hero can dash again that is still to go. */
export function dashWait(): number {
  const { handlerActor, handlerUnit } = HandCtrlMgr.inst;
  const cooldown = handlerUnit?.stat.get(StatType.DASH_CD) ?? 0;
  const passed = now() - (handlerActor?.getComp(KinematicSlot)?.lastDashTime ?? 0);
  return passed < cooldown ? 1 - passed / cooldown : 0;
}
