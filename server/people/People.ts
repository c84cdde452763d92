import { DBC } from "../../src/config/DBC.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import type { ChatMessage } from "../../src/net/answers.ts";
import { withMomentsRight } from "../rules/moments.ts";
import { changesOf } from "../saves/changes.ts";
import { fits, withoutGaps } from "../saves/json.ts";
import type { Card } from "./cards.ts";
import { cardOfNeighbour, completeCard, isCard, updateCard } from "./cards.ts";
import type { SharedGuild } from "./guild.ts";
import { isGuild } from "./guild.ts";
import type { BossLife } from "./hunt.ts";
import { isBossLife } from "./hunt.ts";
import { foundFirstGuilds } from "./neighbourGuilds.ts";

/** What belongs to no player alone. It is replaced, never written into. */
export interface Shared {
  /** By player id. */
  readonly cards: Readonly<Record<number, Card>>;
  /** By uid. */
  readonly guilds: Readonly<Record<number, SharedGuild>>;
  readonly lastGuild: number;
  /** The latest words on the world channel, oldest first. */
  readonly worldTalk: readonly ChatMessage[];
  /** How many lines each neighbour has said. */
  readonly said: Readonly<Record<number, number>>;
  /** Of the arena, and when it ends. */
  readonly season: number;
  readonly seasonEnd: number;
  /** By the boss's id, how he fares against all of them. */
  readonly bosses: Readonly<Record<number, BossLife>>;
}

const nothing: Shared = {
  cards: {},
  guilds: {},
  lastGuild: 0,
  worldTalk: [],
  said: {},
  season: 0,
  seasonEnd: 0,
  bosses: {},
};

const pick = <T>(entries: Readonly<Record<number, T>>, isSound: (entry: unknown) => boolean): Record<number, T> =>
  Object.fromEntries(Object.entries(entries).filter(([, entry]) => isSound(entry)));

/** What of a file can be shared. One entry that is damaged costs nobody the others. */
export function soundPart(known: Partial<Shared>): Partial<Shared> {
  const { cards = {}, guilds = {}, worldTalk = [], bosses = {}, ...rest } = withoutGaps(known);
  const isOfItsKind = ([key, value]: [string, unknown]) =>
    !(key in nothing) || fits(value, nothing[key as keyof Shared]);
  const isTalk = (message: unknown) => fits(message, { sender: { pid: 0, name: "" }, content: "" });
  return {
    ...Object.fromEntries(Object.entries(rest).filter(isOfItsKind)),
    cards: pick(cards, isCard),
    guilds: pick(guilds, isGuild),
    worldTalk: worldTalk.filter(isTalk),
    bosses: pick(bosses, isBossLife),
  };
}

/** All who live on this server, and what they have in common. */
export class People {
  private state: Shared;
  /** As it was last written. */
  private written: Shared;
  private isUnwritten = false;
  private isHeld = false;
  /** The clock at the last change. */
  private time = Infinity;

  /** @param write takes all of it, and what of that has changed since the last time */
  constructor(
    known: Partial<Shared> = {},
    private readonly write: (all: Shared, changes: object) => void = () => {},
  ) {
    const cards: Record<number, Card> = {};
    // Nobody is here yet, even if the server ended before he could leave.
    for (const card of Object.values(known.cards ?? {})) {
      cards[card.pid] = completeCard({ ...card, logoutTime: Math.max(card.logoutTime, card.loginTime) });
    }
    for (const row of DBC.neighbour.rows()) cards[row.id] = cardOfNeighbour(row, cards[row.id]);
    this.state = this.written = { ...nothing, ...known, cards };
    if (this.state.lastGuild === 0) foundFirstGuilds(this);
  }

  get shared(): Shared {
    return this.state;
  }

  /** Nobody has one before he has a role. */
  card(pid: number): Card | undefined {
    return this.state.cards[pid];
  }

  change(changes: Partial<Shared>) {
    this.state = { ...this.state, ...changes };
  }

  changeCard(pid: number, changes: Partial<Card>) {
    const { cards } = this.state;
    if (cards[pid]) this.change({ cards: { ...cards, [pid]: { ...cards[pid], ...changes } } });
  }

  /** Takes over what the player's own state says of him. */
  update(player: Player, isHere = true) {
    if (!player.isCreated()) return;
    const { cards } = this.state;
    const card = updateCard(cards[player.pid], player, isHere);
    if (card !== cards[player.pid]) this.change({ cards: { ...cards, [player.pid]: card } });
  }

  /**
   * Runs a rule. If it throws, all is as before; otherwise what it has changed is on the disk when this returns, unless it
   * is held.
   */
  attempt<T>(work: () => T): T {
    this.followClock();
    const before = this.state;
    try {
      const result = work();
      if (this.state !== before) this.isUnwritten = true;
      this.save();
      return result;
    } catch (error) {
      this.state = before;
      throw error;
    }
  }

  /** What was kept while the clock ran ahead counts as now when it is right again. */
  private followClock() {
    const time = now();
    if (time < this.time) this.state = withMomentsRight(this.state, time);
    this.time = time;
  }

  /** From now on nothing is written before `release`. */
  hold() {
    this.isHeld = true;
  }

  release(mustWrite: boolean) {
    this.isHeld = false;
    this.isUnwritten ||= mustWrite;
    this.save();
  }

  /** A full disk doesn't stop anybody. What it didn't take is written with the next change. */
  private save() {
    if (!this.isUnwritten || this.isHeld) return;
    try {
      this.write(this.state, changesOf(this.written, this.state));
      this.written = this.state;
      this.isUnwritten = false;
    } catch (error) {
      console.error("What the players share isn't kept:", error);
    }
  }
}
