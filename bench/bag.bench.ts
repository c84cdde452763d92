/*
 * Measures how long a full bag screen takes to open and to redraw. Settings, scene data and tables
 * are loaded first, then a player with a full bag is made the global one, and a small substitute
 * takes the place of the network client before the screen is opened through `UiCtrl`. Frames are
 * advanced by hand with `clock.step(16)`, both while waiting for the page and after an update
 * event. Both results are medians in milliseconds.
 */
import { coLoad } from "../src/common/loadRes.ts";
import { loadSetting } from "../src/common/loadSetting.ts";
import { UI } from "../src/common/names/UI.ts";
import { RV } from "../src/common/RV.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBC } from "../src/config/DBC.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { clock } from "../src/engine/Clock.ts";
import { loader } from "../src/engine/Loader.ts";
import "../src/engine/pictures.ts";
import { stage } from "../src/engine/Stage.ts";
import { loadScenePack } from "../src/engine/scene/scenePack.ts";
import "../src/start/sceneScripts.ts";
import { E } from "../src/common/E.ts";
import { Bag } from "../src/common/names/Bag.ts";
import { MainHeroManVocation } from "../src/model/hero/Hero.ts";
import { HeroSexEnum } from "../src/model/hero/HeroSexEnum.ts";
import { ItemBagCapacity } from "../src/model/item/ItemComp.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { NetMgr } from "../src/net/NetMgr.ts";
import { createRpcClient } from "../src/net/RpcClient.ts";
import { UiCtrl } from "../src/ui/UiCtrl.ts";
import "../src/features/gear/bag/screens.ts";
import { medianTime } from "./measure.ts";

const { BagCtrl } = UI.UICtrlEnum;
const RUNS = 30;

/** A player whose bag is full of gear that could be worn. */
function collector(): Player {
  const player = new Player();
  setGlobalPlayer(player);
  player.hero.addHero(MainHeroManVocation, 10, HeroSexEnum.Male);
  const gear = DBC.equip.keys();
  // The index wraps around the list of gear, so the bag is filled even if there are fewer kinds
  // than places: with 3 kinds, places 0, 3 and 6 get the same one.
  for (let i = 0; i < ItemBagCapacity; i++) player.item.create(gear[i % gear.length], 1);
  return player;
}

/** Milliseconds from the press until the page is there and drawn. */
async function open(): Promise<number> {
  const begin = performance.now();
  UiCtrl.open(BagCtrl, stage, []);
  // The await lets pending promises and loads go on between two frames. A loop without it would
  // block the event loop, and a page that waits for a load would never become ready.
  do {
    await new Promise(setImmediate);
    clock.step(16);
  } while (!UiCtrl.get(BagCtrl)?.uiReady);
  clock.step(16);
  return performance.now() - begin;
}

export default async function bag() {
  // `console.error` stays as it is, so errors reported through it still show.
  console.debug = console.log = console.warn = () => {};
  loader.atlases = (await coLoad("fileconfig.json")) ?? {};
  await Promise.all([loadScenePack(), loadSetting(), ConfigJsonCtrl.asyncLoadJson()]);
  DBCConfig.readTables();
  const player = collector();
  NetMgr.inst._client = { getPlayer: () => player } as never;
  // A property defined on the instance itself takes precedence over an accessor of its class.
  // Calls made through this client are answered with null.
  Object.defineProperty(NetMgr.inst, "rpc", { value: createRpcClient({ callRpc: async () => null }) });
  RV.UI = UiCtrl;

  // The first time its pictures are loaded.
  const openings: number[] = [];
  for (let run = 0; run <= RUNS; run++) {
    UiCtrl.close(BagCtrl);
    openings.push(await open());
  }
  // The loop makes 31 openings. The first is dropped, and of the 30 that are left, sorted by time,
  // the one at index 15 counts.
  const opening = openings.slice(1).sort((a, b) => a - b)[RUNS >> 1];
  const redrawing = medianTime(RUNS, () => {
    E.event(Bag.Evt.UPDATE_ROLE_BAG, stage);
    clock.step(16);
  });
  UiCtrl.close(BagCtrl);
  return [
    { name: `with ${ItemBagCapacity} pieces opened`, value: opening, unit: "ms" },
    { name: "redrawn after a change", value: redrawing, unit: "ms" },
  ];
}
