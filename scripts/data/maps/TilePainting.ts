import type { Canvas } from "@napi-rs/canvas";
import { createCanvas } from "@napi-rs/canvas";
import type { Pen } from "../../../data/art/paint/brush.ts";
import { fill, innerHalo, moved } from "../../../data/art/paint/brush.ts";
import type { Shape } from "../../../data/art/paint/shapes.ts";
import { seeded } from "../../../data/maps/tiles/noise.ts";
import type { Planks } from "../../../data/maps/tiles/planks.ts";
import type { Prop } from "../../../data/maps/tiles/props/Prop.ts";
import { drawProp } from "../../../data/maps/tiles/props/Prop.ts";
import type { Around, Terrain } from "../../../data/maps/tiles/Terrain.ts";
import { PERIOD, shapeAround, TILE } from "../../../data/maps/tiles/Terrain.ts";
import type { TileSheet, TileSheets } from "./TileSheet.ts";
import { FINENESS } from "./TileSheet.ts";

const CORNER = 13;

/** How far growth on the ground may reach over the border of its tile. */
const OVERHANG = 14;

/** Sign of a cell that is open but has ground behind it: a cave, the inside of a ruin. */
export const WALL = ":";
const WALL_SHADE = "#0b1c2788";
const WALL_EDGE = "#050d13cc";

/** How far from the end of a run of planks its post stands. */
const POST = 12;

/** Tiles from the open air at which solid ground is darkest. */
const DUSK_REACH = 4;
const DARKEST = 0.62;

/** Layers behind the scenery. */
const BACK = ["walls", "posts"];

/** Layers in front of it. */
const FRONT = ["roots", "planks", "ground", "tufts", "cover"];

/** A cell of a layer until the sizes of all tile sets are known. */
interface Cell {
  sheet: TileSheet;
  tile: number;
}

/** One cell in so many holds something else than bare ground, of those that may: every other one. */
const CELLS_TO_DETAIL = 3;

const pictures = new WeakMap<object, Canvas>();

/** What `draw` paints onto so many tiles. It is painted once for each subject. */
function pictureOf(subject: object, columns: number, rows: number, draw: (pen: Pen) => void): Canvas {
  let picture = pictures.get(subject);
  if (!picture) {
    picture = createCanvas(columns * TILE * FINENESS, rows * TILE * FINENESS);
    const pen = picture.getContext("2d");
    pen.scale(FINENESS, FINENESS);
    draw(pen);
    pictures.set(subject, picture);
  }
  return picture;
}

const textureOf = (terrain: Terrain) => pictureOf(terrain, PERIOD, PERIOD, (pen) => terrain.texture(pen));

