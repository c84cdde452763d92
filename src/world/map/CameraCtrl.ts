/*
 * Keeps a point on the map that the screen looks at, and tells the bus which map corner is then at
 * the top left. Events set the map data, focus, lock, anchor, moves and zooms; `onUpdate` carries
 * them on frame by frame. Following, moving and zooming all end in `setPosition`, which needs map
 * data and an anchor before it does anything. Moves and zooms announce their end on the bus, also
 * when they are broken off.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { clock } from "../../engine/Clock.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import type { XY } from "../level/Ground.ts";

/** Sizes in pixels. */
interface MapInfo {
  mapWidth: number;
  mapHeight: number;
  screenWidth: number;
  screenHeight: number;
  scale: number;
}

/** Changes at once instead of over time. */
const AT_ONCE = -1;

/**
 * Keeps a value between 0 and `most`: 900 with a most of 800 gives 800. A map smaller than the
 * screen makes `most` negative, and the result is then 0.
 */
const hold = (value: number, most: number) => Math.max(0, Math.min(value, Math.max(0, most)));

/** A camera for whoever draws a map and speaks over the bus: it follows a unit, moves and zooms by events alone. */
export class CameraCtrl extends BaseUiCtrl {
  private lock = false;
  private focus?: number = undefined;
  private mapInfo?: MapInfo = undefined;
  private anchor?: XY = undefined;
  /** The camera's point as it was set last, in map pixels. */
  private readonly last: XY = { x: 0, y: 0 };
  /**
   * `offset` leads from the target back to the start, so steps subtract it. Times are in
   * milliseconds.
   */
  private move?: { target: XY; offset: XY; start: number; time: number } = undefined;
  private zoom?: { from: number; to: number; target: XY; start: number; time: number } = undefined;

  /**
   * Kept as a list so that `clear` can take off the very same functions that the constructor put
   * on. The methods get their `this` from the bus, the arrows bring their own.
   */
  private readonly listeners: [Evt, (...args: any[]) => unknown][] = [
    [Evt.CAMERA_UPDATE, this.onUpdate],
    [Evt.CAMERA_SYNC_MAP_DATA, this.onMapInfo],
    [Evt.CAMERA_SET_FOCUS, this.onFocus],
    [Evt.CAMERA_GET_FOCUS, () => this.focus],
    [Evt.CAMERA_GET_LOCK, () => this.lock],
    [Evt.CAMERA_SET_LOCK, this.onLock],
    [Evt.CAMERA_GET_ANCHOR, () => [this.anchor?.x, this.anchor?.y]],
    [Evt.CAMERA_SET_ANCHOR, this.setAnchor],
    [Evt.CAMERA_SHOCK_SCREEN, () => {}],
    [Evt.CAMERA_EXIT, this.onExit],
    [Evt.CAMERA_ZOOM, this.onZoom],
    [Evt.CAMERA_MOVE, this.onMove],
    [Evt.CAMERA_STOP, this.onStop],
  ];

  constructor() {
    super();
    for (const [name, listener] of this.listeners) E.on(name, this, listener);
  }

  override clean() {
    // Without an anchor `setPosition` does nothing, until map data, a zoom or CAMERA_SET_ANCHOR
    // brings a new one.
    this.anchor = undefined;
    super.clean();
  }

  override clear() {
    // Comes before the listeners are taken off, so that a running move or zoom still announces its
    // end.
    this.onStop();
    for (const [name, listener] of this.listeners) E.off(name, this, listener);
    super.clear();
  }

  private get mapScale(): number | undefined {
    return E.get(Evt.MAP_GET_SCALE, this);
  }

  // ---- place

  private setPosition(x: number, y: number) {
    const { mapInfo, anchor } = this;
    if (!mapInfo || !anchor) return;
    const { mapWidth, mapHeight, screenWidth, screenHeight, scale } = mapInfo;
    // The point is kept as asked for, and only the corner below is held within the map. With x
    // 1000, screen 800, anchor 0.5 and scale 2 the corner is 1000 - 200 = 800; on a map 1100 wide
    // it is held at 1100 - 400 = 700.
    this.last.x = x;
    this.last.y = y;
    const left = hold(x - (screenWidth * anchor.x) / scale, mapWidth - screenWidth / scale);
    const top = hold(y - (screenHeight * anchor.y) / scale, mapHeight - screenHeight / scale);
    E.eventParam(Evt.CAMERA_CHANGE_POSITION, this, left, top);
  }

  private setAnchor(x?: number, y?: number) {
    // 0 counts as not given, so an anchor at the very edge can't be set this way.
    this.anchor = { x: x || GG.Setting.Camera_Anchor_X, y: y || GG.Setting.Camera_Anchor_Y };
  }

  private onMapInfo(info?: MapInfo) {
    if (!info) return;
    this.mapInfo = info;
    if (!this.anchor) this.setAnchor();
  }

  private onUpdate() {
    // A focus goes before a move. The move gets no steps meanwhile, but its time runs on, so it
    // may finish at once when the focus is gone.
    if (this.focus !== undefined && !this.lock) this.follow(this.focus);
    else this.updateMove();
    // Last, since a zoom places the camera again from the point that was just reached.
    this.updateZoom();
  }

  // ---- following

  private onFocus(id: number | undefined, move = true) {
    // A lock keeps the focus as it is; only `onLock` and `onExit` can still clear it.
    if (this.lock) return;
    this.focus = id;
    // With `move` the camera glides to the unit through `follow`; without it, it jumps there now.
    const unit = !move && id !== undefined ? this.unit(id) : undefined;
    if (unit) this.setPosition(unit.mapX, unit.mapY);
  }

