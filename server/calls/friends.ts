/*
 * Manages friends, applications, the blacklist and flowers. A player's own lists live in
 * `player.friend`, while other people are judged by their cards, which can be read without their
 * being present. A friendship therefore passes two checks, the player's own rules and
 * `canBeFriendOf` for the other's side. Changes that touch both go through the friendship module
 * or `reach`, and `tell` informs the other one afterwards.
 */
import { random } from "../../src/common/random.ts";
import { playerName } from "../../src/model/player/playerName.ts";
import { AddFriendsCondition, DictLengthMax, FlowerItemCid } from "../../src/model/social/FriendComp.ts";
import type { Check } from "../../src/model/util/Check.ts";
import { allowed, refused } from "../../src/model/util/Check.ts";
import type { FriendRecord } from "../../src/net/answers.ts";
import type { Card } from "../people/cards.ts";
import { isHere, isNeighbour, recordOf } from "../people/cards.ts";
import { apply, befriend, forgetApplicant, part } from "../people/friendship.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find } from "../rules/refusal.ts";
import type { Caller, Service } from "./method.ts";
import { amount, flag, int, method, text } from "./method.ts";

const MOST_RECOMMENDED = 20;

/**
 * The keys of such a list are pids as text, hence the `Number`. A pid without a card is left out,
 * so the answer can be shorter than the list.
 */
const cardsOf = ({ people }: Caller, pids: Record<number, boolean>): FriendRecord[] =>
  Object.keys(pids).flatMap((pid) => {
    const card = people.card(Number(pid));
    return card ? [recordOf(card)] : [];
  });

/** Whether the other's side lets the player become his friend. */
function canBeFriendOf({ player: { pid } }: Caller, { friends, blacks }: Card): Check {
  if (blacks.includes(pid)) return refused("declines_friends");
  // A full list doesn't matter if the player is already on it: that adds nobody.
  return friends.length >= DictLengthMax && !friends.includes(pid) ? refused("other_friend_list_full") : allowed;
}

/** Strangers whom the player may like to know. */
function recommended({ player, people }: Caller, type: AddFriendsCondition): FriendRecord[] {
  const level = player.hero.main.level;
  const strangers = Object.values(people.shared.cards)
    .filter(({ pid, blacks }) => player.friend.canAddFriend(pid)[0] && !blacks.includes(player.pid))
    .filter((card) => type !== AddFriendsCondition.SameMap || isHere(card))
    .map((card) => ({
      card,
      place: random() + (type === AddFriendsCondition.LevelClosed ? Math.abs(card.level - level) : 0),
    }));
  // The lowest places come first. For `LevelClosed` the place is the gap in levels plus a random
  // number: to a player of level 30, someone of level 32 gets 2 plus that number. For the other
  // types the random number alone decides, which shuffles the strangers.
  return strangers
    .sort((a, b) => a.place - b.place)
    .slice(0, MOST_RECOMMENDED)
    .map(({ card }) => recordOf(card));
}

