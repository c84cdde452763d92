import type { Player } from "../../src/model/player/Player.ts";
import type { GuideDatas } from "../../src/model/player/questRecords.ts";
import { openFunctions } from "./functions.ts";
import { refreshQuests } from "./quests.ts";
import { advanceTraining } from "./training.ts";

/** What follows from anything that the player did: features that open, quests that begin or go on. See `refreshQuests`. */
export function refreshProgress(player: Player): GuideDatas[] {
  openFunctions(player);
  advanceTraining(player);
  return refreshQuests(player);
}
