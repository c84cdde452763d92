import { Rectangle } from "pixi.js";
import { Consts } from "../Consts.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import type { Polygon } from "../collision/Polygon.ts";

export enum PlatformType {
  /** A run of tiles of a map. */
  Static = 0,
  /** A rectangle of the level that is solid from every side. */
  DynamicBlock = 1,
  DynamicJumpThrough = 2,
}

/** Something to stand on. */
export class Platform {
  /** Columns and row of a static platform within its map, both columns included. */
  tileLeft = 0;
  tileRight = 0;
  tileY = 0;

  /** Edges in the world; `right` lies just past the platform, `y` is its top. */
  left: number;
  right: number;
  y: number;
  readonly body: Polygon;
  /** Switched off: no query finds it. */
  disable_ = false;

  private constructor(
    readonly type: PlatformType,
    readonly id: number,
    readonly rect: Rectangle,
  ) {
    this.left = rect.x;
    this.right = rect.right;
    this.y = rect.y;
    this.body = createColliderBox(rect.x, rect.y, rect.width, rect.height, 0, 0);
    this.body.tag = CollisionTags.Platform;
    this.body.data = this;
  }

  /** A span of a map that stands at the tile (offsetTx, offsetTy). */
  static createStaticPlatform(
    id: number,
    offsetTx: number,
    offsetTy: number,
    tileLeft: number,
    tileRight: number,
    tileY: number,
  ): Platform {
    const rect = new Rectangle(
      (offsetTx + tileLeft) * Consts.TileWidth,
      (offsetTy + tileY) * Consts.TileHeight,
      (tileRight + 1 - tileLeft) * Consts.TileWidth,
      Consts.TileHeight - 1,
    );
    const platform = new Platform(PlatformType.Static, id, rect);
    platform.tileLeft = tileLeft;
    platform.tileRight = tileRight;
    platform.tileY = tileY;
    return platform;
  }

  static createDynamicPlatform(type: PlatformType, id: number, rc: Rectangle): Platform {
    return new Platform(type, id, rc);
  }

  /** Moves the top left corner of a dynamic platform. */
  moveTo(x: number, y: number) {
    this.left = this.rect.x = this.body.x = x;
    this.y = this.rect.y = this.body.y = y;
    this.right = x + this.rect.width;
  }
}
