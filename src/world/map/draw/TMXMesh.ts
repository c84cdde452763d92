import type { Texture } from "pixi.js";
import { Consts } from "../../Consts.ts";
import { TextureCache } from "../TextureCache.ts";
import { FLIP_DIAGONAL, FLIP_HORIZONTAL, FLIP_VERTICAL } from "../tiled.ts";

const { TileWidth, TileHeight } = Consts;

/** Numbers of a tile in each array: four corners, clockwise from the top left. */
const STRIDE = 8;

/** Tiles of one picture that are drawn in one go. */
export class TMXMesh {
  arrayIndex = 0;
  texture?: Texture = undefined;
  /** Tiles that the counting pass found. */
  preAllocTileNum = 0;
  writeTileNum = 0;
  vertices = new Float32Array();
  uvs = new Float32Array();
  /** Size of a tile as a share of the picture, half a texel less on each side. */
  private uSize = 0;
  private vSize = 0;

  reset() {
    this.arrayIndex = this.preAllocTileNum = this.writeTileNum = 0;
    this.texture = undefined;
  }

  setup(arrayIndex: number) {
    this.arrayIndex = arrayIndex;
    this.texture = TextureCache.indexTexture(arrayIndex);
    this.uSize = (TileWidth - 1) / this.texture!.width;
    this.vSize = (TileHeight - 1) / this.texture!.height;
  }

  alloc() {
    this.reserveBuffer(this.preAllocTileNum);
  }

  /** The arrays are as long as the frame needs; the memory behind them only grows. */
  reserveBuffer(tileNum: number) {
    const length = tileNum * STRIDE;
    if (length === this.vertices.length) return;
    const fits = length * 4 <= this.vertices.buffer.byteLength;
    this.vertices = fits ? new Float32Array(this.vertices.buffer, 0, length) : new Float32Array(length);
    this.uvs = fits ? new Float32Array(this.uvs.buffer, 0, length) : new Float32Array(length);
  }

  /** Adds the tile whose corner is at (x, y). (u, v) is its corner in the picture, `cell` carries its flips. */
  write(x: number, y: number, u: number, v: number, cell: number) {
    const { vertices, uvs } = this;
    const i = this.writeTileNum++ * STRIDE;
    vertices[i] = vertices[i + 6] = x;
    vertices[i + 2] = vertices[i + 4] = x + TileWidth;
    vertices[i + 1] = vertices[i + 3] = y;
    vertices[i + 5] = vertices[i + 7] = y + TileHeight;

    uvs[i] = uvs[i + 6] = u;
    uvs[i + 2] = uvs[i + 4] = u + this.uSize;
    uvs[i + 1] = uvs[i + 3] = v;
    uvs[i + 5] = uvs[i + 7] = v + this.vSize;
    if (cell < FLIP_DIAGONAL) return;
    if (cell & FLIP_DIAGONAL) swap(uvs, i + 2, i + 6);
    if (cell & FLIP_HORIZONTAL) {
      swap(uvs, i, i + 2);
      swap(uvs, i + 4, i + 6);
    }
    if (cell & FLIP_VERTICAL) {
      swap(uvs, i, i + 6);
      swap(uvs, i + 2, i + 4);
    }
  }
}

/** Exchanges two corners. */
function swap(uvs: Float32Array, a: number, b: number) {
  const u = uvs[a];
  const v = uvs[a + 1];
  uvs[a] = uvs[b];
  uvs[a + 1] = uvs[b + 1];
  uvs[b] = u;
  uvs[b + 1] = v;
}
