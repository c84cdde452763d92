import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { playerName } from "../../src/model/player/playerName.ts";
import { TIME_HOUR } from "../../src/model/util/TimeUtil.ts";
import type { FriendRecord, SecretWorldStay, TeamPlace } from "../../src/net/answers.ts";
import { fits } from "../saves/json.ts";
import type { Defender, Duel } from "./duels.ts";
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

/** Where a ship lies at a ruin. */
export interface Stop {
  /** Of the ruin, 0 for none. */
  readonly uid: number;
  readonly place: number;
  /** When it came. */
  readonly at: number;
  /** What the ruin has given since then is still due. */
  readonly since: number;
}

/** A ship in the secret worlds. It stays out there when its owner goes home. */
export interface Voyage {
  /** 0 before it first sails. */
  readonly world: number;
  /** What the ship has found since then is still aboard. */
  readonly since: number;
  readonly stop: Stop;
  /** Gold from stops that are over. */
  readonly saved: number;
  readonly shield: SecretWorldStay["shield"];
  /** Of its owner's home. */
  readonly level: number;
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
  readonly voyage: Voyage;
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
  voyage: {
    world: 0,
    since: 0,
    stop: { uid: 0, place: 0, at: 0, since: 0 },
    saved: 0,
    shield: { open: false, beginTime: 0, reserveTime: 2 * TIME_HOUR },
    level: 1,
  },
};

/** With all that has come to the cards since this one was written. */
export const completeCard = (card: Card): Card => ({
  ...blank,
  ...card,
  arena: { ...blank.arena, ...card.arena },
  voyage: { ...blank.voyage, ...card.voyage },
});

export const isHere = ({ loginTime, logoutTime }: FriendRecord): boolean => loginTime > logoutTime;

export const isCard = (json: unknown): json is Card =>
  fits(json, { pid: 0, name: "", friends: [], blacks: [] }) && fits(completeCard(json as Card), blank);

export const isNeighbour = (pid: number): boolean => !!DBC.neighbour.get(pid);

function copyOf(player: Player, isHere: boolean): Copied {
  const { pid, hero, head, headBorder, sex, fightScore, loginTime, logoutTime, friend } = player;
  return {
    pid,
    name: playerName(player),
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
