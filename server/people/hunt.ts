import { seededRandom } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import { BossType } from "../../src/model/chapters/bossTypes.ts";
import { TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { BossRanking } from "../../src/net/answers.ts";
import { fits } from "../saves/json.ts";
import type { People } from "./People.ts";

export type BossRow = ExtRow<"worldBoss">;

/** A player who strikes a boss, or has struck him. */
export interface Hunter {
  /** When he first came. */
  readonly since: number;
  /** What he has taken until `at`, and takes each second after it. */
  readonly taken: number;
  readonly at: number;
  readonly perSecond: number;
  /** His whole team has fallen, or isn't there yet, and strikes nobody until it is. */
  readonly isDown: boolean;
  /** Waves of helpers that he has beaten. */
  readonly waves: number;
}

/** One life of a boss, whom all who are on the server strike together. His health at any time follows from it. */
export interface BossLife {
  /** Tells this life from others, and which neighbours come. */
  readonly seed: number;
  /** By player id. Neighbours come after the first of them, and nobody strikes before. */
  readonly hunters: Readonly<Record<number, Hunter>>;
  /** Neighbours who have been seen to come. */
  readonly seen: number;
  /** When he was beaten, or got away. */
  readonly end?: number;
  readonly isBeaten?: boolean;
}

export const newHunter: Hunter = { since: 0, taken: 0, at: 0, perSecond: 0, isDown: false, waves: 0 };
export const newLife = (seed: number): BossLife => ({ seed, hunters: {}, seen: 0 });

export const isBossLife = (json: unknown): json is BossLife =>
  fits(json, newLife(0)) && Object.values((json as BossLife).hunters).every((hunter) => fits(hunter, newHunter));

/** A boss gets away when nobody new has come for so long. */
const FIGHT_MS = 5 * TIME_MINUTE;

const arrivalsIn = ({ hunters }: BossLife) => Object.values(hunters).map(({ since }) => since);

export const limitOf = (life: BossLife): number => Math.max(...arrivalsIn(life)) + FIGHT_MS;

export const takenAt = ({ taken, at, perSecond, isDown }: Hunter, time: number): number =>
  isDown ? taken : taken + (perSecond * Math.max(0, time - at)) / TIME_SECOND;

/** Neighbours leave the larger part to a player: without him the boss mostly gets away. */
const DAMAGE_PER_POINT = 0.85;
const GUESTS: Partial<Record<BossType, number>> = { [BossType.World]: 6, [BossType.Story]: 3 };
/** Seconds between neighbours who come. */
const LATER = 7;

interface Rival {
  pid: number;
  name: string;
  /** In seconds after the first player. */
  comesAt: number;
  perSecond: number;
  /** Where in his rhythm he begins: nobody strikes evenly. */
  phase: number;
}

function rivalsOf({ seed }: BossLife, type: BossType): Rival[] {
  const chance = seededRandom(seed);
  return DBC.neighbour
    .rows()
    .map((row) => ({ row, place: chance() }))
    .sort((a, b) => a.place - b.place)
    .slice(0, GUESTS[type] ?? 0)
    .map(({ row: { id, name, fightScore } }, i) => ({
      pid: id,
      name,
      comesAt: (i + chance()) * LATER,
      perSecond: fightScore * DAMAGE_PER_POINT * (0.8 + 0.4 * chance()),
      phase: 2 * Math.PI * chance(),
    }));
}

function damageOf({ comesAt, perSecond, phase }: Rival, seconds: number): number {
  const spent = seconds - comesAt;
  return perSecond * (spent + 4 * (Math.sin(spent / 6 + phase) - Math.sin(phase)));
}

const secondsOf = (life: BossLife, time: number) => (time - Math.min(...arrivalsIn(life))) / TIME_SECOND;

/** The neighbours who have come by then, in their order. */
export function guestsAt(life: BossLife, type: BossType, time: number): Rival[] {
  const seconds = secondsOf(life, time);
  return rivalsOf(life, type).filter(({ comesAt }) => comesAt < seconds);
}

/** Who has taken how much from the boss, and what is left of him. */
export function standingAt(people: People, boss: BossRow, life: BossLife, time: number): Required<BossRanking> {
  const guests = guestsAt(life, boss.type, time).map((rival) => {
    return { pid: rival.pid, name: rival.name, killBossHp: Math.floor(damageOf(rival, secondsOf(life, time))) };
  });
  const players = Object.entries(life.hunters).map(([key, hunter]) => {
    const pid = Number(key);
    return { pid, name: people.card(pid)?.name ?? "", killBossHp: Math.floor(takenAt(hunter, time)) };
  });
  const playerInfo = [...guests, ...players]
    .sort((a, b) => b.killBossHp - a.killBossHp)
    .map((fighter, rank) => ({ ...fighter, rank }));
  const taken = playerInfo.reduce((sum, { killBossHp }) => sum + killBossHp, 0);
  const left = Math.max(0, limitOf(life) - time) / TIME_SECOND;
  return { bossInfo: { cid: boss.id, hp: Math.max(0, boss.monsterHp - taken) }, playerInfo, left };
}
