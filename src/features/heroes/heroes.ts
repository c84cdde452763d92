import { PowerType } from "../../battle/unit/PowerType.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { StatType } from "../../config/StatType.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { HeroActor, HeroUnit } from "./services.ts";
import { heroServices } from "./services.ts";

/** The player's heroes in the order in which he got them; none before the login. */
export const getHeros = (): Hero[] => Object.values(clientPlayer()?.hero.heros ?? {});

export const heroOf = (uid: number): Hero | undefined => clientPlayer()?.hero.getHero(uid);

/** The hero chosen in the strip of heroes; without a strip the first. */
export const getCurrentHero = (): Hero | undefined => heroOf((E.get(Evt.UI_GET_HEROSELECT_INDEX) ?? 0) + 1);

/** All heroes of the player, or those in the running fight. */
export function heroesToConsider(all: boolean): Hero[] {
  if (all) return getHeros();
  const uids = heroServices.world?.()?.fight?.heroUids ?? [];
  return uids.flatMap((uid) => heroOf(uid) ?? []);
}

export function getInBattleHeroUnit(includeDead: boolean): HeroUnit[] {
  const fight = heroServices.world?.()?.fight;
  if (!fight) return [];
  return fight.heroes.filter(
    (unit) => (includeDead || !unit.isDead()) && unit.data && fight.heroUids.includes(unit.data.typeID),
  );
}

export const getInBattleHeroActor = (): HeroActor[] => getInBattleHeroUnit(false).flatMap(({ data }) => data ?? []);

export const findActorByHeroUid = (uid: number): HeroActor | undefined =>
  heroServices.world?.()?.actors.find(({ typeID }) => typeID === uid);

/** Gives a fighting hero the stats that he has outside of the fight. His health keeps its share. */
export function updateStatHost(uid: number) {
  const unit = getInBattleHeroUnit(true).find(({ data }) => data?.typeID === uid);
  const hero = heroOf(uid);
  if (!unit || !hero) return;
  const { stat, power } = unit;
  const max = power.max(PowerType.HEALTH);
  const share = max === 0 ? 0 : Math.round((100 * power.get(PowerType.HEALTH)) / max) / 100;
  for (const [type, values] of Object.entries(hero.getPropertysForBattle())) {
    const current = stat.getStatValue(Number(type));
    if (current) for (const [kind, value] of values.entries()) stat.mod(Number(type), kind, value - current[kind]);
  }
  power.setMax(PowerType.HEALTH, stat.get(StatType.HEALTH_MAX));
  power.set(PowerType.HEALTH, power.max(PowerType.HEALTH) * share);
}
