import { random } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { Hero } from "../../src/model/hero/Hero.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { isManned } from "../../src/model/social/ArenaComp.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { getRandomInt, sumOf } from "../../src/model/util/Util.ts";
import type { ArenaFight, TeamPlace } from "../../src/net/answers.ts";
import { toJson } from "../../src/net/messages.ts";
import { neighbourInfo } from "../rules/neighbours.ts";
import type { Card } from "./cards.ts";
import { isNeighbour } from "./cards.ts";
import type { Deed } from "./errands.ts";
import type { People } from "./People.ts";

/** A fight as both sides keep it. */
export type Duel = Omit<ArenaFight, "isAttack">;

/** What others need of a hero to fight him, as he was when his player last looked after the arena. */
export type Defender = Pick<Hero, "uid" | "cid" | "level" | "sex" | "name" | "fight" | "equip">;

const MOST_DUELS = 20;
/** Rivals are drawn from so many of like strength. */
const LIKE = 3;
/** A team of twice the strength wins eight times out of nine. */
const WEIGHT_OF_STRENGTH = 3;

export const EMPTY_PLACE: TeamPlace = { uid: -1, cid: 0, sex: 0 };
const PLACES = [0, 1, 2];

/** A team in its places, of which a player may have emptied any. */
export const placesOf = (heroes: readonly (Pick<Hero, "uid" | "cid" | "sex"> | undefined)[]): TeamPlace[] =>
  PLACES.map((i) => {
    const hero = heroes[i];
    return hero ? { uid: hero.uid, cid: hero.cid, sex: hero.sex } : EMPTY_PLACE;
  });

const inPlaces = (player: Player, team: readonly TeamPlace[]) => team.map(({ uid }) => player.hero.getHero(uid));

/** Takes down how the heroes are who defend the player while he is away. */
export function drawUpDefence(people: People, player: Player) {
  const card = people.card(player.pid);
  if (!card || !isManned(card.arena.defendTeam)) return;
  const defenders = inPlaces(player, card.arena.defendTeam).flatMap((hero) => {
    if (!hero) return [];
    const { uid, cid, level, sex, name, equip } = hero;
    return [{ uid, cid, level, sex, name, equip, fight: hero.getFightScore() }];
  });
  const json = toJson(defenders);
  if (json === JSON.stringify(card.arena.defenders)) return;
  people.changeCard(player.pid, { arena: { ...card.arena, defenders: JSON.parse(json) } });
}

/** Those who wait for whoever comes. */
export const defendersOf = ({ pid, arena }: Card): readonly Defender[] =>
  isNeighbour(pid) ? Object.values(neighbourInfo(pid).hero.heros) : arena.defenders;

const strengthOf = (heroes: readonly Defender[]) => sumOf(heroes.map(({ fight }) => fight));

/** Neighbours send the same heroes wherever they go. */
export const teamOf = (card: Card, team: "attackTeam" | "defendTeam"): TeamPlace[] =>
  isNeighbour(card.pid) ? placesOf(defendersOf(card)) : [...card.arena[team]];

/** Somebody of like strength, and not the one whom he has just fought if there is another. */
export function findRival(people: People, { pid, arena }: Card, strength: number): Card | undefined {
  const last = arena.duels[0]?.defendPid;
  const others = Object.values(people.shared.cards)
    .filter((card) => card.pid !== pid)
    .map((card) => ({ card, distance: Math.abs(Math.log(strengthOf(defendersOf(card)) / strength)) }))
    .filter(({ distance }) => distance < Infinity)
    .sort((a, b) => a.distance - b.distance)
    .map(({ card }) => card);
  const fresh = others.filter((card) => card.pid !== last);
  const like = (fresh.length > 0 ? fresh : others).slice(0, LIKE);
  return like[getRandomInt(0, like.length - 1)];
}

/** Strength decides, with some chance. Both sides keep what has come of it. */
export function fight(people: People, attacker: Card, defender: Card, strength: number): boolean {
  const [attack, defence] = [strength, strengthOf(defendersOf(defender))].map((each) => each ** WEIGHT_OF_STRENGTH);
  const attackWin = random() * (attack + defence) < attack;
  const { atkWinPoint, atkLosePoint, defWinPoint, defLosePoint } = DBC.arena.need(1);
  const points = attackWin ? [atkWinPoint, defLosePoint] : [atkLosePoint, defWinPoint];
  const duel: Duel = {
    time: now(),
    attackWin,
    attackPid: attacker.pid,
    attackName: attacker.name,
    attackLevel: attacker.level,
    attackTeam: teamOf(attacker, "attackTeam"),
    defendPid: defender.pid,
    defendName: defender.name,
    defendLevel: defender.level,
    defendTeam: teamOf(defender, "defendTeam"),
  };
  for (const [i, { pid, arena }] of [attacker, defender].entries()) {
    people.changeCard(pid, {
      arena: {
        ...arena,
        point: arena.point + points[i],
        fightTimes: arena.fightTimes + 1,
        winTimes: arena.winTimes + Number(attackWin === (i === 0)),
        duels: [duel, ...arena.duels].slice(0, MOST_DUELS),
      },
    });
  }
  return attackWin;
}

export const duelDeeds: Record<string, Deed> = {
  /** Whoever was beaten comes back, to try those who defend the player. */
  Rematch: ({ people, player }, neighbour) => {
    drawUpDefence(people, player);
    const own = people.card(player.pid);
    if (own && strengthOf(defendersOf(own)) > 0) fight(people, neighbour, own, strengthOf(defendersOf(neighbour)));
  },
};
