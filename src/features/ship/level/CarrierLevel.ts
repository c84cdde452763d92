/*
 * Keeps the list of built rooms, ticks them, and swaps one of them for an editable copy while it
 * is furnished. A room is rebuilt by removing it and creating it again. Furnishing runs in order:
 * `selectRoom` notes a slot, `beginEditSelection` takes that room out of the list, and
 * `endEditSelection` puts a new one with the edited furniture back.
 */
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { firstCabinKeys } from "../../../model/home/homeTypes.ts";
import type { Rect } from "../../../world/Rect.ts";
import type { World } from "../../../world/World.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import type { CarrierRoomData } from "../records.ts";
import { CarrierRoom } from "./CarrierRoom.ts";
import { EditableRoom } from "./EditableRoom.ts";
import type { CarrierLayers } from "./shipPlan.ts";

/** At which the bridge is seen first. */
const FIRST_ZOOM = 0.8;

/** All rooms of the ship, of which one may be furnished. */
export class CarrierLevel {
  readonly rooms: CarrierRoom[] = [];
  editing?: EditableRoom = undefined;
  private _selectRoomSlotID = 0;

  constructor(
    private readonly world: World,
    private readonly places: readonly Rect[],
    private readonly layers: CarrierLayers,
  ) {
    this.initRooms(CarrierMgr.inst.getRoomInfoArr());
  }

  private initRooms(list: readonly CarrierRoomData[]) {
    for (const roomData of list) {
      const room = this.createRoom(roomData);
      if (room && roomData.dataIndex === firstCabinKeys.bridge)
        E.event(Carrier.Evt.FOCUS_ROOM, this, [roomData, room.rect, FIRST_ZOOM]);
    }
  }

  /** Nothing for a room that the map has no place for. */
  createRoom(roomData: CarrierRoomData): CarrierRoom | undefined {
    // `mapPos` counts from 0 and slots from 1, so the room at `mapPos` 4 has slot 5.
    const place = this.places[roomData.mapPos];
    if (!place) return undefined;
    const room = new CarrierRoom(roomData.mapPos + 1, place);
    room.createViews(this.world, this.layers, roomData, []);
    this.rooms.push(room);
    return room;
  }

  /**
   * The new room goes to the end of the list, so nothing may rely on the order of `rooms`.
   */
  refreshRoom(roomData: CarrierRoomData) {
    this.removeRoom(roomData.mapPos + 1);
    this.createRoom(roomData);
  }

  getRoomBySlot(slotID: number): CarrierRoom | undefined {
    return this.rooms.find((room) => room.slotID === slotID);
  }

  removeRoom(slotID: number): CarrierRoom | undefined {
    const room = this.getRoomBySlot(slotID);
    if (!room) return undefined;
    // Once out of the list the room is no longer ticked or found by its slot. Its `decos` survive
    // `destroyViews`, and `EditableRoom` reads them from the room returned here.
    this.rooms.splice(this.rooms.indexOf(room), 1);
    room.destroyViews();
    return room;
  }

  tick(dt: number) {
    this.editing?.tick();
    for (const room of this.rooms) room.tick(dt);
  }

  // ---- furnishing

  get selectRoomSlotID(): number {
    return this._selectRoomSlotID;
  }

  /** The room at this point of the ship. */
  selectRoom(x: number, y: number) {
    // A point outside all rooms leaves the selection as it was. The starting value 0 matches no
    // room, as slots begin at 1.
    this._selectRoomSlotID = this.rooms.find(({ rect }) => rect.contain(x, y))?.slotID ?? this._selectRoomSlotID;
  }

  beginEditSelection() {
    // A second call while a room is furnished would lose the first one's changes.
    if (this.editing) return;
    const room = this.removeRoom(this._selectRoomSlotID);
    if (room) this.editing = new EditableRoom(room, this.layers);
  }

  /** The room keeps its furniture until it is built anew. */
  endEditSelection() {
    const { editing } = this;
    if (!editing) return;
    this.editing = undefined;
    // Safe to do before `buildDecos`, because positions and order live in the pieces and not in
    // their pictures.
    editing.destroyViews();
    const room = new CarrierRoom(editing.slotID, editing.rect);
    room.createViews(this.world, this.layers, undefined, editing.buildDecos());
    this.rooms.push(room);
  }
}
