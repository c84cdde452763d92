import type { BattleField } from "../battle/BattleField.ts";
import type { Unit } from "../battle/unit/Unit.ts";
import type { Actor } from "./actor/Actor.ts";
import type { UnitCreateContext } from "./UnitCreateContext.ts";

/** Something that lives as long as its world. */
export interface Part {
  /** Each frame. `dt` is in seconds. */
  update?(dt: number): void;
  destroy?(): void;
}

/** What a world is for: a fight, the harbour, the ship's way between stages. */
export interface Mode extends Part {
  /** Runs once the world knows its mode: here the first units come. */
  begin?(): void;
  /** There in worlds with battle units. */
  readonly battleShared?: BattleLink;
  /** The player has pressed a gate. */
  tryEnterTransport?(gateID: number): void;
  /** After all actors of a frame. */
  processDieEvents?(): void;
  /** A monster of the map has come, and isn't seen yet. */
  onMonster?(unit: Unit): void;
  /** A unit of its fight has died. */
  onActorDead?(unit: Unit): void;
  /** Before the damage lands. */
  onDamage?(unit: Unit, damage: number): void;
  /** Steers the camera itself, and answers whether the world's own camera follows its focus all the same. */
  updateCamera?(dt: number): boolean;
}

/** The link between a fight's simulation and its world, as lower floors see it. */
export interface BattleLink {
  readonly bf: BattleField;
  /** The hero whom the player steers and the camera follows. */
  readonly focusHero?: Actor;
  readonly tempFocusHero?: Actor;
  /** The player's heroes in this fight. The first one leads. */
  readonly battleHeroUids: number[];
  setFocusActor(actor?: Actor): void;
  setTempFocusActor(actor?: Actor): void;
  setFocusMonster(actor?: Actor): void;
  /** How the unit with this `tid` came into the fight. */
  getCreateContext(tid: number): UnitCreateContext | undefined;
  /** The player has chosen another pet to fight. */
  renewPet(): void;
  /** By the unit's id. */
  findActorByUID(id: number): Actor | undefined;
}
