import type { Change } from "./Resident.ts";
import { Resident } from "./Resident.ts";
import type { Store } from "./Store.ts";

/** A player as his file has him, or a new one. A file that doesn't fit is set aside. */
export function openPlayer(store: Store, pid: number): Resident {
  /** Before the player hears of a change it is on the disk. A full disk doesn't stop him. */
  const keep = (change: Change) => {
    try {
      store.append(pid, change);
    } catch (error) {
      console.error(`player ${pid}: a change isn't kept:`, error);
    }
  };
  const { file, changes } = store.readPlayer(pid) ?? { file: { pid }, changes: [] };
  try {
    return new Resident(file, changes, keep);
  } catch (error) {
    store.setAside(`player-${pid}`, error);
    throw error;
  }
}
