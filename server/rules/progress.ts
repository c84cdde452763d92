import type { Player } from "../../src/model/player/Player.ts";
import { openFunctions } from "./functions.ts";
import { refreshQuests } from "./quests.ts";
import { advanceTraining } from "./training.ts";

/** What follows from anything that the player did: features that open, quests that begin or go on. */
export function refreshProgress(player: Player) {
  if (player.isCreated()) player.level = player.hero.main.level;
  openFunctions(player);
  advanceTraining(player);
  refreshQuests(player);
}
