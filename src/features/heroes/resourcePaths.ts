/*
 * Builds the paths of portraits, head icons, skeletons and skill effects out of table rows and a
 * hero's sex. heroBehind first turns an actor type and uid into a hero, his cid then finds the row
 * with the file name, and sexSuffix adds the variant. A picture whose row isn't found gives an
 * empty string, while an effect without a variant keeps its path. Nothing here looks whether a
 * file exists.
 */
import { Icon } from "../../common/names/Icon.ts";
import { ResourceMgr as RES } from "../../common/ResourceMgr.ts";
import { DBC } from "../../config/DBC.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import {
  getHeroSkinSpineUrlByCid,
  getHeroSkinSpineUrlBySkinId,
  getHeroSkinSpineUrlByUid,
  sexSuffix,
} from "../../world/look/skinUrls.ts";
import { heroOf } from "./heroes.ts";
import type { HeroActor, OtherHero } from "./services.ts";
import { heroServices } from "./services.ts";

/**
 * Passed on, so that callers find these paths beside the others.
 */
export { getHeroSkinSpineUrlByCid, getHeroSkinSpineUrlBySkinId, getHeroSkinSpineUrlByUid };

/** The standing portrait. */
export function getHeroLiHuiSpineUrlByCid(cid: number, sex: HeroSexEnum): string {
  // Two rows make the path: the skin's names the folder and the vocation's the file.
  const vocation = DBC.heroVocation.get(cid);
  const skin = vocation && DBC.skin.get(vocation.skin);
  return skin ? `${RES.RES_SKIN_PATH}${skin.res}/${vocation.spine}${sexSuffix(sex)}.sk` : "";
}

/** Heroes have effects for each sex, in folders of their own; what lies in a "common" folder serves both. */
export function getHeroSkillEffUrl(actor: HeroActor, path: string): string {
  // Robot heroes aren't among these, so their effect paths come back unchanged, although
  // heroBehind knows them.
  const isHero = actor.type === ActorType.Hero || actor.type === ActorType.OtherHero;
  // Keeps the closing slash: "hero/a/fire.sk" gives "hero/a/". A path without a slash gives an
  // empty folder and is returned as it is.
  const folder = path.slice(0, path.lastIndexOf("/") + 1);
  if (!isHero || !folder.startsWith("hero/") || folder.endsWith("common/")) return path;
  const sex = heroBehind(actor.type, actor.typeID)?.sex;
  if (!sex) return path;
  // The suffix goes before the first dot. For a male hero, "hero/a/fire.sk" becomes
  // "hero/a/male/fire", the suffix and ".sk".
  const file = path.slice(folder.length).replace(".", `${sexSuffix(sex)}.`);
  return `${folder}${HeroSexEnum[sex].toLowerCase()}/${file}`;
}

/**
 * Other players' heroes and robots come from services that may not be set; then, as for other
 * actor types, there is no hero.
 */
function heroBehind(actorType: ActorType, uid: number): OtherHero | undefined {
  if (actorType === ActorType.Hero) return heroOf(uid);
  if (actorType === ActorType.OtherHero) return heroServices.otherHero?.(uid);
  if (actorType === ActorType.RobotHero) return heroServices.robot?.(uid);
  return undefined;
}

/** The head icon, or with `isBig` the portrait. */
export function getHeroHeadIconUrlByActorTypeId(actorType: ActorType, uid: number, isBig = false): string {
  const hero = heroBehind(actorType, uid);
  // A robot's cid is a key of the robot table, not of the vocations.
  const row = hero && (actorType === ActorType.RobotHero ? DBC.robot : DBC.heroVocation).get(hero.cid);
  return row ? getHeroHeadIconUrl(isBig ? row.pic : row.icon, hero.sex, isBig) : "";
}

/**
 * Takes the name without a suffix. The large picture's path is put together here, the small one's
 * by getIconUrl.
 */
export function getHeroHeadIconUrl(icon: string, sex: HeroSexEnum, isBig = false): string {
  const name = icon + sexSuffix(sex);
  return isBig ? `${RES.RES_HERO_PIC_PATH}${name}.png` : RES.getIconUrl(Icon.PathEm.Head, name);
}

export const getHeroHeadIconUrlByActor = ({ type, typeID }: HeroActor, isBig = false): string =>
  getHeroHeadIconUrlByActorTypeId(type, typeID, isBig);

export const getHeroActorHeadIconUrl = (heroUid: number, isBig = false): string =>
  getHeroHeadIconUrlByActorTypeId(ActorType.Hero, heroUid, isBig);

export function getPlayerHeadIconUrl(headId: number): string {
  const head = DBC.head.get(headId);
  if (!head) return "";
  const isFemale = clientPlayer()?.sex === HeroSexEnum.Female;
  // The female icon is used only where the row has one; otherwise the male one serves both.
  return `${RES.RES_HEAD_PATH}${(isFemale && head.iconFemale) || head.iconMale}.png`;
}

export function getHeadBoxIcon(frameId: number): string {
  const icon = DBC.headBorder.get(frameId)?.icon;
  return icon ? `${RES.RES_HEADBOX_PATH}${icon}.png` : "";
}

/** Half portraits of the main hero, which both vocations share. */
const mainHeroHalves: Partial<Record<HeroSexEnum, string>> = {
  [HeroSexEnum.Male]: "hero_boy",
  [HeroSexEnum.Female]: "hero_girl",
};

export function getHeroHalfIconUrl(heroUid: number): string {
  const hero = heroOf(heroUid);
  const pic = hero && DBC.heroVocation.get(hero.cid)?.pic;
  // Only "hero_8" depends on sex: for a female hero it ends in "half_hero_girl.png". A sex without
  // an entry gives an empty path.
  const name = pic === "hero_8" ? mainHeroHalves[hero!.sex as HeroSexEnum] : pic;
  return name ? `${RES.RES_HERO_PIC_PATH}half_${name}.png` : "";
}
