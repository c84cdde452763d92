import { modes } from "../../../world/registry.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { HomelandComp } from "./HomelandComp.ts";

/** Lets players walk through their home. */
export function registerHomeland() {
  modes[WorldType.Home] = (world) => new HomelandComp(world);
}
