import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { loader } from "../../engine/Loader.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { ActorType } from "../actor/ActorType.ts";
import { propertyNumber } from "../level/mapObjects.ts";
import { heroBehind } from "../look/heroBehind.ts";
import { getHeroSkinSpineUrlByCid, getHeroSkinSpineUrlBySkinId } from "../look/skinUrls.ts";
import { weaponOf, weaponPictures } from "../look/weapon.ts";
import { TMXMapResourceCache } from "../map/TMXMapResourceCache.ts";
import type { TiledMap, TiledObject } from "../map/tiled.ts";
import type { SwitchWorldEvent } from "../SwitchWorldEvent.ts";
import { mapFile } from "./createMap.ts";
import { makeSwitchMapEvent } from "./playMaps.ts";

const AHEAD = "(the next world)";

/** Stands for a map until it can be seen. */
export function loadingPicture(map?: number): string {
  const picture = DB.MapJson.get(map ?? 0)?.loadingPic;
  return picture ? `${resPaths.RES_LOAD_IMAGE_PATH}${picture}` : "";
}

/** The files of the next world come while its cover and its screen do. */
export function loadAhead(request: SwitchWorldEvent) {
  const { isRandom, id } = makeSwitchMapEvent(request);
  if (!isRandom) fetchMap(id, request.heroUids);
}

/** The skeleton of somebody who lives on a map, or of an effect there. */
function skeletonOf(object: TiledObject): string | undefined {
  if (object.type === "SFX") {
    const effect = DB.MapEffectJson.get(propertyNumber(object, "mapEffectCid"));
    return effect && resPaths.RES_SCENE_PATH + effect.url;
  }
  const isSomebody = object.type === "NPC" || object.type === "Building";
  const skin = isSomebody && DB.MonsterJson.get(propertyNumber(object, "id"))?.skin;
  return skin ? getHeroSkinSpineUrlBySkinId(skin, HeroSexEnum.None) : undefined;
}

const skeletonsOn = ({ layers }: TiledMap) =>
  layers.flatMap((layer) =>
    layer.type === "objectgroup" ? layer.objects.flatMap((each) => skeletonOf(each) ?? []) : [],
  );

const fetchAll = (files: readonly string[]) =>
  loader.loadAll([...new Set(files)].filter(Boolean), undefined, { group: AHEAD });

const mapOf = async (row: Row<"map">) => (await TMXMapResourceCache.asyncBatchLoad([mapFile(row)]))?.[0];

/** The loader keeps the files of the map and its heroes until their world stands. */
export function fetchMap(id: number, heroUids: number[]) {
  const row = DB.MapJson.get(id);
  if (!row) return;
  const pictures = [row.bg, ...row.middle].filter(Boolean).map((name) => resPaths.RES_MAP_IMAGE_PATH + name);
  const looks = heroUids.flatMap((uid) => {
    const hero = heroBehind(ActorType.Hero, uid);
    return hero ? [getHeroSkinSpineUrlByCid(hero.cid, hero.sex), ...weaponPictures(weaponOf(hero))] : [];
  });
  fetchAll([loadingPicture(id), ...pictures, ...looks]);
  void mapOf(row).then((map) => map?.load());
}

/** The same for the map's people and effects, which may also come when the heroes stand. */
export async function fetchPeople(id: number) {
  const row = DB.MapJson.get(id);
  const map = row && (await mapOf(row));
  if (map) fetchAll(skeletonsOn(map.imap));
}

/** The next world stands and holds what it shows. */
export const endAhead = () => loader.releaseGroup(AHEAD);
