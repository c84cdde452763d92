import { DBC } from "../../../config/DBC.ts";
import { isGivenName } from "../../../model/player/givenName.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideType } from "../../../model/quest/questTypes.ts";

/** Whether the player has left instead of giving his name. The story asks for it before any of its quests is done. */
export function owesName(player = clientPlayer()!): boolean {
  const { accepted, completed } = player.guide;
  return (
    isGivenName(player.name) &&
    Object.values({ ...completed, ...accepted }).some(
      (quest) => DBC.guide.get(quest.guideId)?.type === GuideType.Main && isDone(quest),
    )
  );
}
