import type { Row } from "../../config/rows.ts";
import type { InstanceBattleComp } from "../../modes/chapter/InstanceBattleComp.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import type { World } from "../../world/World.ts";

export interface TriggerInitData {
  /** Place of the map in its level. */
  mapIndex: number;
  chapterId: number;
  /** Row of the map in the stage. */
  mapId: number;
  /** In ms. */
  endTime: number;
}

/**
 * What a trigger does. Each column of the trigger table that isn't a condition has a class of its own: `savePoint` is
 * done by `TriggerSavePoint`. Ids in these columns count within the trigger's map.
 */
export class TriggerEventBase {
  constructor(
    readonly triggerCfg: Row<"trigger">,
    readonly initData: Readonly<TriggerInitData>,
    protected readonly mode: InstanceBattleComp,
  ) {}

  protected get world(): World {
    return this.mode.world;
  }

  protected globalID(localID: number): number {
    return makeGlobalID(this.initData.mapIndex, localID);
  }

  /** The stage begins. */
  init() {}
  /** The trigger fires. Nobody waits for what takes longer. */
  onHandler(): void | Promise<void> {}
}
