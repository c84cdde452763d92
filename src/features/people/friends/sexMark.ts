import { GG } from "../../../common/GameGlobal.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";

/** Picture of a player's sex. Black lists have a set of their own. */
export const sexMark = (sex: HeroSexEnum, forFriends = true): string =>
  GG.getSexImageShowUrl(sex === HeroSexEnum.Female ? 0 : 1, forFriends);
