import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { loader } from "../../engine/Loader.ts";
import type { Player } from "../../model/player/Player.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { current } from "../../world/current.ts";
import { fetchMap, fetchPeople } from "../../world/flow/loadAhead.ts";
import { getHeroSkinSpineUrlByCid } from "../../world/look/skinUrls.ts";
import { weaponPictures } from "../../world/look/weapon.ts";
import { firstHero } from "../account/firstHero.ts";
import { prefetchHandLayout } from "../fight/hands/handLayout.ts";
import { getPlayerHeadIconUrl } from "../heroes/resourcePaths.ts";
import { acceptedQuests } from "../quests/log/records.ts";
import "../screens.ts";
import { firstMap } from "./openingChapter.ts";

const { MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl, NewsCtrl, LoginEnterCtrl, LoadingCtrl } = UI.UICtrlEnum;

let areScreensAsked = false;

/** The pictures of the screens that everybody sees after the login. */
export function fetchFirstScreens() {
  areScreensAsked = true;
  for (const id of [MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl]) RV.UI.load(id).prefetch();
}

/** Noises of the world have the numbers from 1001 to 1399. */
const isOfWorld = (id: number) => id > 1000 && id < 1400;

/** Which pictures of theirs the bars of the harbour show depends on the player. */
const CHOSEN = ["icon/func", "icon/headFrame", "icon/pop"].map((name) => `dynamic/datas/${name}`);
/** What the screens show that he opens from there. */
const LATER = ["res/common", "res/common2", "dynamic/datas/icon/bg", "dynamic/datas/icon/item"];
const MOVING = ["leftBar/effect2", "leftBar/xuliezhe"].map((name) => `res/index/${name}`);

const fetchAtlases = (folders: string[]) => loader.loadAll(folders.map((folder) => `res/atlas/${folder}.atlas`));

const REST_MS = 300;

/** The player has pressed, but has no world yet. */
const isEntering = () => !current.world && (RV.UI.get(LoadingCtrl)?.isOpen || !RV.UI.get(LoginEnterCtrl)?.isOpen);

/** Something is on its way without which no hero stands. */
const isUrgent = () => loader.isBusy || !areScreensAsked || isEntering();

const rest = () =>
  new Promise<void>((resolve) => {
    const look = () => (isUrgent() ? clock.once(REST_MS, resolve, look) : resolve());
    clock.once(REST_MS, resolve, look);
  });

/** What may also come when the hero stands, so it never keeps him waiting. A noise that comes late isn't heard at all. */
async function fetchRest(map?: number) {
  await rest();
  if (map) void fetchPeople(map);
  prefetchHandLayout();
  RV.UI.load(NewsCtrl).prefetch();
  fetchAtlases([...CHOSEN, ...MOVING, "res/chat"]);
  await rest();
  const noises = DB.SoundJson.keys().flatMap((id) => (isOfWorld(id) ? DB.SoundJson.get(id)!.url : []));
  loader.loadAll(noises.map((file) => resPaths.RES_SOUND_PATH + file));
  await rest();
  fetchAtlases(LATER);
}

/** A newcomer has no hero yet. */
function fetchFirstHero() {
  const { vocation, sex } = firstHero;
  const weapon = DB.HeroVocationJson.get(vocation)?.weaponIdTest;
  loader.loadAll([getHeroSkinSpineUrlByCid(vocation, sex), ...weaponPictures(weapon)]);
}

/** The player's own, and of those who have quests for him. */
function fetchFaces({ head }: Player) {
  const givers = acceptedQuests().flatMap(({ row }) => DB.MonsterJson.get(row.npcId)?.npcTaskHeadIcon || []);
  loader.loadAll([getPlayerHeadIconUrl(head), ...new Set(givers.map((name) => `res/npcTask/${name}.png`))]);
}

/** The map where the player will stand, and his hero, if he has one yet. Needs the tables. */
export function fetchFirstWorld() {
  const { player } = NetMgr.inst;
  const map = firstMap(player);
  if (map) fetchMap(map, player.hero.getHerosUids().slice(0, 1));
  if (player.isCreated()) fetchFaces(player);
  else fetchFirstHero();
  void fetchRest(map);
}
