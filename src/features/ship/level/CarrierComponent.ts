/*
 * Runs the cut-open ship as a world mode, joining the camera, the drawn hull and the rooms. Rooms
 * and panels never touch the camera themselves: they send events, which are turned here into
 * camera moves or room rebuilds. Each frame ticks the rooms through `update` and the camera
 * through `updateCamera`, and `destroy` ends the listening and switches the camera off.
 */
import { Listening } from "../../../common/Listening.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { stage } from "../../../engine/Stage.ts";
import { liftCover } from "../../../world/flow/covers.ts";
import type { Mode } from "../../../world/Mode.ts";
import type { Rect } from "../../../world/Rect.ts";
import type { World } from "../../../world/World.ts";
import type { CarrierRoomData } from "../records.ts";
import { createCarrierBG } from "./background.ts";
import { CarrierLevel } from "./CarrierLevel.ts";
import { CarrierLevelCameraCtrl } from "./CarrierLevelCameraCtrl.ts";
import { createCarrierLayers, roomPlaces } from "./shipPlan.ts";

/** Seen around a room that fills the view. */
const BORDER = 60;

/** The home ship cut open, with all its rooms. The player pulls it about, and a tap brings him to a room. */
export class CarrierComponent implements Mode {
  readonly carrierCtrl: CarrierLevel;
  readonly cameraCtrl: CarrierLevelCameraCtrl;
  private readonly listening = new Listening<CarrierComponent>(this);

  constructor(world: World) {
    // Rooms take their presses themselves.
    if (world.clickLayer) world.clickLayer.mouseEnabled = false;
    this.cameraCtrl = new CarrierLevelCameraCtrl(world);
    this.cameraCtrl.enable();
    createCarrierBG(world);
    // The first rooms call the camera already.
    this.listening
      .on(Carrier.Evt.FOCUS_ROOM, (_: CarrierRoomData, rect: Rect, zoom?: number) => this.focus(rect, zoom))
      .on(Carrier.Evt.FOCUS_ROOM_BY_SLOT, (slotID: number, zoom?: number) => {
        // Looked up when the event comes; a slot without a room moves nothing.
        const room = this.carrierCtrl.getRoomBySlot(slotID);
        if (room) this.focus(room.rect, zoom);
      })
      .on(Carrier.Evt.ROOM_CLOSEUI, () => this.cameraCtrl.pop())
      .on(Carrier.Evt.DORMITORY_HANDLE_REFRESH, (room: CarrierRoomData) => this.carrierCtrl.refreshRoom(room));
    this.carrierCtrl = new CarrierLevel(
      world,
      roomPlaces(world.level.getFirstMapInstance()),
      createCarrierLayers(world),
    );
  }

  begin() {
    liftCover();
  }

  private focus({ centerX, centerY, width, height }: Rect, zoom?: number) {
    // The smaller ratio lets the whole room fit with its border. On a stage of 1000 by 500, a room
    // of 380 by 130 gives min(1000 / 500, 500 / 250) = 2.
    const whole = Math.min(stage.width / (width + 2 * BORDER), stage.height / (height + 2 * BORDER));
    // The old view must be saved before `reset` overwrites it, or `ROOM_CLOSEUI` would have
    // nothing to go back to.
    this.cameraCtrl.push();
    this.cameraCtrl.reset(undefined, centerX, centerY, zoom ?? whole);
  }

  update(dt: number) {
    this.carrierCtrl.tick(dt);
  }

  updateCamera(dt: number): boolean {
    this.cameraCtrl.tick(dt);
    return true;
  }

  destroy() {
    this.listening.end();
    this.cameraCtrl.disable();
  }
}
