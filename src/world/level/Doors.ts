import { Rectangle } from "pixi.js";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { CameraType } from "../CameraType.ts";
import { Consts } from "../Consts.ts";
import type { StandingActor } from "../kinematics/StandingActor.ts";
import type { MapDoorArea } from "../map/records.ts";
import { worldServices } from "../services.ts";
import { appear } from "./appear.ts";
import { GridCollisionType } from "./GridCollisionType.ts";
import type { Level } from "./Level.ts";
import { makeGlobalID } from "./mapObjects.ts";

interface ClosedDoor {
  area: MapDoorArea;
  skeleton?: Skeleton;
}

/** Passages that triggers close, with the doors that stand in them. */
export class Doors {
  private readonly closed: ClosedDoor[] = [];

  constructor(private readonly level: Level) {}

  /**
   * Closes the passages of these local ids in the map of the player's hero, or none if one is unknown there. Their doors
   * appear one after the other.
   */
  async close(areaIDs: readonly number[], showDoors: boolean, openOthers: boolean) {
    const hero = worldServices.handCtrl?.handlerActor;
    const map = hero && this.level.getMapInstance(hero.x, hero.y);
    const { world } = this.level;
    if (!map || !world) return;
    if (openOthers) this.openAll();
    const closing: ClosedDoor[] = [];
    for (const areaID of areaIDs) {
      const area = world.getMapDoorArea(makeGlobalID(map.index, areaID));
      if (!area) {
        console.error(`注意  本地图没有绘制不可穿透区域  areaID=${areaID}`);
        return;
      }
      closing.push({ area });
    }
    this.closed.push(...closing);
    for (const { area } of closing) if (area.entityOff) this.wallUp(area, world.actors);
    this.holdCamera(closing.map(({ area }) => area));
    if (showDoors) for (const door of closing) await this.show(door);
  }

  /** Between the doors, unless all of them leave the camera with the hero. */
  private holdCamera(areas: readonly MapDoorArea[]) {
    if (areas.length < 2 || areas.every(({ focusHero }) => focusHero)) return;
    const lefts = areas.map(({ left }) => left);
    const left = Math.min(...lefts);
    const { camera } = this.level.world!;
    const top = areas.at(-1)!.bottom - 0.8 * camera.stageWorldHeight;
    this.level.fixRect = new Rectangle(left, top, Math.max(...lefts) - left, 1);
    camera.cameraType = CameraType.FixedFocus;
  }

  openAll() {
    for (const door of this.closed) {
      this.fill(door.area, false);
      this.hide(door);
    }
    this.closed.length = 0;
  }

  /** Takes away the doors of a region trigger. Their tiles stay until the next opening. */
  hideOfTrigger(triggerID: number) {
    const { world } = this.level;
    const hero = world?.getMainHeroActor();
    const map = hero && this.level.getMapInstance(hero.x, hero.y);
    if (!map || !world) return;
    for (const areaID of DB.TriggerJson.get(triggerID)?.regionID ?? []) {
      const id = makeGlobalID(map.index, areaID);
      const door = this.closed.find(({ area }) => area.id === id);
      if (door) this.hide(door);
    }
    world.camera.cameraType = CameraType.HeroFocus;
    this.level.fixRect = undefined;
  }

  /** Forgets all doors; their skeletons belong to the world. */
  clear() {
    this.closed.length = 0;
  }

  private fill({ left, right, top, bottom }: MapDoorArea, solid: boolean) {
    this.level.enableDynamicBlockByWorldPos(left, right, top, bottom, solid);
  }

  /** Makes a passage solid. Whoever stands in it steps out on the nearer side that is free. */
  private wallUp(area: MapDoorArea, actors: readonly StandingActor[]) {
    this.fill(area, true);
    const { TileWidth } = Consts;
    const left = Math.floor(area.left / TileWidth) * TileWidth;
    const right = (Math.floor(area.right / TileWidth) + 1) * TileWidth;
    for (const actor of actors) {
      const { x, y, width, height } = actor;
      const sides = [left - width / 2, right + width / 2];
      if (x <= sides[0] || x >= sides[1] || y <= area.top || y - height >= area.bottom) continue;
      sides.sort((a, b) => Math.abs(a - x) - Math.abs(b - x));
      const free = sides.find((side) => this.level.getGridCollisionType(side, y - 1) !== GridCollisionType.Block);
      if (free !== undefined) actor.setPositionForce(free, y);
    }
  }

  private hide(door: ClosedDoor) {
    this.level.world?.topSFXSKPool.free(door.skeleton);
    door.skeleton = undefined;
  }

  private async show(door: ClosedDoor) {
    const pool = this.level.world!.topSFXSKPool;
    // The door may have been opened, or the level left, while the one before it or its own skeleton was loading.
    if (!this.closed.includes(door)) return;
    const skeleton = await pool.alloc(resPaths.RES_CLOSED_AREA_MEN);
    if (!skeleton) return;
    if (!this.closed.includes(door)) {
      pool.free(skeleton);
      return;
    }
    const { left, right, bottom } = door.area;
    appear(skeleton, (left + right) / 2, bottom);
    door.skeleton = skeleton;
  }
}
