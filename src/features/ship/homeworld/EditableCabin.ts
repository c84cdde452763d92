import { assert } from "../../../common/assert.ts";
import { DB } from "../../../config/DB.ts";
import { Consts } from "../../../world/Consts.ts";
import { mapFile } from "../../../world/flow/createMap.ts";
import type { XY } from "../../../world/level/Ground.ts";
import type { MapInstance } from "../../../world/map/MapInstance.ts";
import { TMXMapResourceCache } from "../../../world/map/TMXMapResourceCache.ts";
import type { TMXWorld } from "../../../world/map/TMXWorld.ts";
import { Rect } from "../../../world/Rect.ts";
import type { CabinState } from "./layout.ts";

const { TileWidth, TileHeight } = Consts;

const mapOf = ({ typeID }: CabinState) => {
  const row = assert(DB.HomeCabinJson.get(typeID), `no cabin ${typeID}`);
  return assert(DB.MapJson.get(row.cabinmapId), `cabin ${typeID} has no map`);
};

/** A cabin that stands in the home: a small map of its own, which moves by tiles. */
export class EditableCabin {
  /** Where it is seen, from the origin of all cabins. Its y grows downwards. */
  readonly viewRect: Rect;
  mapInstance?: MapInstance = undefined;
  private isGone = false;

  constructor(
    /** Follows every move. */
    readonly state: CabinState,
    private readonly tmxWorld: TMXWorld,
    private readonly origin: XY,
  ) {
    const { tileNumX, tileNumY } = mapOf(state);
    this.viewRect = new Rect(0, -tileNumY * TileHeight, tileNumX * TileWidth, 0);
  }

  /** Where its place in tiles lies. */
  moveToState() {
    const { state, viewRect } = this;
    this.moveViewTo(state.x * TileWidth, -state.y * TileHeight - viewRect.height);
  }

  moveViewTo(x: number, y: number) {
    const { state, viewRect } = this;
    viewRect.moveTo(x, y);
    state.x = Math.floor(x / TileWidth);
    state.y = Math.floor((0 - viewRect.maxY) / TileHeight);
    this.place();
  }

  /** Its floors go with it. */
  private place() {
    const { mapInstance, origin, viewRect } = this;
    const tileOf = (at: number, from: number, size: number) => Math.floor(at / size) + from / size;
    mapInstance?.pos(tileOf(viewRect.minX, origin.x, TileWidth), tileOf(viewRect.minY, origin.y, TileHeight));
    mapInstance?.rebuild();
  }

  /** Without its map it keeps its place all the same. */
  async createView() {
    const url = mapFile(mapOf(this.state));
    const [resource] = (await TMXMapResourceCache.asyncBatchLoad([url])) ?? [];
    if (!resource) console.error(`${url} can't be had`);
    else if (!this.isGone) {
      // Put up within the level, whose bounds would grow around it.
      this.mapInstance = this.tmxWorld.pushMap(undefined, undefined, resource, 0, 0);
      this.place();
    }
  }

  /** Draws it over all others. */
  popup() {
    if (this.mapInstance) this.tmxWorld.popup(this.mapInstance);
  }

  destroyView() {
    this.isGone = true;
    if (this.mapInstance) this.tmxWorld.popMap(this.mapInstance);
    this.mapInstance = undefined;
  }
}
