import { GG } from "../../common/GameGlobal.ts";

const FIRST_CHAPTER = 888;

/** Where the opening goes on for a player whose file says how far he has come. Nowhere if he has seen it all. */
export function openingChapter(file: string): number | undefined {
  if (file === "" || file === "file_name") return FIRST_CHAPTER;
  if (file === "file_end01" || file === "file_guide_start") return GG.Setting.NOVICE_GUIDE_CHAPTERID;
  return undefined;
}
