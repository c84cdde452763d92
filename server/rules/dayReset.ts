import { calcNextDayReset } from "../../src/model/days/resetTimes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { dropOldMails } from "./mails.ts";

/**
 * Begins a new game day for the player, unless that was done.
 *
 * Gives the moment of the next reset, which the push "DayReset" tells the client. Daily counters empty themselves.
 */
export function beginDay(player: Player): number | undefined {
  const { guide, storyInstance, home, onLine, signin } = player;
  if (now() < guide.resetTime) return undefined;
  const next = calcNextDayReset(now());
  guide.dayReset(next);
  storyInstance.dayReset();
  home.dayReset();
  onLine.dayReset(next);
  signin.refreshSignInInfo();
  dropOldMails(player);
  return next;
}
