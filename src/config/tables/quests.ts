/*
 * Declares the tables for quests, achievements, tutorial steps and NPC talk. `guide` and `task`
 * share the `conditions` kind for `open` and `complete`, but with different numbers, so code for
 * both must not count on the same amount of them. Dialogue, jumps, rewards and tutorial steps are
 * referred to by number.
 */
import { conditions, flag, int, items, list, num, stages, stats, table, text } from "../schema.ts";

/** A condition of `complete` is [kind, unused, count, target]. */
export const guide = table({
  id: int,
  type: int,
  sort: int,
  name: text,
  desc: text,
  npcId: int,
  gotoNpcId: int,
  storyInstanceId: int,
  jumpId: int,
  preNoviceId: int,
  afNoviceId: int,
  reward: int,
  rewardPoint: int,
  roleAdvance: list(int),
  taskType: int,
  overNpcId: int,
  overNpc_SIId: int,
  npc_SIId: int,
  mainline: int,
  group: int,
  showRewardIcon: int,
  firstChatId: int,
  finishChatId: int,
  /** Triggers, joined by "|". */
  finishId: text,
  isContinueNovice: flag,
  cost: items(2),
  open: conditions(2),
  complete: conditions(3),
});

/**
 * Its conditions have the form described at `guide`: with [kind, unused, count, target], the goal
 * to reach is the third number and not the second.
 */
export const task = table({
  id: int,
  name: text,
  desc: text,
  npcId: int,
  jumpId: int,
  reward: int,
  rewardPoint: int,
  starLevel: int,
  cost: items(2),
  open: conditions(1),
  complete: conditions(2),
});

export const achievement = table({ id: int, type: int, value: int, reward: items(3) });

/**
 * The flags are independent columns, so a step can be forced, asynchronous and repeatable in any
 * mix.
 */
export const noviceGuide = table({
  id: int,
  ctrl: text,
  compName: list(text),
  type: list(num),
  triggerType: int,
  isForce: flag,
  isOpenPanel: flag,
  isAsync: flag,
  nextStep: int,
  repeatGuide: flag,
  bigTipDesc: text,
  smallTipDesc: text,
  bigTipOffset: list(num),
  smallTipOffset: list(num),
  aniName: text,
  aniPos: list(num),
  isLoop: flag,
  arrowDir: int,
  arrowOffset: list(num),
  pic: text,
  longPoint: list(num),
  shortPoint: list(num),
  longDesc: text,
  shortDesc: text,
});

/**
 * `next` is a single number, so a row can name one follower at most. `isPlayer` is an int and not
 * a flag, unlike the similar columns of `noviceGuide`.
 */
export const npcChat = table({
  id: int,
  desc: text,
  next: int,
  pic: text,
  picDir: int,
  isPlayer: int,
  npcName: text,
  npcVoice: int,
  appearShow: text,
  jumpId: int,
  noviceId: int,
  eventType: int,
  type: int,
  group: int,
  sort: int,
  actorIndex: int,
  contentBg: text,
});

/** Quests that an NPC hands out at a relationship level; `cid` is the NPC. */
export const npcTask = table({
  id: int,
  cid: int,
  relationship: int,
  level: int,
  TaskChance: list(int),
  taskIds: list(int),
});
export const npcRelationship = table({ id: int, count: int, att: stats(3) });

export const experiencePoints = table({
  id: int,
  experiencePoint: int,
  name: text,
  desc1: text,
  type: int,
  typeParam: int,
});
/**
 * `reward` and `active` are both declared with 6; `onLine` in shops.ts pairs its rewards and
 * stages in the same way with 5.
 */
export const experienceActives = table({ id: int, heroNum: int, heroLevel: int, reward: items(6), active: stages(6) });
