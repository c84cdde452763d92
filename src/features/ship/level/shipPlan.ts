/*
 * Prepares the ground for the rooms of the ship: one node for each layer, hung under the world's
 * own layers, and one rectangle for each room object of the map.
 */
import { Node } from "../../../engine/Node.ts";
import { Consts } from "../../../world/Consts.ts";
import type { MapInstance } from "../../../world/map/MapInstance.ts";
import { findObjectLayer } from "../../../world/map/tiled.ts";
import { Rect } from "../../../world/Rect.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType } from "../../../world/WorldType.ts";

const { TileWidth, TileHeight, CarrierRoomWidth, CarrierRoomHeight } = Consts;

/** What hangs in a room, from back to front. */
export enum CarrierRoomLayer {
  Floor = 0,
  Wall = 1,
  Ceil = 2,
  /** Outlines of what is being edited. */
  Debug = 3,
}

/**
 * Floor and Wall share a parent, so only the order in which their nodes are added puts one before
 * the other.
 */
const parents: Record<CarrierRoomLayer, WorldLayerType> = {
  [CarrierRoomLayer.Floor]: WorldLayerType.SceneUI,
  [CarrierRoomLayer.Wall]: WorldLayerType.SceneUI,
  [CarrierRoomLayer.Ceil]: WorldLayerType.TopSFX,
  [CarrierRoomLayer.Debug]: WorldLayerType.Debug,
};

export type CarrierLayers = Record<CarrierRoomLayer, Node>;

/**
 * Each call adds four new nodes to the world, so one call for a world is enough. Floor has to be
 * made before Wall, or the wall's pieces would lie behind the floor's.
 */
export function createCarrierLayers(world: World): CarrierLayers {
  const { Floor, Wall, Ceil, Debug } = CarrierRoomLayer;
  const make = (layer: CarrierRoomLayer) => world.getRoot(parents[layer]).addChild(new Node());
  return { [Floor]: make(Floor), [Wall]: make(Wall), [Ceil]: make(Ceil), [Debug]: make(Debug) };
}

/** The places of the rooms in the order of the map, which is that of `mapPos`. */
export function roomPlaces({ res }: MapInstance): Rect[] {
  // A map without this layer has no rooms and gives an empty list.
  return (findObjectLayer(res.imap, "rooms")?.objects ?? []).map(({ x, y }) => {
    // The corner is moved back to the edge of its tile: were a tile 32 wide, x = 70 would give 64.
    // The size comes from the constants, not from the object.
    const left = Math.floor(x / TileWidth) * TileWidth;
    const top = Math.floor(y / TileHeight) * TileHeight;
    return new Rect(left, top, left + CarrierRoomWidth, top + CarrierRoomHeight);
  });
}
