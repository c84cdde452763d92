import { Resident } from "./Resident.ts";
import type { Store } from "./Store.ts";
import type { Change } from "./saves/openSave.ts";

/** A player as his file has him, or a new one. */
export function openPlayer(store: Store, pid: number): Resident {
  /** Before the player hears of a change it is on the disk. A full disk doesn't stop him. */
  const keep = (change: Change) => {
    try {
      store.append(pid, change);
    } catch (error) {
      console.error(`player ${pid}: a change isn't kept:`, error);
    }
  };
  return new Resident(store.readPlayer(pid) ?? { pid }, keep);
}
