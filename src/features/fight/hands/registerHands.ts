/*
 * Enters the keyboard component's factory in the registry, and reads HandCtrlMgr.inst only for the
 * effect of reading it.
 */
import { ActorComps } from "../../../world/actor/ActorComps.ts";
import { comps } from "../../../world/registry.ts";
import { HandCtrlMgr } from "./HandCtrlMgr.ts";
import { KeyboardCtrlComp } from "./KeyboardCtrlComp.ts";

/** Puts the heroes into the player's hands. */
export function registerHands() {
  comps[ActorComps.KeyboardCtrl] = (actor) => new KeyboardCtrlComp(actor);
  void HandCtrlMgr.inst;
}
