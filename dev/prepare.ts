import { gamesetting } from "../data/settings/gamesetting.ts";
import { registerAllLeafs } from "../src/ai/registerAllLeafs.ts";
import { initSkillAndBuffConfigs } from "../src/battle/rows/initSkillAndBuffConfigs.ts";
import { SkillConfig } from "../src/battle/rows/SkillConfig.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { coLoad } from "../src/common/loadRes.ts";
import { RV } from "../src/common/RV.ts";
import { seededRandom, setRandomSource } from "../src/common/random.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBC } from "../src/config/DBC.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";
import type { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { TipMgr } from "../src/ui/tip/TipMgr.ts";
import "../src/modes/scripts/index.ts";
import { openPage } from "./open.ts";

/** What pages with a world start with: a stage as wide as the page, the tables, all skills and minds, and no screens. */
export async function prepareWorlds() {
  await openPage(1440, (1440 * innerHeight) / innerWidth);
  GG.Setting = gamesetting;
  await ConfigJsonCtrl.asyncLoadJson();
  DBCConfig.readTables();
  GG.ResMeta = (await coLoad("dynamic/datas/json/res.meta", "json")) ?? {};
  registerAllLeafs();
  SkillConfig.regBuiltinTags();
  initSkillAndBuffConfigs();
  TipMgr.init();
  // The map hangs in a node of the main screen.
  const main = stage.addChild(new Node());
  Object.assign(RV, {
    UI: {
      getMain: () => ({ view: { node: (name: string) => (name === "map" ? main : undefined) } }),
      getClassByName: () => undefined,
    },
  });
}

/** Gives the player a hero of this vocation, if he has none, and answers the hero's uid. */
export function heroOf(player: Player, vocation: number): number {
  setGlobalPlayer(player);
  const own = Object.values(player.hero.heros).find(({ cid }) => cid === vocation);
  if (own) return own.uid;
  // What he brings along is chosen by chance.
  setRandomSource(seededRandom(vocation));
  return player.hero.addHero(vocation, 1, Number(DBC.heroVocation.need(vocation).sex));
}
