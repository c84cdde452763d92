import type { Player } from "../../src/model/player/Player.ts";
import type { Caller } from "../calls/method.ts";
import { duelDeeds } from "./duels.ts";
import type { Deed, Errand } from "./errands.ts";
import { sendErrand } from "./errands.ts";
import { guildDeeds } from "./guildDeeds.ts";
import { talkDeeds } from "./neighbourTalk.ts";

/** All that neighbours do. Those named like a push are their answer to it. */
const deeds: Record<string, Deed> = { ...talkDeeds, ...guildDeeds, ...duelDeeds };

/** Neighbours are always there. */
export function tellNeighbour(player: Player, neighbour: number, push: string, data?: unknown): true {
  if (deeds[push]) sendErrand(player, neighbour, push, data);
  return true;
}

export function runErrand(caller: Caller, { neighbour, deed, data }: Errand) {
  const card = caller.people.card(neighbour);
  if (card) deeds[deed]?.(caller, card, data);
}
