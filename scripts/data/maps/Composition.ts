import type { Canvas } from "@napi-rs/canvas";
import { createCanvas } from "@napi-rs/canvas";
import type { Pen } from "../../../data/art/paint/brush.ts";
import type { MapSource, Region, Thing } from "../../../data/maps/source.ts";
import type { Prop } from "../../../data/maps/tiles/props/Prop.ts";
import { drawProp } from "../../../data/maps/tiles/props/Prop.ts";
import type { Around, Terrain } from "../../../data/maps/tiles/Terrain.ts";
import { PERIOD, shapeAround, TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";
import type { TiledLayer, TiledMap, TiledObject, TiledTileset } from "../../../src/world/map/tiled.ts";
import { navigationObjects } from "./navigations.ts";
import { FINENESS, TileSheet } from "./TileSheet.ts";

const CORNER = 13;

/** Rows over which solid ground grows dark. */
const DUSK_ROWS = 4;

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

const isProp = (thing: Thing | Prop): thing is Prop => "draw" in thing;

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

/** Turns a plan into a map: paints its tiles, places its things and finds the ways that jumps alone don't show. */
export class Composition {
  readonly width: number;
  readonly height: number;
  private readonly rows: string[];
  private readonly layers = new Map<string, (Cell | undefined)[]>();
  private readonly objects: { layer: string; object: TiledObject }[] = [];

  constructor(
    private readonly source: MapSource,
    private readonly sheets: Map<string, TileSheet>,
  ) {
    this.rows = source.plan.trim().split(/\s+/);
    this.width = this.rows[0].length;
    this.height = this.rows.length;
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
    const { terrain, planks } = this.source;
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
        const [column, below, above] = [x % PERIOD, this.isSolid(x, y + 1), y > 0 && this.isSolid(x, y - 1)];
        const at = column * TILE;
        const overlay = (name: "tufts" | "roots") =>
          this.put(name, x, y, sheet, `${name} ${column}`, (pen) => {
            pen.translate(-at, 0);
            terrain[name]?.(pen, at, 0);
          });
        if (below && y + 1 < this.height) overlay("tufts");
        if (above && sign !== "=") overlay("roots");
      }
    }
  }

  private aroundOf(x: number, y: number): Around {
    const around = [-1, 0, 1].flatMap((dy) => [-1, 0, 1].map((dx) => this.isSolid(x + dx, y + dy)));
    around.splice(4, 1);
    return around as unknown as Around;
  }

  private paintSolid(layer: string, x: number, y: number, around: Around) {
    const { terrain } = this.source;
    let depth = 0;
    while (depth < DUSK_ROWS && this.isSolid(x, y - depth - 1)) depth++;
    const [px, py] = [(x % PERIOD) * TILE, (y % PERIOD) * TILE];
    const sides = around.map(Number).join("");
    this.put(layer, x, y, this.sheet(terrain.name), `solid ${sides} ${px} ${py} ${depth}`, (pen) => {
      pen.translate(-px, -py);
      const shape = shapeAround(around, px, py, CORNER);
      pen.beginPath();
      pen.rect(px, py, TILE, TILE);
      pen.clip();
      pen.clip(shape);
      pen.drawImage(textureOf(terrain), 0, 0, PERIOD * TILE, PERIOD * TILE);
      const dusk = pen.createLinearGradient(0, py, 0, py + TILE);
      for (const end of [0, 1]) {
        const share = Math.min(1, Math.max(0, depth + end - 1) / DUSK_ROWS);
        dusk.addColorStop(end, `rgba(13, 32, 44, ${share * 0.62})`);
      }
      pen.fillStyle = dusk;
      pen.fillRect(px, py, TILE, TILE);
      terrain.edges(pen, shape, around, px, py);
    });
  }

  private placeThings() {
    const props: { prop: Prop; x: number; y: number }[] = [];
    const plain = new Set([".", ...Object.keys(codes)]);
    this.rows.forEach((row, y) => {
      if (row.length !== this.width) throw new Error(`row ${y} of ${this.source.row.file} has another length`);
      for (let x = 0; x < this.width; x++) {
        if (plain.has(row[x])) continue;
        const thing = this.source.things[row[x]];
        if (!thing) throw new Error(`${this.source.row.file}: nothing is called "${row[x]}"`);
        if (isProp(thing)) props.push({ prop: thing, x, y });
        else this.addObject(thing, (x + 0.5) * TILE, (y + 1) * TILE);
      }
    });
    // Large props stand farther back.
    props.sort((a, b) => b.prop.width * b.prop.height - a.prop.width * a.prop.height);
    for (const { prop, x, y } of props) this.addProp(prop, x, y);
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
