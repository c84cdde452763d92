/*
 * Turns a `Thing` into a map object at a pixel position, with its properties as a typed list and
 * its reward boxes as numbered properties.
 */
import type { TiledObject } from "../../src/world/map/tiled.ts";
import { tiledObject } from "../../src/world/map/tiled.ts";
import type { Thing } from "./source.ts";

const TILE = 60;

const typeOf = (value: unknown) => {
  if (typeof value === "number") return Number.isInteger(value) ? "int" : "float";
  return typeof value === "boolean" ? "bool" : "string";
};

/** A thing as map files have it, with its feet at (x, y). */
export function placed(
  { type, properties: own = {}, boxes = [], layer: _, ...rest }: Thing,
  id: number,
  x: number,
  y: number,
): TiledObject {
  // At (600, 900) a first box of [2, -1] becomes `rewardBoxPos1` with "720,840".
  const places = boxes.map(([dx, dy], i) => [`rewardBoxPos${i + 1}`, `${x + dx * TILE},${y + dy * TILE}`]);
  const properties = { ...own, ...Object.fromEntries(places) };
  // Without a width or a line it is a point; a width of 0 counts as none.
  const isPoint = !rest.width && !rest.polyline;
  return tiledObject(id, {
    type,
    x,
    y,
    ...(isPoint && { point: true }),
    ...rest,
    properties: Object.entries(properties).map(([name, value]) => ({ name, type: typeOf(value), value })),
  });
}
