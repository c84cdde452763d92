/*
 * Keeps the links between areas, turns them into walkable rows of areas and answers requests for a
 * way, all through handlers on the bus. Links have to come in first, then a compile, and only then
 * can a way be found, because requests search the compiled rows and not the links. Links added
 * later count in the search from the next compile on.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { isArrayExistInArray } from "../../common/StringUtil.ts";

/** As the bus brings it: target area, kind, the tile here, the tile there. */
type Link = [targetid: number, type: number, x: number, y: number, targetx: number, targety: number];

/** A way out of one area into another. */
interface PathRecord {
  /** The area it leads out of. */
  id: number;
  targetid: number;
  type: number;
  /**
   * In tiles from the corner of its own area; `setDir` adds where the area lies.
   */
  x: number;
  y: number;
  targetx: number;
  targety: number;
  /** 1 to the right, -1 to the left. */
  dir?: number;
}

/**
 * The `id` need not be compared, as both records come from the list of one area. `dir` is left out
 * because only a compile sets it, and a link sent again would otherwise look new.
 */
const isSame = (a: PathRecord, b: PathRecord) =>
  a.targetid === b.targetid &&
  a.type === b.type &&
  a.x === b.x &&
  a.y === b.y &&
  a.targetx === b.targetx &&
  a.targety === b.targety;

/** Ways from area to area for whoever asks over the bus. */
export class MapPathMgr {
  private static _ins?: MapPathMgr;

  /**
   * The first read creates the manager and so hooks up its handlers.
   */
  static get ins(): MapPathMgr {
    return (MapPathMgr._ins ??= new MapPathMgr());
  }

  private readonly areas = new Map<number, PathRecord[]>();
  /** Rows of areas that can be walked one after the other, the longest first. */
  private sequences: number[][] = [];

  constructor() {
    E.on(Evt.MAP_PATH_SET_DATA, this, this.onSetData);
    E.on(Evt.MAP_PATH_INSERT_DATA, this, this.onInsertData);
    E.on(Evt.MAP_PATH_COMPILE_PATH, this, this.onCompilePath);
    E.on(Evt.MAP_PATH_GET_PATH, this, this.onGetPathData);
  }

  private onSetData(id?: number, links?: Link[]) {
    // With an id and links this adds to what is there. The type is tested because 0 is a valid
    // area, the one where every walk starts.
    if (typeof id === "number" && links) return this.onInsertData(id, links);
    this.areas.clear();
    this.sequences = [];
  }

  private onInsertData(id: number, links: Link[]) {
    for (const [targetid, type, x, y, targetx, targety] of links) {
      this.insert({ id, targetid, type, x, y, targetx, targety });
      // The same link seen from the other side, so that a way can be walked backwards.
      this.insert({ id: targetid, targetid: id, type, x: targetx, y: targety, targetx: x, targety: y });
    }
  }

  private insert(record: PathRecord) {
    const records = this.areas.get(record.id) ?? [];
    this.areas.set(record.id, records);
    if (!records.some((other) => isSame(other, record))) records.push(record);
  }

  private onCompilePath() {
    const found = [...this.sequences];
    // Notes every walk from area 0 that enters no area twice, which also ends it on loops. With
    // links 0-1, 1-2 and 1-3 it finds [0], [0,1], [0,1,2] and [0,1,3].
    const walk = (area: number, before: number[]) => {
      if (before.includes(area)) return;
      const sequence = [...before, area];
      found.push(sequence);
      for (const { targetid } of this.areas.get(area) ?? []) walk(targetid, sequence);
    };
    walk(0, []);
    // Longest first, since each row is compared only with those already kept.
    found.sort((a, b) => b.length - a.length);
    this.sequences = [];
    for (const sequence of found) {
      if (!this.sequences.some((kept) => isArrayExistInArray(kept, sequence))) this.sequences.push(sequence);
    }
    for (const records of this.areas.values()) for (const record of records) this.setDir(record);
  }

  private setDir(record: PathRecord) {
    const area = (id: number) => E.get(Evt.MAP_GET_AREA_INFO, this, [id]);
    const [own, target] = [area(record.id), area(record.targetid)];
    // Without both areas the direction stays unset.
    if (!own || !target) return;
    const { Tile_Width } = GG.Setting;
    record.dir = (own.x + record.x) * Tile_Width < (target.x + record.targetx) * Tile_Width ? 1 : -1;
  }

  /** The records along the shortest way that is known. */
  private onGetPathData(begin: number, end: number): PathRecord[] | undefined {
    let shortest: number[] | undefined;
    for (const sequence of this.sequences) {
      const [from, to] = [sequence.indexOf(begin), sequence.indexOf(end)];
      if (from < 0 || to < 0) continue;
      const way = sequence.slice(Math.min(from, to), Math.max(from, to) + 1);
      // Asked from 2 to 1, the row [0,1,2] gives the slice [1,2], turned into [2,1].
      if (from > to) way.reverse();
      if (!shortest || way.length < shortest.length) shortest = way;
    }
    // Each area is paired with the one before it. A pair without a record is logged and dropped,
    // and equal ends give an empty list.
    return shortest?.slice(1).flatMap((area, i) => {
      const before = shortest[i];
      const record = this.areas.get(before)?.find(({ targetid }) => targetid === area);
      if (!record) console.log("MapPathMgr onGetPathData error info Invalid", before, area);
      return record ?? [];
    });
  }
}
