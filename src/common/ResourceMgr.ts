import type { LoadRequest } from "../engine/Loader.ts";
import { loader } from "../engine/Loader.ts";
import type { Atlas } from "../engine/pictures.ts";
import type { SkeletonTemplate } from "../engine/skeleton/SkeletonTemplate.ts";
import { E } from "./E.ts";
import type { Listen } from "./EventHandler.ts";
import { EventHandler } from "./EventHandler.ts";
import { Evt } from "./Evt.ts";
import { LoadResSequence } from "./LoadResSequence.ts";
import { coLoad, load } from "./loadRes.ts";
import { resPaths } from "./resPaths.ts";
import { isString } from "./StringUtil.ts";

/** The skeletons that everybody shares, by path. One that failed is not tried again. */
const cache = new Map<string, Promise<SkeletonTemplate>>();
/** Picture sheets of effects that can't be had. */
const missing = new Set<string>();

/** Where to fetch a file that changes between versions. */
const convertUrl = (url: string): string => loader.address(url);

/** A path's ending, in lower case. */
const fileType = (url: unknown): string | undefined =>
  isString(url) ? url.slice(url.lastIndexOf(".") + 1).toLowerCase() : undefined;

/** The skeleton of a path, for any number of players. Never free it: others use it too. */
function loadSpine(url: string): Promise<SkeletonTemplate> {
  let task = cache.get(url);
  if (!task) {
    task = coLoad<SkeletonTemplate>(url, "sk").then((template) => {
      if (template) return template;
      throw new Error(`Can't load the skeleton ${url}`);
    });
    cache.set(url, task);
  }
  return task;
}

/** Sheet of a frame animation. */
const atlasOf = (url: string) => url.replace("dynamic/datas", "res/atlas/res").replace(".ani", ".atlas");

/**
 * Loads an effect once for all. The listener is given the skeleton (nothing if it can't be had) or the path of the
 * picture sheet.
 */
function loadBattleRes<Owner extends object>(url: string, caller: Owner | undefined, listener: Listen<Owner>) {
  const type = fileType(url);
  if (type === "sk") load(url, caller, listener);
  else if (type === "atlas" || type === "ani") {
    const atlas = type === "ani" ? atlasOf(url) : url;
    const answer = (sheet?: unknown) => {
      if (!sheet) missing.add(atlas);
      listener.call(caller!, atlas);
    };
    if (missing.has(atlas)) answer();
    else load(atlas, undefined, answer);
  } else listener.call(caller!, undefined);
}

const coLoadBattleRes = (url: string): Promise<any> =>
  new Promise((resolve) => loadBattleRes(url, undefined, resolve as Listen));

/** Size of an animation's first picture. */
function getAtlasSize(url: string) {
  const sheet = fileType(url) === "atlas" ? loader.get<Atlas>(url) : undefined;
  const first = sheet?.frames && Object.values(sheet.frames)[0];
  return first && { x: 0, y: 0, width: first.sourceSize.w, height: first.sourceSize.h };
}

/** Frees the files of a group, or a single file. */
function clearRes(res?: string, group?: string) {
  if (group) loader.releaseGroup(group);
  else if (res) loader.release(res);
}

/** Loads in the background what most screens need. */
function preloadingRes(urls: readonly string[]) {
  const sequence = new LoadResSequence();
  for (const url of urls) sequence.addLoadOnce(url, undefined, () => {});
  const done = EventHandler.create(ResourceMgr, () => E.event(Evt.DATA_PRELOAD_LOADED, ResourceMgr), true);
  const failed = (message: string, index: number) => console.log(message, index, urls[index]);
  sequence.load(done, EventHandler.create(ResourceMgr, failed, true));
}

/** Loads files and knows where they lie. */
export const ResourceMgr = {
  ...resPaths,
  get RES_GAME_SETTING_PATH() {
    return convertUrl("dynamic/setting/gamesetting");
  },
  get RES_GAME_SERVERINFO_PATH() {
    return convertUrl("dynamic/setting/serverinfo");
  },
  get RES_GAME_AUTOADDHEROINFO_PATH() {
    return convertUrl("dynamic/setting/autoaddhero");
  },
  get RES_GAME_RANDOMNAME_PATH() {
    return convertUrl("dynamic/setting/randomname");
  },
  get RES_BEGIN_VIDEO_URL() {
    return convertUrl("video/nice.mp4");
  },

  convertUrl,
  fileType,
  load,
  coLoad,
  /** Ends a request, or several, for its asker alone. */
  unLoad(requests?: LoadRequest | Iterable<LoadRequest>) {
    if (!requests) return;
    for (const request of Symbol.iterator in requests ? requests : [requests]) request.cancel();
  },
  clearRes,
  getAtlasSize,
  loadBattleRes,
  coLoadBattleRes,
  loadSpine,
  preloadingRes,

  /** Folder of `UI.Icon.PathEm`, name from a table. */
  getIconUrl: (folder: string, icon: string) => `${resPaths.RES_ICON_PATH}${folder}/${icon}.png`,
  /** Frame around an icon: family of `UI.QualityBgEm`. */
  getQualityBg: (family: string, quality: number) => `${resPaths.RES_ICON_PATH}bg/${family}_quality${quality}.png`,
  getRankBg: (rank: number, quality: number) => `${resPaths.RES_ICON_PATH}bg/artifacts_${rank}_${quality}.png`,
};
