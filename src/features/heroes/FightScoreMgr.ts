/*
 * Turns the attributes of heroes into a score, for one hero by uid or summed over getHeros.
 * Callers use the single instance or raise one of two Role events, which lead to the same methods.
 */
import { E } from "../../common/E.ts";
import { Role } from "../../common/names/Role.ts";
import { getFightScoreByPropertys } from "../../model/stat/StatUtil.ts";
import { getHeros, heroOf } from "./heroes.ts";

/** Answers how strong heroes are by their attributes alone, without what their skills add. */
export class FightScoreMgr {
  private static _ins?: FightScoreMgr;

  static get ins(): FightScoreMgr {
    return (FightScoreMgr._ins ??= new FightScoreMgr());
  }

  /**
   * The events are answered only once ins has been read for the first time.
   */
  private constructor() {
    E.on(Role.Evt.GET_ONE_HERO_FIGHTSCORE_BY_UID, this, this.getHeroScoreByUid);
    E.on(Role.Evt.GET_ALL_HERO_FIGHTSCORE, this, this.getAllHeroScore);
  }

  getHeroScoreByUid(uid: number): number {
    const hero = heroOf(uid);
    return hero ? Math.floor(getFightScoreByPropertys(hero.getPropertys())) : 0;
  }

  getAllHeroScore(): number {
    // Each score is rounded down before adding: 10.6 and 10.6 give 20, not 21.
    return getHeros().reduce((sum, { uid }) => sum + this.getHeroScoreByUid(uid), 0);
  }
}
