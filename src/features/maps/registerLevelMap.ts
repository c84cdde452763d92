/*
 * Enters makers for two types of world in the shared `modes` table, so that looking up either type
 * there yields its component.
 */
import { modes } from "../../world/registry.ts";
import { WorldType } from "../../world/WorldType.ts";
import { SecretWorldComp } from "./secretworlds/SecretWorldComp.ts";
import { LevelMapComp } from "./sky/LevelMapComp.ts";

/** Lets players sail. */
export function registerLevelMap() {
  modes[WorldType.LevelMap] = (world, request) => new LevelMapComp(world, request);
  modes[WorldType.SecretWorld] = (world, request) => new SecretWorldComp(world, request);
}
