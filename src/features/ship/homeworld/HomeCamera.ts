import { stage } from "../../../engine/Stage.ts";
import { CameraType } from "../../../world/CameraType.ts";
import type { World } from "../../../world/World.ts";

const SPEED = 20;
/** For each unit of a wheel, of which a notch has three. */
const ZOOM_STEP = 0.03;
const FARTHEST = 0.5;
const NEAREST = 1;

/** In the middle if there is no room to move. */
const hold = (value: number, low: number, high: number) =>
  low > high ? (low + high) / 2 : Math.max(low, Math.min(value, high));

/** Lets the player look over his home while its hero rests. */
export class HomeCamera {
  /** How the view was before the whole map was shown. */
  private before?: { type: CameraType; x: number; y: number; zoom: number } = undefined;

  constructor(private readonly world: World) {}

  get isPreviewing(): boolean {
    return this.before !== undefined;
  }

  /** Never beyond the map, where a hand would pull in vain. */
  private lookAt(x: number, y: number, zoom: number) {
    const { cameraMgr, level } = this.world;
    const { left, right, top, bottom } = level.rect;
    const [halfWidth, halfHeight] = [stage.width / zoom / 2, stage.height / zoom / 2];
    const heldX = hold(x, left + halfWidth, right - halfWidth);
    const heldY = hold(y, top + halfHeight, bottom - halfHeight);
    cameraMgr.setNoFocusData(heldX, heldY, SPEED, zoom);
    cameraMgr.camera.cameraType = CameraType.NoFocus;
  }

  /** From far away. */
  overlook(x: number, y: number) {
    this.lookAt(x, y, FARTHEST);
  }

  follow() {
    this.world.camera.cameraType = CameraType.HeroFocus;
  }

  /** The map goes with the finger. */
  drag(dx: number, dy: number) {
    const { targetX, targetY, specialScale } = this.world.cameraMgr;
    const { scale } = this.world.camera;
    if (!this.isPreviewing) this.lookAt(targetX - dx / scale, targetY - dy / scale, specialScale);
  }

  zoom(delta: number) {
    const { targetX, targetY, specialScale } = this.world.cameraMgr;
    if (!this.isPreviewing) this.lookAt(targetX, targetY, hold(specialScale + delta * ZOOM_STEP, FARTHEST, NEAREST));
  }

  beginPreview() {
    if (this.before) return;
    const { camera, cameraMgr, root } = this.world;
    const { targetX: x, targetY: y, specialScale: zoom } = cameraMgr;
    this.before = { type: camera.cameraType, x, y, zoom };
    this.lookAt(root.width / 2, root.height / 2, Math.max(stage.width / root.width, stage.height / root.height));
  }

  endPreview() {
    const { before } = this;
    if (!before) return;
    this.before = undefined;
    if (before.type === CameraType.NoFocus) this.lookAt(before.x, before.y, before.zoom);
    else this.world.camera.cameraType = before.type;
  }
}
