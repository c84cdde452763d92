import type { InstanceBattleDataMgr } from "../modes/chapter/InstanceBattleDataMgr.ts";
import type { MovingActor } from "./actor/MovingActor.ts";

/** Services that stand beside or above the ground. Whoever creates one puts it here. */
export interface Services {
  handCtrl?: {
    /** The hero that the player steers. */
    readonly handlerActor?: MovingActor;
    handCtrlSwitches(open: boolean): void;
  };
  /** What a run through a chapter keeps from map to map. */
  battleData?: InstanceBattleDataMgr;
  story?: { readonly isPlay: boolean };
}

export const services: Services = {};
