import type { Player } from "../../src/model/player/Player.ts";
import { target } from "../../src/model/watch/watchObj.ts";
import type { Mail } from "../../src/net/answers.ts";

/** What the server keeps of a player beside the state that his client shares. It is replaced, never written into. */
export interface Desk {
  readonly account: string;
  readonly mails: readonly Mail[];
  readonly lastMail: number;
  /** Heroes for the arena, in their places. */
  readonly attackTeam: readonly number[];
  readonly defendTeam: readonly number[];
  /** Revivals in the present run. */
  readonly revivals: number;
  /** Levels of the experience track whose hero has come. */
  readonly heroLevels: readonly number[];
}

const empty: Desk = {
  account: "",
  mails: [],
  lastMail: 0,
  attackTeam: [],
  defendTeam: [],
  revivals: 0,
  heroLevels: [],
};

const desks = new WeakMap<object, Desk>();

export const deskOf = (player: Player): Desk => desks.get(target(player)) ?? empty;

export function changeDesk(player: Player, changes: Partial<Desk>) {
  desks.set(target(player), { ...deskOf(player), ...changes });
}
