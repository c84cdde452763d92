/*
 * Checks the arguments of the secret world's calls and hands them to the functions of
 * people/secretWorlds.ts, which do the work. Those get the whole caller, not just his player.
 * Entry has a condition of its own here, by the number and level of the heroes.
 */
import { DBC } from "../../src/config/DBC.ts";
import {
  enterWorld,
  leaveRuin,
  meetShips,
  occupy,
  raiseShield,
  readRuin,
  takeRuinReward,
  timeAtSea,
  unload,
  voyageOf,
} from "../people/secretWorlds.ts";
import { find, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { always, flag, int, method, number, unwritten } from "./method.ts";

/**
 * `?? {}` lets null and undefined fail the number tests instead of breaking the destructuring.
 */
const place = (value: unknown): value is { x: number; y: number; z: number } => {
  const { x, y } = (value ?? {}) as Record<string, unknown>;
  return number(x) && number(y);
};

export const secretWorld: Service<"secretWorld"> = {
  intoWorld: method([int], (caller, cid) => {
    const { player, isDeveloper } = caller;
    const { heroNum, heroLevel } = find(DBC.secretWorld.get(cid), "invalid_cfg");
    // A developer enters without the heroes the row asks for, but he too needs a world that
    // exists.
    if (!isDeveloper && !player.hero.checkHeroNumLevel(heroNum, heroLevel)) refuse("hero_level_num_limit");
    return enterWorld(caller, cid);
  }),
  getHistoricalRemainsInfo: method([int, int, int], (caller, world, _group, uid) => readRuin(caller, world, uid)),
  occupy: method([int, int, int, int], (caller, world, _group, uid, place) => occupy(caller, world, uid, place)),
  leave: method([int, int, int, int], leaveRuin),
  position: method([place], meetShips),
  getPlayerInfo: (caller) => {
    const { world, shield } = voyageOf(caller);
    return { worldCid: world, shield };
  },
  getOnHookTime: timeAtSea,
  getSecretWorldReward: takeRuinReward,
  giveLoiteringReward: method([flag], unload),
  shield: method([flag], raiseShield),
  /** Monsters of the training ground count for nothing. */
  monsterDie: always(undefined),
  setTeam: unwritten,
  match: unwritten,
};
