/*
 * Puts factories for two world types into the shared `modes` table; a mode is built only when its
 * factory is called.
 */
import { modes } from "../../world/registry.ts";
import { WorldType } from "../../world/WorldType.ts";
import { SecretWorldComp } from "../bigworld/SecretWorldComp.ts";
import { LevelMapComp } from "./LevelMapComp.ts";

/** Lets players sail. */
export function registerLevelMap() {
  modes[WorldType.LevelMap] = (world, request) => new LevelMapComp(world, request);
  modes[WorldType.SecretWorld] = (world, request) => new SecretWorldComp(world, request);
}
