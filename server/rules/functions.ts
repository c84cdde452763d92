/*
 * Opens features for the player and pays out the reward that each may carry, keeping both facts in
 * the player's `functionOpen`.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { checkRoom, gain } from "./gain.ts";
import { ensure } from "./refusal.ts";

/** Opens every feature that the player has reached. */
export function openFunctions({ functionOpen }: Player) {
  for (const cid of DBC.functionOpen.keys()) {
    if (!functionOpen.isFunctionOpen(cid)) functionOpen.checkAndSetFunctionOpen(cid);
  }
}

export function takeFunctionReward(player: Player, cid: number): ClassGachaResult {
  const { functionOpen } = player;
  ensure(functionOpen.canRecvReward(cid));
  const { reward } = functionOpen.getCfg(cid)!;
  ensure(checkRoom(player, reward));
  // Set after both checks, so a refusal for lack of room leaves the reward waiting to be fetched
  // later.
  functionOpen.rewardRecved[cid] = true;
  return gain(player, reward);
}
