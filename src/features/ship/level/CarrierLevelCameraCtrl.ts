/*
 * Turns drags, wheel and pinch into a target position and zoom, towards which `tick` moves the
 * world's camera. Input handlers only note what happened, and the next `tick` uses it up. `reset`
 * sets a new target directly, while `push` and `pop` keep a stack of earlier targets so that a
 * visit to a room can be undone.
 */
import type { Rectangle } from "pixi.js";
import { assert } from "../../../common/assert.ts";
import { input } from "../../../engine/Input.ts";
import type { PointerEventName } from "../../../engine/pointerEvents.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { Consts } from "../../../world/Consts.ts";
import type { World } from "../../../world/World.ts";

const FOLLOW_SPEED = 10;
const SCALE_SPEED = 20;
/** For each unit of a wheel. */
const ZOOM_STEP = 0.03;
const PINCH_UNITS = 3;
const ZOOMS: PointerEventName[] = ["wheel", "pinch"];

interface CameraParams {
  rc?: Rectangle;
  x: number;
  y: number;
  zoom: number;
}

/** Lets the player pull the ship about and come nearer, and goes to a room and back. */
export class CarrierLevelCameraCtrl {
  /**
   * The target, not where the camera is now; that is in `world.camera`.
   */
  private x = 0;
  private y = 0;
  private zoom = 1;
  private readonly zoomMin: number;
  /** The one that pulls, and where it was last. */
  private finger?: { touchId: number; x: number; y: number; isDragging: boolean } = undefined;
  /** On the stage, since the last frame. */
  private readonly pulled = { x: 0, y: 0 };
  private zoomEvent = 0;
  private readonly saved: CameraParams[] = [];
  private _enabled = false;

  constructor(private readonly world: World) {
    const { width, height } = world.root;
    // At this zoom the map still fills the stage both ways. A stage of 1000 by 600 over a map of
    // 2000 by 1000 gives max(0.5, 0.6) = 0.6.
    this.zoomMin = Math.max(stage.width / width, stage.height / height);
  }

  get isEnabled(): boolean {
    return this._enabled;
  }

  enable() {
    assert(!this._enabled, "the ship's camera is on already");
    this._enabled = true;
    this.world.root.on("down", this.onDown, this);
    // A finger may leave the ship on its way.
    stage.on("move", this.onMove, this);
    stage.on("up", this.onUp, this);
    for (const type of ZOOMS) stage.on(type, this.onZoom, this);
  }

  disable() {
    assert(this._enabled, "the ship's camera is off already");
    this._enabled = false;
    // The "up" of a finger still down won't be heard any more.
    this.finger = undefined;
    this.world.root.off("down", this.onDown, this);
    stage.off("move", this.onMove, this);
    stage.off("up", this.onUp, this);
    for (const type of ZOOMS) stage.off(type, this.onZoom, this);
  }

  private onDown({ touchId, stageX: x, stageY: y }: Touch) {
    // Two fingers pinch.
    this.finger = input.touchCount > 1 ? undefined : { touchId, x, y, isDragging: false };
  }

  private onMove({ touchId, stageX: x, stageY: y }: Touch) {
    const { finger, pulled } = this;
    if (finger?.touchId !== touchId) return;
    const [dx, dy] = [x - finger.x, y - finger.y];
    // Until the dead zone is left, `finger` keeps the place of the press, so small moves add up.
    // With a zone of 10, moving to 6 and then to 12 pulls by 12 at once.
    finger.isDragging ||= Math.hypot(dx, dy) >= Consts.DragDeadZone;
    if (!finger.isDragging) return;
    Object.assign(finger, { x, y });
    pulled.x += dx;
    pulled.y += dy;
  }

  private onUp({ touchId }: Touch) {
    if (this.finger?.touchId === touchId) this.finger = undefined;
  }

  private onZoom({ type, nearer }: Touch) {
    // Replaces what came earlier in the frame instead of adding to it. A pinch counts by direction
    // only: 3 units of 0.03 change the zoom by 0.09.
    this.zoomEvent = type === "pinch" ? Math.sign(nearer) * PINCH_UNITS : nearer;
  }

  tick(dt: number) {
    if (!this._enabled) return;
    const { world, pulled } = this;
    const { camera } = world;
    const isPulled = pulled.x !== 0 || pulled.y !== 0;
    if (isPulled) {
      // Starts from where the camera is, so a pull also breaks off a journey under way. Stage
      // distances are divided by the zoom: at zoom 2, a pull of 100 moves the camera by 50,
      // against the finger.
      this.x = camera.x - pulled.x / this.zoom;
      this.y = camera.y - pulled.y / this.zoom;
      pulled.x = pulled.y = 0;
    }
    // The lower limit is applied only here; a zoom given to `reset` is taken as it is.
    if (this.zoomEvent) this.zoom = Math.max(this.zoomMin, this.zoom + this.zoomEvent * ZOOM_STEP);
    this.zoomEvent = 0;
    // What is pulled follows at once.
    const [follow, scale] = isPulled
      ? [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]
      : [FOLLOW_SPEED, SCALE_SPEED];
    camera.tick(dt, this.x, this.y, follow, this.zoom, scale);
    world.updateMapAndRoot(dt);
  }

  /** Where to go from here. */
  reset(rc: Rectangle | undefined, x: number, y: number, zoom: number) {
    // Without an area the camera keeps the one it has.
    if (rc) this.world.camera.setArea(rc);
    Object.assign(this, { x, y, zoom });
  }

  push() {
    const { x, y, zoom } = this;
    // Cloned, so that later changes to the camera's own rectangle can't reach the saved one.
    this.saved.push({ rc: this.world.camera.rect?.clone(), x, y, zoom });
  }

  /** Back to where it was at the last `push`. */
  pop() {
    const last = this.saved.pop();
    if (last) this.reset(last.rc, last.x, last.y, last.zoom);
  }
}
