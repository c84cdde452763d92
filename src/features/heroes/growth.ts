import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { SDKMgr } from "../../net/SDKMgr.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import { HeroMgr } from "./HeroMgr.ts";

/** Lets everybody know that a hero has reached a level or a rank. */
export function tellGrowth(kind: Role.LevelUpType, heroUid: number) {
  RedRefreshMgr.inst.init();
  E.event(Role.Evt.HERO_LEVEL_UP_UPDATE, tellGrowth, [kind, heroUid]);
  HeroMgr.refreshBattlePower();
  HeroMgr.ins.updateHeroFightScore();
  E.event(UI.Evt.EXP_UPDATEEXP, tellGrowth);
}

/** Raises a hero by one level from the experience that all heroes share, or tells the player why not. */
export async function levelUpHero(hero: Hero): Promise<boolean> {
  const row = hero.getLevelCfg();
  if (!row || !hero.getNextLevelCfg()) {
    tellRefusal("level_full");
    return false;
  }
  const [isAllowed, code] = hero.canLevelupFromExp();
  if (!isAllowed) {
    E.event(Evt.UI_ACQUIRE_ITEM_TIP_SHOW, levelUpHero, [[{ cid: CurrencyType.HeroExp, count: row.exp }]]);
    tellRefusal(code);
    return false;
  }
  if (!(await ask(NetMgr.inst.rpc.hero.levelup(hero.uid)))) return false;
  tellGrowth(Role.LevelUpType.LevelUp, hero.uid);
  SDKMgr.onHeroLvUpSendAdjustEvent(hero.uid, hero.level);
  return true;
}
