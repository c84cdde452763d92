import type { Unit } from "../../battle/unit/Unit.ts";

/** Between the places of two pairs, and how fast a pair gets to its own. */
const APART = 290;
const SPEED = 240;

interface Pair {
  two: readonly [Unit, Unit];
  /** The middle of its place. */
  x: number;
}

/** Gives each hero of a duel a foe of his own, and each pair a place of its own, so that everybody can be seen. */
export class Pairs {
  private readonly pairs: readonly Pair[];

  /** Whoever is left over helps the others. The foremost of one team meets the hindmost of the other. */
  constructor(team: readonly Unit[], rivals: readonly Unit[], middle: number) {
    const last = Math.min(team.length, rivals.length) - 1;
    this.pairs = team.slice(0, last + 1).map((hero, i) => ({
      two: [hero, rivals[last - i]],
      x: middle + (last / 2 - i) * APART,
    }));
    for (const { two } of this.pairs) for (const [i, hero] of two.entries()) hero.setTarget(two[1 - i]);
  }

  /** To be called for every step of the fight. */
  update(dt: number) {
    for (const { two, x } of this.pairs) {
      const [one, other] = two.map(({ data }) => data);
      if (!one || !other || two.some(({ isAlive }) => !isAlive)) continue;
      const way = x - (one.x + other.x) / 2;
      const step = Math.sign(way) * Math.min(Math.abs(way), SPEED * dt);
      for (const actor of [one, other]) actor.setPosition(actor.x + step, actor.y);
    }
  }
}
