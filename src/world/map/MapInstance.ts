import { Rectangle } from "pixi.js";
import type { Row } from "../../config/rows.ts";
import { Consts } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import { boundsOf } from "../collision/bounds.ts";
import type { Polygon } from "../collision/Polygon.ts";
import { Platform } from "../level/Platform.ts";
import { GridTypes } from "./GridTypes.ts";
import type { ExitParams } from "./passages.ts";
import { calcMask, isOpen } from "./passages.ts";
import type { RoomLink } from "./RoomLink.ts";
import type { TMXMapResource } from "./TMXMapResource.ts";
import { findCodeTileset, findTileLayer } from "./tiled.ts";
import { Walls } from "./Walls.ts";

const { TileWidth, TileHeight } = Consts;

/** A map placed in a level, with its own choice of open passages. Cells are counted from its top left corner. */
export class MapInstance {
  readonly rect: Rectangle;
  /** Open mask codes, a bit each. */
  readonly mask: number;
  /** `GridTypes` code by cell, row by row. */
  readonly types: Uint8Array;
  platforms_: Platform[] = [];
  /** Number of the platform over each cell, 0 for none. */
  platformIDs: Uint16Array;
  /** Near the view in this frame. */
  isVisible = false;
  private walls: Walls;
  /** Where the map stood when its platforms and walls were built. */
  private readonly builtRect = new Rectangle();

  constructor(
    /** Upper half of the global ids of what the map holds. */
    readonly index: number,
    readonly mapCFG: Row<"map"> | undefined,
    readonly instanceCFG: Row<"storyInstance"> | undefined,
    readonly res: TMXMapResource,
    public tx: number,
    public ty: number,
    exitParams?: ExitParams,
    readonly links?: readonly RoomLink[],
  ) {
    this.rect = new Rectangle(tx * TileWidth, ty * TileHeight, res.width, res.height);
    this.mask = calcMask(exitParams, res.topologic);
    res.load();
    this.types = this.buildTypes();
    this.rebuild();
  }

  get x(): number {
    return this.rect.x;
  }
  get y(): number {
    return this.rect.y;
  }
  /** The wall bodies, column by column. */
  get blocks(): Polygon[] {
    return this.walls.all();
  }

  /** The first wall in the order of `blocks` that the collider touches. */
  firstWallHit(collider: Body): Polygon | undefined {
    return this.walls.firstHit(collider);
  }

  /** The first enabled platform that the collider touches. */
  firstPlatformHit(collider: Body): Platform | undefined {
    const { minX, minY, maxX, maxY } = boundsOf(collider);
    const overlaps = ({ x, y, right, bottom }: Rectangle) => minX < right && maxX > x && minY < bottom && maxY > y;
    if (!overlaps(this.builtRect)) return undefined;
    return this.platforms_.find(
      (platform) => !platform.disable_ && overlaps(platform.rect) && collider.collides(platform.body),
    );
  }

  getPlatform(id: number): Platform | undefined {
    return this.platforms_[id - 1];
  }

  /** The platform of exactly this span. */
  findPlatform(left: number, right: number, y: number): Platform | undefined {
    return this.platforms_.find(
      (platform) => platform.tileLeft === left && platform.tileRight === right && platform.tileY === y,
    );
  }

  /** Sets all cells from one corner to the other, both included. Walls and platforms stay as they are. */
  changeTypes(minTx: number, maxTx: number, minTy: number, maxTy: number, value: number) {
    const { tileNumX } = this.res;
    for (let ty = minTy; ty <= maxTy; ty++) this.types.fill(value, minTx + ty * tileNumX, maxTx + 1 + ty * tileNumX);
  }

  addPlatform(left: number, right: number, y: number, type: number) {
    this.changeTypes(left, right, y, y, type);
    const platform = this.findPlatform(left, right, y) ?? this.pushPlatform(left, right, y);
    platform.disable_ = false;
    this.enablePlatformIDs(platform, true);
  }

  disablePlatform(left: number, right: number, y: number) {
    this.changeTypes(left, right, y, y, GridTypes.None);
    const platform = this.findPlatform(left, right, y);
    if (!platform) return;
    platform.disable_ = true;
    this.enablePlatformIDs(platform, false);
  }

