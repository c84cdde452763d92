import { DB } from "../../config/DB.ts";
import type { GuideDatas } from "../../model/quest/questRecords.ts";
import { GuideType } from "../../model/quest/questTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";

/** The quest engine puts itself here. It leads the player to what a quest asks for, or completes it. */
export const questServices: { pursue?: (id: number) => void } = {};

const sortOf = ({ guideId }: GuideDatas) => DB.GuideJson.get(guideId)?.sort ?? 0;

/** The quest of the main line that the player is at. */
export function mainQuest(): GuideDatas | undefined {
  const accepted = Object.values(NetMgr.inst.player.guide.accepted);
  return accepted
    .filter(({ guideId }) => DB.GuideJson.get(guideId)?.type === GuideType.Main)
    .sort((a, b) => sortOf(a) - sortOf(b))[0];
}
