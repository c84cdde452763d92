import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { loader } from "../../engine/Loader.ts";
import { getHeroSkinSpineUrlByUid } from "../look/skinUrls.ts";
import { TMXMapResourceCache } from "../map/TMXMapResourceCache.ts";
import type { SwitchWorldEvent } from "../SwitchWorldEvent.ts";
import { mapFile } from "./createMap.ts";
import { makeSwitchMapEvent } from "./playMaps.ts";

const AHEAD = "(the next world)";

/** The files of the next world come while its cover and its screen do. */
export function loadAhead(request: SwitchWorldEvent) {
  const { isRandom, id } = makeSwitchMapEvent(request);
  if (!isRandom) fetchMap(id, request.heroUids);
}

/** The loader keeps the files of the map and its heroes until their world asks. */
export function fetchMap(id: number, heroUids: number[]) {
  const row = DB.MapJson.get(id);
  if (!row) return;
  const pictures = [row.bg, ...row.middle].filter(Boolean).map((name) => resPaths.RES_MAP_IMAGE_PATH + name);
  if (row.loadingPic) pictures.push(resPaths.RES_LOAD_IMAGE_PATH + row.loadingPic);
  const heroes = heroUids.filter((uid) => uid > 0).map(getHeroSkinSpineUrlByUid);
  void TMXMapResourceCache.asyncBatchLoad([mapFile(row)]).then((maps) => maps?.[0].load());
  loader.loadAll([...pictures, ...heroes], () => loader.releaseGroup(AHEAD), { group: AHEAD });
}
