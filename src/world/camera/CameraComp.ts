import { CameraType } from "../CameraType.ts";
import { current } from "../current.ts";
import { Camera } from "./Camera.ts";

/** A camera that knows what it follows, and so where it may look. */
export class CameraComp extends Camera {
  private _cameraType = CameraType.HeroFocus;

  get cameraType(): CameraType {
    return this._cameraType;
  }
  set cameraType(type: CameraType) {
    this.setType(type);
  }

  setType(type: CameraType) {
    this._cameraType = type;
    const level = current.world?.level;
    if (!level) return;
    if (type === CameraType.HeroFocus) this.setArea(level.rect);
    else if (type === CameraType.FixedFocus && level.fixRect) this.setArea(level.fixRect);
  }
}
