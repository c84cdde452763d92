/*
 * Opens the star screen if the stage brought new stars and otherwise goes straight on to the level
 * reward.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";

/** Back from a fight: first the new stars, then the rewards. */
export function showWhatTheStageBrought() {
  const { inst } = InstanceBattleDataMgr;
  const stars = inst.checkEnterLevelStar();
  const { cid = 0, isEasy = false } = inst.enterLevelStarMemory ?? {};
  if (stars.length > 0) RV.UI.open(UI.UICtrlEnum.LevelStarChangeCtrl, null, [cid, isEasy, stars]);
  else inst.checkShowLevelReward();
  // Comes last, because the stars and the chapter above are read from this memory; the star screen
  // has them as parameters.
  inst.clearEnterLevelStarInfo();
}