export const friend: Service<"friend"> = {
  getFriendsInfo: (caller) => cardsOf(caller, caller.player.friend.friends),
  getBlacksInfo: (caller) => cardsOf(caller, caller.player.friend.blacks),
  /** The client keeps what it has been told: nothing of it waits any longer. */
  getFriendsApplyInfo: (caller) => {
    const { player } = caller;
    const applicants = cardsOf(caller, player.offLineApplyFriends);
    // The cards are collected before this empties the list they come from. If none of the
    // applicants has a card, the list stays.
    if (applicants.length > 0) player.offLineApplyFriends = {};
    if (player.offLineFriendMsg.length > 0) player.offLineFriendMsg = [];
    return applicants;
  },
  getRecommendFriendInfos: method([int], recommended),
  searchPlayer: method([text], ({ people }, wanted) => {
    // A pid has precedence over a name: "123" finds player 123 first and somebody named "123" only
    // if there is no such player. The name must match exactly.
    const found = people.card(Number(wanted)) ?? Object.values(people.shared.cards).find(({ name }) => name === wanted);
    return found ? recordOf(found) : null;
  }),

  addFriend: method([int], (caller, pid) => {
    const { player, people } = caller;
    const other = people.card(pid);
    if (!other) return refused("nobody_there");
    const own = player.friend.canAddFriend(pid);
    // The player's own side is judged first, and the first failed check becomes the answer. This
    // call returns its refusals as a value, where `agreeApply` throws them through `ensure`.
    const check = own[0] ? canBeFriendOf(caller, other) : own;
    if (check[0]) apply(caller, find(people.card(player.pid), "player_not_created"), other);
    return check;
  }),
  /** Both are friends at once, wherever the other is. */
  agreeApply: method([int], (caller, pid) => {
    const { player, people, tell } = caller;
    const other = find(people.card(pid), "nobody_there");
    ensure(player.friend.canAddFriend(pid));
    // The application must stand on the player's own card. Without a card the optional chain gives
    // undefined, which also refuses.
    if (!people.card(player.pid)?.applicants.includes(pid)) ensure(refused("no_application"));
    ensure(canBeFriendOf(caller, other));
    befriend(caller, pid);
    tell(pid, "AgreeFriend", { pid: player.pid });
  }),
  /**
   * The client has heard that a friendship began or ended. Both sides have changed by then, and the answer brings it; only a
   * server that ended in between leaves something to do.
   */
  updateFriends: method([int, flag], ({ player, people }, pid, isEnded) => {
    const other = people.card(pid);
    if (!other || isNeighbour(pid)) return;
    const { friends, intimacys } = player.friend;
    const isFriend = other.friends.includes(player.pid);
    // What the client reports counts only if the other's card agrees: a friend is added when the
    // card lists the player, and removed below when it doesn't. If both sides already match,
    // nothing happens.
    if (!isEnded && isFriend && !friends[pid]) friends[pid] = true;
    if (isEnded && !isFriend && friends[pid]) {
      delete friends[pid];
      delete intimacys[pid];
    }
  }),
  delFriend: method([int], (caller, pid) => {
    ensure(caller.player.friend.canDelFriend(pid));
    part(caller, pid);
    caller.tell(pid, "DelFriend", { pid: caller.player.pid });
  }),

  addBlack: method([int], (caller, pid) => {
    const { player, people, tell } = caller;
    // Called just for its refusal; the card itself isn't needed.
    find(people.card(pid), "nobody_there");
    ensure(player.friend.canAddBlack(pid));
    player.friend.blacks[pid] = true;
    forgetApplicant(people, player.pid, pid);
    // The blacklist entry and the dropped application apply to strangers too. The rest ends a
    // friendship and tells the other, so it is for friends alone.
    if (!player.friend.isFriend(pid)) return;
    part(caller, pid);
    tell(pid, "DelFriend", { pid: player.pid });
  }),
  delBlack: method([int], ({ player }, pid) => {
    ensure(player.friend.canDelBlack(pid));
    delete player.friend.blacks[pid];
  }),

  sendFlowers: method([int, amount], ({ player, tell, reach }, pid, count) => {
    ensure(player.friend.canSendFlower(pid, count));
    pay(player, [{ cid: FlowerItemCid, count }]);
    const { intimacys } = player.friend;
    // Each side adds to its own total, with a missing one counting as 0: 5 and 3 flowers make 8
    // here, while the other's entry grows by 3 from wherever it stands.
    intimacys[pid] = (intimacys[pid] ?? 0) + count;
    reach(pid, (other) => {
      other.flowerAcceptCount += count;
      other.friend.intimacys[player.pid] = (other.friend.intimacys[player.pid] ?? 0) + count;
    });
    tell(pid, "Flowers", { pid: player.pid, name: playerName(player), count });
  }),
};
