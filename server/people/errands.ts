import type { Player } from "../../src/model/player/Player.ts";
import { now, TIME_HOUR, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { Caller } from "../calls/method.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import type { Card } from "./cards.ts";

/** What a neighbour is about to do. */
export interface Errand {
  readonly neighbour: number;
  /** When he does it. */
  readonly at: number;
  /** One of `deeds`. */
  readonly deed: string;
  readonly data?: unknown;
}

/** Does something for the player who has asked, or whom the neighbour has in mind. */
export type Deed = (caller: Caller, neighbour: Card, data: any) => void;

/** Neighbours take a moment before they act. */
const THINKING_MS = 2 * TIME_SECOND;
/** Whoever wants more at once gets no answer. */
const MOST_ERRANDS = 20;
/** What lies further ahead was put there by a clock that ran fast. */
const LONGEST_WAIT_MS = TIME_HOUR;

/**
 * What neighbours do when they have been told something, by the push that told them. What isn't here leaves them cold.
 */
export const deeds: Record<string, Deed> = {};

/** A neighbour does something later, for this player. */
export function sendErrand(player: Player, neighbour: number, deed: string, data?: unknown, later = THINKING_MS) {
  const { errands } = deskOf(player);
  if (errands.length >= MOST_ERRANDS) return;
  changeDesk(player, { errands: [...errands, { neighbour, at: now() + later, deed, data }] });
}

/** Neighbours are always there. */
export function tellNeighbour(player: Player, neighbour: number, push: string, data?: unknown): true {
  if (deeds[push]) sendErrand(player, neighbour, push, data);
  return true;
}

const isDue = ({ at }: Errand, time: number) => at <= time || at > time + LONGEST_WAIT_MS;

export const isErrandDue = (player: Player): boolean => deskOf(player).errands.some((errand) => isDue(errand, now()));

/** The next errand that is due. It waits no longer, however it ends. */
export function takeErrand(player: Player, time = now()): Errand | undefined {
  const { errands } = deskOf(player);
  const due = errands.find((errand) => isDue(errand, time));
  if (due) changeDesk(player, { errands: errands.filter((errand) => errand !== due) });
  return due;
}

export function runErrand(caller: Caller, { neighbour, deed, data }: Errand) {
  const card = caller.people.card(neighbour);
  if (card) deeds[deed]?.(caller, card, data);
}
