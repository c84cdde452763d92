import type { World } from "../../world/World.ts";

/** Id of the first battle area around a point that the camera isn't held in. */
export function areaOutsideView(world: World, { x, y }: { x: number; y: number }): number | undefined {
  const areas = [...world.records.areas.values()].sort((a, b) => a.id - b.id);
  const isAround = ({ left, right, top, bottom }: (typeof areas)[number]) =>
    left < x && x < right && top < y && y < bottom;
  return areas.find((area) => isAround(area) && !world.level.fixRect?.contains(x, y))?.id;
}
