import type { Patch } from "../../src/model/schema/applyPatch.ts";
import { applyToJson } from "../../src/model/schema/applyPatch.ts";
import { findMisfit } from "../../src/model/schema/check.ts";
import { PlayerType } from "../../src/model/schema/PlayerModelInfo.ts";
import type { Desk } from "../rules/desk.ts";
import { findDeskMisfit } from "../rules/desk.ts";
import { withoutGaps } from "./json.ts";
import { steps } from "./steps.ts";

/** The whole of a player as his file holds it: his state, and what stands beside it. */
export interface PlayerFile {
  pid: number;
  /** How many steps the file has behind it. */
  version?: number;
  desk?: Desk;
}

/** What one call has changed. */
export interface Change {
  patch: Patch[];
  /** As it is now, if it is another. */
  desk?: Desk;
}

/** What was read was never a player's save, or isn't any more. */
export class DamagedSave extends Error {}
/** The player has been in a newer version of the game. */
export class NewerSave extends Error {}

/** Makes today's form out of a file and what has changed since it was written. */
export function openSave(file: PlayerFile, changes: readonly Change[], toToday = steps): PlayerFile {
  const { version = 0 } = file;
  if (version > toToday.length) throw new NewerSave(`version ${version}`);
  const save = playBack(file, changes);
  for (const step of toToday.slice(version)) step(save);
  save.version = toToday.length;
  if (save.desk) save.desk = withoutGaps(save.desk);
  const { desk, ...state } = save;
  const misfit = findMisfit(state, PlayerType) ?? findDeskMisfit(desk);
  if (!misfit) return save;
  if (changes.length === 0) throw new DamagedSave(misfit);
  console.error(`player ${file.pid}: after the latest changes ${misfit}`);
  return openSave(file, [], toToday);
}

/** As far as the changes fit: a disk that was full may have swallowed one, and others rest on it. */
function playBack(file: PlayerFile, changes: readonly Change[]): PlayerFile {
  const save = structuredClone(file);
  for (const [i, { patch, desk }] of changes.entries()) {
    try {
      for (const each of patch) applyToJson(save, structuredClone(each));
    } catch (error) {
      console.error(`player ${file.pid}: only ${i} of ${changes.length} latest changes fit:`, error);
      return playBack(file, changes.slice(0, i));
    }
    if (desk) save.desk = desk;
  }
  return save;
}
