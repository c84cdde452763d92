import { Rectangle } from "pixi.js";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { CameraType } from "../CameraType.ts";
import type { MapDoorArea } from "../map/records.ts";
import { services } from "../services.ts";
import type { Level } from "./Level.ts";
import { makeGlobalID } from "./mapObjects.ts";

/** The skeleton plays its first animation on appearing and goes on with the second. */
const APPEAR = 0;
const STAND = 1;

interface ClosedDoor {
  area: MapDoorArea;
  skeleton?: Skeleton;
}

/** Passages that triggers close, with the doors that stand in them. */
export class Doors {
  private readonly closed: ClosedDoor[] = [];

  constructor(private readonly level: Level) {}

  /** Closes the passages of these local ids in the map of the player's hero. Doors appear one after the other. */
  async close(areaIDs: readonly number[], showDoors: boolean, openOthers: boolean) {
    const hero = services.handCtrl?.handlerActor;
    const map = hero && this.level.getMapInstance(hero.x, hero.y);
    const { world } = this.level;
    if (!map || !world) return;
    if (openOthers) this.openAll();
    const areas: MapDoorArea[] = [];
    for (const areaID of areaIDs) {
      const area = world.getMapDoorArea(makeGlobalID(map.index, areaID));
      if (!area) {
        console.error(`注意  本地图没有绘制不可穿透区域  areaID=${areaID}`);
        return;
      }
      areas.push(area);
      const door: ClosedDoor = { area };
      this.closed.push(door);
      if (area.entityOff) this.fill(area, true);
      if (showDoors) await this.show(door);
    }
    if (areas.length < 2 || areas.every(({ focusHero }) => focusHero)) return;
    const lefts = areas.map(({ left }) => left);
    const left = Math.min(...lefts);
    const { camera } = world;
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

  private hide(door: ClosedDoor) {
    this.level.world?.topSFXSKPool.free(door.skeleton);
    door.skeleton = undefined;
  }

  private async show(door: ClosedDoor) {
    const pool = this.level.world!.topSFXSKPool;
    const skeleton = await pool.alloc(resPaths.RES_CLOSED_AREA_MEN);
    // The door may have been opened, or the level left, while its skeleton was loading.
    if (!this.closed.includes(door)) {
      pool.free(skeleton);
      return;
    }
    const { left, right, bottom } = door.area;
    skeleton.pos((left + right) / 2, bottom);
    skeleton.scale.set(1);
    skeleton.on("stopped", () => !skeleton.destroyed && skeleton.play(STAND, true));
    skeleton.play(APPEAR);
    skeleton.zIndex = 1;
    door.skeleton = skeleton;
  }
}
