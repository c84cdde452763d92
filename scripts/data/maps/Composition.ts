import type { Canvas } from "@napi-rs/canvas";
import { createCanvas } from "@napi-rs/canvas";
import type { Pen } from "../../../data/art/paint/brush.ts";
import type { MapSource, Region, Thing } from "../../../data/maps/source.ts";
import { planks, props, terrains } from "../../../data/maps/tiles/index.ts";
import type { Planks } from "../../../data/maps/tiles/planks.ts";
import type { Prop } from "../../../data/maps/tiles/props/Prop.ts";
import { drawProp } from "../../../data/maps/tiles/props/Prop.ts";
import type { Around, Terrain } from "../../../data/maps/tiles/Terrain.ts";
import { PERIOD, shapeAround, TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";
import type { TiledLayer, TiledMap, TiledObject, TiledTileset } from "../../../src/world/map/tiled.ts";
import { navigationObjects } from "./navigations.ts";
import { FINENESS, TileSheet } from "./TileSheet.ts";

const CORNER = 13;

/** How far growth on the ground may reach over the border of its tile. */
const OVERHANG = 14;

/** Tiles from the open air at which solid ground is darkest. */
const DUSK_REACH = 4;
const DARKEST = 0.62;

/** The tile set that codes are painted with. Its first tile means nothing. */
const CODES: TiledTileset & Record<string, unknown> = {
  firstgid: 1,
  name: "tiles",
  image: "../images/tiles.png",
  imagewidth: 18 * TILE,
  imageheight: 17 * TILE,
  columns: 18,
  tilecount: 306,
  tilewidth: TILE,
  tileheight: TILE,
  margin: 0,
  spacing: 0,
};

const codes: Record<string, { type?: GridTypes; mask?: GridTypes }> = {
  "#": { type: GridTypes.Block },
  "=": { type: GridTypes.Platform },
  "<": { mask: GridTypes.ExitLeft1 },
  ">": { mask: GridTypes.ExitRight1 },
};

/** A cell of a layer until the sizes of all tile sets are known. */
interface Cell {
  sheet: TileSheet;
  tile: number;
}

const textures = new WeakMap<Terrain, Canvas>();

function textureOf(terrain: Terrain): Canvas {
  let texture = textures.get(terrain);
  if (!texture) {
    texture = createCanvas(PERIOD * TILE * FINENESS, PERIOD * TILE * FINENESS);
    const pen = texture.getContext("2d");
    pen.scale(FINENESS, FINENESS);
    terrain.texture(pen);
    textures.set(terrain, texture);
  }
  return texture;
}

/** Darkness between four corners, as a small picture to be stretched over a tile. */
function shade([topLeft, topRight, bottomLeft, bottomRight]: number[]): Canvas {
  const size = 30;
  const canvas = createCanvas(size, size);
  const pen = canvas.getContext("2d");
  const pixels = pen.createImageData(size, size);
  for (let i = 0; i < size * size; i++) {
    const [x, y] = [(i % size) / (size - 1), Math.floor(i / size) / (size - 1)];
    const top = topLeft + (topRight - topLeft) * x;
    const bottom = bottomLeft + (bottomRight - bottomLeft) * x;
    pixels.data.set([13, 32, 44, (top + (bottom - top) * y) * DARKEST * 255], i * 4);
  }
  pen.putImageData(pixels, 0, 0);
  return canvas;
}

/** Turns a plan into a map: paints its tiles, places its things and finds the ways that jumps alone don't show. */
export class Composition {
  readonly width: number;
  readonly height: number;
  private readonly rows: string[];
  private readonly terrain: Terrain;
  private readonly planks: Planks;
  private readonly layers = new Map<string, (Cell | undefined)[]>();
  private readonly objects: { layer: string; object: TiledObject }[] = [];

  constructor(
    private readonly source: MapSource,
    private readonly sheets: Map<string, TileSheet>,
  ) {
    this.rows = source.plan.trim().split(/\s+/);
    this.width = this.rows[0].length;
    this.height = this.rows.length;
    this.terrain = terrains[source.terrain];
    this.planks = planks[source.planks];
    this.paintGround();
    this.placeThings();
    for (const region of source.regions ?? []) this.addRegion(region);
  }

  private signAt(x: number, y: number): string {
    const row = this.rows[Math.min(Math.max(y, 0), this.height - 1)];
    return row[Math.min(Math.max(x, 0), this.width - 1)];
  }

  private isSolid(x: number, y: number): boolean {
    return y >= 0 && this.signAt(x, y) === "#";
  }

  private sheet(name: string): TileSheet {
    let sheet = this.sheets.get(name);
    if (!sheet) this.sheets.set(name, (sheet = new TileSheet(name)));
    return sheet;
  }

  private put(layer: string, x: number, y: number, sheet: TileSheet, key: string, paint: (pen: Pen) => void) {
    const tile = sheet.tile(key, paint);
    if (tile < 0) return;
    let cells = this.layers.get(layer);
    if (!cells) this.layers.set(layer, (cells = Array(this.width * this.height).fill(undefined)));
    cells[x + y * this.width] = { sheet, tile };
  }

  private paintGround() {
    const { terrain, planks } = this;
    const sheet = this.sheet(terrain.name);
    for (let y = 0; y < this.height; y++) {
      for (let x = 0; x < this.width; x++) {
        const sign = this.signAt(x, y);
        if (this.isSolid(x, y)) this.paintSolid("ground", x, y, this.aroundOf(x, y));
        else if (sign === "<" || sign === ">") this.paintSolid("cover", x, y, Array(8).fill(true) as never);
        if (sign === "=") {
          const [left, right] = [x - 1, x + 1].map((at) => this.signAt(at, y) === "=" || this.isSolid(at, y));
          const column = x % 6;
          this.put("planks", x, y, this.sheet(terrain.name), `${planks.name} ${left} ${right} ${column}`, (pen) =>
            planks.draw(pen, left, right, column),
          );
        }
        if (this.isSolid(x, y)) continue;
        if (this.isSolid(x, y + 1) && y + 1 < this.height) this.paintTufts(x, y);
        if (y > 0 && this.isSolid(x, y - 1) && sign !== "=") {
          const at = (x % PERIOD) * TILE;
          this.put("roots", x, y, sheet, `roots ${at}`, (pen) => {
            pen.translate(-at, 0);
            terrain.roots?.(pen, at, 0);
          });
        }
      }
    }
  }

  /** What grows on the ground below the cell. Where the ground goes on beside it, so does the growth. */
  private paintTufts(x: number, y: number) {
    const { terrain } = this;
    const at = (x % PERIOD) * TILE;
    const left = at - (this.isSolid(x - 1, y + 1) ? OVERHANG : 0);
    const right = at + TILE + (this.isSolid(x + 1, y + 1) ? OVERHANG : 0);
    this.put("tufts", x, y, this.sheet(terrain.name), `tufts ${left} ${right}`, (pen) => {
      pen.translate(-at, 0);
      terrain.tufts?.(pen, left, right, 0);
    });
  }

  private aroundOf(x: number, y: number): Around {
    const around = [-1, 0, 1].flatMap((dy) => [-1, 0, 1].map((dx) => this.isSolid(x + dx, y + dy)));
    around.splice(4, 1);
    return around as unknown as Around;
  }

  private paintSolid(layer: string, x: number, y: number, around: Around) {
    const { terrain } = this;
    const dusk = [0, 1].flatMap((dy) => [0, 1].map((dx) => this.duskAt(x + dx, y + dy)));
    const [px, py] = [(x % PERIOD) * TILE, (y % PERIOD) * TILE];
    const sides = around.map(Number).join("");
    this.put(layer, x, y, this.sheet(terrain.name), `solid ${sides} ${px} ${py} ${dusk}`, (pen) => {
      pen.translate(-px, -py);
      const shape = shapeAround(around, px, py, CORNER);
      pen.beginPath();
      pen.rect(px, py, TILE, TILE);
      pen.clip();
      pen.clip(shape);
      pen.drawImage(textureOf(terrain), 0, 0, PERIOD * TILE, PERIOD * TILE);
      pen.drawImage(shade(dusk), px, py, TILE, TILE);
      terrain.edges(pen, shape, around, px, py);
    });
  }

  /** How dark it is at a corner of the cell (x, y): the farther from the open air, the darker. */
  private duskAt(x: number, y: number): number {
    let nearest = DUSK_REACH;
    for (let row = y - DUSK_REACH; row < y + DUSK_REACH; row++) {
      for (let column = x - DUSK_REACH; column < x + DUSK_REACH; column++) {
        if (this.isSolid(column, row)) continue;
        const dx = Math.max(column - x, x - column - 1, 0);
        const dy = Math.max(row - y, y - row - 1, 0);
        nearest = Math.min(nearest, Math.hypot(dx, dy));
      }
    }
    return Math.round((nearest / DUSK_REACH) * 20) / 20;
  }

  private placeThings() {
    const standing: { prop: Prop; x: number; y: number }[] = [];
    this.rows.forEach((row, y) => {
      if (row.length !== this.width) throw new Error(`${this.source.row.file}: row ${y} has another length`);
      for (const sign of row) {
        if (sign !== "." && !(sign in codes) && !(sign in this.source.things)) {
          throw new Error(`${this.source.row.file}: nothing is called "${sign}"`);
        }
      }
    });
    for (const [sign, thing] of Object.entries(this.source.things)) {
      this.rows.forEach((row, y) => {
        for (let x = row.indexOf(sign); x >= 0; x = row.indexOf(sign, x + 1)) {
          if (typeof thing === "string") standing.push({ prop: props[thing], x, y });
          else this.addObject(thing, (x + 0.5) * TILE, (y + 1) * TILE);
        }
      });
    }
    // Large props stand farther back.
    standing.sort((a, b) => b.prop.width * b.prop.height - a.prop.width * a.prop.height);
    for (const { prop, x, y } of standing) this.addProp(prop, x, y);
  }

  /** Cuts a prop into tiles and puts them into the first layer in front of everything that it overlaps. */
  private addProp(prop: Prop, x: number, y: number) {
    const left = x - Math.floor(prop.width / 2);
    const top = y - prop.height + 1;
    const cells: [number, number][] = [];
    for (let dy = 0; dy < prop.height; dy++) {
      for (let dx = 0; dx < prop.width; dx++) {
        if (left + dx >= 0 && left + dx < this.width && top + dy >= 0) cells.push([dx, dy]);
      }
    }
    let layer = 1;
    for (const [name, taken] of this.layers) {
      const number = Number(name.match(/^scenery(\d)$/)?.[1]);
      if (number >= layer && cells.some(([dx, dy]) => taken[left + dx + (top + dy) * this.width])) layer = number + 1;
    }
    const sheet = this.sheet(prop.name.slice(0, prop.name.indexOf("/")));
    for (const [dx, dy] of cells) {
      this.put(`scenery${layer}`, left + dx, top + dy, sheet, `${prop.name} ${dx} ${dy}`, (pen) => {
        pen.translate(-dx * TILE, -dy * TILE);
        drawProp(pen, prop);
      });
    }
  }

  private addObject({ type, properties = {}, layer = "objects", ...rest }: Thing, x: number, y: number) {
    const isPoint = !rest.width && !rest.polyline;
    const object: TiledObject = {
      id: this.objects.length + 1,
      name: "",
      type,
      x,
      y,
      width: 0,
      height: 0,
      rotation: 0,
      visible: true,
      ...(isPoint && { point: true }),
      ...rest,
      properties: Object.entries(properties).map(([name, value]) => ({
        name,
        type: { number: Number.isInteger(value) ? "int" : "float", string: "string", boolean: "bool" }[
          typeof value as string
        ],
        value,
      })),
    };
    this.objects.push({ layer, object });
  }

  private addRegion({ column, row, columns, rows, ...thing }: Region) {
    // A pixel less, because the tiles of both edges count.
    const size = { width: columns * TILE - 1, height: rows * TILE - 1 };
    this.addObject({ ...thing, ...size }, column * TILE, row * TILE);
  }

  private codeLayer(name: "type" | "mask"): TiledLayer | undefined {
    const data = [...this.rows.join("")].map((sign) => {
      const code = codes[sign]?.[name];
      return code ? code + CODES.firstgid : 0;
    });
    if (name === "mask" && data.every((cell) => cell === 0)) return undefined;
    return this.tileLayer(name, data);
  }

  private tileLayer(name: string, data: number[]): TiledLayer {
    return { type: "tilelayer", name, visible: true, width: this.width, height: this.height, data };
  }

  /** The map file. All maps must have been composed, since they share tile sets. */
  toMap(): TiledMap & Record<string, unknown> {
    const used = new Set([...this.layers.values()].flat().flatMap((cell) => (cell ? [cell.sheet] : [])));
    const tilesets = [CODES];
    const firstgids = new Map<TileSheet, number>();
    for (const sheet of used) {
      const { firstgid, tilecount } = tilesets.at(-1)!;
      firstgids.set(sheet, firstgid + tilecount);
      tilesets.push({ ...sheet.tileset, firstgid: firstgid + tilecount });
    }
    const order = [...[...this.layers.keys()].filter((name) => name.startsWith("scenery")).sort(), ...FRONT];
    const painted = order.flatMap((name) => {
      const cells = this.layers.get(name);
      return cells
        ? [
            this.tileLayer(
              name,
              cells.map((cell) => (cell ? firstgids.get(cell.sheet)! + cell.tile : 0)),
            ),
          ]
        : [];
    });
    const types = [...this.rows.join("")].map((sign) => codes[sign]?.type ?? GridTypes.None);
    const links = navigationObjects(types, this.width, this.rows, this.objects.length);
    const groups = new Map([["objects", [] as TiledObject[]]]);
    for (const { layer, object } of this.objects) groups.set(layer, [...(groups.get(layer) ?? []), object]);
    if (links.length > 0) groups.set("navigations", links);
    const layers: TiledLayer[] = [
      this.codeLayer("type")!,
      ...[this.codeLayer("mask") ?? []].flat(),
      ...painted,
      ...[...groups].map(([name, objects]): TiledLayer => ({ type: "objectgroup", name, visible: true, objects })),
    ];
    return {
      type: "map",
      version: "1.10",
      orientation: "orthogonal",
      renderorder: "right-down",
      infinite: false,
      width: this.width,
      height: this.height,
      tilewidth: TILE,
      tileheight: TILE,
      backgroundcolor: this.source.ambient ?? "#FFFFFF",
      properties: [],
      tilesets,
      layers: layers.map((layer, i) => ({ id: i + 1, x: 0, y: 0, opacity: 1, ...layer })),
      nextlayerid: layers.length + 1,
      nextobjectid: this.objects.length + links.length + 1,
    };
  }
}

/** Layers in front of the scenery. */
const FRONT = ["roots", "planks", "ground", "tufts", "cover"];