  private onLock(lock: boolean, clearFocus?: boolean) {
    this.lock = lock;
    if (clearFocus) this.focus = undefined;
  }

  private unit(id: number) {
    return E.get(Evt.MAP_GET_UNIT, this, [id]);
  }

  private follow(id: number) {
    const unit = this.unit(id);
    if (!unit) return;
    // Speed is in map pixels a second: 600 at a delta of 16 gives 9.6 for this frame.
    const step = (GG.Setting.CAMERA_FOLLOW_SPEED * clock.delta) / 1000;
    const [dx, dy] = [unit.mapX - this.last.x, unit.mapY - this.last.y];
    const distance = Math.hypot(dx, dy);
    // With 96 pixels to go, a step of 9.6 is a share of 0.1. The last step takes the whole rest,
    // which prevents overshooting and a division by 0 on arrival.
    const share = distance <= step ? 1 : step / distance;
    this.setPosition(this.last.x + dx * share, this.last.y + dy * share);
  }

  // ---- moving

  private onMove(x: number, y: number, speed = AT_ONCE, startX?: number, startY?: number) {
    // A move that is replaced announces its end first, at the place it had reached.
    this.endMove();
    if (startX && startY) this.setPosition(startX, startY);
    const { last } = this;
    const offset = { x: last.x - x, y: last.y - y };
    // 300 pixels at a speed of 600 take 500 milliseconds.
    const time = speed === AT_ONCE ? 0 : (Math.hypot(offset.x, offset.y) / speed) * 1000;
    this.move = { target: { x, y }, offset, start: clock.time, time };
    if (speed === AT_ONCE) this.finishMove();
  }

  private updateMove() {
    if (!this.move) return;
    const { offset, start, time } = this.move;
    const elapsed = clock.time - start;
    if (elapsed >= time) return this.finishMove();
    if (elapsed <= 0) return;
    // A delta of 16 in a move of 500 is a share of 0.032 of the whole way. Small errors add up,
    // but `finishMove` sets the exact target.
    const share = clock.delta / time;
    this.setPosition(this.last.x - offset.x * share, this.last.y - offset.y * share);
  }

  private finishMove() {
    const { x, y } = this.move!.target;
    this.setPosition(x, y);
    this.endMove();
  }

  private endMove() {
    if (!this.move) return;
    // Cleared before the event, so a listener may start the next move without having it wiped out
    // here.
    this.move = undefined;
    E.eventParam(Evt.CAMERA_MOVEEND, this, this.last.x, this.last.y);
  }

  // ---- zooming

  private onZoom(scale: number, speed: number, x: number, y: number) {
    if (!scale || scale === -1) {
      this.endZoom();
      console.log("CamerCtrl onZoom error scale invalid");
      return;
    }
    const from = this.mapScale;
    // A gradual zoom needs the present scale to start from. One that happens at once can do
    // without.
    if (speed !== AT_ONCE && !from) return;
    // From 1 to 1.5 at a speed of 0.5 takes 1000 milliseconds.
    const time = speed === AT_ONCE ? 0 : (Math.abs(scale - from!) / speed) * 1000;
    this.zoom = { from: from ?? scale, to: scale, target: { x, y }, start: clock.time, time };
    if (speed !== AT_ONCE) return;
    this.setScale(scale);
    this.endZoom();
  }

  private updateZoom() {
    if (!this.zoom) return;
    const { from, to, target, start, time } = this.zoom;
    const elapsed = clock.time - start;
    if (elapsed < 0) return;
    // A zoom to the scale that the map already has takes no time. It gets 1 here and doesn't
    // divide by 0.
    const share = elapsed >= time ? 1 : elapsed / time;
    const scale = from + (to - from) * share;
    // Before the scale, because `setScale` places the camera with this anchor.
    this.anchorAt(target, scale);
    this.setScale(scale);
    if (share === 1) this.endZoom();
  }

  private setScale(scale: number) {
    E.eventParam(Evt.MAP_SET_SCALE, this, scale);
    // The part of the map that fits on the screen depends on the scale, so the corner is worked
    // out again for the same point.
    this.setPosition(this.last.x, this.last.y);
  }

  /** Shifts the camera's point on the screen, so that the zoom goes towards its target. */
  private anchorAt({ x, y }: XY, scale: number) {
    const { last, mapInfo } = this;
    const hasTarget = x && y && x !== -1 && y !== -1 && (x !== last.x || y !== last.y);
    // Starts from the default on each call, or the shifts of earlier frames would add up.
    this.setAnchor();
    if (!hasTarget || !mapInfo || !this.anchor) return;
    const nearer = scale - GG.Setting.Camera_Distance;
    // With the point at 500, the target at 300, a screen of 1000 and `nearer` at 0.5, the anchor
    // moves by 0.2 * 0.5 = 0.1.
    this.anchor.x += ((last.x - x) / mapInfo.screenWidth) * nearer;
    this.anchor.y += ((last.y - y) / mapInfo.screenHeight) * nearer;
  }

  private endZoom() {
    // Reports the scale that the zoom was heading for, or that of the map when none is running.
    const scale = this.zoom?.to ?? this.mapScale;
    this.zoom = undefined;
    E.eventParam(Evt.CAMERA_ZOOMEND, this, scale);
  }

  // ---- ending

  private onStop() {
    this.endMove();
    if (!this.zoom) return;
    this.zoom = undefined;
    // Reports the scale reached so far, since the zoom was broken off. Focus and lock stay as they
    // are.
    E.eventParam(Evt.CAMERA_ZOOMEND, this, this.mapScale);
  }

  private onExit() {
    this.endMove();
    // Unlike `onStop`, this announces an end even when no zoom is running.
    this.endZoom();
    this.lock = false;
    this.focus = undefined;
  }
}
