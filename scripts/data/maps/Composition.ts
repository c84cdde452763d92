/*
 * Makes one map out of a plan drawn with signs. The constructor checks the plan, paints the
 * ground, then adds props to the painting and collects all other things as objects. toMap comes
 * later, once the shared tile sets have stopped growing, and joins codes, painted layers and
 * objects in one file.
 */
import { placed } from "../../../data/maps/placed.ts";
import type { MapSource, Region, Thing } from "../../../data/maps/source.ts";
import { planks, props, terrains } from "../../../data/maps/tiles/index.ts";
import type { Prop } from "../../../data/maps/tiles/props/Prop.ts";
import { TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";
import type { TiledLayer, TiledMap, TiledObject, TiledTileset } from "../../../src/world/map/tiled.ts";
import { navigationObjects } from "./navigations.ts";
import { TilePainting, WALL } from "./TilePainting.ts";
import type { TileSheet, TileSheets } from "./TileSheet.ts";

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

/**
 * Signs that mean something to the game's grid. Those with a type go into the layer "type", those
 * with a mask into the layer "mask"; any other sign leaves both empty.
 */
const codes: Record<string, { type?: GridTypes; mask?: GridTypes }> = {
  "#": { type: GridTypes.Block },
  "=": { type: GridTypes.Platform },
  "<": { mask: GridTypes.ExitLeft1 },
  ">": { mask: GridTypes.ExitRight1 },
};

/** Turns a plan into a map: paints its tiles, places its things and finds the ways that jumps alone don't show. */
export class Composition {
  private readonly rows: string[];
  private readonly painting: TilePainting;
  /**
   * Only ever added to, since the length gives the next object its number.
   */
  private readonly objects: { layer: string; object: TiledObject }[] = [];

  constructor(
    private readonly source: MapSource,
    sheets: TileSheets,
  ) {
    // Any white space parts two rows, so indentation doesn't matter and an open cell needs a "."
    // instead of a space.
    this.rows = source.plan.trim().split(/\s+/);
    // Must come before the painting, which takes its width from the first row alone.
    this.checkPlan();
    this.painting = new TilePainting(this.rows, terrains[source.terrain], planks[source.planks], sheets);
    this.placeThings();
    for (const region of source.regions ?? []) this.addRegion(region);
    for (const { column, row, ...thing } of source.places ?? []) this.addObject(thing, column * TILE, row * TILE);
  }

  private checkPlan() {
    const { row: map, things } = this.source;
    for (const [y, row] of this.rows.entries()) {
      if (row.length !== this.rows[0].length) throw new Error(`${map.file}: row ${y} has another length`);
      for (const sign of row) {
        if (!(sign === "." || sign === WALL || sign in codes || sign in things)) {
          throw new Error(`${map.file}: nothing is called "${sign}"`);
        }
      }
    }
  }

  private placeThings() {
    // Props wait here until all signs are read, because their order of painting depends on their
    // sizes.
    const standing: { prop: Prop; x: number; y: number }[] = [];
    for (const [sign, thing] of Object.entries(this.source.things)) {
      this.rows.forEach((row, y) => {
        for (let x = row.indexOf(sign); x >= 0; x = row.indexOf(sign, x + 1)) {
          // A string names a prop, which is only painted. Anything else becomes an object at the
          // middle of its cell's lower edge: a sign in column 2 of row 3 gives (2.5 * TILE, 4 *
          // TILE).
          if (typeof thing === "string") standing.push({ prop: props[thing], x, y });
          else this.addObject(thing, (x + 0.5) * TILE, (y + 1) * TILE);
        }
      });
    }
    // Large props stand farther back.
    standing.sort((a, b) => b.prop.width * b.prop.height - a.prop.width * a.prop.height);
    // addProp picks a layer in front of what the prop overlaps, so the order decides the depth. If
    // a prop of 4 by 3 tiles and one of 1 by 2 overlap, the larger is painted first and the
    // smaller lands in front.
    for (const { prop, x, y } of standing) this.painting.addProp(prop, x, y);
  }

  private addObject(thing: Thing, x: number, y: number) {
    const object = placed(thing, this.objects.length + 1, x, y);
    this.objects.push({ layer: thing.layer ?? "objects", object });
  }

  private addRegion({ column, row, columns, rows, ...thing }: Region) {
    // Whoever stands on the floor of an area is in it. Of a passage the tiles of both edges count, so it ends before them.
    const gap = thing.type === "IsolationArea" ? 1 : 0;
    const size = { width: columns * TILE - gap, height: rows * TILE - gap };
    // Regions start at the upper left corner of their cell, unlike things that stand on a sign.
    this.addObject({ ...thing, ...size }, column * TILE, row * TILE);
  }

  private codeLayer(name: "type" | "mask"): TiledLayer | undefined {
    const data = [...this.rows.join("")].map((sign) => {
      const code = codes[sign]?.[name];
      // 0 is an empty cell in the file, so a code is shifted by the first number of its tile set:
      // code 1 is written as 2.
      return code ? code + CODES.firstgid : 0;
    });
    // Only the mask may be left out. The layer "type" is written even when it is empty, which
    // toMap relies on.
    if (name === "mask" && data.every((cell) => cell === 0)) return undefined;
    return this.tileLayer(name, data);
  }

  private tileLayer(name: string, data: number[]): TiledLayer {
    const { width, height } = this.painting;
    return { type: "tilelayer", name, visible: true, width, height, data };
  }

  /** The map file. All maps must have been composed, since they share tile sets. */
  toMap(): TiledMap & Record<string, unknown> {
    const { width, height, layersInOrder } = this.painting;
    // Tile sets that this map takes at least one tile from. They may belong to an earlier map, as
    // put prefers a sheet that has the tile already.
    const used = new Set(layersInOrder.flatMap(([, cells]) => cells.flatMap((cell) => cell?.sheet ?? [])));
    const tilesets = [CODES];
    const firstgids = new Map<TileSheet, number>();
    for (const sheet of used) {
      // Each tile set starts where the one before it ends. The codes fill 1 to 306, so the first
      // sheet starts at 307; with 40 tiles in 16 columns it counts 3 full rows, 48 tiles, and the
      // next one starts at 355.
      const { firstgid, tilecount } = tilesets.at(-1)!;
      firstgids.set(sheet, firstgid + tilecount);
      tilesets.push({ ...sheet.tileset, firstgid: firstgid + tilecount });
    }
    const painted = layersInOrder.map(([name, cells]) =>
      this.tileLayer(
        name,
        cells.map((cell) => (cell ? firstgids.get(cell.sheet)! + cell.tile : 0)),
      ),
    );
    const types = [...this.rows.join("")].map((sign) => codes[sign]?.type ?? GridTypes.None);
    const links = navigationObjects(types, width, this.rows, this.objects.length);
    // The group "objects" is there even if the plan has no things; others appear with their first
    // object.
    const groups = new Map([["objects", [] as TiledObject[]]]);
    for (const { layer, object } of this.objects) groups.set(layer, [...(groups.get(layer) ?? []), object]);
    if (links.length > 0) groups.set("navigations", links);
    // Painted layers keep their order from back to front, and the groups of objects follow them.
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
      width,
      height,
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
