import type { Rectangle } from "pixi.js";
import type { Facing } from "../Consts.ts";
import type { Platform } from "../level/Platform.ts";
import { Rect } from "../Rect.ts";

// What the object layers of the maps place in a world. Ids are global ones (`Level.makeGlobalID`) and positions world
// pixels, unless a record says otherwise.

export interface MovePoint {
  x: number;
  y: number;
}

class MapPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
  ) {}
}

/** Where a player's heroes enter. */
export class Port extends MapPoint {}
export class TeleportAltarPoint extends MapPoint {}
export class BackMainCityPoint extends MapPoint {}
/** Where the hero walks after gaining an artifact. */
export class ArtifactGetPoint extends MapPoint {}
/** Where a save-point trigger puts the heroes. */
export class HeroPosSavePoint extends MapPoint {}
/** Where a trigger drops its loot. */
export class CreateLootPoint extends MapPoint {}
/** A site on the chapter map. Its id is local. */
export class RemainsPoint extends MapPoint {}

export class SpawnPoint {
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

export class TrapPoint {
  constructor(
    /** Id of the trap's table row. */
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly movePoints: readonly MovePoint[] = [],
    readonly mapIndex = 0,
  ) {}
}

/** A hero that touches it is sent along its points. */
export class ForceMovePoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly movePoints: readonly MovePoint[] = [],
    readonly speed = 0,
  ) {}
}

export class DropPoint {
  constructor(
    readonly id: number,
    readonly dropId: number,
    readonly x: number,
    readonly y: number,
    readonly mapIndex: number,
  ) {}
}

export class RelicAltarPoint {
  constructor(
    readonly id: number,
    readonly relicAltarId: number,
    readonly x: number,
    readonly y: number,
    readonly mapIndex: number,
    readonly isMirror: boolean,
  ) {}
}

export class LanternStrengthPoint {
  constructor(
    readonly id: number,
    readonly lanternStrengthID: number,
    readonly x: number,
    readonly y: number,
    readonly mapIndex: number,
  ) {}
}

export class AddHPAltarPoint {
  constructor(
    readonly id: number,
    readonly addHPAltarId: number,
    readonly x: number,
    readonly y: number,
  ) {}
}

export class LanternInteractionPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    /** Lanterns of one id are used up together. */
    readonly lanternId: number,
    readonly time: number,
  ) {}
}

/** The mark of a chapter on the chapter map. Its id is the chapter's. */
export class LevelPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly scale: number,
  ) {}
}

/** The path drawn to a chapter's mark, relative to (x, y). Its id is the one in the map file. */
export class ChapterLine {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly chapterId: number,
    readonly polyline: readonly MovePoint[] | undefined,
  ) {}
}

export class RewardAltarPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    public rewardAltarCid: number,
    /** By box number from 1: x and y within the map, as text. */
    readonly createPoints: ReadonlyMap<number, readonly string[]>,
    readonly mapIndex: number,
  ) {}
}

export class SceneSFXPoint {
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    /** Shown from the start. */
    readonly isInit: boolean,
    readonly isMirror: boolean,
    readonly mapEffectCid: number,
    /** Place of an effect in the far background, as shares of the screen. */
    readonly perFarBgX: number,
    readonly perFarBgY: number,
    readonly rotation: number,
    readonly scale: number,
    readonly mapIndex: number,
  ) {}
}

export class BattleNPCPoint {
  constructor(
    readonly x: number,
    readonly y: number,
    readonly facing: Facing,
  ) {}
}

/** A rectangle by its edges in the world. Its `x` and `y` lie within its map unless a record says otherwise. */
class MapArea {
  constructor(
    readonly id: number,
    readonly left: number,
    readonly right: number,
    readonly top: number,
    readonly bottom: number,
    readonly x: number,
    readonly y: number,
  ) {}
}

/** A battle area, or without the camera's part an area that fires a trigger. */
export class Area extends MapArea {
  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    readonly isLockCamera?: boolean,
    readonly scaleCamera?: number,
    readonly offsetXCamera?: number,
    readonly offsetYCamera?: number,
  ) {
    super(id, left, right, top, bottom, x, y);
  }
}

/** A passage that triggers close and open. */
export class MapDoorArea extends MapArea {
  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    /** Solid while closed. */
    readonly entityOff: boolean,
    /** Leaves the camera with the hero. */
    readonly focusHero: boolean,
  ) {
    super(id, left, right, top, bottom, x, y);
  }
}

/** The first hero to enter has the progress reported, with `dec`. */
export class RecordPointArea extends MapArea {
  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    readonly dec: string,
    readonly mapIndex: number,
  ) {
    super(id, left, right, top, bottom, x, y);
  }
}

/** Fires a trigger when enough of the listed monsters stand inside. `x` and `y` are world pixels. */
export class CheckMonsterAreaPoint extends MapArea {
  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    readonly monsterIds: readonly number[],
    readonly num: number,
    readonly triggerId: number,
  ) {
    super(id, left, right, top, bottom, x, y);
  }
}

export class SpawnMonsterArea extends MapArea {
  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    readonly monsterNum: number,
  ) {
    super(id, left, right, top, bottom, x, y);
  }
}

/** Heroes who pass facing the required way jump, dash or wait. Its id is local, `x` and `y` are world pixels. */
export class SpecialbehaviorArea extends MapArea {
  readonly area: Rect;

  constructor(
    id: number,
    left: number,
    right: number,
    top: number,
    bottom: number,
    x: number,
    y: number,
    readonly is_jump: boolean,
    readonly is_dash: boolean,
    readonly is_wait: boolean,
    readonly req_facing: Facing,
    /** Added to the speed during the jump. */
    readonly jump_speed: number,
  ) {
    super(id, left, right, top, bottom, x, y);
    this.area = new Rect(left, top, right, bottom);
  }
}
