import type { MovingActor } from "./actor/MovingActor.ts";

/** Services that stand beside or above the ground. Whoever creates one puts it here. */
export interface Services {
  handCtrl?: {
    /** The hero that the player steers. */
    readonly handlerActor?: MovingActor;
    handCtrlSwitches(open: boolean): void;
  };
  battleData?: {
    /** Binds the units registered for a battle area to the fixed camera rectangle. */
    setFixRectAffectUnit(areaID: number, on: boolean): void;
  };
  story?: { readonly isPlay: boolean };
}

export const services: Services = {};
