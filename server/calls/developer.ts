/*
 * Runs typed developer commands on a player. `runCommand` splits the line, checks the verb and its
 * numbers, and calls the matching entry of `commands` with them. The entries take no payment, but
 * most look their cid up in the configuration first, so that a wrong number refuses before the
 * state changes. Real rules are reused where they exist, such as `gain`, `acceptQuest` and `wear`.
 */
import { DBC } from "../../src/config/DBC.ts";
import { LevelDifficulty } from "../../src/model/chapters/storyTypes.ts";
import { EquipIdentify } from "../../src/model/equip/EquipIdentify.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { findFreePlace } from "../../src/model/home/freePlace.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { gain } from "../rules/gain.ts";
import { mailRest } from "../rules/mails.ts";
import { acceptQuest, completeQuest } from "../rules/quests.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { gainArtifact } from "../rules/shop.ts";
import { int } from "./method.ts";
import { wear } from "./things.ts";

/** What developers may type: a verb and whole numbers. "item 11 500" gives 500 gold. */
const commands: Record<string, (player: Player, ...numbers: number[]) => unknown> = {
  item(player, cid, count = 1) {
    find(DBC.item.get(cid), "invalid_item");
    return gain(player, [{ cid, count }]);
  },
  artifacts(player, cid, star = 0, level = 1) {
    const { maxStar, maxLevelup } = find(DBC.artifacts.get(cid), "invalid_artifacts");
    // `star` needs no lower bound, since `runCommand` lets no negative number through. `level`
    // does, because 0 would pass there.
    if (star > maxStar || level < 1 || level > maxLevelup) refuse("invalid_param");
    if (!player.artifacts.checkBagSpace(1)) refuse("bag_not_enough");
    gainArtifact(player, cid, { star, level });
  },
  wingem({ wingGem }, cid, count = 1) {
    find(DBC.wingGem.get(cid), "invalid_item");
    // Gems are created one by one, without a stack: a count of 3 makes three calls, a count of 0
    // none.
    for (let i = 0; i < count; i++) wingGem.create(cid);
  },
  level({ hero }, level) {
    find(DBC.heroLevel.get(level), "invalid_param");
    // All heroes of the player get the level, not just the main one.
    for (const each of Object.values(hero.heros)) each.level = level;
  },
  vip: ({ vip }, exp) => vip.addExp(exp),
  hero({ hero }, vocation) {
    ensure(hero.canCreateHero(vocation));
    const { sex, weaponId } = DBC.heroVocation.need(vocation);
    // A vocation whose weapon isn't in the table is refused here, before the hero is added.
    find(DBC.weapon.get(weaponId), "invalid_vocation");
    hero.addHero(vocation, 1, sex ? HeroSexEnum.Male : HeroSexEnum.None);
  },
  /** Wins a chapter without a fight. */
  star({ storyInstance }, cid, count = 3) {
    find(storyInstance.getCfg(LevelDifficulty.Easy, cid), "invalid_cfg");
    storyInstance.star[cid] = count;
    // Marks the first `count` of three stars: 2 gives true, true, false.
    storyInstance.starPos[cid] = [1, 2, 3].map((star) => star <= count);
  },
  /** Accepts a quest and fills its counts. What the state itself tells, such as levels, takes the other commands. */
  quest(player, cid) {
    acceptQuest(player, cid);
    // `acceptQuest` must have run, as it is what puts the quest under `accepted`. Each count is
    // then set to its own total.
    for (const { guideCompleteData } of player.guide.accepted[cid].guideComplete)
      for (const condition of guideCompleteData) condition.count = condition.total;
  },
  /** The same, and hands it in. */
  finish(player, cid) {
    // The quest has to be accepted and its counts filled before `completeQuest` can hand it in.
    commands.quest(player, cid);
    return completeQuest(player, cid);
  },
  pet(player, cid = 1000001) {
    find(DBC.pet.get(cid), "invalid_pet");
    return gain(player, [{ cid, count: 1 }]);
  },
  horse({ horse }, cid) {
    find(horse.getCfg(cid), "invalid_cfg");
    horse.activeTime[cid] = now();
  },
  wear(player, heroUid, cid) {
    find(DBC.item.get(cid), "invalid_item");
    if (!player.item.checkBagSpace(1)) refuse("bag_not_enough");
    // The item passes through the bag, because `wear` finds it by its uid. That is why a free
    // place is needed even though it ends up on the hero.
    const item = player.item.create(cid, 1);
    if (item.equip) item.equip.identify = EquipIdentify.CanNot;
    wear(player, heroUid, item.uid);
  },
  /** Furniture for the rooms of the home ship. */
  decorate({ homeDecorate, home, collect }, id, count = 1) {
    const { suitId } = find(DBC.homeDecrate.get(id), "invalid_id");
    // Three parts of the state keep track of furniture, and all of them are told the same count.
    homeDecorate.add(id, count);
    home.addDecorate(id, count);
    collect.addDecrate(suitId, id, count);
  },
  /** A cabin of the home ship, already in its place. */
  cabin({ home }, type) {
    find(DBC.homeCabin.get(type), "invalid_type");
    home.createCabin(type, 0);
    home.raiseCabins();
    // `home.uid` has already moved past the new cabin: if it stands at 8, the cabin is 7. Nothing
    // that takes a uid may come between `createCabin` and this line.
    home.putonCabin(home.uid - 1, findFreePlace(home, type));
  },
  /** Sends things as if the bag had been full. */
  mail(player, cid, count = 1) {
    find(DBC.item.get(cid), "invalid_item");
    mailRest(player, [{ cid, count }]);
  },
};

export function runCommand(player: Player, command: string): unknown {
  // Outer blanks are trimmed and runs of blanks count as one, so "  item  11 500 " gives the verb
  // "item" and the words "11" and "500".
  const [verb, ...words] = command.trim().split(/\s+/);
  const numbers = words.map(Number);
  // `Object.hasOwn` keeps inherited names such as "toString" from passing as verbs. A word that
  // isn't a number becomes NaN and fails the test, as does -1.
  if (!Object.hasOwn(commands, verb) || !numbers.every((each) => int(each) && each >= 0)) {
    refuse("invalid_param");
  }
  // Numbers left out arrive as undefined, so defaults apply: "item 11" gains one.
  return commands[verb](player, ...numbers);
}
