import { now } from "../../../model/util/TimeUtil.ts";
import type { Notice } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

/** The newest notice of the server, and whether it is in force. */
export async function newestNotice(): Promise<{ notice?: Notice; isInForce: boolean }> {
  const notices = await NetMgr.inst.rpc.player.getNoticeList();
  const notice = notices.at(-1);
  const time = now();
  return { notice, isInForce: !!notice && notice.startTime <= time && time <= notice.endTime };
}
