import { DBC } from "../../../../config/DBC.ts";

/** Suits of furniture that the player can open: those of his schedule, then the next ones. */
export function getHomeDecrateSuit(schedule: number): Map<number, boolean> {
  const rows = DBC.homeDecrateSuit.rows();
  const of = (wanted: number) => rows.filter((row) => row.schedule === wanted);
  return new Map([
    ...of(schedule).map(({ id }) => [id, true] as const),
    ...of(schedule + 1).map(({ id }) => [id, false] as const),
  ]);
}

const HERO = 0;

/** The hero whom a whole suit brings. */
export function heroOfSuit(suit: number) {
  const pair = DBC.homeDecrateSuit.get(suit)?.allSuitReward.findLast(([kind]) => kind === HERO);
  return pair && DBC.heroVocation.get(pair[1]);
}
