import type { TiledObject } from "../map/tiled.ts";
import { getProperty } from "../map/tiled.ts";

/** An object of a map's object layers. Its place counts from the map's corner. */
export interface MapMark extends TiledObject {
  mapIndex: number;
}

export const makeMapObject = (mapIndex: number, obj: TiledObject): MapMark => ({ ...obj, mapIndex });

/** Id of a map's object, area or spawner within the whole level. */
export const makeGlobalID = (mapIndex: number, localID: number) => (mapIndex << 16) | localID;

// The first property of a name counts; one that is missing reads as "", 0 or false.

export const propertyText = ({ properties }: TiledObject, name: string) => getProperty(properties, name);

export const propertyNumber = (obj: TiledObject, name: string) => Number(propertyText(obj, name));

/** Any value counts as set but false, 0 and the empty text. */
export const propertyFlag = ({ properties }: TiledObject, name: string) =>
  Boolean(properties?.find((property) => property.name === name)?.value);

/** Only true itself and the text "true" count as set. */
export const propertyIsTrue = (obj: TiledObject, name: string) => propertyText(obj, name) === "true";
