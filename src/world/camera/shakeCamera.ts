import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import type { World } from "../World.ts";

/** Shakes the view by a row of the table. An unknown one is told and shakes nothing. */
export function shakeCamera({ camera }: Pick<World, "camera">, id: number) {
  const row = DB.ShockScreenJson.get(id);
  if (row) camera.addShakyCamera(row.maxOffsetX, row.maxOffsetY, row.shaky, row.fateSpeed, row.frequency);
  else tellOnce(`shockScreen ${id} has no row`);
}
