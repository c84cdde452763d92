import type { Player } from "../../src/model/player/Player.ts";
import { target } from "../../src/model/watch/watchObj.ts";
import type { Mail } from "../../src/net/answers.ts";
import type { Errand } from "../people/errands.ts";
import type { TaskBoard } from "../people/guildTasks.ts";
import type { OldVoyage } from "../people/secretWorlds.ts";
import { kindOf } from "../saves/json.ts";
import { withMomentsRight } from "./moments.ts";

/** A lost stage may be tried again for nothing. By item, what came in the present try, and at most in those before. */
export interface Tries {
  readonly earlier: Readonly<Record<number, number>>;
  readonly now: Readonly<Record<number, number>>;
}

/** What the server keeps of a player beside the state that his client shares. It is replaced, never written into. */
export interface Desk {
  readonly account: string;
  readonly mails: readonly Mail[];
  readonly lastMail: number;
  /** Seasons of the arena up to this one have been paid for. */
  readonly paidSeasons: number;
  /** The day for which the arena has paid last. */
  readonly arenaDay: number;
  /** Revivals in the present run. */
  readonly revivals: number;
  /** The altar that the player is at work on. Its loot is due once. */
  readonly altar?: { readonly lootId: number; readonly place: readonly [number, number]; readonly once: boolean };
  /** Altars of the present run that have been paid for, by their places. */
  readonly paidAltars: readonly string[];
  /** Those that have given their loot. */
  readonly emptyAltars: readonly string[];
  /** Boxes opened in the present run, each by the place of its altar. */
  readonly openedBoxes: readonly string[];
  /** By stage, what the last entry that was paid for has brought. */
  readonly tries: Readonly<Record<string, Tries>>;
  /** Levels of the experience track whose hero has come. */
  readonly heroLevels: readonly number[];
  /** By the boss's id, which of his lives the player has heard of. */
  readonly knownBosses: Readonly<Record<number, number>>;
  /** By the boss's id, how many shares of what he leaves are due to the player. */
  readonly spoils: Readonly<Record<number, number>>;
  /** End of the game day whose goods the black markets offer. */
  readonly marketDay: number;
  /** Of the player's secret world, as far as his client has heard. */
  readonly knownRuins?: readonly number[];
  /** It lies on his card since players meet out there. */
  readonly voyage?: OldVoyage;
  /** What his neighbours are about to do for him. */
  readonly errands: readonly Errand[];
  /** Tasks for his guild. */
  readonly guildBoard?: TaskBoard;
}

const empty: Desk = {
  account: "",
  mails: [],
  lastMail: 0,
  paidSeasons: 0,
  arenaDay: 0,
  revivals: 0,
  paidAltars: [],
  emptyAltars: [],
  openedBoxes: [],
  tries: {},
  heroLevels: [],
  knownBosses: {},
  spoils: {},
  errands: [],
  marketDay: 0,
};

export const setDeskRight = (player: Player, time: number) =>
  changeDesk(player, withMomentsRight(deskOf(player), time));

/** What of a desk in a file can't be one, if anything. */
export function findDeskMisfit(desk: Partial<Desk> = {}): string | undefined {
  if (kindOf(desk) !== "object") return "desk is none";
  const known = Object.entries({ ...empty, ...desk }) as [keyof Desk, unknown][];
  const misfit = known.find(([key, value]) => key in empty && kindOf(value) !== kindOf(empty[key]));
  return misfit && `desk.${misfit[0]} is a ${kindOf(misfit[1])}`;
}

const desks = new WeakMap<object, Desk>();

export const deskOf = (player: Player): Desk => desks.get(target(player)) ?? empty;

export function changeDesk(player: Player, changes: Partial<Desk>) {
  desks.set(target(player), { ...deskOf(player), ...changes });
}
