import { random } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { Caller } from "../calls/method.ts";
import type { Card } from "./cards.ts";
import type { Deed } from "./errands.ts";
import { isAwaited, sendErrand } from "./errands.ts";
import { apply, befriend } from "./friendship.ts";
import { sayTo, sayToGuild, sayToWorld } from "./talk.ts";

/** Between two walks of neighbours through the harbour. */
const FIRST_WALK_MS = 40 * TIME_SECOND;
const WALK_MS = 5 * TIME_MINUTE;
/** Whoever has so many friends isn't asked by strangers. */
const ENOUGH_FRIENDS = 3;

const neighbours = () => DBC.neighbour.rows();
const everybody = () => neighbours().map(({ id }) => id);
const anyNeighbour = () => neighbours()[Math.floor(random() * neighbours().length)]?.id ?? 0;

/** Neighbours say their lines in turn, so that nobody hears the same one twice in a row. */
function nextLine({ people }: Caller, { pid }: Card, kind: "answers" | "remarks"): string {
  const lines = DBC.neighbour.need(pid)[kind];
  const { said } = people.shared;
  const count = said[pid] ?? 0;
  people.change({ said: { ...said, [pid]: count + 1 } });
  return lines[count % lines.length];
}

/** One of those who hear a channel answers to what is said there: who is named, or anybody. He lets others speak out. */
export function wakeNeighbour(player: Player, channel: "WorldChat" | "GuildChat", content: string, pids = everybody()) {
  if (isAwaited(player, channel)) return;
  const listeners = neighbours().filter(({ id }) => pids.includes(id));
  const named = listeners.find(({ name }) => content.includes(name));
  const one = named ?? listeners[Math.floor(random() * listeners.length)];
  if (one) sendErrand(player, one.id, channel);
}

/** From the login on neighbours come by now and then. */
export function expectNeighbours(player: Player) {
  if (!isAwaited(player, "Walk")) sendErrand(player, anyNeighbour(), "Walk", undefined, FIRST_WALK_MS);
}

const greet: Deed = (caller, neighbour) =>
  sayTo(caller, neighbour, caller.player.pid, DBC.neighbour.need(neighbour.pid).hello);

export const talkDeeds: Record<string, Deed> = {
  WorldChat: (caller, neighbour) => sayToWorld(caller, neighbour, nextLine(caller, neighbour, "answers")),
  PrivateChat: (caller, neighbour) =>
    sayTo(caller, neighbour, caller.player.pid, nextLine(caller, neighbour, "answers")),
  GuildChat: (caller, neighbour) => sayToGuild(caller, neighbour, nextLine(caller, neighbour, "answers")),
  NewFriend: (caller, neighbour) => {
    const { player, push } = caller;
    if (!player.friend.canAddFriend(neighbour.pid)[0]) return;
    befriend(caller, neighbour.pid);
    push("AgreeFriend", { pid: neighbour.pid });
    sendErrand(player, neighbour.pid, "AgreeFriend");
  },
  AgreeFriend: greet,
  Flowers: (caller, neighbour) => sayTo(caller, neighbour, caller.player.pid, DBC.neighbour.need(neighbour.pid).thanks),
  /** He says what is on his mind, and gets to know who is new here. */
  Walk: (caller, neighbour) => {
    const { player, people } = caller;
    sendErrand(player, anyNeighbour(), "Walk", undefined, WALK_MS * (1 + random()));
    const own = people.card(player.pid);
    if (!own) return;
    if (people.shared.worldTalk.at(-1)?.sender.pid !== neighbour.pid) {
      sayToWorld(caller, neighbour, nextLine(caller, neighbour, "remarks"));
    }
    const isNew = !own.applicants.includes(neighbour.pid) && player.friend.canAddFriend(neighbour.pid)[0];
    if (isNew && own.friends.length < ENOUGH_FRIENDS) apply(caller, neighbour, own);
  },
};
