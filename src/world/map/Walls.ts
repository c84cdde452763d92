import { Consts } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import { boundsOf } from "../collision/bounds.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import type { Polygon } from "../collision/Polygon.ts";
import { GridTypes } from "./GridTypes.ts";

const { TileWidth, TileHeight } = Consts;

/** The solid cells of a map as collision bodies, one a cell. A body is made when it is first asked for. */
export class Walls {
  private readonly solid: Uint8Array;
  private readonly bodies = new Map<number, Polygon>();

  /** Takes the cells that are solid now; (x, y) is the map's place in the world. */
  constructor(
    types: Uint8Array,
    private readonly columns: number,
    private readonly rows: number,
    private readonly x: number,
    private readonly y: number,
  ) {
    this.solid = types.map((type) => (type === GridTypes.Block ? 1 : 0));
  }

  private at(column: number, row: number): Polygon | undefined {
    const cell = column + row * this.columns;
    if (this.solid[cell] === 0) return undefined;
    let body = this.bodies.get(cell);
    if (!body) {
      body = createColliderBox(this.x + column * TileWidth, this.y + row * TileHeight, TileWidth, TileHeight, 0, 0);
      body.tag = CollisionTags.Wall;
      this.bodies.set(cell, body);
    }
    return body;
  }

  /** All of them, column by column. */
  all(): Polygon[] {
    const found: Polygon[] = [];
    for (let column = 0; column < this.columns; column++) {
      for (let row = 0; row < this.rows; row++) {
        const wall = this.at(column, row);
        if (wall) found.push(wall);
      }
    }
    return found;
  }

  /** The first in the order of `all` that the collider touches. Looks only at the cells under its box. */
  firstHit(collider: Body): Polygon | undefined {
    const { minX, minY, maxX, maxY } = boundsOf(collider);
    const left = Math.max(0, Math.floor((minX - this.x) / TileWidth));
    const right = Math.min(this.columns - 1, Math.floor((maxX - this.x) / TileWidth));
    const top = Math.max(0, Math.floor((minY - this.y) / TileHeight));
    const bottom = Math.min(this.rows - 1, Math.floor((maxY - this.y) / TileHeight));
    for (let column = left; column <= right; column++) {
      for (let row = top; row <= bottom; row++) {
        const wall = this.at(column, row);
        if (wall && collider.collides(wall)) return wall;
      }
    }
    return undefined;
  }
}
