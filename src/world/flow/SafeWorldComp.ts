import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { CameraType } from "../CameraType.ts";
import type { Mode } from "../Mode.ts";
import { modes } from "../registry.ts";
import type { World } from "../World.ts";
import { WorldType } from "../WorldType.ts";

/** Seconds after which the camera comes nearer. */
const ARRIVAL = 1;

/** A world without fights: the player's hero walks about and talks. */
export class SafeWorldComp implements Mode {
  constructor(private readonly world: World) {}

  begin() {
    const [port] = this.world.records.ports;
    this.world.camera.cameraType = CameraType.NoFocus;
    this.world.cameraMgr.setNoFocusData(port?.x ?? 1500, (port?.y ?? 700) - 180, 1, 0.7);
    E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this, [false]);
  }

  update() {
    const { world } = this;
    if (world.time >= ARRIVAL && world.time < ARRIVAL + 1 / 30) world.scale = GG.Setting.CAMERA_MAINCITY_FINAL_SCALE;
  }
}

for (const type of [WorldType.MainCity, WorldType.Guild, WorldType.RezirevaroMainCity]) {
  modes[type] ??= (world) => new SafeWorldComp(world);
}
