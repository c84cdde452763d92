/*
 * Keeps a player's friends and black list and checks each change to them before it is made. The
 * checks only return a verdict; the caller changes the lists. Membership means that the id is
 * present as a key, whatever value is stored with it.
 */
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";

/** Longest friend list, and longest black list. */
export const DictLengthMax = 50;
export const FlowerItemCid = 10600;

/** Which players the server should recommend. */
export enum AddFriendsCondition {
  None = 0,
  Random = 1,
  LevelClosed = 2,
  SameMap = 3,
}

export const calcDictLength = (dict: object): number => Object.keys(dict).length;

/** Friends and unwanted players, by player id. */
export class FriendComp {
  friends: Record<number, boolean> = {};
  blacks: Record<number, boolean> = {};
  intimacys: Record<number, number> = {};

  canAddFriend(pid: number): Check {
    if (pid === getRootPlayer(this).pid) return refused("cant_add_self");
    if (this.isFriend(pid)) return refused("target_is_friend");
    // Refuses once 50 entries exist, so the fiftieth friend can still be added.
    if (calcDictLength(this.friends) >= DictLengthMax) return refused("friend_list_full");
    return this.isBlack(pid) ? refused("target_is_inBlack") : allowed;
  }

  canSendFlower(pid: number, count: number): Check {
    const { pid: ownPid, item } = getRootPlayer(this);
    if (pid === ownPid) return refused("cant_send_self");
    if (!this.isFriend(pid)) return refused("target_isNot_friend");
    // Not covered by the friend check above: canAddBlack does not refuse friends, so an id can be
    // in both lists.
    if (this.isBlack(pid)) return refused("cant_send_black");
    return item.isItemSpecsEnough([{ cid: FlowerItemCid, count }]) ? allowed : refused("flower_not_enough");
  }

  canAddBlack(pid: number): Check {
    if (pid === getRootPlayer(this).pid) return refused("cant_add_self");
    if (this.isBlack(pid)) return refused("target_is_black");
    // The black list has its own 50 places, counted apart from the friends.
    return calcDictLength(this.blacks) >= DictLengthMax ? refused("black_list_full") : allowed;
  }

  canDelFriend(pid: number): Check {
    return this.isFriend(pid) ? allowed : refused("player_not_friend");
  }

  canDelBlack(pid: number): Check {
    return this.isBlack(pid) ? allowed : refused("player_not_black");
  }

  isFriend(pid: number): boolean {
    // Ignores the stored flag, so an entry set to false still counts as a friend. To end a
    // friendship the key itself has to be deleted.
    return Object.hasOwn(this.friends, pid);
  }

  private isBlack(pid: number): boolean {
    return Object.hasOwn(this.blacks, pid);
  }
}
