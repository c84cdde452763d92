/*
 * Fills the shared modes table with a factory for each of five world types. Nothing is built here:
 * a factory makes its fight only when it is called with a world and a request. The bare import of
 * the scripts runs their modules for their effects, such as registering themselves. Calling
 * registerModes again merely replaces the factories.
 */
import { modes } from "../world/registry.ts";
import { WorldType } from "../world/WorldType.ts";
import { StoryBossFight } from "./bosses/StoryBossFight.ts";
import { WorldBossFight } from "./bosses/WorldBossFight.ts";
import { InstanceBattleComp } from "./chapter/InstanceBattleComp.ts";
import { PkBattleComp } from "./duel/PkBattleComp.ts";
import { TrainingBattleComp } from "./training/TrainingBattleComp.ts";
import "./scripts/index.ts";

/** Lets the worlds know what they can be for. */
export function registerModes() {
  // Both types get the same kind of fight.
  for (const type of [WorldType.Rezirevaro, WorldType.RezirevaroMainCity]) {
    modes[type] = (world, request) => new InstanceBattleComp(world, request);
  }
  modes[WorldType.worldBoss] = (world, request) => new WorldBossFight(world, request);
  modes[WorldType.bossLevel] = (world, request) => new StoryBossFight(world, request);
  modes[WorldType.PK] = (world, request) => new PkBattleComp(world, request);
  modes[WorldType.Training] = (world, request) => new TrainingBattleComp(world, request);
}
