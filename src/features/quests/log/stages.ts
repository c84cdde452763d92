import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DBC } from "../../../config/DBC.ts";
import { LevelDifficulty, StageType } from "../../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";

/** The stage of the chapter's road that the player has to win next, 0 if he has won all that he may enter. */
export function nextStage(chapter: number): number {
  const { storyInstance } = clientPlayer()!;
  const isWon = (id: number) => storyInstance.getStar(LevelDifficulty.Easy, id) > 0;
  const next = DBC.storyInstanceEasyChapter
    .rows()
    .filter(({ chapterId, type, cost }) => chapterId === chapter && type === StageType.trunk && cost.length > 0)
    .find(({ id, prevID }) => !isWon(id) && (!prevID || isWon(prevID)));
  return next?.id ?? 0;
}

/** Sends the player's ship to a stage of a chapter, or to where the chapter goes on. */
export function leadToStage(chapter: number, stage = nextStage(chapter)) {
  const isThere = current.type === WorldType.LevelMap && current.request?.chapterID === chapter;
  if (isThere) E.event(Rezirevaro.Evt.NOTICE_SHIP_MOVE_REZIREVARO, leadToStage, [stage]);
  else WorldMgr.inst.switchToLevelMap(chapter, stage);
}
