import type { Unit } from "../battle/unit/Unit.ts";
import type { Node } from "../engine/Node.ts";
import type { Skeleton } from "../engine/skeleton/Skeleton.ts";
import type { InstanceBattleComp } from "../modes/chapter/InstanceBattleComp.ts";
import type { Reward } from "../net/answers.ts";
import type { Actor } from "./actor/Actor.ts";
import type { Body } from "./collision/Body.ts";
import type { DropPoint } from "./map/records.ts";

// What parts of a world offer to its mode. A world goes without those that nobody has put in.

/** Loot on the ground. */
export interface Drops {
  /** Placed on the map and not yet picked up. */
  readonly perfabDrop: readonly unknown[];
  dropItemsByResult(from: Actor, reward: Reward | null): void;
  dropItemsByGachaId(point: DropPoint, x: number, y: number): void;
  /** @param isShow they only show a gain */
  dropItemsByPos(items: readonly { cid: number; num: number }[], x: number, y: number, isShow: boolean): void;
  /** What the server has granted falls at this point. */
  dropReward(reward: Reward | null, x: number, y: number): void;
}

/** The bars that make a film of the world. */
export interface FilmBars {
  readonly view?: { node(name: string): Node } | null;
  onClose(): void;
}

/** Whatever the map does when something happens. */
export interface Triggers {
  regTrigger(mode: InstanceBattleComp): void;
  setAliveGroupIds(): void;
  /** This monster group has come after the beginning. */
  changeAliveGroupIdArr?(group: number, mapIndex: number): void;
  update(dt: number): void;
  setActorDieCount(unit: Unit): void;
  /** Whether the player sees the stage. Until then conditions aren't tested. */
  isActive?: boolean;
  /** The heroes stand on a new map. */
  changeChapterInitEnterMapTrigger?(): void;
  /** Goes on to where the running tale ends. */
  skipTale?(): void;
  /** Runs the actions of the triggers with these ids, joined by "|". */
  triggerEventFromOutSide?(ids: string): void;
  /** The heroes who go on when a trigger leads into another chapter. */
  battleHeroData?: readonly number[];
  /** The film that a trigger has begun. */
  readonly movieModeUI?: FilmBars;
}

/** What a trap does beyond its skills. */
export interface TrapLogic {
  /** Whoever touches it can be struck. */
  readonly body?: Body;
  /** Where a hero stands who can use it. */
  readonly triggerBody?: Body;
  onBeHit(caster: Actor): void;
  /** It has been moved along its way. */
  updateTrapPos(x: number, y: number): void;
}

/** Altars of the map, by the global ids of their points. */
export interface Altars {
  readonly altarAltars: readonly { readonly skeleton?: Skeleton }[];
  changeAltarVisible(id: number, visible: boolean): void;
  changeAltarInteractor(id: number, usable: boolean): void;
  /** Whether heroes run against it. */
  changeAltarCollsion(id: number, isBlocking: boolean): void;
  /** Uses it up, as if the player had done so. */
  finishAltarTrigger(id: number): void;
}
