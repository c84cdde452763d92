/*
 * Keeps the place of a room in the cabin and, once it has a view, the map instance that draws it.
 * The pixel rectangle leads: creating and moving the view both turn its upper left corner into
 * tiles for the map. The world is kept beside the instance, so that the one that pushed it also
 * takes it away.
 */
import { Consts } from "../../world/Consts.ts";
import type { MapInstance } from "../../world/map/MapInstance.ts";
import type { TMXMapResource } from "../../world/map/TMXMapResource.ts";
import type { TMXWorld } from "../../world/map/TMXWorld.ts";
import { Rect } from "../../world/Rect.ts";
import { modelOf } from "./placing.ts";

const { TileWidth, TileHeight } = Consts;
const kRoomWidths = [5, 6, 7, 8];
const kRoomHeight = 6;

/** By the room's id. */
export const roomMaps = kRoomWidths.map((width) => `dynamic/datas/map/666666/${width}x${kRoomHeight}.json`);

/**
 * Floors below zero too: y = -1 lies in row -1, not in row 0.
 */
const tileOf = (x: number, y: number) => [Math.floor(x / TileWidth), Math.floor(y / TileHeight)] as const;

/** A room, drawn as a map of its own. */
export class EditableRoom {
  readonly viewRect: Rect;
  private map?: { world: TMXWorld; instance: MapInstance } = undefined;

  constructor(readonly id: number) {
    this.viewRect = new Rect(0, -kRoomHeight * TileHeight, kRoomWidths[id] * TileWidth, 0);
  }

  get rc(): Rect {
    return modelOf(this.viewRect);
  }
  get mapInstance(): MapInstance | undefined {
    return this.map?.instance;
  }

  createView(world: TMXWorld, resource: TMXMapResource) {
    // A second call replaces the view; without this the earlier instance would stay in the world.
    this.destroyView();
    const { minX, minY } = this.viewRect;
    this.map = { world, instance: world.pushMap(undefined, undefined, resource, ...tileOf(minX, minY)) };
  }
  destroyView() {
    this.map?.world.popMap(this.map.instance);
    this.map = undefined;
  }

  moveViewTo(x: number, y: number) {
    // Works without a view as well, since createView starts from this rectangle.
    this.viewRect.moveTo(x, y);
    this.map?.instance.pos(...tileOf(x, y));
  }

  /** The chosen one is drawn over the others. */
  select(on: boolean) {
    if (on) this.map?.world.popup(this.map.instance);
  }
}
