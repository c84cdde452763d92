import { random } from "../common/random.ts";
import { DB } from "../config/DB.ts";
import type { Row, TableKey } from "../config/rows.ts";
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

export interface WorldPort {
  /** The world of the moment. It is only compared. */
  current(): unknown;
  /** The world runs an instance battle. */
  hasInstanceBattle(): boolean;
  spawnPoints(): readonly { readonly x: number; readonly y: number }[];
  /** Type id of the world boss, whose health only the server lowers. */
  worldBossTypeID(): number | undefined;
  /**
   * Makes a spawn point on the ground below the place, keeps it among the world's, and lets the summoned units come
   * there on the summoner's side. Nothing without ground or where the battle is full.
   */
  summon(request: SummonRequest): readonly Unit[] | undefined;
}

export interface ControlPort {
  /** Vocation of the player's main hero. */
  mainHeroCid(): number | undefined;
  /** The actor that the player steers. */
  handlerActor(): BattleActor | undefined;
  /** Renews the offered skills of other players' heroes. */
  checkOtherHeroTriggerSkill(): void;
}

interface Table<K extends TableKey> {
  get(id: number): Row<K> | undefined;
  foreach(visit: (row: Row<K>) => boolean): void;
}

/** The tables of `DB` that battles read. A table that has not been loaded is absent. */
export interface BattleTables {
  SkillJson?: Table<"skill">;
  SkilleffectJson?: Table<"skilleffect">;
  BuffJson?: Table<"buff">;
  BuffEffectJson?: Table<"buffEffect">;
  MotionCompositeJson?: Table<"MotionComposite">;
  SkillClientJson?: Table<"skillClient">;
  SkillLevelJson?: Table<"skillLevel">;
  MonsterJson?: Table<"monster">;
  TrapJson?: Table<"trap">;
}

/** Everything that the simulation takes from outside. */
export interface BattleEnvironment {
  tables: BattleTables;
  world: WorldPort;
  control: ControlPort;
  /** `E` fits. */
  bus: { event(key: string, caller: unknown, args: readonly unknown[]): unknown };
  /** Calls `step` with the milliseconds of each coming frame until it answers false. */
  everyFrame(step: (ms: number) => boolean): void;
  /** From 0 up to but not including 1. */
  random(): number;
  log(...values: unknown[]): void;
  /** Pixels per second of pulls and slashes that name no speed. */
  suckMoveSpeed(): number;
  /** Run when a battle begins, for script classes that have not joined by then. */
  initAllSkillScript(): void;
  initAllBuffScript(): void;
}

const nothing = () => undefined;

/** A simulation all by itself: nobody moves and nothing is drawn, but units fight. */
const inert: BattleEnvironment = {
  tables: DB,
  world: {
    current: nothing,
    hasInstanceBattle: () => false,
    spawnPoints: () => [],
    worldBossTypeID: nothing,
    summon: nothing,
  },
  control: { mainHeroCid: nothing, handlerActor: nothing, checkOtherHeroTriggerSkill: nothing },
  bus: { event: nothing },
  everyFrame: nothing,
  random,
  log: (...values) => console.log(...values),
  suckMoveSpeed: () => 600,
  initAllSkillScript: nothing,
  initAllBuffScript: nothing,
};

export const environment: BattleEnvironment = { ...inert };

export type EnvironmentParts = Partial<Omit<BattleEnvironment, "world" | "control">> & {
  world?: Partial<WorldPort>;
  control?: Partial<ControlPort>;
};

/** Connects the battles to what is around them. What is left out stays inert. */
export function setBattleEnvironment(parts: EnvironmentParts = {}) {
  Object.assign(environment, inert, parts, {
    world: { ...inert.world, ...parts.world },
    control: { ...inert.control, ...parts.control },
  });
}