  enablePlatformIDs({ id, tileLeft, tileRight, tileY }: Platform, enable: boolean) {
    const row = tileY * this.res.tileNumX;
    this.platformIDs.fill(enable ? id : 0, row + tileLeft, row + tileRight + 1);
  }

  /** Whether this point of the map, in its own pixels, lies under a closed passage. */
  isCovered(localX: number, localY: number): boolean {
    return this.isCellCovered(Math.floor(localX / TileWidth) + Math.floor(localY / TileHeight) * this.res.tileNumX);
  }

  private isCellCovered(cell: number): boolean {
    const maskes = this.res.maskes_;
    return maskes !== undefined && !isOpen(this.mask, maskes[cell]);
  }

  /**
   * The first row from `ty` to `toTY` that stops a vertical move in a column, or -1. Downwards everything stops it but
   * a one-way platform in the first row; upwards only what is solid. A move within one row has to say its direction.
   */
  tileRaycastY(tx: number, ty: number, toTY: number, isDown = toTY > ty): number {
    const step = isDown ? 1 : -1;
    for (let row = ty; ; row += step) {
      const type = this.types[tx + row * this.res.tileNumX];
      const stops = isDown
        ? type !== GridTypes.None && !(type === GridTypes.Platform && row === ty)
        : type === GridTypes.Block;
      if (stops) return row;
      if ((toTY - row) * step <= 0) return -1;
    }
  }

  /** Moves the map. Its platforms and walls follow with the next `rebuild`. */
  pos(tx: number, ty: number) {
    this.tx = tx;
    this.ty = ty;
    this.rect.x = tx * TileWidth;
    this.rect.y = ty * TileHeight;
  }

  /** Builds platforms and walls from the cells as they are now. */
  rebuild() {
    const { types, res, x, y } = this;
    this.builtRect.copyFrom(this.rect);
    this.walls = new Walls(types, res.tileNumX, res.tileNumY, x, y);
    this.platforms_ = [];
    this.buildPlatforms();
    this.platformIDs = new Uint16Array(types.length);
    for (const platform of this.platforms_) this.enablePlatformIDs(platform, true);
  }

  /** Switches off platforms that nothing can stand on. */
  fixPlatforms() {
    const { types } = this;
    const { tileNumX } = this.res;
    for (const platform of this.platforms_) {
      const row = platform.tileY * tileNumX;
      platform.disable_ = true;
      for (let cell = row + platform.tileLeft; cell <= row + platform.tileRight; cell++) {
        if (types[cell] !== GridTypes.None && types[cell - tileNumX] !== GridTypes.Block) platform.disable_ = false;
      }
    }
  }

  tick() {
    this.isVisible = false;
  }

  /** The map is near the view: asks for its pictures and tells whether they are there. */
  load(): boolean {
    this.isVisible = true;
    return this.res.load();
  }

  /** The map's codes, with closed passages filled up. */
  private buildTypes(): Uint8Array {
    const { res } = this;
    const types = res.types_.slice();
    if (!res.maskes_) return types;
    const passable = findTileLayer(res.imap, "platform")?.data;
    const noBlock = findCodeTileset(res.imap)!.firstgid + GridTypes.NoBlock;
    for (let cell = 0; cell < types.length; cell++) {
      if (this.isCellCovered(cell) && passable?.[cell] !== noBlock) types[cell] = GridTypes.Block;
    }
    return types;
  }

  /** Every run of cells to stand on within a row is a platform. */
  private buildPlatforms() {
    const { tileNumX, tileNumY } = this.res;
    for (let row = 0; row < tileNumY; row++) {
      let left = -1;
      for (let column = 0; column <= tileNumX; column++) {
        const isStandable = column < tileNumX && this.isStandable(column + row * tileNumX);
        if (isStandable && left < 0) left = column;
        if (isStandable || left < 0) continue;
        this.pushPlatform(left, column - 1, row);
        left = -1;
      }
    }
  }

  private isStandable(cell: number): boolean {
    const type = this.types[cell];
    if (type !== GridTypes.Block) return type === GridTypes.Platform;
    return this.types[cell - this.res.tileNumX] !== GridTypes.Block;
  }

  private pushPlatform(left: number, right: number, y: number): Platform {
    const { platforms_ } = this;
    const platform = Platform.createStaticPlatform(platforms_.length + 1, this.tx, this.ty, left, right, y);
    platforms_.push(platform);
    return platform;
  }
}
