import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { RV } from "../../../common/RV.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { current } from "../../../world/current.ts";
import type { World } from "../../../world/World.ts";
import { SkyComp } from "./SkyComp.ts";

const NEAREST = 1;
const ZOOM_PER_STEP = 0.02;
const PAN_SPEED = 6;

/** The mode of the running world, if that is a sky. */
export const currentSky = (): SkyComp | undefined =>
  current.world?.mode instanceof SkyComp ? current.world.mode : undefined;

const at = { x: 0, y: 0 };

/** What the player's hand does on the map: a tap sends the ship, a drag moves the view, two fingers or the wheel zoom. */
export class MapHand {
  private zoom = GG.Setting.LEVEM_MAP_CAMERA_SCALE;
  /** Where the finger that moves the view was last, and what the view is on its way to. */
  private drag?: { touchId: number; x: number; y: number; viewX: number; viewY: number };

  constructor() {
    stage.on("down", this.press, this);
    stage.on("move", this.move, this);
    stage.on("up", this.letGo, this);
    stage.on("click", this.tap, this);
    stage.on("wheel", this.changeZoom, this);
    stage.on("pinch", this.changeZoom, this);
  }

  end() {
    for (const [type, listen] of [
      ["down", this.press],
      ["move", this.move],
      ["up", this.letGo],
      ["click", this.tap],
      ["wheel", this.changeZoom],
      ["pinch", this.changeZoom],
    ] as const) {
      stage.off(type as string, listen, this);
    }
  }

  /** Presses on screens and buttons are none on the map. */
  private skyUnder({ target }: Touch): World | undefined {
    const map = RV.UI.getMain()?.view?.node<Node>("map");
    return currentSky() && map?.contains(target) ? current.world : undefined;
  }

  private press(touch: Touch) {
    const world = this.skyUnder(touch);
    if (!world || input.touchCount > 1) return this.letGo();
    const { x, y } = world.camera;
    this.drag = { touchId: touch.touchId, x: touch.stageX, y: touch.stageY, viewX: x, viewY: y };
  }

  private move({ touchId, stageX, stageY }: Touch) {
    const { drag } = this;
    const { world } = current;
    if (!world || drag?.touchId !== touchId || input.isTap(touchId)) return;
    const { width, height } = world.level;
    // A drag over the whole screen shows the whole map.
    const { rect } = world.level;
    const { stageWorldWidth, stageWorldHeight } = world.camera;
    const [halfWidth, halfHeight] = [stageWorldWidth / 2, stageWorldHeight / 2];
    const wishX = drag.viewX - ((stageX - drag.x) * width) / stage.width;
    const wishY = drag.viewY - ((stageY - drag.y) * height) / stage.height;
    drag.viewX = clamp(wishX, rect.left + halfWidth, rect.right - halfWidth);
    drag.viewY = clamp(wishY, rect.top + halfHeight, rect.bottom - halfHeight);
    drag.x = stageX;
    drag.y = stageY;
    E.event(BigWorld.Evt.LOCK_CAMERA, this, [false]);
    world.cameraMgr.setNoFocusData(drag.viewX, drag.viewY, PAN_SPEED, this.zoom);
  }

  private letGo() {
    this.drag = undefined;
  }

  private tap(touch: Touch) {
    const world = this.skyUnder(touch);
    if (!world) return;
    currentSky()!
      .signAt(touch.stageX, touch.stageY)
      ?.emit("click" as string, touch);
    const { x, y } = world.camera.getWorldPos(at, touch.stageX, touch.stageY);
    E.event(BigWorld.Evt.UPDATE_SHIP_POS, this, [x, y]);
  }

  /** The map never becomes smaller than the screen. */
  private changeZoom(touch: Touch) {
    const world = this.skyUnder(touch);
    if (!world) return;
    const { width, height } = world.level;
    const farthest = Math.min(NEAREST, Math.max(stage.width / width, stage.height / height));
    this.zoom = clamp(this.zoom + touch.nearer * ZOOM_PER_STEP, farthest, NEAREST);
    world.scale = world.cameraMgr.specialScale = this.zoom;
  }
}
