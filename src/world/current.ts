import type { SwitchWorldEvent } from "./SwitchWorldEvent.ts";
import type { World } from "./World.ts";
import { WorldType } from "./WorldType.ts";

/** The running world, for whoever only reads it. The world manager alone writes here. */
export const current: {
  /** Nothing while one is left and the next is built. */
  world?: World;
  type: WorldType;
  /** What the running world was made from, or the next one. */
  request?: SwitchWorldEvent;
} = { type: WorldType.None };

/** Where many fight one boss, whose health the server keeps. */
export const isInBossWorld = () => current.type === WorldType.worldBoss || current.type === WorldType.bossLevel;

export const isInCity = () => current.type === WorldType.MainCity || current.type === WorldType.RezirevaroMainCity;

/** Where a tap sends the hero somewhere, since there is nobody to strike. */
export const isForWalks = () => isInCity() || current.type === WorldType.Home;
