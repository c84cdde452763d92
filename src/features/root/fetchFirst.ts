import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { loader } from "../../engine/Loader.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { fetchMap } from "../../world/flow/loadAhead.ts";
import { getHeroSkinSpineUrlByCid } from "../../world/look/skinUrls.ts";
import { weaponPictures } from "../../world/look/weapon.ts";
import { firstHero } from "../account/firstHero.ts";
import { prefetchHandLayout } from "../fight/hands/handLayout.ts";
import "../screens.ts";
import { firstMap } from "./openingChapter.ts";

const { MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl, NewsCtrl } = UI.UICtrlEnum;

/** The pictures of the screens that everybody sees after the login. */
export function fetchFirstScreens() {
  for (const id of [MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl, NewsCtrl]) RV.UI.load(id).prefetch();
}

/** Noises of the world have the numbers from 1001 to 1399. */
const isOfWorld = (id: number) => id > 1000 && id < 1400;
const PATIENCE_MS = 2000;

/** A noise that comes late is not heard at all, so they come ahead, but after all that is urgent. */
function fetchNoises() {
  if (loader.isBusy) return clock.once(PATIENCE_MS, fetchNoises, fetchNoises);
  const files = DB.SoundJson.keys().flatMap((id) => (isOfWorld(id) ? DB.SoundJson.get(id)!.url : []));
  loader.loadAll(files.map((file) => resPaths.RES_SOUND_PATH + file));
}

/** A newcomer has no hero yet. */
function fetchFirstHero() {
  const { vocation, sex } = firstHero;
  const weapon = DB.HeroVocationJson.get(vocation)?.weaponIdTest;
  loader.loadAll([getHeroSkinSpineUrlByCid(vocation, sex), ...weaponPictures(weapon)]);
}

/** The map where the player will stand, and his hero, if he has one yet. Needs the tables. */
export function fetchFirstWorld() {
  const { player } = NetMgr.inst;
  const map = firstMap(player);
  if (map) fetchMap(map, player.hero.getHerosUids().slice(0, 1));
  if (!player.isCreated()) fetchFirstHero();
  prefetchHandLayout();
  clock.once(PATIENCE_MS, fetchNoises, fetchNoises);
}
