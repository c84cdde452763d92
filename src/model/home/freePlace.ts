import { DBC } from "../../config/DBC.ts";
import type { HomeComp } from "./HomeComp.ts";
import type { CabinType } from "./homeTypes.ts";
import type { position } from "./layoutRecords.ts";

/** Width and height of a tile of the ship's grid, in pixels. */
const TILE = 60;

/** In tiles. */
function cabinSize(type: CabinType): { width: number; height: number } {
  const map = DBC.map.get(DBC.homeCabin.get(type)?.cabinmapId ?? 0);
  return { width: map?.tileNumX || 1, height: map?.tileNumY || 1 };
}

/** Where a new cabin goes: the first free place of the ship's grid from the left, then upwards. */
export function findFreePlace(home: HomeComp, type: CabinType): position {
  const { width, height } = cabinSize(type);
  const columns = Math.max(1, Math.floor((home.getBridgeLevelCfg()?.editWidth ?? 0) / TILE / width));
  const isFree = (x: number, y: number) =>
    Object.values(home.cabins).every((cabin) => {
      const size = cabinSize(cabin.type);
      const { x: left, y: bottom } = cabin.position;
      return x >= left + size.width || left >= x + width || y >= bottom + size.height || bottom >= y + height;
    });
  for (let n = 0; ; n++) {
    const place = { x: (n % columns) * width, y: Math.floor(n / columns) * height, z: 0 };
    if (isFree(place.x, place.y)) return place;
  }
}
