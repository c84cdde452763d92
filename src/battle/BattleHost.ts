import type { BattleActor } from "./BattleActor.ts";
import type { Unit } from "./unit/Unit.ts";

export interface SummonRequest {
  summoner: BattleActor;
  /** A single monster of the monster table, or all of a seed group. */
  kind: "monster" | "group";
  id: number;
  /** Where they appear, if there is ground below. */
  x: number;
  y: number;
  /** They play their appearing action. */
  showAppearAction: boolean;
  /** Changes of their stats: "stat:share", the share in 1/10000 of the summoner's own value. */
  attChange: readonly string[];
}

/** The mode that a battle is fought for: everything that the simulation asks of its surroundings. */
export interface BattleHost {
  /** All chance of the fight follows from this number. */
  readonly seed: number;

  /** Whether skills may shift cooldowns here. */
  hasInstanceBattle(): boolean;
  /** Type id of the boss whose health only the server lowers. */
  worldBossTypeID(): number | undefined;
  spawnPoints(): readonly { readonly x: number; readonly y: number }[];
  /**
   * Makes a spawn point on the ground below the place, keeps it among the world's, and lets the summoned units come
   * there on the summoner's side. Nothing without ground or where the battle is full.
   */
  summon(request: SummonRequest): readonly Unit[] | undefined;

  /** Vocation of the player's main hero. */
  mainHeroCid(): number | undefined;
  /** The actor that the player steers. */
  handlerActor(): BattleActor | undefined;
  /** Renews the offered skills of other players' heroes. */
  checkOtherHeroTriggerSkill(): void;
}
