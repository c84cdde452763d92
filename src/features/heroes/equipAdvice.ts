import { DBC } from "../../config/DBC.ts";
import { isBetter, wornBy } from "../../model/equip/betterGear.ts";
import type { EquipType } from "../../model/equip/EquipPos.ts";
import { EquipPos, equipPosToType, gearPositions } from "../../model/equip/EquipPos.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { Item } from "../../model/item/Item.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { sortByScore } from "../../model/util/sortByScore.ts";
import { getHeros, heroesToConsider, heroOf } from "./heroes.ts";

export { compareEquipByHeroData } from "../../model/equip/betterGear.ts";

/** From the wing on, up to and including `last`. */
const positionsTo = (last: EquipPos): EquipPos[] => Array.from({ length: last }, (_, i) => i + 1);

const bag = (): Item[] => clientPlayer()?.item.bagDict.values() ?? [];

const fitsVocation = ({ vocation }: { vocation: number }, hero: Hero) => vocation === 0 || vocation === hero.cid;

/** Ids of what the hero wears, slot by slot up to the hands. */
export function getHeroEquipCIDtList(heroUid: number): (number | undefined)[] {
  return getHeroEquipList(heroUid).map((item) => item?.cid);
}

/** Who wears the item, and where. */
export function getHeroIsHaveEquip(itemUid: number): [true, Hero, EquipPos] | [false] {
  for (const hero of getHeros()) {
    for (const position of positionsTo(EquipPos.Weapon)) {
      if (wornBy(hero, position)?.uid === itemUid) return [true, hero, position];
    }
  }
  return [false];
}

/** What the hero wears, slot by slot up to the hands. Wings and pets can't be strengthened. */
export function getHeroEquipList(heroUid: number, canStrengthen = false): (Item | undefined)[] {
  const hero = heroOf(heroUid);
  if (!hero) return [];
  return positionsTo(EquipPos.Hands)
    .filter((position) => !canStrengthen || (position !== EquipPos.Wing && position !== EquipPos.Pet))
    .map((position) => wornBy(hero, position));
}

/** What lies in the bag for a position, and for a hero if one is named. The best quality comes first. */
export function getEquipBagDatas(position: EquipPos = EquipPos.None, heroUid?: number): Item[] {
  const hero = heroUid === undefined ? undefined : heroOf(heroUid);
  const byLevel = position !== EquipPos.Pet && position !== EquipPos.Wing;
  const fitting = bag().filter((item) => isFor(item, position, hero));
  const sorted = byLevel ? sortByScore(fitting, (item) => item.getEquipCfg()?.heroLevel ?? 0) : fitting;
  return sortByScore(sorted, (item) => item.getCfg()?.quality ?? 0);
}

function isFor(item: Item, position: EquipPos, hero: Hero | undefined): boolean {
  if (position === EquipPos.None) return true;
  const type = item.getCfg()?.type;
  if (position === EquipPos.Pet) return type === ItemType.Pet;
  if (position === EquipPos.Wing) return type === ItemType.Wing && item.wing !== null;
  const cfg = item.equip ? item.getEquipCfg() : undefined;
  if (cfg?.pos !== position) return false;
  if (!hero) return true;
  // Rings are made for one vocation each.
  const fits = position === EquipPos.Finger ? cfg.vocation === hero.cid : fitsVocation(cfg, hero);
  return fits && hero.level >= cfg.heroLevel;
}

/** The wing cores in the bag for one bone position. */
export const getGodheadByBag = (position: EquipPos): Item[] =>
  bag().filter((item) => item.getCfg()?.type === ItemType.Bone && item.getWingCoreCfg()?.pos === position);

/** The strongest thing that the hero may wear there. What he wears stays unless something beats it. */
export function getBestEquipByPos(heroUid: number, position: EquipPos, worn?: Item): Item | undefined {
  const hero = heroOf(heroUid);
  if (!hero) return undefined;
  const candidates = worn ? [worn, ...getEquipBagDatas(position, heroUid)] : getEquipBagDatas(position, heroUid);
  const wearable = candidates.filter((item) => (item.getEquipCfg()?.heroLevel ?? 0) <= hero.level);
  return sortByScore(wearable, (item) => item.getFightScore())[0];
}

/** The strongest thing for each position up to the weapon. */
export function getCurrentBestEquipList(heroUid: number): (Item | undefined)[] {
  const hero = heroOf(heroUid);
  if (!hero) return [];
  return positionsTo(EquipPos.Weapon).map((position) => getBestEquipByPos(heroUid, position, wornBy(hero, position)));
}

/** Whether some hero has a weaker thing or nothing there. Who may wear it is another question. */
export const getEquipIsBetterForAnyHero = (position: EquipPos, item: Item, allHeroes = true): boolean =>
  gearPositions.includes(position) &&
  heroesToConsider(allHeroes).some((hero) => isBetter(item, wornBy(hero, position)));

/** Where a hero would wear the thing; nowhere if it is made for another vocation. */
function positionFor(cid: number, hero: Hero): EquipPos | undefined {
  switch (DBC.item.get(cid)?.type) {
    case ItemType.Equip: {
      const cfg = DBC.equip.get(cid);
      return cfg && fitsVocation(cfg, hero) ? cfg.pos : undefined;
    }
    case ItemType.Pet:
      return EquipPos.Pet;
    case ItemType.Wing:
      return EquipPos.Wing;
    case ItemType.Bone:
      return DBC.wingCore.get(cid)?.pos;
    default:
      return undefined;
  }
}

/** Heroes who have nothing where the thing is worn. */
export const getCurSlotNotEquipHeroUids = (cid: number, allHeroes = true): number[] =>
  heroesToConsider(allHeroes)
    .filter((hero) => {
      const position = positionFor(cid, hero);
      return position !== undefined && !wornBy(hero, position);
    })
    .map(({ uid }) => uid);

/** Heroes whom the equipment or wing core would suit at least as well as what they wear. */
export function getCurSlotEquipCanReplaceHeroUids(item: Item, allHeroes = true): number[] {
  const type = item.getCfg()?.type;
  if (type !== ItemType.Equip && type !== ItemType.Bone) return [];
  return heroesToConsider(allHeroes)
    .filter((hero) => {
      const position = positionFor(item.cid, hero);
      if (position === undefined) return false;
      const worn = wornBy(hero, position);
      if (type === ItemType.Equip || !worn) return isBetter(item, worn);
      return item.getCfg()!.quality >= (worn.getCfg()?.quality ?? 0);
    })
    .map(({ uid }) => uid);
}

/** The worn equipment that lags behind most in strengthening. */
export function getShouldStrengthEquipIdx(heroUid: number, type?: EquipType): EquipPos | undefined {
  const hero = heroOf(heroUid);
  if (!hero || !type) return undefined;
  const worn = positionsTo(EquipPos.Hands).filter(
    (position) => equipPosToType(position) === type && wornBy(hero, position),
  );
  return sortByScore(worn, (position) => -wornBy(hero, position)!.level)[0];
}

export const getEquipIcanPuton = (heroUid: number, cid: number): boolean =>
  (heroOf(heroUid)?.level ?? 0) >= (DBC.equip.get(cid)?.heroLevel ?? Number.POSITIVE_INFINITY);

/** Ways to come by gear, one line each. */
export function getGainDesc(wayId: number): string | undefined {
  const ways = DBC.equipGainWay.get(wayId)?.gainWayDesc;
  return ways?.length ? ways.map((way) => `${way}\n`).join("") : undefined;
}
