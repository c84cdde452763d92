/*
 * Signs days and opens the boxes earned by them. Both ways check the claim and the room in the bag
 * before they change anything, and mark the claim as used before they hand over the reward.
 */
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { checkRoom, gain } from "./gain.ts";
import { pay } from "./pay.ts";
import { ensure } from "./refusal.ts";

export function signDay(player: Player, day: number): ClassGachaResult {
  const { signin } = player;
  ensure(signin.canSignin(day));
  const reward = signin.getSigninReward(day);
  ensure(checkRoom(player, reward));
  // Comes after both checks, so a refused day costs nothing and stays unsigned.
  pay(player, signin.getSigninCost(day));
  signin.signInInfos[day] = true;
  signin.signDays += 1;
  return gain(player, reward);
}

/** The box that a number of signed days has earned. */
export function openSigninBox(player: Player, cid: number): ClassGachaResult {
  const { signin } = player;
  ensure(signin.canGetRewardBox(cid));
  const { cumulativeId, cumulativeNum } = signin.getCfg(cid)!;
  const box = [{ cid: cumulativeId, count: cumulativeNum }];
  ensure(checkRoom(player, box));
  signin.completedBox[cid] = true;
  return gain(player, box);
}
