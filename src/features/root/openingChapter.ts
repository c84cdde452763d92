import { GG } from "../../common/GameGlobal.ts";
import { DB } from "../../config/DB.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import type { Player } from "../../model/player/Player.ts";
import { getMainCityId } from "../../world/flow/playMaps.ts";

const FIRST_CHAPTER = 888;

/** Whoever hasn't won the last fight of the opening. */
export const isNovice = ({ storyInstance }: Player): boolean =>
  storyInstance.getStar(LevelDifficulty.Easy, GG.Setting.NOVICE_GUIDE_COMPLETE_CHAPTERID) <= 0;

/** Where the opening goes on for a player whose file says how far he has come. Nowhere if he has seen it all. */
export function openingChapter(file: string): number | undefined {
  if (file === "" || file === "file_name") return FIRST_CHAPTER;
  if (file === "file_end01" || file === "file_guide_start") return GG.Setting.NOVICE_GUIDE_CHAPTERID;
  return undefined;
}

/** The map where a player will stand after the login. Needs the tables. */
export function firstMap(player: Player): number | undefined {
  const opening = isNovice(player) ? openingChapter(player.guide.file) : undefined;
  const chapter = DB.StoryInstanceEasyChapterJson.get(opening ?? getMainCityId());
  return DB.StoryInstanceJson.get(chapter?.stroyIds[0] ?? 0)?.mapId;
}
