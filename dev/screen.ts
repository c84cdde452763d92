// One screen of the game without a world: ?screen=RoleMainCtrl&params=[0]&give=level 8,item 20060 3. The server's rules
// answer in the page, and `give` holds what developers may type there. Without a screen it shows the ring of artifacts.
import { loadSetting } from "../src/common/loadSetting.ts";
import { RV } from "../src/common/RV.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { stage } from "../src/engine/Stage.ts";
import "../src/start/sceneScripts.ts";
import { HeroMgr } from "../src/features/heroes/HeroMgr.ts";
import { ChatRecordComp } from "../src/features/people/chat/ChatRecordComp.ts";
import { prepare, wakeAll } from "../src/start/prepare.ts";
import { afterLogin, atStart, duringTables, withTables } from "../src/start/steps.ts";
import { uiServices } from "../src/ui/services.ts";
import { UiCtrl } from "../src/ui/UiCtrl.ts";
import { current } from "../src/world/current.ts";
import { WorldType } from "../src/world/WorldType.ts";
import { openPage } from "./open.ts";
import { serveHere } from "./serveHere.ts";

const artifacts = [1085001, 1085003, 1086004, 1086005, 1085001, 1004001, 1003003, 1003003];
const query = new URLSearchParams({
  screen: "ArtifactsRingCtrl",
  params: "[]",
  give: ["level 20", "item 10 9000", ...artifacts.map((cid) => `artifacts ${cid} 3`)].join(),
  shape: "1440x720",
  ...Object.fromEntries(new URLSearchParams(location.search)),
});

await openPage(...(query.get("shape")!.split("x").map(Number) as [number, number]));
await loadSetting();
await ConfigJsonCtrl.asyncLoadJson();
DBCConfig.readTables();

const { player, rpc, give } = await serveHere();
for (const command of query.get("give")!.split(",").filter(Boolean)) await give(command);

/** What leads into worlds stays away. */
const OTHERS = ["MainCtrl", "offerWorlds", "NoviceGuideMgr"];
RV.UI = UiCtrl;
Object.assign(UiCtrl, { getMain: () => ({ view: { node: () => stage } }) });
wakeAll(atStart);
for (const steps of [afterLogin, duringTables, withTables]) {
  (await prepare(steps.filter(([name]) => !OTHERS.includes(name))))();
}
uiServices.hero = HeroMgr.ins;
ChatRecordComp.inst;
// Some screens wait until the player is back in the harbour.
current.type = WorldType.RezirevaroMainCity;

stage.draw.rect(0, 0, stage.width, stage.height, "#1b4a55");
UiCtrl.open(query.get("screen")!, null, JSON.parse(query.get("params")!));
document.title = query.get("screen")!;
Object.assign(globalThis, { uiCtrl: UiCtrl, player, rpc, give });
