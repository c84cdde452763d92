/*
 * Gives the rewards of the experience track. A level that brings a hero can be used in two ways:
 * its hero is fetched first, which notes the level on the player's desk, or he comes with the
 * reward itself. The reward reads that note, so the same level doesn't bring a second hero.
 */
import { DBC } from "../../src/config/DBC.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { bringsCompanion } from "../../src/model/quest/companions.ts";
import { ExperienceRewardType } from "../../src/model/quest/questTypes.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { checkRoom, gain } from "./gain.ts";
import { rollLoot } from "./loot.ts";
import { ensure, find, refuse } from "./refusal.ts";

const { UnlockHero, UnlockHeroByUI, GachaReward, GachaPet, GachaWingGem } = ExperienceRewardType;

/** A level of the experience track brings one hero. The client asks for him first and books the level then. */
export function spendHeroLevel(player: Player, vocation: number) {
  if (player.hero.getHeroByCid(vocation)) refuse("hero_owned");
  const { heroLevels } = deskOf(player);
  // A level of `UnlockHeroByUI` fits whichever vocation is asked for, one of `UnlockHero` only its
  // own. With 3 in `heroLevels`, level 3 is passed over and the next fitting row is used.
  const brings = ({ id, type, typeParam }: { id: number; type: number; typeParam: number }) =>
    (type === UnlockHeroByUI || (type === UnlockHero && typeParam === vocation)) &&
    !heroLevels.includes(id) &&
    player.guide.canGetExperienceReward(id)[0];
  const { id } = find(DBC.experiencePoints.rows().find(brings), "hero_not_earned");
  changeDesk(player, { heroLevels: [...heroLevels, id] });
}

/** The reward for a level of the track. A hero whom the client has asked for is there already. */
export function takePointReward(player: Player, level: number): ClassGachaResult {
  const { guide, hero, wingGem } = player;
  ensure(guide.canGetExperienceReward(level));
  const row = guide.getExperiencePointsCfg(level)!;
  const { type, typeParam } = row;
  let won = new ClassGachaResult();
  const isOpen = bringsCompanion(player, row) && !deskOf(player).heroLevels.includes(level);
  // Such a level leaves the choice to the player, so its hero has to be fetched through
  // `spendHeroLevel` first.
  if (isOpen && type === UnlockHeroByUI) refuse("hero_not_chosen");
  if (isOpen) {
    hero.addHero(typeParam, 1, DBC.heroVocation.get(typeParam)!.sex ? HeroSexEnum.Male : HeroSexEnum.None);
  }
  if (type === GachaReward || type === GachaPet) {
    // `typeParam` is the item itself for a pet, but a loot table to roll for `GachaReward`.
    const loot = type === GachaPet ? [{ cid: typeParam, count: 1 }] : rollLoot(typeParam);
    ensure(checkRoom(player, loot));
    won = gain(player, loot);
  }
  if (type === GachaWingGem) wingGem.create(typeParam);
  // Marked last, so that a refusal for want of room leaves the level unclaimed.
  guide.experienceCompleted[level] = true;
  return won;
}
