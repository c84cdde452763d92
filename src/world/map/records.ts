import type { Rectangle } from "pixi.js";
import type { Facing } from "../Consts.ts";
import type { Platform } from "../level/Platform.ts";
import type { Rect } from "../Rect.ts";

// What the object layers of the maps place in a world. Ids are global ones (`Level.makeGlobalID`) and positions world
// pixels, unless a record says otherwise.

export interface MovePoint {
  x: number;
  y: number;
}

export interface MapPoint extends MovePoint {
  readonly id: number;
}

// ---- points that are also made while a world runs

/** Where heroes enter. */
export class Port implements MapPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
  ) {}
}

export class SpawnPoint implements MapPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly platform: Platform | undefined,
    readonly moveArea: number,
    readonly facing: Facing,
    readonly mapIndex: number,
    /** Seed group that appears here beside those of the battle's own list, 0 for none. */
    readonly seedGroupId = 0,
    /** 0 keeps the scale of whoever appears. */
    readonly scale = 0,
    /** A fixed body for whoever appears here, who then stands still. */
    readonly defaultBodyRect?: Rectangle,
    readonly showAppearAction = false,
  ) {}
}

export class TrapPoint implements MapPoint {
  constructor(
    /** Id of the trap's table row. */
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly movePoints: readonly MovePoint[] = [],
    readonly mapIndex = 0,
  ) {}
}

export class RelicAltarPoint implements MapPoint {
  constructor(
    readonly id: number,
    readonly relicAltarId: number,
    readonly x: number,
    readonly y: number,
    readonly mapIndex: number,
    readonly isMirror: boolean,
  ) {}
}

// ---- points that maps alone bring

/** A hero that touches it is sent along its points. Its id is local. */
export interface ForceMovePoint extends MapPoint {
  readonly movePoints: readonly MovePoint[];
  readonly speed: number;
}

export interface DropPoint extends MapPoint {
  readonly dropId: number;
  readonly mapIndex: number;
}

export interface LanternStrengthPoint extends MapPoint {
  readonly lanternStrengthID: number;
  readonly mapIndex: number;
}

export interface AddHPAltarPoint extends MapPoint {
  readonly addHPAltarId: number;
}

export interface LanternInteractionPoint extends MapPoint {
  /** Lanterns of one id are used up together. */
  readonly lanternId: number;
  readonly time: number;
}

/** The mark of a chapter on the chapter map. Its id is the chapter's. */
export interface LevelPoint extends MapPoint {
  readonly scale: number;
}

/** The path drawn to a chapter's mark, relative to its place. Its id is the one in the map file. */
export interface ChapterLine extends MapPoint {
  readonly chapterId: number;
  readonly polyline?: readonly MovePoint[];
}

export interface RewardAltarPoint extends MapPoint {
  rewardAltarCid: number;
  /** By box number from 1: x and y within the map, as text. */
  readonly createPoints: ReadonlyMap<number, readonly string[]>;
  readonly mapIndex: number;
}

export interface SceneSFXPoint extends MapPoint {
  /** Shown from the start. */
  readonly isInit: boolean;
  readonly isMirror: boolean;
  readonly mapEffectCid: number;
  /** Place of an effect in the far background, as shares of the screen. */
  readonly perFarBgX: number;
  readonly perFarBgY: number;
  readonly rotation: number;
  readonly scale: number;
  readonly mapIndex: number;
}

// ---- areas

/** A rectangle by its edges in the world. Its `x` and `y` lie within its map unless a record says otherwise. */
export interface MapArea extends MapPoint {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

/** A battle area, or without the camera's part an area that fires a trigger. */
export interface Area extends MapArea {
  readonly isLockCamera?: boolean;
  readonly scaleCamera?: number;
  readonly offsetXCamera?: number;
  readonly offsetYCamera?: number;
}

/** A passage that triggers close and open. */
export interface MapDoorArea extends MapArea {
  /** Solid while closed. */
  readonly entityOff: boolean;
  /** Leaves the camera with the hero. */
  readonly focusHero: boolean;
}

/** The first hero to enter has the progress reported, with `dec`. */
export interface RecordPointArea extends MapArea {
  readonly dec: string;
  readonly mapIndex: number;
}

/** Fires a trigger when enough of the listed monsters stand inside. `x` and `y` are world pixels. */
export interface CheckMonsterAreaPoint extends MapArea {
  readonly monsterIds: readonly number[];
  readonly num: number;
  readonly triggerId: number;
}

export interface SpawnMonsterArea extends MapArea {
  readonly monsterNum: number;
}

/** Heroes who pass facing the required way jump, dash or wait. Its id is local, `x` and `y` are world pixels. */
export interface SpecialbehaviorArea extends MapArea {
  readonly area: Rect;
  readonly is_jump: boolean;
  readonly is_dash: boolean;
  readonly is_wait: boolean;
  readonly req_facing: Facing;
  /** Added to the speed during the jump. */
  readonly jump_speed: number;
}
