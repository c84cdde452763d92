import { DBC } from "../../src/config/DBC.ts";
import { find, refuse } from "../rules/refusal.ts";
import {
  enterWorld,
  leaveRuin,
  occupy,
  positionsOf,
  raiseShield,
  readRuin,
  takeRuinReward,
  timeAtSea,
  unload,
  voyageOf,
} from "../rules/secretWorlds.ts";
import type { Service } from "./method.ts";
import { always, anything, flag, int, method, unwritten } from "./method.ts";

export const secretWorld: Service<"secretWorld"> = {
  intoWorld: method([int], ({ player, isDeveloper }, cid) => {
    const { heroNum, heroLevel } = find(DBC.secretWorld.get(cid), "invalid_cfg");
    if (!isDeveloper && !player.hero.checkHeroNumLevel(heroNum, heroLevel)) refuse("hero_level_num_limit");
    return enterWorld(player, cid);
  }),
  getHistoricalRemainsInfo: method([int, int, int], ({ player }, world, _group, uid) => readRuin(player, world, uid)),
  occupy: method([int, int, int, int], ({ player }, world, _group, uid, place) => occupy(player, world, uid, place)),
  leave: method([int, int, int, int], ({ player }) => leaveRuin(player)),
  position: method([anything], ({ player }) => positionsOf(voyageOf(player).world)),
  getPlayerInfo: ({ player }) => ({ worldCid: voyageOf(player).world, shield: voyageOf(player).shield }),
  getOnHookTime: ({ player }) => timeAtSea(player),
  getSecretWorldReward: ({ player }) => takeRuinReward(player),
  giveLoiteringReward: method([flag], ({ player }, isTaken) => unload(player, isTaken)),
  shield: method([flag], ({ player }, open) => raiseShield(player, open)),
  /** Monsters of the training ground count for nothing. */
  monsterDie: always(undefined),
  setTeam: unwritten,
  match: unwritten,
};
