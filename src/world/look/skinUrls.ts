/*
 * Builds the path of a hero's skeleton in steps: from the hero to his vocation, from there to the
 * skin, and from the skin's row to a file. Where a hero or skin isn't found, it logs that and
 * returns an empty string.
 */
import { resPaths } from "../../common/resPaths.ts";
import { DBC } from "../../config/DBC.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

/** Heroes have a skeleton for each sex. */
export const sexSuffix = (sex: HeroSexEnum) => (sex === HeroSexEnum.None ? "" : `_${sex}`);

export function getHeroSkinSpineUrlByUid(heroUid: number): string {
  const heroes = clientPlayer()?.hero;
  const hero = heroes?.getHero(heroUid);
  if (hero) return getHeroSkinSpineUrlByCid(hero.cid, hero.sex);
  console.warn(`没有找到uid为${heroUid}的角色`, heroes?.heros);
  return "";
}

/**
 * An unknown vocation becomes skin 0 and goes through the same lookup.
 */
export const getHeroSkinSpineUrlByCid = (cid: number, sex: HeroSexEnum): string =>
  getHeroSkinSpineUrlBySkinId(DBC.heroVocation.get(cid)?.skin ?? 0, sex);

export function getHeroSkinSpineUrlBySkinId(skinId: number, sex: HeroSexEnum): string {
  const skin = DBC.skin.get(skinId);
  // A skin with res "a" and file "b" gives "a/b.sk" under the skin path when the sex is None;
  // otherwise the suffix stands before ".sk".
  if (skin) return `${resPaths.RES_SKIN_PATH}${skin.res}/${skin.file}${sexSuffix(sex)}.sk`;
  console.error(`根据角色皮肤id获取皮肤spine路径错误，没有找到皮肤配置SkinJson ${skinId}`);
  return "";
}
