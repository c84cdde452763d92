import type { ServerStorageKey } from "../../common/LocalStorageKey.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

/** A list that the server keeps for the player as text. What can't be read counts as empty. */
export function storedList(key: ServerStorageKey): readonly unknown[] {
  try {
    const list: unknown = JSON.parse(clientPlayer()?.set.specialData[key] || "[]");
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
