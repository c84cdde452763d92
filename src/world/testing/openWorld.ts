import { GG } from "../../common/GameGlobal.ts";
import { RV } from "../../common/RV.ts";
import { Level } from "../level/Level.ts";
import { World } from "../World.ts";
import { mapOf, worldOf } from "./ground.ts";

/** A world on a drawn map, in a game without screens. All of it is near the view. */
export function openWorld(plan: string): World {
  Object.assign(RV, { UI: { getMain: () => undefined, getClassByName: () => undefined } });
  const level = new Level(worldOf(mapOf(plan)));
  Object.assign(GG.Setting, { CAMERA_DEFAULT_SCALE: 1, PUSH_SPEED: 300 });
  const world = new World(level);
  const { x, y, right, bottom } = level.rect;
  world.preloadRect.set(x, y, right, bottom);
  return world;
}
