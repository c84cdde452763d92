import { DB } from "../../config/DB.ts";
import type { World } from "../../world/World.ts";

const missing = new Set<number>();

/** Shakes the view by a row of the table. */
export function shakeCamera({ camera }: World, id: number) {
  const row = DB.ShockScreenJson.get(id);
  if (row) camera.addShakyCamera(row.maxOffsetX, row.maxOffsetY, row.shaky, row.fateSpeed, row.frequency);
  else if (!missing.has(id)) {
    missing.add(id);
    console.error(`shockScreen ${id} has no row`);
  }
}
