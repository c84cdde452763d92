import { isGivenName } from "../../../model/player/givenName.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { isDone } from "../../../model/quest/questRecords.ts";

/** In it the captain asks newcomers who they are. */
const FIRST_QUEST = 10001;

/** Whether the player has been asked for his name and has left without giving one. */
export function owesName(player = clientPlayer()!): boolean {
  const { accepted, completed } = player.guide;
  const quest = completed[FIRST_QUEST] ?? accepted[FIRST_QUEST];
  return isGivenName(player.name) && !!quest && isDone(quest);
}
