import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { fetchMap } from "../../world/flow/loadAhead.ts";
import { getMainCityId } from "../../world/flow/playMaps.ts";
import "../screens.ts";
import { openingChapter } from "./openingChapter.ts";

const { MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl } = UI.UICtrlEnum;

/** The pictures of the screens that everybody sees after the login. */
export function fetchFirstScreens() {
  for (const id of [MainCtrl, SmallMapCtrl, loadChapterCtrl, IndexCtrl]) RV.UI.load(id).prefetch();
}

/** The map where the player will stand, and his hero, if he has one yet. Needs the tables. */
export function fetchFirstWorld() {
  const { guide, hero } = NetMgr.inst.player;
  const chapter = DB.StoryInstanceEasyChapterJson.get(openingChapter(guide.file) ?? getMainCityId());
  const map = DB.StoryInstanceJson.get(chapter?.stroyIds[0] ?? 0)?.mapId;
  if (map) fetchMap(map, hero.getHerosUids().slice(0, 1));
}
