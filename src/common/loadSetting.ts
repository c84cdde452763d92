import { E } from "./E.ts";
import { Evt } from "./Evt.ts";
import { GameGlobal } from "./GameGlobal.ts";
import { coLoad } from "./loadRes.ts";
import { ResourceMgr } from "./ResourceMgr.ts";

/** Fills the settings and what belongs to the skeletons, and tells everybody. */
export async function loadSetting() {
  const [setting, meta] = await Promise.all([
    GameGlobal.loadJs(ResourceMgr.RES_GAME_SETTING_PATH),
    coLoad("dynamic/datas/json/res.meta", "json"),
  ]);
  GameGlobal.Setting = setting;
  GameGlobal.ResMeta = meta ?? {};
  E.event(Evt.DATA_SETTING_LOADED, GameGlobal);
}
