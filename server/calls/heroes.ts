/*
 * Raises heroes and their skills, adds heroes and changes the main hero's sex. The calls look up
 * the hero by uid where they need one, let the model judge whether the step is allowed, then pay
 * where there is a price, and change the hero last. Prices and rewards are read while the old
 * level still stands; quests are told of a new level once it is set.
 */
import { DBC } from "../../src/config/DBC.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType, GuideType } from "../../src/model/quest/questTypes.ts";
import { spendHeroLevel } from "../rules/experienceTrack.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { int, method, unwritten } from "./method.ts";

export const heroOf = ({ hero }: Player, uid: number) => find(hero.getHero(uid), "invalid_hero");

/**
 * Takes None for wrong, too. createHero skips this check for None, while changeSex doesn't.
 */
export function checkSex(sex: number) {
  if (sex !== HeroSexEnum.Male && sex !== HeroSexEnum.Female) refuse("invalid_sex");
}

/** Quests that this hero's advancement asks for are accepted by themselves and stay until they are done. */
const hasRankQuest = ({ guide }: Player, heroUid: number) =>
  Object.keys(guide.accepted).some((cid) => {
    // Keys of an object are strings, hence Number. A quest without config counts as none.
    const quest = guide.getCfg(Number(cid));
    return quest?.type === GuideType.Rank && quest.roleAdvance[0] === heroUid;
  });

export const hero: Service<"hero"> = {
  levelup: method([int], ({ player }, uid) => {
    const hero = heroOf(player, uid);
    ensure(hero.canLevelupFromExp());
    // The price belongs to the level the hero has now, so it is paid before the level rises.
    pay(player, [{ cid: CurrencyType.HeroExp, count: hero.getLevelCfg()!.exp }]);
    hero.level += 1;
    countQuestEvent(player, GuideFinishType.LevelUp, uid);
  }),
  rankup: method([int], ({ player }, uid) => {
    const hero = heroOf(player, uid);
    ensure(hero.canRankup());
    if (hasRankQuest(player, uid)) refuse("rank_task_not_completed");
    const reward = find(hero.getAdvanceCfg(), "invalid_cfg").reward;
    // Has to come before the level changes: with a full bag the call is refused while nothing has
    // happened yet.
    ensure(checkRoom(player, reward));
    hero.level += 1;
    countQuestEvent(player, GuideFinishType.RankUp, uid);
    return gain(player, reward);
  }),
  /** Only some vocations come in both sexes. The heroes of others have none. */
  createHero: method([int, int], ({ player, push }, vocation, sex) => {
    ensure(player.hero.canCreateHero(vocation));
    if (!DBC.heroVocation.need(vocation).canCreate) refuse("invalid_vocation");
    if (sex !== HeroSexEnum.None) checkSex(sex);
    spendHeroLevel(player, vocation);
    push("CreateHero", player.hero.addHero(vocation, 1, sex));
  }),
  changeName: unwritten,
  changeSex: method([int, int], ({ player }, uid, sex) => {
    checkSex(sex);
    const hero = heroOf(player, uid);
    if (hero !== player.hero.main) refuse("invalid_hero");
    // The sex is held by both the main hero and the player; the two must change together.
    hero.sex = sex;
    player.sex = sex;
  }),
};

export const skill: Service<"skill"> = {
  levelup: method([int, int], ({ player }, uid, slot) => {
    const hero = heroOf(player, uid);
    const skill = find(hero.skill.skills[slot], "invalid_skill");
    ensure(skill.checkCanLevelup(hero.level));
    pay(player, skill.getLevelupCost());
    skill.levelup();
  }),
};
