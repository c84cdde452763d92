/*
 * Keeps the ids of quests already looked at as one comma-separated string in local storage, read
 * anew on each call.
 */
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";

const { recordOpenTestID } = LocalStorageKey;

const seenIds = (): string[] => {
  const stored = LocalStorageMgr.inst.getItem(recordOpenTestID);
  return stored ? String(stored).split(",") : [];
};

/** Whether the player has never looked at the quest, on this device. */
export const jumbIsFirstTask = (id: number): boolean => !seenIds().includes(`${id}`);

export function recordOpenFirstTask(id: number) {
  const seen = seenIds();
  // A known id isn't added again, so repeated looks don't make the string grow.
  if (!seen.includes(`${id}`)) LocalStorageMgr.inst.setItem(recordOpenTestID, [...seen, id].join(","));
}
