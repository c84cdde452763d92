/*
 * Steers the picture of the cabin by a target place and zoom, which pointer input changes at once.
 * Every update lets the camera run after that target, then lays its place, scale and angle on the
 * root node.
 */
import { Rectangle } from "pixi.js";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { Camera } from "../../world/camera/Camera.ts";

const FOLLOW = 10;
const SCALE = 20;
const kZoomSpeed = 0.03;
const kZoomMin = 1;
const kZoomMax = 2;

/** Shows a part of the cabin's surroundings. */
export class HomeCameraCtrl {
  /** Where it wants to look. */
  x = 0;
  y = 0;
  zoom = kZoomMin;
  private readonly camera = new Camera(0, 30, 30, 0.5, 5);

  constructor(private readonly root: Node) {
    // The size is read once, so the root must have its size before this is made.
    this.camera.setArea(new Rectangle(0, 0, root.width, root.height));
  }

  /** The picture follows the pointer. */
  move(dx: number, dy: number) {
    // At scale 2 a pointer step of 10 moves the target by 5, so the picture keeps pace with the
    // pointer.
    this.x -= dx / this.camera.scale;
    this.y -= dy / this.camera.scale;
  }
  zoomBy(delta: number) {
    this.zoom = Math.min(kZoomMax, Math.max(kZoomMin, this.zoom + delta * kZoomSpeed));
  }

  update(dt: number) {
    const { camera, root } = this;
    camera.tick(dt, this.x, this.y, FOLLOW, this.zoom, SCALE);
    // The pivot is the point of the root that lands on its position, here the middle of the stage.
    root.pivot.set(camera.x, camera.y);
    root.pos(stage.width / 2, stage.height / 2);
    root.scale.set(camera.scale);
    root.angle = camera.angle;
  }
}
