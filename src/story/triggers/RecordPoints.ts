import { ServerStorageKey } from "../../common/LocalStorageKey.ts";
import type { InstanceBattleComp } from "../../modes/chapter/InstanceBattleComp.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { RecordPointArea } from "../../world/map/records.ts";
import { Rect } from "../../world/Rect.ts";
import { storedList } from "./storedList.ts";

export interface RecordPointInfo {
  readonly area: RecordPointArea;
  /** Row of its map in the stage. */
  readonly insId: number;
  /** Its id within the map. */
  readonly areaId: number;
  readonly rect: Rect;
}

/** Places of a stage that the player has not reached yet, by their global ids. The server remembers the others. */
export function initRecordPointArea({ world, instanceCFG }: InstanceBattleComp): Map<number, RecordPointInfo> {
  const reached = storedList(ServerStorageKey.RecordPointSaveId);
  const infos = new Map<number, RecordPointInfo>();
  for (const area of world.records.recordPointAreas.values()) {
    const { id, mapIndex, left, top, right, bottom } = area;
    const insId = (world.level.mapOfIndex(mapIndex)?.instanceCFG ?? instanceCFG).id;
    const areaId = id ^ (mapIndex << 16);
    if (reached.includes(`${insId}_${areaId}`)) continue;
    infos.set(id, { area, insId, areaId, rect: new Rect(left, top, right, bottom) });
  }
  return infos;
}

/** Tells the server of every place that the hero has come to. */
export function isInRecordPointArea(infos: Map<number, RecordPointInfo>, hero: { x: number; y: number }) {
  for (const [id, { area, insId, areaId, rect }] of infos) {
    if (!rect.contain(hero.x, hero.y)) continue;
    infos.delete(id);
    NetMgr.inst.rpc.player
      .saveInfo(`${insId}_${areaId}_${area.dec}`)
      .catch((reason) => console.error(`Record point ${insId}_${areaId} is not saved:`, reason));
  }
}
