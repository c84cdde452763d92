import { BattleEffect } from "./BattleEffect.ts";

/** An effect at a fixed place in a screen. */
export class MainEffect extends BattleEffect {
  constructor() {
    super();
    this.setAnchor(0.5, 1);
  }

  get unitId(): number {
    return this.uid;
  }

  /** Names its place in the container that it will be put into. */
  place(x: number, y: number) {
    this._screenX = x;
    this._screenY = y;
  }

  setDir(dir: number) {
    this.dir = dir;
  }
  setScale(x: number, _y: number) {
    this.scale(x);
  }

  override updatePoint() {
    this.onUpdatePoint();
  }
  override setUpdatePoint() {}
  override onUpdatePoint() {
    this.view?.pos(this._screenX, this._screenY);
  }

  override onViewReady() {
    super.onViewReady();
    this.updatePoint();
  }
}