/** Paints ground without edges, clips the pen to it and gives its shape. (px, py) is the tile in the texture. */
function paintInside(pen: Pen, terrain: Terrain, around: Around, px: number, py: number): Shape {
  pen.translate(-px, -py);
  const shape = shapeAround(around, px, py, CORNER);
  pen.beginPath();
  pen.rect(px, py, TILE, TILE);
  pen.clip();
  pen.clip(shape);
  pen.drawImage(textureOf(terrain), 0, 0, PERIOD * TILE, PERIOD * TILE);
  return shape;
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

/** The look of a map: its plan painted as layers of tiles. */
export class TilePainting {
  readonly width: number;
  readonly height: number;
  private readonly layers = new Map<string, (Cell | undefined)[]>();

  constructor(
    private readonly rows: readonly string[],
    private readonly terrain: Terrain,
    private readonly planks: Planks,
    private readonly sheets: TileSheets,
  ) {
    this.width = rows[0].length;
    this.height = rows.length;
    this.paintGround();
  }

  /** From back to front, without those that nothing is painted on. */
  get layersInOrder(): [name: string, cells: readonly (Cell | undefined)[]][] {
    const scenery = [...this.layers.keys()].filter((name) => name.startsWith("scenery")).sort();
    return [...BACK, ...scenery, ...FRONT].flatMap((name) => {
      const cells = this.layers.get(name);
      return cells ? [[name, cells]] : [];
    });
  }

  private signAt(x: number, y: number): string {
    const row = this.rows[Math.min(Math.max(y, 0), this.height - 1)];
    return row[Math.min(Math.max(x, 0), this.width - 1)];
  }

  private isSolid(x: number, y: number): boolean {
    return y >= 0 && this.signAt(x, y) === "#";
  }

  private sheet(name: string): TileSheet {
    return this.sheets.get(name);
  }

  private put(layer: string, x: number, y: number, own: TileSheet, key: string, paint: (pen: Pen) => void) {
    const sheet = own.holderOf(key) ?? own;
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
          this.put("planks", x, y, sheet, `${planks.name} ${left} ${right} ${column}`, (pen) =>
            planks.draw(pen, left, right, column),
          );
          if (!left) this.paintPost(x, y, POST);
          if (!right) this.paintPost(x, y, TILE - POST);
        }
        if (this.isWalled(x, y)) this.paintWall(x, y);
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

  /** What carries the end of a run of planks, down to whatever stands below. */
  private paintPost(x: number, top: number, at: number) {
    const { planks } = this;
    for (let y = top; y < this.height && (y === top || !"#=".includes(this.signAt(x, y))); y++) {
      const hasJoint = (y - top) % 2 === 1;
      this.put("posts", x, y, this.sheet(this.terrain.name), `${planks.name} post ${at} ${hasJoint}`, (pen) =>
        moved(pen, at, 0, {}, () => planks.post(pen, hasJoint)),
      );
    }
  }

  /** Whether the ground goes on behind the cell. Things and planks don't interrupt it. */
  private isWalled(x: number, y: number): boolean {
    const sign = this.signAt(x, y);
    if (sign === WALL || sign === ".") return sign === WALL;
    // Beyond its border a map goes on like its last column.
    const column = Math.min(Math.max(x, 0), this.width - 1);
    if ([column - 1, column + 1].some((at) => this.signAt(at, y) === WALL)) return true;
    // Planks are seen against the same wall as whatever stands on them.
    return this.signAt(column, y - 1) === WALL || (sign === "=" && y > 0 && this.isWalled(column, y - 1));
  }

  private paintWall(x: number, y: number) {
    const { terrain } = this;
    const around = this.aroundOf(x, y, (column, row) => this.isSolid(column, row) || this.isWalled(column, row));
    const [px, py] = [(x % PERIOD) * TILE, (y % PERIOD) * TILE];
    this.put("walls", x, y, this.sheet(terrain.name), `wall ${around.map(Number).join("")} ${px} ${py}`, (pen) => {
      const shape = paintInside(pen, terrain, around, px, py);
      fill(pen, shape, WALL_SHADE);
      innerHalo(pen, shape, WALL_EDGE, 10);
    });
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

  private aroundOf(
    x: number,
    y: number,
    isGround = (column: number, row: number) => this.isSolid(column, row),
  ): Around {
    const around = [-1, 0, 1].flatMap((dy) => [-1, 0, 1].map((dx) => isGround(x + dx, y + dy)));
    around.splice(4, 1);
    return around as unknown as Around;
  }

  private paintSolid(layer: string, x: number, y: number, around: Around) {
    const { terrain } = this;
    const dusk = [0, 1].flatMap((dy) => [0, 1].map((dx) => this.duskAt(x + dx, y + dy)));
    const [px, py] = [(x % PERIOD) * TILE, (y % PERIOD) * TILE];
    const sides = around.map(Number).join("");
    const detail = around.every(Boolean) ? this.detailAt(x, y) : -1;
    this.put(layer, x, y, this.sheet(terrain.name), `solid ${sides} ${px} ${py} ${dusk} ${detail}`, (pen) => {
      const shape = paintInside(pen, terrain, around, px, py);
      if (detail >= 0) moved(pen, px + TILE / 2, py + TILE / 2, {}, () => terrain.details[detail](pen));
      pen.drawImage(shade(dusk), px, py, TILE, TILE);
      terrain.edges(pen, shape, around, px, py);
    });
  }

  /** Number of what lies in the ground here, -1 for nothing. */
  private detailAt(x: number, y: number): number {
    if ((x + y) % 2 === 0) return -1;
    const { details } = this.terrain;
    const drawn = Math.floor(seeded(x * 7919 + y * 104729)() * details.length * CELLS_TO_DETAIL);
    return drawn < details.length ? drawn : -1;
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

  /** Cuts a prop into tiles and puts them into the first layer in front of everything that it overlaps. */
  addProp(prop: Prop, x: number, y: number) {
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
    const size = TILE * FINENESS;
    for (const [dx, dy] of cells) {
      this.put(`scenery${layer}`, left + dx, top + dy, sheet, `${prop.name} ${dx} ${dy}`, (pen) => {
        const picture = pictureOf(prop, prop.width, prop.height, (whole) => drawProp(whole, prop));
        pen.putImageData(picture.getContext("2d").getImageData(dx * size, dy * size, size, size), 0, 0);
      });
    }
  }
}
