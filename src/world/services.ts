import type { InstanceBattleDataMgr } from "../modes/chapter/InstanceBattleDataMgr.ts";
import type { Reward } from "../net/answers.ts";
import type { MovingActor } from "./actor/MovingActor.ts";
import type { Triggers } from "./offers.ts";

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
  triggers?: Triggers;
  items?: {
    /** Announces what the player has won. */
    newItemHandler(reward: Reward): void;
  };
  quests?: { onCheckExperComplete(id: number): boolean };
}

export const services: Services = {};
