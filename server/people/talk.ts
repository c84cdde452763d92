import { now } from "../../src/model/util/TimeUtil.ts";
import type { ChatMessage } from "../../src/net/answers.ts";
import type { Caller } from "../calls/method.ts";
import type { Card } from "./cards.ts";
import { isNeighbour } from "./cards.ts";
import type { People } from "./People.ts";

/** So many of the latest words on the world channel are kept for who comes later. */
const HISTORY = 100;

const messageOf = ({ pid, name, level, sex }: Card, content: string): ChatMessage => ({
  sender: { pid, name, level, sex },
  content,
  time: now(),
});

/** Whoever has him on his black list doesn't hear him. */
const isHeardBy = (listener: Card | undefined, speaker: Card) => !listener?.blacks.includes(speaker.pid);

/** Neighbours have ears of their own, see `wakeNeighbour`. */
export function sayToWorld({ people, tell }: Caller, speaker: Card, content: string) {
  const message = messageOf(speaker, content);
  const { worldTalk, cards } = people.shared;
  people.change({ worldTalk: [...worldTalk, message].slice(-HISTORY) });
  for (const card of Object.values(cards)) {
    if (!isNeighbour(card.pid) && isHeardBy(card, speaker)) tell(card.pid, "WorldChat", message);
  }
}

export const guildmates = (people: People, { guild }: Card): number[] =>
  Object.keys(people.shared.guilds[guild]?.members ?? {}).map(Number);

export function sayToGuild({ people, tell }: Caller, speaker: Card, content: string) {
  const message = messageOf(speaker, content);
  for (const pid of guildmates(people, speaker)) {
    if (!isNeighbour(pid) && isHeardBy(people.card(pid), speaker)) tell(pid, "GuildChat", message);
  }
}

/** Waits on the other's desk when he isn't there, up to so many of them. */
const MOST_WAITING = 100;

export function sayTo({ people, tell, reach }: Caller, speaker: Card, pid: number, content: string) {
  if (!isHeardBy(people.card(pid), speaker)) return;
  if (tell(pid, "PrivateChat", messageOf(speaker, content))) return;
  reach(pid, (player) => {
    player.offLineFriendMsg = [...player.offLineFriendMsg, String(speaker.pid), content].slice(-2 * MOST_WAITING);
  });
}
