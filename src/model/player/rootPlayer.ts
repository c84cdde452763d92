import { getInjectObj } from "../watch/watchObj.ts";
import type { Player } from "./Player.ts";

let globalPlayer: Player | undefined;

/** The client has one player for its whole run. A process that serves several sets the one it is working for. */
export function setGlobalPlayer(player: Player | undefined) {
  globalPlayer = player;
}

/** The player of this client, once he has logged in. */
export const clientPlayer = (): Player | undefined => globalPlayer;

/** The player whom a hero, an item or any other part of the state belongs to. */
export const getRootPlayer = (ref: object): Player => globalPlayer ?? getInjectObj<{ player: Player }>(ref).player;
