/*
 * Fills worlds.inst with an object that passes calls on to WorldMgr and to the main hero's
 * navigation. The hero is looked up anew at each call, so a change of world needs no second call
 * here; without a hero the stops do nothing and isUnderWay is false.
 */
import { KinematicSlot, NavigationSlot } from "../actor/slots.ts";
import { current, isInCity } from "../current.ts";
import { PkType } from "../SwitchWorldEvent.ts";
import { WorldMgr } from "./WorldMgr.ts";
import { worlds } from "./worlds.ts";

const hero = () => current.world?.getMainHeroActor();

/** Lets the root screen enter worlds. */
export function offerWorlds() {
  const { inst } = WorldMgr;
  worlds.inst = {
    get isInCity() {
      return isInCity();
    },
    get isUnderWay() {
      return !!hero()?.getComp(NavigationSlot)?.destination.isValid;
    },
    switchToMainCity: () => inst.switchToMainCity(),
    switchToRezirevaroChapter: (...where) => inst.switchToRezirevaroChapter(...where),
    switchToPk: (heroes, opponent, result) => inst.switchToPk(PkType.BigWorld, heroes, opponent, !!result, []),
    stopNavigation: () => hero()?.getComp(NavigationSlot)?.stop(),
    endNavigationOfDash() {
      if (hero()?.getComp(KinematicSlot)?.dashing) hero()!.getComp(NavigationSlot)?.stop();
    },
  };
}
