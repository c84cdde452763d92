import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

export interface Notice {
  msg: string;
  /** In the server's milliseconds. */
  startTime: number;
  endTime: number;
}

/** The newest notice of the server, and whether it is in force. */
export async function newestNotice(): Promise<{ notice?: Notice; isInForce: boolean }> {
  const notices: Notice[] = await NetMgr.inst.rpc.player.getNoticeList();
  const notice = notices.at(-1);
  const time = now();
  return { notice, isInForce: !!notice && notice.startTime <= time && time <= notice.endTime };
}
