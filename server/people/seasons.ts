import { DBC } from "../../src/config/DBC.ts";
import { ResetBeginHour } from "../../src/model/days/resetTimes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { arenaGetGradingCfg, arenaGetRankingReward } from "../../src/model/social/ArenaComp.ts";
import { calcDayBeginTime, now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import { MailType } from "../../src/net/answers.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { sendMail } from "../rules/mails.ts";
import type { Card, Standing } from "./cards.ts";
import type { People } from "./People.ts";

/** How a season ended for somebody who has fought in it. */
export interface SeasonEnd {
  /** Seasons are counted, since a clock may be set right. */
  readonly season: number;
  /** 0 without a place. */
  readonly ranking: number;
  readonly point: number;
}

/** Whoever stays away longer has fought in none of those between. */
const MOST_ENDS = 10;

/** Seasons of a week turn on Mondays: this machine's first day was a Thursday. */
const FIRST_TURN = 3;

/** When the season ends that runs at this time. */
function endOfSeason(time: number): number {
  const { sessionDays, sessionHour } = DBC.arena.need(1);
  const today = new Date(calcDayBeginTime(time, sessionHour));
  const date = [today.getFullYear(), today.getMonth(), today.getDate()] as const;
  const day = Date.UTC(...date) / TIME_DAY + FIRST_TURN;
  return new Date(date[0], date[1], date[2] + sessionDays - (day % sessionDays), sessionHour).getTime();
}

/**
 * Neighbours fight among themselves all season long, each at his own pace. The clock alone tells how they have fared; their
 * cards hold what players have done to them.
 */
export function standingOf({ pid, arena }: Card, time = now()): Standing {
  const row = DBC.neighbour.get(pid);
  if (!row) return arena;
  const { sessionDays, atkWinPoint } = DBC.arena.need(1);
  const share = 1 - (endOfSeason(time) - time) / (sessionDays * TIME_DAY);
  const fights = Math.floor(share * (20 + 8 * row.id));
  const wins = Math.floor(fights * (0.3 + 0.08 * row.id));
  return {
    ...arena,
    point: arena.point + wins * atkWinPoint,
    fightTimes: arena.fightTimes + fights,
    winTimes: arena.winTimes + wins,
  };
}

/** All who have points, the best first. */
export function rankingOf(people: People, time = now()): { card: Card; standing: Standing }[] {
  return Object.values(people.shared.cards)
    .map((card) => ({ card, standing: standingOf(card, time) }))
    .filter(({ standing }) => standing.point > 0)
    .sort((a, b) => b.standing.point - a.standing.point || a.card.pid - b.card.pid);
}

/** Half of the points go on into the next season, in hundreds. */
const carriedOn = (point: number) => Math.floor(point / 200) * 100;

/** All that the arena owes the player comes by letter, each thing once. */
export function payForArena(player: Player, people: People) {
  // Or the day's letter would still go by the season that is over.
  turnSeason(people);
  payForSeasons(player, people);
  payForDay(player, people);
}

/** On a new day, whoever has fought in this season gets what his grade is worth. */
function payForDay(player: Player, people: People) {
  const today = calcDayBeginTime(now(), ResetBeginHour);
  const { arenaDay } = deskOf(player);
  const arena = people.card(player.pid)?.arena;
  if (!arena || arenaDay === today) return;
  changeDesk(player, { arenaDay: today });
  if (arenaDay === 0 || arena.fightTimes === 0) return;
  const { name, rewardNum } = arenaGetGradingCfg(arena.point);
  sendMail(player, {
    type: MailType.ArenaDayReward,
    content: `你现在的段位是${name}，这是今天的竞技徽记。`,
    items: [{ cid: CurrencyType.Arena, count: rewardNum }],
  });
}

function payForSeasons(player: Player, people: People) {
  const ends = people.card(player.pid)?.arena.ends ?? [];
  const { paidSeasons } = deskOf(player);
  for (const { season, ranking, point } of ends) {
    if (season < paidSeasons) continue;
    const grading = arenaGetGradingCfg(point);
    const place = ranking > 0 ? `，排在第${ranking}名` : "";
    const reward = ranking > 0 ? arenaGetRankingReward(ranking) : [];
    const rest = carriedOn(point);
    const outlook = rest > 0 ? `其中${rest}积分会带进新赛季` : "新赛季从头开始";
    sendMail(player, {
      type: MailType.ArenaReward,
      content: `这个赛季你得到${point}积分，段位是${grading.name}${place}。<br/>${outlook}，擂台见！`,
      items: reward.length > 0 ? reward : grading.sessionReward,
    });
    changeDesk(player, { paidSeasons: season + 1 });
  }
}

/** Ends the season once its time is over: for everybody, whether he is here or not. */
export function turnSeason(people: People) {
  if (!DBC.arena.get(1)) return;
  const { season, seasonEnd: end } = people.shared;
  const next = endOfSeason(now());
  if (next === end) return;
  // A clock that had run ahead is right again: nothing has ended.
  if (end === 0 || next < end) return people.change({ seasonEnd: next });
  const places = new Map(rankingOf(people, end - 1).map(({ card }, i) => [card.pid, i + 1]));
  const cards = Object.values(people.shared.cards).map((card): [number, Card] => {
    const { arena, pid } = card;
    const { point, fightTimes } = arena;
    const fought: SeasonEnd = { season, ranking: places.get(pid) ?? 0, point };
    const ends = fightTimes > 0 ? [...arena.ends, fought].slice(-MOST_ENDS) : arena.ends;
    return [pid, { ...card, arena: { ...arena, ends, point: carriedOn(point), fightTimes: 0, winTimes: 0 } }];
  });
  people.change({ seasonEnd: next, season: season + 1, cards: Object.fromEntries(cards) });
}
