/*
 * Answers the client's calls about quests, home tasks, suit rewards and opened functions. Most
 * methods check that their arguments are ints and pass them with the player to a rule, whose
 * answer or refusal goes back unchanged. The rest write straight to the player's guide record or,
 * for a suit, to his heroes. Deeds such as a boss kill are also told to countQuestEvent, through
 * which quests learn of them.
 */
import { DBC } from "../../src/config/DBC.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { addTo } from "../../src/model/util/addTo.ts";
import { takePointReward } from "../rules/experienceTrack.ts";
import { takeFunctionReward } from "../rules/functions.ts";
import {
  completeDecorationTask,
  completeNpcTask,
  giveUpDecorationTask,
  giveUpNpcTask,
  refreshNpcTasks,
  refreshSuitTasks,
  takeDecorationTask,
} from "../rules/homeTasks.ts";
import {
  acceptQuest,
  completeDailyTask,
  completeQuest,
  countQuestEvent,
  reportQuestProgress,
  takeActivesReward,
} from "../rules/quests.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { int, method, text } from "./method.ts";

/** The opening's steps are texts of the client. */
const MAX_STEP = 10_000;
/**
 * `text` must come first, since `length` is read once the value is known to be a string. A text of
 * exactly 10000 passes, one of 10001 doesn't.
 */
const step = (value: unknown): value is string => text(value) && value.length <= MAX_STEP;

/**
 * `updateProgress` takes three ints but drops the second, so the count a client names doesn't
 * reach the quest.
 */
export const guide: Service<"guide"> = {
  complete: method([int], ({ player }, cid) => completeQuest(player, cid)),
  completeTask: method([int], ({ player }, cid) => completeDailyTask(player, cid)),
  getPointReward: method([int], ({ player }, level) => takePointReward(player, level)),
  getActivesReward: method([int], ({ player }, stage) => takeActivesReward(player, stage)),
  updateProgress: method([int, int, int], ({ player }, cid, _count, type) => reportQuestProgress(player, cid, type)),
  recordKillBoss: method([int], ({ player }, monster) => {
    const { recordKillBoss } = player.guide;
    addTo(recordKillBoss, monster);
    countQuestEvent(player, GuideFinishType.BOSS, monster);
  }),
  recordLevelUpByHand: method([int], ({ player }) => {
    // The number sent with the call isn't read. One report adds one, so naming 500000 still raises
    // the count by 1.
    player.guide.recordLvUpHandCount += 1;
    countQuestEvent(player, GuideFinishType.RoleLvUpHand);
  }),
  acceptGuide: method([int], ({ player: { guide } }, cid) => {
    // Refuses an id that has no row, which keeps unknown ids out of the record below.
    find(guide.getNoviceCfg(cid), "invalid_cfg");
    guide.acceptedNovices[cid] = true;
  }),
  completeGuide: method([int], ({ player: { guide } }, cid) => {
    find(guide.getNoviceCfg(cid), "invalid_cfg");
    guide.completedNovices[cid] = true;
  }),
  setNovicesStep: method([step], ({ player }, data) => {
    player.guide.novicesStep = data;
  }),
  setFile: method([step], ({ player }, file) => {
    player.guide.file = file;
  }),
  addProgress: method([int], ({ player }, cid) => acceptQuest(player, cid)),
  completeEvent: method([int], ({ player }, cid) => countQuestEvent(player, GuideFinishType.FinishEvent, cid)),
  addDecrateTask: method([int, int], ({ player }, type, index) => takeDecorationTask(player, type, index)),
  completeDecrateTask: method([int, int], ({ player }, type, index) => completeDecorationTask(player, type, index)),
  delDecrateTask: method([int, int], ({ player }, type, index) => giveUpDecorationTask(player, type, index)),
  refrashSuitTask: method([int, int], ({ player }, suit, type) => refreshSuitTasks(player, suit, type)),
  completeNpcTask: method([int, int], ({ player }, cid, index) => completeNpcTask(player, cid, index)),
  delNpcTask: method([int, int], ({ player }, cid, index) => giveUpNpcTask(player, cid, index)),
  refrashNpcTask: method([int, int], ({ player }, cid, type) => refreshNpcTasks(player, cid, type)),
};

/** A whole suit brings whom it names: pairs of a kind, 0 for a hero, and his vocation. */
export const collect: Service<"collect"> = {
  recvReward: method([int], ({ player }, suit) => {
    ensure(player.collect.canRecvReward(suit));
    const heroes = DBC.homeDecrateSuit
      .need(suit)
      .allSuitReward.flatMap(([kind, vocation]) => (kind === 0 && !player.hero.getHeroByCid(vocation) ? vocation : []));
    // Reached when the player has the suit's heroes already, and also when the suit names none.
    // With the pairs [[0, 2], [5, 3]] and hero 2 missing, the list is [2]; once he has joined it
    // is empty and the call is refused.
    if (heroes.length === 0) refuse("reward_already_recved");
    for (const vocation of heroes) {
      // Asked anew for each hero, after those before him in the list have joined.
      ensure(player.hero.canCreateHero(vocation));
      player.hero.addHero(vocation, 1, HeroSexEnum.None);
    }
  }),
};

export const functionOpen: Service<"functionOpen"> = {
  recvReward: method([int], ({ player }, cid) => takeFunctionReward(player, cid)),
};
