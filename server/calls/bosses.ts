/*
 * Serves the calls for world bosses and story bosses. Both services pass their `BossType` to the
 * same functions of the people's side, which hold the fights, and share the handlers for leaving,
 * dying and looking at another player. Rewards take one path, `reward`, which turns waiting spoils
 * into gains.
 */
import { BossType } from "../../src/model/chapters/bossTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import type { FightResult } from "../../src/net/answers.ts";
import { beatWave, fallBefore, gatherSpoils, joinBoss, leaveBosses, listBosses, takeSpoils } from "../people/bosses.ts";
import { gain } from "../rules/gain.ts";
import { find } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { always, flag, int, method } from "./method.ts";

const { World, Story } = BossType;

/**
 * The boss's cid is part of the call but plays no role: the pid alone decides who is looked up.
 */
const otherPlayer = method([int, int], ({ look }, _cid, pid) => look(pid));
const death = method([int], ({ player, people }, cid) => fallBefore(people, player.pid, cid));
const leave = method([int], ({ player, people }) => leaveBosses(people, player.pid));

/** Shown at once to whoever has fought to the end. Everybody else finds it in the harbour. */
function reward(player: Player, type: BossType.World | BossType.Story, isAway: boolean): FightResult[] {
  // Gathering comes first, so that `takeSpoils` finds what has been gathered.
  if (isAway) gatherSpoils(player);
  // Spoils are gained entry by entry, so the answer keeps the results of one type apart from those
  // of another.
  return takeSpoils(player, type).map(([kind, specs]) => ({ type: kind, gachaResults: gain(player, specs) }));
}

export const storyBoss: Service<"storyBoss"> = {
  getList: ({ people }) => listBosses(people, Story),
  fight: method([int], (caller, cid) => joinBoss(caller, Story, cid)),
  leave,
  getOtherPlayerInfo: otherPlayer,
  getStoryBossReward: method([flag], ({ player }, isAway) => reward(player, Story, isAway)),
  getFightBoss: always(undefined),
  death,
};

export const worldBoss: Service<"worldBoss"> = {
  getList: ({ people }) => listBosses(people, World),
  fight: method([int], (caller, cid) => joinBoss(caller, World, cid)),
  leave,
  skillSeedGroup: method([int], ({ player, people }, cid) => beatWave(people, player, cid)),
  getOtherPlayerInfo: otherPlayer,
  /** The stronger team wins. */
  pk: method([int, int], ({ player, people }, _cid, pid) => {
    // A tie goes to the caller: 500 against 500 answers true. The other's score comes from his
    // card, so he needn't be present, and nothing is changed on either side.
    return player.fightScore >= find(people.card(pid), "nobody_there").fightScore;
  }),
  getWorldBossReward: method([flag], ({ player }, isAway) => reward(player, World, isAway)),
  getFightBoss: always(undefined),
  death,
};
