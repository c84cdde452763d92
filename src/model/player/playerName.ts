import { isGivenName } from "./givenName.ts";
import { clientPlayer } from "./rootPlayer.ts";

/** What the player is called. Nobody is a number: who hasn't chosen a name yet has that of his hero. */
export function playerName(player = clientPlayer()): string {
  if (!player) return "";
  return (isGivenName(player.name) && player.hero.main?.name) || player.name;
}
