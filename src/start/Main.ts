import { E } from "../common/E.ts";
import { GG } from "../common/GameGlobal.ts";
import { LocalStorageMgr } from "../common/LocalStorageMgr.ts";
import { loadSetting } from "../common/loadSetting.ts";
import { ResourceMgr } from "../common/ResourceMgr.ts";
import { RV } from "../common/RV.ts";
import { stageSize } from "../common/stageSize.ts";
import { ConfigJsonCtrl } from "../config/ConfigJsonCtrl.ts";
import { clock } from "../engine/Clock.ts";
import { dialogs } from "../engine/controls/Dialog.ts";
import type { StageShape } from "../engine/Display.ts";
import { host } from "../engine/Host.ts";
import { loader } from "../engine/Loader.ts";
import { stage } from "../engine/Stage.ts";
import { loadLoginScenes } from "../engine/scene/scenePack.ts";
import { SDKMgr } from "../net/SDKMgr.ts";
import { Icon } from "../ui/icon/Icon.ts";
import { RedHitsMgr } from "../ui/red/RedHitsMgr.ts";
import { tellRefusal } from "../ui/refusal.ts";
import { UiCtrl } from "../ui/UiCtrl.ts";
import { showFailure } from "./FailureNotice.ts";
import { GameInit } from "./GameInit.ts";
import { prepare } from "./prepare.ts";
import { developerTools, login } from "./steps.ts";
import "../engine/pictures.ts";
import "../engine/skeleton/skeletons.ts";
import "./sceneScripts.ts";

/** Exp, boss, gold, collection, and the one to come. */
const DAILY_KINDS = [3, 4, 2, 7, 0];

/** How often it is looked whether the login has all it shows. Until then it has the line for itself. */
const AHEAD_MS = 200;

const told = new Set<string>();

/** Errors that nobody catches come to everybody's notice, each text once: a failing frame fails again in the next. */
function tellError(error: unknown) {
  console.error(error);
  const text = String(error);
  if (told.has(text)) return;
  told.add(text);
  host.alert(text);
}

const readTable = async (path: string): Promise<Record<string, string>> => JSON.parse(await host.fetchText(path));

/** What all other files are called in this release. */
async function loadVersions() {
  loader.versions = await readTable("version.json");
}

/** Which sheet holds a picture, and the first scenes. */
async function loadFirstFiles() {
  [loader.atlases] = await Promise.all([readTable(loader.address("fileconfig.json")), loadLoginScenes()]);
}

/** Once the login stands, what comes after it may come. Nothing is left to wait for when the player is known. */
function loadAhead(more: () => void) {
  if (loader.isBusy && !GameInit.isPlayerKnown) return clock.once(AHEAD_MS, GameInit, loadAhead, more);
  GameInit.loadAhead();
  more();
}

async function run(loadMore: () => void) {
  console.log("1.Game Init");
  GameInit.init();
  GG.BehaviorTreeDic = new Map();
  GG.DailyLevelMapArr = DAILY_KINDS;

  console.log("2.Load Setting");
  await loadSetting();
  const { Setting } = GG;
  console.log("Game Version:", Setting.Version);
  dialogs.setBackdrop(Setting.DIALOG_BG_COLOR, Setting.DIALOG_BG_ALPHA);

  console.log("3.Load ServerInfo");
  if (Setting.Show_Debug) GG.AutoAddHeroInfo = await loadPresets();
  const servers = await GG.loadJs(ResourceMgr.RES_GAME_SERVERINFO_PATH);

  console.log("Preload Res Loading");
  ResourceMgr.preloadingRes(Setting.PRELOAD_RES);
  const [isTool] = (await prepare(developerTools))();
  if (await isTool) {
    loadMore();
    return host.hideLoadPage();
  }

  GG.ServerInfo = servers;
  console.log("4.Show Login");
  (await prepare(login))();
  clock.scale = 1;
  clock.once(AHEAD_MS, GameInit, loadAhead, loadMore);
}

/** The debug panel can do without them. */
const loadPresets = () =>
  GG.loadJs(ResourceMgr.RES_GAME_AUTOADDHEROINFO_PATH).catch((error) => void console.warn(error.message));

/**
 * Starts the game, from the open stage to the login screen. Whatever fails on the way, the player learns of it and can
 * try again. `loadMore` runs when the login or a tool stands.
 */
export async function startGame(openStage: (shape: StageShape) => Promise<unknown>, loadMore = () => {}) {
  clock.onError = tellError;
  // Without an error of its own it comes from elsewhere, such as an extension of the browser.
  globalThis.addEventListener?.("error", ({ error }) => error && tellError(error));
  Object.assign(RV, { UI: UiCtrl, DB: ConfigJsonCtrl, RED: RedHitsMgr, ICON: Icon, Init: GameInit });
  // Nothing that the server refuses goes unsaid, even where nobody thought of it.
  globalThis.addEventListener?.("unhandledrejection", (event) => {
    if (typeof event.reason !== "string") return;
    event.preventDefault();
    tellRefusal(event.reason);
  });
  // For the phone app, and for whoever looks into the running game.
  for (const [name, service] of Object.entries({ SDKMgr, EventMgr: E, wetawtawe: LocalStorageMgr.inst })) {
    host.publish(name, service);
  }

  stage.on("resize", () => Object.assign(GG, { screenWidth: stage.width, screenHeight: stage.height }));
  const versions = loadVersions();
  // The stage asks for fonts by it. Without it the stage opens all the same, to tell the player.
  await versions.catch(() => {});
  const [opening, files] = await Promise.allSettled([openStage(() => stageSize(host)), versions.then(loadFirstFiles)]);
  if (opening.status === "rejected") {
    console.error(opening.reason);
    host.offerReload("画面没能打开，点这里再试一次");
  } else if (files.status === "rejected") showFailure(files.reason);
  else await run(loadMore).catch(showFailure);
}
