/*
 * Answers the client's arena calls: a player's standing, his teams, the ranking, past duels and
 * new fights, and the buying of more fight times. Standings, teams and duels live on cards in the
 * shared people, while heroes, day counters and currency belong to the player, so a match reads
 * and changes both. Calls that show or use the current season go through enter first, which
 * settles the arena's pay and the defence before the card is read.
 */
import { InstanceType } from "../../src/model/chapters/instanceTypes.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { isManned } from "../../src/model/social/ArenaComp.ts";
import { TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import { sumOf } from "../../src/model/util/Util.ts";
import type { OtherPlayer } from "../../src/net/answers.ts";
import { toJson } from "../../src/net/messages.ts";
import type { Card, Standing } from "../people/cards.ts";
import { isNeighbour } from "../people/cards.ts";
import { defendersOf, drawUpDefence, fight, findRival, placesOf, teamOf } from "../people/duels.ts";
import { sendErrand } from "../people/errands.ts";
import { payForArena, rankingOf, standingOf } from "../people/seasons.ts";
import { gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import type { Caller, Service } from "./method.ts";
import { always, flag, ids, int, list, method } from "./method.ts";

const TEAM_SIZE = 3;
/**
 * Marks a place without a hero in the list a client sends. It still counts towards TEAM_SIZE.
 */
const EMPTY_PLACE = -1;
const REMATCH_MS = 3 * TIME_MINUTE;
/** So many places are shown. */
const LISTED = 100;

const { Arena } = InstanceType;
const { InstanceFightTimes, InstanceFightBuyTimes } = DayResetDictType;

const cardOf = ({ people }: Caller, pid: number): Card => find(people.card(pid), "nobody_there");

/** The player's own card, in the season that runs now. */
function enter(caller: Caller): Card {
  const { player, people } = caller;
  payForArena(player, people);
  drawUpDefence(people, player);
  // Looked up last, so that the card returned shows what the two calls before have done to it.
  return cardOf(caller, player.pid);
}

/** Why he can't fight now, if he can't. */
function hindrance({ player }: Caller, { attackTeam, defendTeam }: Standing): string {
  // The attack team is asked about first, so a player with neither team hears set_atk_team. An
  // empty string at the end means that he can fight.
  if (!isManned(attackTeam)) return "set_atk_team";
  if (!isManned(defendTeam)) return "set_def_team";
  return player.arena.canMatch()[1];
}

export const arena: Service<"arena"> = {
  getInfo: (caller) => {
    const { people } = caller;
    const { arena, pid } = enter(caller);
    const { point, winTimes, fightTimes, attackTeam, defendTeam } = arena;
    // Counted from 1 in the whole ranking, not just the part that getRanking lists. Somebody who
    // isn't in it gets 0, as findIndex gives -1.
    const ranking = rankingOf(people).findIndex(({ card }) => card.pid === pid) + 1;
    const [attack, defence] = [attackTeam, defendTeam].map((team) => (team.length > 0 ? [...team] : placesOf([])));
    const { seasonEnd: endTime } = people.shared;
    return { winTimes, fightTimes, ranking, point, endTime, attackTeam: attack, defendTeam: defence };
  },
  setTeam: method([list(int), flag], (caller, uids, isAttack) => {
    const { player, people } = caller;
    const chosen = uids.filter((uid) => uid !== EMPTY_PLACE);
    if (uids.length > TEAM_SIZE || !ids(chosen)) refuse("invalid_param");
    if (!chosen.every((uid) => player.hero.getHero(uid))) refuse("invalid_hero");
    const { arena, pid } = cardOf(caller, player.pid);
    // Built from uids and not from chosen, so that gaps keep their position: [5, -1, 7] hands over
    // three places with the middle one unfilled.
    const team = placesOf(uids.map((uid) => player.hero.getHero(uid)));
    people.changeCard(pid, { arena: { ...arena, [isAttack ? "attackTeam" : "defendTeam"]: team } });
    drawUpDefence(people, player);
  }),
  getOtherArenaInfo: method([int], (caller, pid) => {
    const { point, winTimes, fightTimes } = standingOf(cardOf(caller, pid));
    return { point, winTimes, fightTimes };
  }),
  /** Only those who defend him. */
  getOtherInfo: method([int], (caller, pid) => {
    const card = cardOf(caller, pid);
    const heros = Object.fromEntries(defendersOf(card).map((hero) => [hero.uid, hero]));
    // The round trip through JSON gives a plain copy that shares no objects with the card.
    return JSON.parse(toJson({ name: card.name, hero: { heros } })) as OtherPlayer;
  }),
  getRanking: (caller) => {
    // Called for its effects alone, which must come before the ranking is read.
    enter(caller);
    return rankingOf(caller.people)
      .slice(0, LISTED)
      .map(({ card, standing: { point } }, i) => {
        const { pid, name, level } = card;
        return { ranking: i + 1, pid, name, level, point, attackTeam: teamOf(card, "attackTeam") };
      });
  },
  getLastRanking: always(undefined),
  getMatchInfo: (caller) => {
    const { arena, pid } = enter(caller);
    return arena.duels.map((duel) => ({ ...duel, isAttack: duel.attackPid === pid }));
  },
  match: (caller) => {
    const { player, people } = caller;
    // A fight that can't take place is an ordinary answer with matchPid 0 and a reason, and it
    // uses up no fight time.
    const nobody = (errInfo: string) => ({ matchPid: 0, errInfo, win: false });
    const own = enter(caller);
    const reason = hindrance(caller, own.arena);
    if (reason) return nobody(reason);
    // Taken from the player's heroes as they are now, not from the card. A hero he no longer has
    // adds 0, so scores of 300 and 200 beside a missing one make 500.
    const strength = sumOf(own.arena.attackTeam.map(({ uid }) => player.hero.getHero(uid)?.getFightScore() ?? 0));
    const rival = findRival(people, own, strength);
    if (!rival) return nobody("nobody_there");

    const win = fight(people, own, rival, strength);
    const { atkWinHonour, atkLoseHonour } = player.arena.getCfg()!;
    // Counted whether he wins or loses, but only once a rival has been found and fought.
    player.dayReset.modDictValue(InstanceFightTimes, Arena, 1);
    gain(player, [{ cid: CurrencyType.Arena, count: win ? atkWinHonour : atkLoseHonour }]);
    if (win && isNeighbour(rival.pid)) sendErrand(player, rival.pid, "Rematch", undefined, REMATCH_MS);
    return { matchPid: rival.pid, errInfo: "", win };
  },
};

export const buyFightTimes: Service<"instance">["buyFightTimes"] = method([int], ({ player }, type) => {
  const { instance, dayReset } = player;
  ensure(instance.canBuyFightTimes(type));
  // The price is worked out before this purchase is counted in the next line, so it rests on the
  // purchases made earlier.
  pay(player, instance.getBuyFightTimesCost(type));
  dayReset.modDictValue(InstanceFightBuyTimes, type, 1);
});
