import { DBC } from "../../src/config/DBC.ts";
import { BossType } from "../../src/model/chapters/bossTypes.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import type { FightResult } from "../../src/net/answers.ts";
import { MailType } from "../../src/net/answers.ts";
import { beatWave, joinBoss, leaveBosses, listBosses, takeSpoils } from "../rules/bosses.ts";
import { gain } from "../rules/gain.ts";
import { sendMail } from "../rules/mails.ts";
import { neighbourInfo } from "../rules/neighbours.ts";
import { find } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { always, flag, int, method, unwritten } from "./method.ts";

const { World, Story } = BossType;

const otherPlayer = method([int, int], (_, _cid, pid) => neighbourInfo(pid));
const leave = method([int], ({ player }) => leaveBosses(player));

/** Shown at once to whoever has fought to the end. Everybody else gets a mail. */
function reward(player: Player, type: BossType.World | BossType.Story, byMail: boolean): FightResult[] {
  const spoils = takeSpoils(player, type);
  if (!byMail) return spoils.map(([kind, specs]) => ({ type: kind, gachaResults: gain(player, specs) }));
  const items = mergeItemSpecs(spoils.map(([, specs]) => specs));
  const kind = type === World ? MailType.WorldBoss : MailType.StoryBoss;
  if (items.length > 0) sendMail(player, kind, "首领倒下了。这是你应得的那一份。", items);
  return [];
}

export const storyBoss: Service<"storyBoss"> = {
  getList: ({ player }) => listBosses(player, Story),
  fight: method([int], ({ player }, cid) => joinBoss(player, Story, cid)),
  leave,
  getOtherPlayerInfo: otherPlayer,
  getStoryBossReward: method([flag], ({ player }, byMail) => reward(player, Story, byMail)),
  getFightBoss: always(undefined),
  death: unwritten,
};

export const worldBoss: Service<"worldBoss"> = {
  getList: ({ player }) => listBosses(player, World),
  fight: method([int], ({ player }, cid) => joinBoss(player, World, cid)),
  leave,
  skillSeedGroup: method([int], ({ player }, cid) => beatWave(player, cid)),
  getOtherPlayerInfo: otherPlayer,
  /** The stronger team wins. */
  pk: method([int, int], ({ player }, _cid, pid) => {
    return player.fightScore >= find(DBC.neighbour.get(pid), "nobody_there").fightScore;
  }),
  getWorldBossReward: method([flag], ({ player }, byMail) => reward(player, World, byMail)),
  getFightBoss: always(undefined),
  death: unwritten,
};
