import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DBC } from "../../config/DBC.ts";
import { LevelDifficulty, StageType } from "../../model/chapters/storyTypes.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { modes } from "../../world/registry.ts";
import { WorldType } from "../../world/WorldType.ts";

const { ChapterInfoCtrl } = UI.UICtrlEnum;

/** The next stage of the story that the player hasn't won, or the last one. */
function nextStage(): number {
  const { storyInstance } = clientPlayer()!;
  const isWon = (id: number) => storyInstance.getStar(LevelDifficulty.Easy, id) > 0;
  const story = DBC.storyInstanceEasyChapter
    .rows()
    .filter(({ type, cost }) => type === StageType.trunk && cost.length > 0)
    .filter(({ prevID }) => !prevID || isWon(prevID));
  return (story.find(({ id }) => !isWon(id)) ?? story.at(-1))!.id;
}

/**
 * Takes the player to where he can enter a stage; 0 stands for the one that he is at. On the map of the chapter the ship
 * sails there. Without that map he comes to the page of the stage, and without that into the stage.
 */
export function leadToStage(chapter: number, stage = 0) {
  if (modes[WorldType.LevelMap]) return WorldMgr.inst.switchToLevelMap(chapter, stage);
  const target = stage || nextStage();
  if (RV.UI.getClassByName(ChapterInfoCtrl)) RV.UI.open(ChapterInfoCtrl, null, [target]);
  else WorldMgr.inst.switchToRezirevaroChapter(target, LevelDifficulty.Easy, true, getFightHigherHero());
}
