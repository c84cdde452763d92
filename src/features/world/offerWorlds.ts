/*
 * Connects the root screen to the worlds by filling `worlds.inst` with functions that pass its
 * requests on to `WorldMgr` and the main hero.
 */
import { KinematicSlot, NavigationSlot } from "../../world/actor/slots.ts";
import { current, isInCity } from "../../world/current.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { PkType } from "../../world/SwitchWorldEvent.ts";
import { worlds } from "../main/worlds.ts";

/**
 * Looked up at each call, since the world and its hero change. Without them, the stop functions do
 * nothing.
 */
const hero = () => current.world?.getMainHeroActor();

/** Lets the root screen enter worlds. */
export function offerWorlds() {
  const { inst } = WorldMgr;
  worlds.inst = {
    get isInCity() {
      return isInCity();
    },
    switchToMainCity: () => inst.switchToMainCity(),
    switchToRezirevaroChapter: (...where) => inst.switchToRezirevaroChapter(...where),
    // An omitted `result` is passed on as false.
    switchToPk: (heroes, opponent, result) => inst.switchToPk(PkType.BigWorld, heroes, opponent, !!result, []),
    stopNavigation: () => hero()?.getComp(NavigationSlot)?.stop(),
    endNavigationOfDash() {
      // Leaves a hero alone who is walking without a dash.
      if (hero()?.getComp(KinematicSlot)?.dashing) hero()!.getComp(NavigationSlot)?.stop();
    },
  };
}
