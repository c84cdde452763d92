/*
 * Shows a loaded effect at a place on the map and keeps it there as the viewport moves. Loading
 * fetches the resource, makes a player for it and fills that player if it is new. Placing takes
 * the owner's map position from the bus, subtracts the viewport and moves the view by the result.
 * The map coordinates are the state in between: the owner's position or a tile of an area sets
 * them.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Unit } from "../../common/names/Unit.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { isNum, isString } from "../../common/StringUtil.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { AnimePlayer } from "./AnimePlayer.ts";

/** An effect that may follow something on the map. Its file is loaded once for all. */
export class BattleEffect extends AnimePlayer {
  targetId = 0;
  ownerId = 0;
  /** Counts the uses, so that a file that comes late finds out. */
  private uses = 0;

  constructor() {
    super();
    this.kind = Unit.Kind.OBJECT;
  }

  override async loadRes(url: string): Promise<boolean> {
    if (!isString(url)) {
      console.warn("AnimePlayer loadRes error url invalid");
      return false;
    }
    const use = this.uses;
    const loaded: SkeletonTemplate | string | undefined = await ResourceMgr.coLoadBattleRes(url);
    // The effect may have been cleaned, even reused, or taken off its parent during the wait. A
    // changed count or a missing parent ends the load here, before a player is made.
    if (!loaded || use !== this.uses || !this.view?.parent) return false;
    const isNew = !this._ani;
    const player = this.makePlayer(url);
    if (!player) return false;
    if (isNew) {
      if (typeof loaded !== "string") this.loadWithTemplet(loaded);
      else if (!(await player.loadRes(url)) || use !== this.uses) return false;
    }
    if (isNum(this.dir) && player.view) player.view.scale.x *= this.dir;
    return true;
  }

  override updatePoint(_mapX?: number, _mapY?: number) {
    this._mapData ??= E.get(Evt.MAP_GET_MAPDATA, this);
    // Without such a unit the last map coordinates stay, so the effect remains where it was.
    const place = E.get(Evt.MAP_GET_UNIT, this, [this.ownerId])?.getbodyMapPos();
    if (place) {
      this.mapX = place[0];
      this.mapY = place[1];
    }
    const viewport = E.get(Evt.MAP_GET_VIEWPORT_POSITION, this);
    if (!this._mapData || !viewport) return;
    this.setUpdatePoint(viewport);
    this.onUpdatePoint(this._screenX, this._screenY);
    this.checkVisible();
  }

  setUpdatePoint(viewport: { x: number; y: number }) {
    // With mapX 500 and a viewport at 300, the effect stands at 200 on the screen.
    this._screenX = this.mapX - viewport.x;
    this._screenY = this.mapY - viewport.y;
  }

  override onUpdatePoint(x: number, y: number) {
    this.view?.pos(x, y);
  }

  /** Places it at a tile of a map area. */
  setAreaPos(areaId: number, x: number, y: number) {
    const area = E.get(Evt.MAP_GET_AREA_INFO, this, [areaId]);
    if (!area) {
      console.warn("SceneEffect setAreaPos  error AreaInfo invalid");
      return;
    }
    // The area's offset is in tiles too, so it is added before scaling: tile 3 in an area at 10,
    // with tiles 60 wide, gives 780.
    this.mapX = (x + area.x) * GG.Setting.Tile_Width;
    this.mapY = (y + area.y) * GG.Setting.Tile_Height;
  }

  override clean() {
    this.uses++;
    super.clean();
  }
}
