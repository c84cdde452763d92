import { int, items, list, num, stats, table, text } from "../schema.ts";

export const guildLevel = table({
  id: int,
  MemberNum: int,
  ViceOwnerNum: int,
  OfficerNum: int,
  acceptTaskCount: int,
  lobbyLevelupMoney: int,
  shopLevelupMoney: int,
  researchLevelupMoney: int,
  fudiLevelupMoney: int,
});
export const guildDonate = table({ id: int, timesMaxPerDay: int, guildMoney: int, cost: items(1), reward: items(2) });
export const guildTask = table({ id: int, name: text, star: int, time: int, reward: items(2) });
export const guildBox = table({ id: int, reward: items(3) });
export const guildBoxPointReward = table({ id: int, reward: items(3) });
export const guildTech = table({ id: int, researchLevel: int, att: stats(2) });
export const guildTechLevel = table({ id: int, researchLevel: int, cost: items(2) });

export const arena = table({
  id: int,
  heroNum: int,
  heroLevel: int,
  freeFightTimes: int,
  buyFightTimes: int,
  buyFightTimesCost: items(1),
  atkWinHonour: int,
  atkLoseHonour: int,
  atkWinPoint: int,
  atkLosePoint: int,
  defWinPoint: int,
  defLosePoint: int,
  sessionDays: int,
  sessionHour: int,
});
export const arenaGrading = table({
  id: int,
  name: text,
  icon: text,
  star: int,
  point: int,
  rewardNum: int,
  sessionReward: items(2),
});
export const arenaReward = table({ id: int, name: text, ranking: int, icon: text, reward: items(2) });

/** Players who live next door where nobody else plays. */
export const neighbour = table({
  id: int,
  name: text,
  /** Pairs [vocation, level]. */
  heroes: list(list(int)),
  fightScore: num,
  /** One of `HeroSexEnum`. */
  sex: int,
  /** What he says to a new friend. */
  hello: text,
  /** What he answers, one after the other. */
  answers: list(text),
  /** What he says when he is given flowers. */
  thanks: text,
  /** What he tells the whole world now and then. */
  remarks: list(text),
});
