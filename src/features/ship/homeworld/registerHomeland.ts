import { modes } from "../../../world/registry.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { CarrierComponent } from "../level/CarrierComponent.ts";
import { HomelandComp } from "./HomelandComp.ts";

/** Lets players walk through their home, and lets others of its worlds be entered once something leads there. */
export function registerHomeland() {
  modes[WorldType.Home] = (world) => new HomelandComp(world);
  modes[WorldType.Carrier] = (world) => new CarrierComponent(world);
}
