import { resPaths } from "../../common/resPaths.ts";
import { formatMillisecond2 } from "../../common/StringUtil.ts";
import { Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import { arenaGetGradingCfg } from "../../model/social/ArenaComp.ts";
import { now } from "../../model/util/TimeUtil.ts";

const SECOND = 1000;
/** Whoever stands further down isn't in the list. */
const LAST_PLACE = 1000;

export const badgeUrl = (icon: string): string => `${resPaths.RES_ICON_PATH}arena/${icon}.png`;

/** The badge that so many points bring, and its stars where there is room for them. */
export function showGrade(point: number, badge: Image, stars: readonly Image[] = []) {
  const grade = arenaGetGradingCfg(point);
  badge.skin = badgeUrl(grade.icon);
  for (const [i, star] of stars.entries()) star.visible = i < grade.star;
  return grade;
}

export const levelText = (level: number): string => level + Lang("level");

export const isListed = (ranking: number): boolean => ranking >= 1 && ranking <= LAST_PLACE;

/** Shows how long the season still lasts, until the owner's timers end. */
export function countDown(owner: object, label: Label, endTime: number) {
  const show = () => {
    const left = Math.max(0, endTime - now());
    label.text = formatMillisecond2(left);
    if (left < SECOND) clock.clear(owner, show);
  };
  clock.repeat(SECOND, owner, show);
  show();
}
