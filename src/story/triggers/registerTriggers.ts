/*
 * Makes the one TriggerPlayMgr available to the world; the bare imports are needed because loading
 * those modules registers their actions.
 */
import { worldServices } from "../../world/services.ts";
import { TriggerPlayMgr } from "./TriggerPlayMgr.ts";
import "./actions/altars.ts";
import "./actions/flow.ts";
import "./actions/ground.ts";
import "./actions/monsters.ts";
import "./actions/scenery.ts";
import "./actions/screens.ts";
import "./actions/scripted.ts";

/** Lets stages have triggers. */
export function registerTriggers() {
  worldServices.triggers = TriggerPlayMgr.inst;
}
