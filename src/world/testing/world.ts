/*
 * Opens a complete World on a drawn map for tests and makes it the current one. openWorld sets up
 * the stage, builds the level and registers the world; leaveWorld destroys it and clears what code
 * reads from current.
 */
import { gamesetting } from "../../../data/settings/gamesetting.ts";
import { GG } from "../../common/GameGlobal.ts";
import { RV } from "../../common/RV.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { current } from "../current.ts";
import { Level } from "../level/Level.ts";
import type { TiledObject } from "../map/tiled.ts";
import { World } from "../World.ts";
import { WorldType } from "../WorldType.ts";
import { mapOf, objectLayer, worldOf } from "./ground.ts";

/** The stage as worlds need it, without any screen. */
export function openStage() {
  const map = stage.addChild(new Node());
  // Finds the one node that is asked for as "map"; any other name gives undefined.
  const view = { node: (name: string) => (name === "map" ? map : undefined) };
  RV.UI = {
    getMain: () => ({ view }),
    get: () => undefined,
    getClassByName: () => undefined,
    close() {},
    closeAll() {},
  } as never;
  GG.Setting = gamesetting;
}

export const levelOf = (plan: string, ...objects: Partial<TiledObject>[]) =>
  new Level(worldOf(mapOf(plan, objectLayer("objects", objects))));

/** A world of one drawn map, which becomes the present one. All of it is near the view. */
export function openWorld(plan: string, ...objects: Partial<TiledObject>[]): World {
  // Goes first because it replaces GG.Setting, and worldOf, called through levelOf, then writes
  // its movement costs into that object.
  openStage();
  const world = new World(levelOf(plan, ...objects));
  const { x, y, right, bottom } = world.level.rect;
  world.preloadRect.set(x, y, right, bottom);
  Object.assign(current, { world, type: WorldType.RezirevaroMainCity });
  return world;
}

/**
 * Does no harm when no world is open. The request is cleared too, though openWorld sets none.
 */
export function leaveWorld() {
  current.world?.destroy();
  Object.assign(current, { world: undefined, type: WorldType.None, request: undefined });
}
