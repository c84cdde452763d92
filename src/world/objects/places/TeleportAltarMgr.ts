/*
 * Builds a world's teleport altars with their saved states and carries out the journey between two
 * of them. An altar enters its visitor as portActor, the start and the goal are recorded one after
 * the other, and beginTeleport moves him and forgets both. Changes of state go to the server under
 * a key made of chapter, difficulty and number.
 */
import { E } from "../../../common/E.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { TeleportAltarState } from "../../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { Actor } from "../../actor/Actor.ts";
import type { MapPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { MapObjects } from "../MapObjects.ts";
import { stageOf } from "../stage.ts";
import { TeleportAltar } from "./TeleportAltar.ts";

/** The teleport altars of a world, and the journey that the player is choosing. */
export class TeleportAltarMgr extends MapObjects<TeleportAltar> {
  /** The hero who travels. */
  portActor?: Actor = undefined;
  /** From where, and to where. */
  private records: TeleportAltar[] = [];

  constructor(private readonly world: World) {
    // The function uses this, so MapObjects must not call it before its own constructor has
    // returned.
    super(() =>
      world.records.teleportAltarPoints.map((point, i) => {
        const saved = clientPlayer()?.storyInstance.teleportAltarIDs[this.keyOf(i + 1)];
        const altar = new TeleportAltar(world, this, i + 1, point, saved ?? TeleportAltarState.UnActive);
        E.eventParam(SmallMap.Evt.GET_PORT_DATA, this, altar);
        return altar;
      }),
    );
  }

  get teleportAltars(): readonly TeleportAltar[] {
    return this.all;
  }

  /** Under which the server keeps an altar's state. */
  private keyOf(uid: number): number {
    const { chapterID = 0, difficulty = 0 } = stageOf(this.world)?.levelDirector ?? {};
    // Chapter 3, difficulty 0 and altar 1 give 3000 + 100 + 1 = 3101. The number follows the order
    // of the points, so another order would give altars each other's saved states.
    return chapterID * 1000 + (difficulty + 1) * 100 + uid;
  }

  save({ uid, state }: TeleportAltar) {
    // Nobody waits for the answer. If saving fails, the altar stays awake in this world and the
    // error is logged.
    const saved = NetMgr.inst.rpc.storyInstance.saveteleportAltarState(this.keyOf(uid), state);
    saved.catch((reason) => console.error("A teleport altar forgets that it is awake:", reason));
  }

  getTeleportAltarByPoint(point: MapPoint): TeleportAltar | undefined {
    return this.all.find((altar) => altar.teleportPoint === point);
  }

  // ---- the journey

  getRecordTeleportAltars(): readonly TeleportAltar[] {
    return this.records;
  }
  setRecordTeleportAltar(altar: TeleportAltar) {
    this.records.push(altar);
  }
  removeRecordByIndex(index: number) {
    this.records.splice(index, 1);
  }
  clearRecordPortAltars() {
    // A new array, so a list handed out before keeps its entries, whereas adding and removing
    // change it in place.
    this.records = [];
  }
  clear() {
    this.clearRecordPortAltars();
    this.portActor = undefined;
  }

  beginTeleport() {
    const [from, to, more] = this.records;
    // Goes on with exactly two records. With fewer or more nothing happens, and they are kept.
    if (!from || !to || more) return;
    this.portActor?.setPositionForce(to.teleportPoint.x, to.teleportPoint.y);
    // Both share one button, which the other one asks for in the next frame.
    from.leave();
    // Comes last, because it also forgets the portActor who has just been moved.
    this.clear();
  }
}
