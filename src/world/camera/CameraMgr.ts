import { GG } from "../../common/GameGlobal.ts";
import { host } from "../../engine/Host.ts";
import { keyboard } from "../../engine/keyboard.ts";
import { stage } from "../../engine/Stage.ts";
import type { Actor } from "../actor/Actor.ts";
import { KinematicSlot } from "../actor/slots.ts";
import { CameraType } from "../CameraType.ts";
import { current } from "../current.ts";
import { LandingMode } from "../kinematics/states.ts";
import { PressKey } from "../PressKey.ts";
import { CameraComp } from "./CameraComp.ts";

/** The hero stands below the middle by this share of the screen's height. */
const LOOK_ABOVE = 0.25;
const SCALE_SPEED = 4;

const CALM_SPEED = 1;
const FALL_SPEED = 3.2;
/** At this speed one frame reaches the target. */
const MOST_SPEED = 30;
/** Share by which a raised speed goes back to the calm one in a second, so that the view doesn't stop with a jerk. */
const CALM_DOWN = 6;

const KeyN = 78;
const KeyM = 77;
const KeyComma = 188;

/** Decides where the camera of the present world goes. */
export class CameraMgr {
  private static _inst?: CameraMgr;
  static get inst(): CameraMgr {
    if (!CameraMgr._inst) {
      CameraMgr._inst = new CameraMgr();
      host.publish("CameraMgr", CameraMgr._inst);
    }
    return CameraMgr._inst;
  }

  /** The zoom for whoever is followed. */
  scale = 1;
  cameraFollowSpeed = CALM_SPEED;
  /** Whoever sets it has the follow speed to himself. */
  changeFollowSpeedFlag = false;

  // For a camera that follows nobody.
  targetX = 0;
  targetY = 0;
  specialScale = 1;
  specialFollowSpeed = CALM_SPEED;

  private _camera?: CameraComp;
  private _debugCameraScale = 1;
  private readonly _scaleUpKey = new PressKey(KeyM);
  private readonly _scaleDownKey = new PressKey(KeyComma);

  /** There since the first world. */
  get camera(): CameraComp {
    return this._camera!;
  }

  initCamera(maxAngle: number, maxOffsetX: number, maxOffsetY: number, fadeSpeed: number, frequency: number) {
    this._camera?.destroy();
    this._camera = new CameraComp(maxAngle, maxOffsetX, maxOffsetY, fadeSpeed, frequency);
  }

  /** Where a camera that follows nobody goes, how fast and how near. */
  setNoFocusData(x: number, y: number, speed: number, scale: number) {
    this.targetX = x;
    this.targetY = y;
    this.specialFollowSpeed = speed;
    this.specialScale = scale;
  }

  /** `dt` is in seconds. */
  updateCamera(dt: number) {
    if (this.camera.cameraType === CameraType.NoFocus) this.updateCameraWithNoFocus(dt);
    else this.updateCameraWithFocus(dt);
  }

  updateCameraWithNoFocus(dt: number) {
    this.go(dt, this.targetX, this.targetY, this.specialFollowSpeed, this.specialScale);
  }

  updateCameraWithFocus(dt: number) {
    const actor = current.world?.focusActor;
    if (!actor?.getComp(KinematicSlot)) return;
    const { x } = actor;
    let y = actor.y - LOOK_ABOVE * stage.height;
    if (!this.changeFollowSpeedFlag) y = this.adjustFollowSpeed(dt, actor, y);
    this.go(dt, x, y, this.cameraFollowSpeed, this.scale);
  }

  /** Small jumps leave the view where it is; long falls are caught up with. Answers the height to look at. */
  private adjustFollowSpeed(dt: number, actor: Actor, targetY: number): number {
    const { velYMax, fastMode, landingMode } = actor.getComp(KinematicSlot)!;
    if (velYMax !== -1) {
      this.cameraFollowSpeed = FALL_SPEED;
      return targetY;
    }
    const { y } = this.camera;
    if (!y) return targetY;
    const { MAX_CAMERA_MOVE_Y, MIN_CAMERA_MOVE_Y } = GG.Setting;
    const above = y - targetY;
    if (above <= MIN_CAMERA_MOVE_Y) {
      const isFast = fastMode || landingMode === LandingMode.Fast;
      this.cameraFollowSpeed = Math.min(MOST_SPEED, this.cameraFollowSpeed + (isFast ? FALL_SPEED : CALM_SPEED));
    } else this.cameraFollowSpeed += (CALM_SPEED - this.cameraFollowSpeed) * Math.min(1, CALM_DOWN * dt);
    return above > 0 && above < MAX_CAMERA_MOVE_Y ? y : targetY;
  }

  private go(dt: number, x: number, y: number, speed: number, scale: number) {
    const { world } = current;
    if (!world) return;
    this.camera.tick(dt, x, y, 2 * speed, this.debugCamera(scale), SCALE_SPEED);
    world.updateMapAndRoot(dt);
  }

  /** The zoom with what the developers' keys make of it: N shakes, M widens the view, the comma brings it back. */
  debugCamera(scale: number): number {
    if (keyboard.isDown(KeyN)) this.camera.addShakyCamera(0, 5, 2, 2, 20);
    if (this._scaleUpKey.tick().isPress) this._debugCameraScale /= 1.2;
    if (this._scaleDownKey.tick().isPress) this._debugCameraScale = 1;
    return scale * this._debugCameraScale;
  }
}
