/*
 * Judges an opening condition by its kind: the function found under the kind gets the condition's
 * arguments, the caller's figures and the player. Some kinds compare the figures, others ignore
 * them and ask the player.
 */
import type { Player } from "../player/Player.ts";
import { GuideOpenType } from "./questTypes.ts";

/** Whether an opening condition holds. `values` are the caller's figures of the moment. */
export const openRules: Record<GuideOpenType, (args: number[], values: number[], player: Player) => boolean> = {
  [GuideOpenType.RoleLevelTotal]: ([least], [total]) => total >= least,
  [GuideOpenType.RoleNum]: ([least], [num]) => num >= least,
  // Needs figures about this very hero: `[2, 3]` against `[1, 9]` is false.
  [GuideOpenType.RoleLevelSingle]: ([hero, least], [changed, level]) => changed === hero && level >= least,
  [GuideOpenType.FinishGuide]: (cids, _, { guide }) => cids.every((cid) => guide.isCompleted(cid)),
  [GuideOpenType.FinishStory]: (cids, _, { storyInstance }) => cids.every((cid) => !!storyInstance.star[cid]),
  [GuideOpenType.RoleVipLevel]: ([least], [level]) => level >= least,
  [GuideOpenType.RoleNumLevel]: ([num, level], _, { hero }) => hero.checkHeroNumLevel(num, level),
};
