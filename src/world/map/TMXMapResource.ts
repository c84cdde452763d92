import { Consts } from "../Consts.ts";
import { TextureCache } from "./TextureCache.ts";
import type { TextureResource } from "./TextureResource.ts";
import type { TiledMap, TiledTileLayer, TiledTileset } from "./tiled.ts";
import {
  findCodeTileset,
  findTileLayer,
  getBasename,
  getProperty,
  isCodeTileset,
  resolvePath,
  TILE_ID,
} from "./tiled.ts";

/** Which passages join the areas of a map. */
export interface Topologic {
  /** By area: pairs of a random group and the area that its passage leads to. */
  areas: number[][];
  /** Random groups that open or close by chance. */
  leafs: number[];
}

export interface TileUV {
  /** Index of the picture. */
  arrayIndex: number;
  /** Top left corner of the tile in the picture, as shares of its size. */
  x: number;
  y: number;
}

/** The codes of a layer painted with the code tile set, a byte a cell. */
export function collectTileTypes(layer: TiledTileLayer, tileset: TiledTileset): Uint8Array {
  const codes = new Uint8Array(layer.width * layer.height);
  for (let i = 0; i < codes.length; i++) {
    const id = layer.data[i] & TILE_ID;
    if (id !== 0) codes[i] = id - tileset.firstgid;
  }
  return codes;
}

/** One map file. All places that use the map share it. */
export class TMXMapResource {
  readonly width: number;
  readonly height: number;
  readonly textureResources: readonly TextureResource[];
  readonly topologic?: Topologic;

  private prepared = false;
  private types?: Uint8Array = undefined;
  private maskes?: Uint8Array = undefined;
  // By global tile id.
  private us = new Float32Array();
  private vs = new Float32Array();
  private pictures = new Uint16Array();

  constructor(
    readonly url: string,
    readonly imap: TiledMap,
    dir: string,
  ) {
    this.width = imap.width * Consts.TileWidth;
    this.height = imap.height * Consts.TileHeight;
    this.textureResources = imap.tilesets
      .filter((tileset) => !isCodeTileset(tileset))
      .map(({ image, imagewidth }) => TextureCache.getResource(resolvePath(dir, image), imagewidth));
    const topologic = getProperty(imap.properties, "topologic");
    if (topologic) this.topologic = JSON.parse(topologic);
  }

  get tileNumX(): number {
    return this.imap.width;
  }
  get tileNumY(): number {
    return this.imap.height;
  }
  /** Codes of the layer "type". */
  get types_(): Uint8Array {
    return this.types!;
  }
  /** Codes of the layer "mask", if the map has one. */
  get maskes_(): Uint8Array | undefined {
    return this.maskes;
  }

  /** Prepares the map on the first call, and tells whether all its pictures are there. */
  load(): boolean {
    if (!this.prepared) this.prepare();
    let loaded = true;
    for (const resource of this.textureResources) loaded = resource.load() && loaded;
    return loaded;
  }

  unload() {
    this.prepared = false;
    this.types = this.maskes = undefined;
    this.us = this.vs = new Float32Array();
    this.pictures = new Uint16Array();
  }

  /** Where the picture of a tile lies. `tileIndex` is a global tile id without flags. */
  getTileUV(out: TileUV, tileIndex: number) {
    out.arrayIndex = this.pictures[tileIndex];
    out.x = this.us[tileIndex];
    out.y = this.vs[tileIndex];
  }

  private prepare() {
    const { imap } = this;
    const codes = findCodeTileset(imap);
    const type = findTileLayer(imap, "type");
    if (!codes || !type) throw new Error(`${this.url}: no ${type ? 'tile set "tiles.png"' : 'layer "type"'}`);
    const mask = findTileLayer(imap, "mask");
    const platform = findTileLayer(imap, "platform");
    for (const layer of [type, mask, platform]) if (layer) layer.visible = false;
    this.types = collectTileTypes(type, codes);
    this.maskes = mask && collectTileTypes(mask, codes);
    this.indexTiles();
    this.prepared = true;
  }

  private indexTiles() {
    const { tilesets } = this.imap;
    const size = Math.max(0, ...tilesets.map(({ firstgid, tilecount }) => firstgid + tilecount));
    this.us = new Float32Array(size);
    this.vs = new Float32Array(size);
    this.pictures = new Uint16Array(size);
    for (const { firstgid, image, imagewidth, imageheight, columns, tilecount } of tilesets) {
      const name = getBasename(image);
      const picture = this.textureResources.find(({ basename }) => basename === name);
      if (!picture) continue;
      for (let i = 0; i < tilecount; i++) {
        // Half a texel inwards, so that no neighbouring tile shines through.
        this.us[firstgid + i] = ((i % columns) * Consts.TileWidth + 0.5) / imagewidth;
        this.vs[firstgid + i] = (Math.floor(i / columns) * Consts.TileHeight + 0.5) / imageheight;
        this.pictures[firstgid + i] = picture.index;
      }
    }
  }
}
