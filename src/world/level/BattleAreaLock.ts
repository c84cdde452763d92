import { Rectangle } from "pixi.js";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { CameraType } from "../CameraType.ts";
import { GridTypes } from "../map/GridTypes.ts";
import { worldServices } from "../services.ts";
import { appear } from "./appear.ts";
import type { XY } from "./Ground.ts";
import type { Level } from "./Level.ts";
import { makeGlobalID } from "./mapObjects.ts";

const CAMERA_SPEED = 3;

/** Keeps a fight within its area: nobody leaves sideways, or down through the floor. */
export class BattleAreaLock {
  /** Gives back the floor that the running lock has made solid. */
  private giveBackFloor?: () => void = undefined;
  /** What marks the edges of the fight. */
  private marks: Skeleton[] = [];
  /** Number of the running fight. What comes later than it has ended is dropped. */
  private fights = 0;

  constructor(private readonly level: Level) {}

  /** Locks the area of this local id in the map of the player's hero. */
  begin(areaID: number) {
    const { level } = this;
    const { world } = level;
    const hero = worldServices.handCtrl?.handlerActor;
    const map = hero && level.getMapInstance(hero.x, hero.y);
    const area = map && world?.getArea(makeGlobalID(map.index, areaID));
    if (!hero || !area || !world) return;

    const { left, top, right, bottom } = area;
    this.giveBackFloor = this.makeFloorSolid(hero.x, right, bottom);
    level.battleArea = new Rectangle(left, top, right - left, bottom - top);
    const { camera } = world;
    const fixRect = new Rectangle(left, bottom - 0.8 * camera.stageWorldHeight, right - left, bottom - top);
    level.fixRect = fixRect;
    if (area.isLockCamera) {
      world.cameraMgr.setNoFocusData(
        fixRect.x + fixRect.width / 2 + (area.offsetXCamera ?? 0),
        fixRect.y + fixRect.height / 2 + (area.offsetYCamera ?? 0),
        CAMERA_SPEED,
        area.scaleCamera ?? 0,
      );
      camera.cameraType = CameraType.NoFocus;
    } else camera.cameraType = CameraType.FixedFocus;
    worldServices.battleData?.setFixRectAffectUnit(area.id, true);
  }

  /** Lets a skeleton stand at the place until the fight ends. */
  async mark(url: string, { x, y }: XY) {
    const pool = this.level.world?.topSFXSKPool;
    const { fights } = this;
    const skeleton = await pool?.alloc(url);
    if (!skeleton) return;
    if (fights !== this.fights) return pool!.free(skeleton);
    appear(skeleton, x, y);
    this.marks.push(skeleton);
  }

  /** The marks belong to the world. */
  clear() {
    this.fights++;
    this.marks = [];
  }

  end() {
    for (const mark of this.marks) this.level.world?.topSFXSKPool.free(mark);
    this.clear();
    this.level.battleArea = undefined;
    this.giveBackFloor?.();
    this.giveBackFloor = undefined;
  }

  /** Makes a one-way floor below (x, y) solid, and tells how to undo that. */
  private makeFloorSolid(heroX: number, x: number, y: number): (() => void) | undefined {
    const { level } = this;
    const floor = level.getLandPlatform(x, y);
    if (!floor || level.getGridCollisionType(heroX, floor.y) !== GridTypes.Platform) return undefined;
    const map = level.getMapInstance(floor.left, floor.y)!;
    const first = floor.tileLeft + floor.tileY * map.res.tileNumX;
    const last = floor.tileRight + floor.tileY * map.res.tileNumX;
    const before = map.types.slice(first, last + 1);
    level.enableDynamicPlatformByWorldPos(floor.left, floor.right - 1, floor.y, GridTypes.Block);
    return () => map.types.set(before, first);
  }
}
