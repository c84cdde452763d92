/*
 * Measures what a player's actions bring him by counting his purse before and after each one, and
 * files the rise under a named source. Callers wrap each paying call in `book`, and `add` folds
 * one tally into another, so that single days sum up to a total.
 */
import { ItemId } from "../../data/tables/itemIds.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";

export const SOURCES = [
  "stages",
  "daily",
  "quests",
  "boxes",
  "sign-in",
  "online",
  "tree",
  "training",
  "ship",
  "guild",
  "arena",
] as const;
type Source = (typeof SOURCES)[number];

const KINDS = {
  gold: CurrencyType.Money,
  exp: CurrencyType.HeroExp,
  diamonds: CurrencyType.Diamond,
  sand: ItemId.StarSand,
  cogwheels: ItemId.Cogwheel,
  stamina: CurrencyType.physicalStrength,
};
type Kind = keyof typeof KINDS;
const kinds = Object.keys(KINDS) as Kind[];

/** What a time has brought a player, by source. */
export class Day {
  readonly gains = Object.fromEntries(
    SOURCES.map((source) => [source, Object.fromEntries(kinds.map((kind) => [kind, 0]))]),
  ) as Record<Source, Record<Kind, number>>;
  stages = 0;

  constructor(readonly player: Player) {}

  private purse = () => kinds.map((kind) => this.player.item.getItemNum(KINDS[kind]));

  get sand(): number {
    return this.player.item.getItemNum(ItemId.StarSand);
  }

  /** Does something that the server may refuse, and books what it brings. Answers whether it was done. */
  async book(source: Source, act: () => Promise<unknown>): Promise<boolean> {
    const before = this.purse();
    // A refusal becomes false here instead of an error, so callers can repeat an action until it
    // is refused.
    const isDone = await act().then(
      () => true,
      () => false,
    );
    const after = this.purse();
    // Only a rise counts: gold going from 500 to 300 books 0, not -200, so costs never lower a
    // source.
    for (const [i, kind] of kinds.entries()) this.gains[source][kind] += Math.max(0, after[i] - before[i]);
    return isDone;
  }

  add({ gains, stages }: Day) {
    this.stages += stages;
    for (const source of SOURCES) for (const kind of kinds) this.gains[source][kind] += gains[source][kind];
  }
}
