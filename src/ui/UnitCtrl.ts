import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import { Unit } from "../common/names/Unit.ts";
import { isNum } from "../common/StringUtil.ts";
import { clock } from "../engine/Clock.ts";
import type { View } from "../engine/controls/View.ts";
import { colorMatrix } from "../engine/draw/colorMatrix.ts";
import { BaseUiCtrl } from "./BaseUiCtrl.ts";

/** What a map tells about the part of it that can be seen. */
export interface MapData {
  width: number;
  height: number;
}

const NO_ID = -1;

/** A view for one thing in the game's space, with its place on the map, in tiles and on the screen. */
export class UnitCtrl<V extends View = View> extends BaseUiCtrl<V> {
  kind = Unit.Kind.NONE;
  type = Unit.Type.NONE;
  typeId?: number;
  name = "";
  face = Unit.FaceEm.DOWN;
  /** 1, or -1 for mirrored. */
  dir = 1;
  zOrder = 0;
  width = 0;
  height = 0;
  /** By how much the thing reaches beyond its place, for the test whether it can be seen. */
  centerX = 0;
  centerY = 0;
  topBar?: UnitCtrl;
  topInfo?: UnitCtrl;

  protected _anchorX = 0;
  protected _anchorY = 0;
  protected _screenX = 0;
  protected _screenY = 0;
  protected _mapData?: MapData;

  private readonly viewId = E.get(Evt.GET_VIEW_UID, this) ?? 0;
  private setId = NO_ID;
  private _mapX = 0;
  private _mapY = 0;
  private _tileX = 0;
  private _tileY = 0;
  private onScreen = true;

  constructor() {
    super();
    this._mapData = E.get(Evt.MAP_GET_MAPDATA, this);
  }

  /** Given from outside, or the view's own. */
  get uid(): number {
    return this.setId === NO_ID ? this.viewId : this.setId;
  }
  set uid(uid: number) {
    this.setId = isNum(uid) ? uid : NO_ID;
  }

  get mapX(): number {
    return this._mapX;
  }
  set mapX(x: number) {
    this._mapX = Math.max(0, x);
    this._tileX = Math.floor(this._mapX / GG.Setting.Tile_Width);
  }
  get mapY(): number {
    return this._mapY;
  }
  set mapY(y: number) {
    this._mapY = Math.max(0, y);
    this._tileY = Math.floor(this._mapY / GG.Setting.Tile_Height);
  }

  /** Setting a tile moves the thing to its middle. */
  get tileX(): number {
    return this._tileX;
  }
  set tileX(x: number) {
    this.mapX = (Math.max(0, x) + 0.5) * GG.Setting.Tile_Width;
  }
  get tileY(): number {
    return this._tileY;
  }
  set tileY(y: number) {
    this.mapY = (Math.max(0, y) + 0.5) * GG.Setting.Tile_Height;
  }

  get screenX(): number {
    return this._screenX;
  }
  get screenY(): number {
    return this._screenY;
  }

  setAnchor(x: number, y: number) {
    this._anchorX = x;
    this._anchorY = y;
  }

  size(width: number, height: number) {
    this.width = isNum(width) ? width : 0;
    this.height = isNum(height) ? height : 0;
  }

  /** Follows a place on the map; 0 stands for where the thing is. */
  updatePoint(mapX = 0, mapY = 0) {
    const viewport = E.get(Evt.MAP_GET_VIEWPORT_POSITION, this);
    if (!this._mapData || !viewport) return;
    this._screenX = (mapX || this._mapX) - viewport.x;
    this._screenY = (mapY || this._mapY) - viewport.y;
    this.onUpdatePoint(this._screenX, this._screenY);
    this.checkVisible();
  }

  checkVisible() {
    if (!this._mapData) return;
    const { width, height } = this._mapData;
    const { _screenX: x, _screenY: y, centerX, centerY } = this;
    const onScreen = x >= -centerX && x <= width + centerX && y >= -centerY && y <= height + centerY;
    if (onScreen === this.onScreen) return;
    this.onScreen = onScreen;
    this.onSetVisible(onScreen);
  }

  /** Adds `[red, green, blue]` to the view's colours and multiplies its alpha, for a time if one is given. */
  setColorFilter(rgba: readonly number[], duration?: number) {
    if (!Array.isArray(rgba) || rgba.length !== 4 || !this.view) return;
    const [red, green, blue, alpha] = rgba;
    this.view.filters = [colorMatrix([1, 0, 0, 0, red, 0, 1, 0, 0, green, 0, 0, 1, 0, blue, 0, 0, 0, alpha, 0])];
    if (isNum(duration)) clock.once(duration, this, this.clearColorFilter);
  }

  clearColorFilter() {
    if (this.view) this.view.filters = [];
  }

  playSound(id: number) {
    if (isNum(id) && id !== 0) E.event(Evt.SOUND_PLAY, this, [id]);
  }

  override clean() {
    super.clean();
    Object.assign(this, { mapX: 0, mapY: 0, _mapData: undefined, type: Unit.Type.NONE, name: "", zOrder: 0 });
    Object.assign(this, { _screenX: 0, _screenY: 0, onScreen: true, centerX: 0, centerY: 0, setId: NO_ID });
    this.face = Unit.FaceEm.DOWN;
    this.setAnchor(0, 0);
    this.size(0, 0);
    for (const companion of ["topBar", "topInfo"] as const) {
      const unit = this[companion];
      if (unit) E.event(Evt.MAP_REMOVE_UNIT, this, [[unit.uid]]);
      this[companion] = undefined;
    }
    clock.clearAll(this);
    this.clearColorFilter();
  }

  /** Where its body stands on the map. */
  getbodyMapPos(): [number, number] | undefined {
    return undefined;
  }
  onUpdatePoint(_x: number, _y: number) {}
  update(_seconds: number) {}
  onSetVisible(_visible: boolean) {}
}
