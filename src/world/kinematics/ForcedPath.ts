import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { clock } from "../../engine/Clock.ts";
import type { XY } from "../level/Ground.ts";
import { worldServices } from "../services.ts";

/**
 * The way that a hero is sent along. At each inner point the game drops into slow motion until the player taps or it has
 * sped up again.
 */
export class ForcedPath {
  private points: readonly XY[] = [];
  private speed = 0;
  /** Seconds left to the next point. */
  private legTime = 0;
  private index = 0;
  private _isClicked = false;
  private isSlow = false;
  /** Speed of the game while it is slow. */
  private slowMotion = 0;

  /** Whether the player has tapped for the next leg. Setting it ends the slow motion. */
  set isClicked(isClicked: boolean) {
    this._isClicked = isClicked;
    this.endSlowMotion();
  }

  begin(points: readonly XY[], speed: number) {
    this.points = points;
    this.speed = speed;
    this.index = this.legTime = 0;
    this._isClicked = false;
    E.eventParam(Rezirevaro.Evt.UPDATE_CLICK_STATE, this, true, points.length - 2);
    E.eventParam(Rezirevaro.Evt.SHOW_CLICK_SPINE, this, true);
    worldServices.handCtrl?.handCtrlSwitches(false);
  }

  /** Gives game and player back what the path had taken, also when something else has cut it short. */
  end() {
    this.endSlowMotion();
    worldServices.handCtrl?.handCtrlSwitches(true);
    E.eventParam(Rezirevaro.Evt.UPDATE_CLICK_STATE, this, false);
    E.eventParam(Rezirevaro.Evt.SHOW_CLICK_SPINE, this, false);
  }

  /** Writes the speed of this frame into `velocity` and returns the point ahead, or nothing at the end of the path. */
  step(dt: number, from: XY, velocity: XY): XY | undefined {
    this.legTime -= dt;
    if (this.legTime <= 0) {
      if (this.isWaiting(dt)) {
        velocity.x = velocity.y = 0;
        return this.points[this.index];
      }
      this._isClicked = false;
      this.index++;
    }
    const target = this.points[this.index];
    if (!target) return undefined;
    const dx = target.x - from.x;
    const dy = target.y - from.y;
    const distance = Math.hypot(dx, dy);
    if (this.legTime <= 0) this.legTime = distance / this.speed;
    velocity.x = distance ? (dx / distance) * this.speed : 0;
    velocity.y = distance ? (dy / distance) * this.speed : 0;
    return target;
  }

  private isWaiting(dt: number): boolean {
    if (this.index === 0 || this.index === this.points.length - 1) return false;
    if ((E.get(Rezirevaro.Evt.GET_FORCE_MOVE_CLICK_COUNT, this) ?? 0) > 0) {
      E.eventParam(Rezirevaro.Evt.UPDATE_FORCE_MOVE_CLICK_COUNT, this);
      this.isClicked = true;
    }
    if (this._isClicked) return false;
    if (!this.isSlow) this.slowMotion = GG.Setting.FORCE_MOVE_TIME_SCALE;
    this.isSlow = true;
    this.slowMotion += dt;
    if (this.slowMotion >= 1) this.isClicked = true;
    else clock.scale = this.slowMotion;
    return true;
  }

  private endSlowMotion() {
    if (this.isSlow) clock.scale = 1;
    this.isSlow = false;
  }
}
