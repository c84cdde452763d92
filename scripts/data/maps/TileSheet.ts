import { createCanvas } from "@napi-rs/canvas";
import type { Pen } from "../../../data/art/paint/brush.ts";
import { TILE } from "../../../data/maps/tiles/Terrain.ts";
import type { TiledTileset } from "../../../src/world/map/tiled.ts";
import { QUALITY } from "../art/pack.ts";

/** Side of a tile in the sheet. Whole blocks of the picture's compression keep tiles from shining into each other. */
const SIDE = 128;

/** Picture points to a pixel of the map. */
export const FINENESS = SIDE / TILE;

const COLUMNS = 16;
/** More tiles than these would make a narrow picture higher than the 4096 points that every graphics card takes. */
const MOST_IN_NARROW = 512;

const newTile = () => {
  const canvas = createCanvas(SIDE, SIDE);
  const pen = canvas.getContext("2d");
  pen.scale(FINENESS, FINENESS);
  return { canvas, pen };
};

/** A tile set that grows as maps ask for tiles. Each tile is painted once. */
export class TileSheet {
  private readonly tiles: ReturnType<typeof newTile>["canvas"][] = [];
  private readonly numbers = new Map<string, number>();

  constructor(
    readonly name: string,
    private readonly before?: TileSheet,
  ) {}

  get isEmpty(): boolean {
    return this.tiles.length === 0;
  }

  /** The sheet that has the tile of this key already: this one or one before it. */
  holderOf(key: string): TileSheet | undefined {
    return this.numbers.has(key) ? this : this.before?.holderOf(key);
  }

  /** Number of the tile of this key, or -1 for one without anything on it. */
  tile(key: string, paint: (pen: Pen) => void): number {
    let number = this.numbers.get(key);
    if (number === undefined) {
      const { canvas, pen } = newTile();
      paint(pen);
      const isEmpty = pen
        .getImageData(0, 0, canvas.width, canvas.height)
        .data.every((value, i) => i % 4 !== 3 || value === 0);
      number = isEmpty ? -1 : this.tiles.push(canvas) - 1;
      this.numbers.set(key, number);
    }
    return number;
  }

  /** Known once all maps have their tiles. */
  private get columns(): number {
    return this.tiles.length > MOST_IN_NARROW ? 2 * COLUMNS : COLUMNS;
  }

  get tileset(): TiledTileset & Record<string, unknown> {
    const { columns } = this;
    const rows = Math.ceil(this.tiles.length / columns);
    return {
      firstgid: 0,
      name: this.name,
      image: `../images/${this.name}.webp`,
      imagewidth: columns * TILE,
      imageheight: rows * TILE,
      columns,
      tilecount: columns * rows,
      tilewidth: TILE,
      tileheight: TILE,
      margin: 0,
      spacing: 0,
    };
  }

  encode(): Promise<Buffer> {
    const { columns } = this;
    const sheet = createCanvas(columns * SIDE, Math.ceil(this.tiles.length / columns) * SIDE);
    const pen = sheet.getContext("2d");
    for (const [i, tile] of this.tiles.entries()) {
      pen.drawImage(tile, (i % columns) * SIDE, Math.floor(i / columns) * SIDE);
    }
    return sheet.encode("webp", QUALITY);
  }
}

/** The tile sets that some maps share, by their terrain. What those before them have is taken from there. */
export class TileSheets {
  private readonly sheets = new Map<string, TileSheet>();

  constructor(
    private readonly prefix = "",
    private readonly before?: TileSheets,
  ) {}

  get painted(): TileSheet[] {
    return [...this.sheets.values()].filter(({ isEmpty }) => !isEmpty);
  }

  get(terrain: string): TileSheet {
    let sheet = this.sheets.get(terrain);
    if (!sheet) this.sheets.set(terrain, (sheet = new TileSheet(this.prefix + terrain, this.before?.get(terrain))));
    return sheet;
  }
}
