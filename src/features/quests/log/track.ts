import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { DBC } from "../../../config/DBC.ts";
import { bringsCompanion } from "../../../model/quest/companions.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";
import { hasNoPlace } from "../../stages/formation/LineUp.ts";
import { guide } from "./records.ts";

// The experience track: points of quests, which bring companions and gifts stage by stage.

/** The stage whose reward comes next. Unlike the one in the player's state, which tells how far the points reach. */
export function getCurExperPointLv(): number {
  const { experienceCompleted } = guide();
  return (
    1 +
    Math.max(
      0,
      ...Object.keys(experienceCompleted)
        .map(Number)
        .filter((id) => experienceCompleted[id]),
    )
  );
}

export function checkExperPointCanDraw(): boolean {
  const row = DBC.experiencePoints.get(getCurExperPointLv());
  return !!row && guide().experiencePoint >= row.experiencePoint;
}

/** Whether a red dot leads to the next reward. Nobody is sent for a companion who would have to stay at home. */
export function isRewardShown(): boolean {
  const row = DBC.experiencePoints.get(getCurExperPointLv());
  return checkExperPointCanDraw() && !(hasNoPlace() && bringsCompanion(NetMgr.inst.player, row!));
}

/** Whether the player has earned a companion whom he hasn't fetched yet. */
export function isCompanionWaiting(): boolean {
  const next = getCurExperPointLv();
  const isEarned = ({ id, experiencePoint }: { id: number; experiencePoint: number }) =>
    id >= next && experiencePoint <= guide().experiencePoint;
  return DBC.experiencePoints.rows().some((row) => isEarned(row) && bringsCompanion(NetMgr.inst.player, row));
}

/** Takes the reward of a stage. */
export async function finishExperiencedPoint(stage: number) {
  const asked = await ask(NetMgr.inst.rpc.guide.getPointReward(stage));
  if (!asked) return;
  const { answer } = asked;
  E.event(Guide.Evt.GUIDE_EXPPOINT_GET_REFRESH, finishExperiencedPoint);
  ItemMgr.ins.newItemHandler(answer);
  if (answer?.items?.some(({ count }) => count > 0)) {
    E.event(Gacha.Evt.GACHA_POP_REWARD_TEXT, finishExperiencedPoint, [answer]);
  }
  E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, finishExperiencedPoint);
}
