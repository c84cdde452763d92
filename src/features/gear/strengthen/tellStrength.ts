import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";

/** Whatever has changed a hero's strength ends here: dots, the power on all screens, and what floats over the heroes. */
export function tellStrength() {
  RedRefreshMgr.inst.bag();
  void RedRefreshMgr.inst.task();
  HeroMgr.refreshBattlePower();
  HeroMgr.ins.updateHeroFightScore();
}
