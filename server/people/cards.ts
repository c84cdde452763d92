import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import type { Player } from "../../src/model/player/Player.ts";
import type { FriendRecord, TeamPlace } from "../../src/net/answers.ts";
import type { Defender, Duel } from "./duels.ts";
import { fits } from "./fits.ts";
import type { SeasonEnd } from "./seasons.ts";

/** How somebody stands in the arena. */
export interface Standing {
  readonly point: number;
  readonly winTimes: number;
  readonly fightTimes: number;
  readonly attackTeam: readonly TeamPlace[];
  readonly defendTeam: readonly TeamPlace[];
  /** Who defends him while he is away. */
  readonly defenders: readonly Defender[];
  /** On either side, the latest first. */
  readonly duels: readonly Duel[];
  readonly ends: readonly SeasonEnd[];
}

/** What everybody may know of a person, whether he is here or not: a player of this server, or a neighbour. */
export interface Card extends FriendRecord {
  readonly friends: readonly number[];
  /** Whom he doesn't want to hear of. */
  readonly blacks: readonly number[];
  /** Who has asked for his friendship, the latest last. */
  readonly applicants: readonly number[];
  /** Uid of his guild, 0 for none. */
  readonly guild: number;
  readonly arena: Standing;
}

/** What the player's own state says. The rest of his card has its place there alone. */
type Copied = FriendRecord & Pick<Card, "friends" | "blacks">;

const blank: Omit<Card, keyof Copied> = {
  applicants: [],
  guild: 0,
  arena: {
    point: 0,
    winTimes: 0,
    fightTimes: 0,
    attackTeam: [],
    defendTeam: [],
    defenders: [],
    duels: [],
    ends: [],
  },
};

/** With all that has come to the cards since this one was written. */
export const completeCard = (card: Card): Card => ({ ...blank, ...card, arena: { ...blank.arena, ...card.arena } });

export const isCard = (json: unknown): json is Card =>
  fits(json, { pid: 0, name: "", friends: [], blacks: [] }) && fits(completeCard(json as Card), blank);

export const isNeighbour = (pid: number): boolean => !!DBC.neighbour.get(pid);

function copyOf(player: Player, isHere: boolean): Copied {
  const { pid, name, hero, head, headBorder, sex, fightScore, loginTime, logoutTime, friend } = player;
  return {
    pid,
    name,
    level: hero.main.level,
    head,
    headBorder,
    sex,
    fightScore,
    loginTime,
    // He may come within the moment in which he left, and a server that ends forgets to let him out.
    logoutTime: isHere ? Math.min(logoutTime, loginTime - 1) : Math.max(logoutTime, loginTime),
    friends: Object.keys(friend.friends).map(Number),
    blacks: Object.keys(friend.blacks).map(Number),
  };
}

/** The same card if nothing on it has changed. */
export function updateCard(card: Card | undefined, player: Player, isHere: boolean): Card {
  const copy = copyOf(player, isHere);
  const isSame = card && Object.entries(copy).every(([key, value]) => `${value}` === `${card[key as keyof Copied]}`);
  return isSame ? card : { ...blank, ...card, ...copy };
}

/** Neighbours are always at home. */
export const cardOfNeighbour = ({ id, name, sex, fightScore, heroes }: ExtRow<"neighbour">, known?: Card): Card => ({
  ...blank,
  ...known,
  pid: id,
  name,
  level: Math.max(1, ...heroes.map(([, level]) => level)),
  head: 1,
  headBorder: 1,
  sex,
  fightScore,
  loginTime: 1,
  logoutTime: 0,
  friends: [],
  blacks: [],
});

/** What others are told of him. */
export const recordOf = (card: Card): FriendRecord => {
  const { pid, name, level, head, headBorder, sex, fightScore, loginTime, logoutTime } = card;
  return { pid, name, level, head, headBorder, sex, fightScore, loginTime, logoutTime };
};
