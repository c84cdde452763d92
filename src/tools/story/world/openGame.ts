import { DBCConfig } from "../../../config/DBCConfig.ts";
import type { Node } from "../../../engine/Node.ts";
import { registerHands } from "../../../features/fight/hands/registerHands.ts";
import { Hero, HeroNumMax, MainHeroManVocation } from "../../../model/hero/Hero.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { Player } from "../../../model/player/Player.ts";
import { setGlobalPlayer } from "../../../model/player/rootPlayer.ts";
import "../../../modes/scripts/index.ts";
import { ClientSession } from "../../../net/ClientSession.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { createRpcClient } from "../../../net/RpcClient.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { modes } from "../../../world/registry.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { EditBattle } from "./EditBattle.ts";
import { EditStory } from "./EditStory.ts";
import { EditWorlds } from "./EditWorlds.ts";

/** Somebody who has passed everything, so that every chapter is as it stays. */
function makePlayer(): Player {
  const player = new Player();
  setGlobalPlayer(player);
  player.fightScore = 1;
  player.storyInstance.getStar = () => 3;
  for (let uid = 1; uid <= HeroNumMax; uid++) {
    const hero = new Hero();
    player.hero.heros[uid] = hero;
    hero.init(uid, MainHeroManVocation, 1, HeroSexEnum.Male);
  }
  return player;
}

/** A session without a line: every call succeeds and changes nothing. */
function openSession(player: Player) {
  const session = new ClientSession({} as never);
  session.player = player;
  session.callRpc = async () => null;
  NetMgr.inst._client = session;
  Object.defineProperty(NetMgr.inst, "rpc", { value: createRpcClient(session), configurable: true });
}

/**
 * Makes the game's worlds run inside `map`, without login, server or screens. It holds until the page is closed. The
 * tables must have been loaded.
 */
export function openGame(map: Node): { worlds: EditWorlds; story: EditStory } {
  DBCConfig.readTables();
  UiCtrl.getMain = () => ({ view: { node: (name: string) => (name === "map" ? map : undefined) } }) as never;
  openSession(makePlayer());
  registerHands();
  const story = EditStory.open(map);
  const worlds = EditWorlds.open();
  // The harbour is a chapter too.
  for (const type of [WorldType.Rezirevaro, WorldType.RezirevaroMainCity]) {
    modes[type] = (world, request) => new EditBattle(world, request);
  }
  return { worlds, story };
}
