import type { Player } from "../../src/model/player/Player.ts";
import { now, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import type { Caller } from "../calls/method.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import type { Card } from "./cards.ts";

/** What a neighbour is about to do for a player. */
export interface Errand {
  readonly neighbour: number;
  /** When he does it. */
  readonly due: number;
  /** What he does, by its name in `deeds`. */
  readonly deed: string;
  readonly data?: unknown;
}

/** Runs like a call of the player whom the errand is for. */
export type Deed = (caller: Caller, neighbour: Card, data: any) => void;

/** Neighbours take a moment before they act. */
const THINKING_MS = 2 * TIME_SECOND;

/** A neighbour does something a little later. However often he is asked meanwhile, he does it once. */
export function sendErrand(player: Player, neighbour: number, deed: string, data?: unknown, wait = THINKING_MS) {
  const { errands } = deskOf(player);
  if (errands.some((errand) => errand.neighbour === neighbour && errand.deed === deed)) return;
  changeDesk(player, { errands: [...errands, { neighbour, due: now() + wait, deed, data }] });
}

export const isAwaited = (player: Player, deed: string): boolean =>
  deskOf(player).errands.some((errand) => errand.deed === deed);

/** The errands that are due. They wait no longer, however they end. */
export function takeErrands(player: Player): Errand[] {
  const { errands } = deskOf(player);
  const due = errands.filter((errand) => errand.due <= now());
  if (due.length > 0) changeDesk(player, { errands: errands.filter((errand) => !due.includes(errand)) });
  return due;
}
