import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { beginDay } from "./dayReset.ts";
import { gainWaiting } from "./gain.ts";
import { refreshProgress } from "./progress.ts";
import { renewQuests } from "./quests.ts";
import { bringGoods } from "./shop.ts";

/** Makes the state ready for a client that has just come. */
export function login(player: Player, isHoliday = false) {
  const { onLine, signin, antiAddiction } = player;
  player.loginTime = now();
  antiAddiction.minorsAfterLogin(isHoliday);
  beginDay(player);
  renewQuests(player);
  signin.refreshSignInInfo();
  bringGoods(player);
  refreshProgress(player);
  player.storyInstance.updateTempGacha(new ClassGachaResult(gainWaiting(player)));
  // Last, or the time away would count as time online.
  onLine.beginTime = now();
}

export function logout(player: Player) {
  const { onLine, antiAddiction } = player;
  onLine.setPhysicalStrength();
  player.logoutTime = now();
  onLine.afterLogout();
  antiAddiction.minorsAfterLogout();
}

/** What goes on by itself while the player is online. To be called about once a minute; gives what `beginDay` gives. */
export function passTime(player: Player): number | undefined {
  player.onLine.setPhysicalStrength();
  const nextReset = beginDay(player);
  if (nextReset !== undefined) refreshProgress(player);
  return nextReset;
}
