import { assert } from "../../../common/assert.ts";
import { chance } from "../../../common/Chance.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import type { ExitParams } from "../passages.ts";
import type { RoomLink } from "../RoomLink.ts";
import type { Exit } from "./exits.ts";
import { kExitSideStrings } from "./exits.ts";
import type { MapTag } from "./MapTags.ts";
import { MapTags } from "./MapTags.ts";

let rooms = 0;

/** One room of a generated world: what it may be, and once it is placed, which map it is and where. */
export class Room {
  readonly id = rooms++;
  readonly children: Room[] = [];
  parent?: Room = undefined;
  /** Becomes the index of its map. */
  index = 0;
  readonly validInstanceConfigs: Row<"storyInstance">[] = [];
  readonly validMapConfigs: Row<"map">[] = [];

  mapCFG?: Row<"map"> = undefined;
  instanceCFG?: Row<"storyInstance"> = undefined;
  /** Tile of its top left corner. */
  tx = 0;
  ty = 0;
  entranceExit?: Exit = undefined;
  readonly leaveExits: Exit[] = [];

  constructor(readonly tags: MapTag) {}

  get exits(): Exit[] {
    return this.entranceExit ? [...this.leaveExits, this.entranceExit] : [...this.leaveExits];
  }

  /** The room and all below it, each before its children. */
  flatten(): Room[] {
    return [this, ...this.children.flatMap((child) => child.flatten())];
  }

  bindMap(cfg: Row<"map">, tx: number, ty: number, entranceExit?: Exit) {
    this.mapCFG = cfg;
    this.tx = tx;
    this.ty = ty;
    this.entranceExit = entranceExit;
    this.clearExits();
  }

  addExit(exit: Exit) {
    this.leaveExits.push(exit);
  }

  clearExits() {
    this.leaveExits.length = 0;
  }

  reset() {
    this.mapCFG = this.entranceExit = undefined;
    this.clearExits();
  }

  /** Finds the maps that are played as this kind of room. */
  collectConfigs() {
    DB.StoryInstanceJson.foreach((row) => {
      if (MapTags.getTags(row.tags).match(this.tags)) this.validInstanceConfigs.push(row);
      return true;
    });
    for (const id of new Set(this.validInstanceConfigs.map(({ mapId }) => mapId))) {
      this.validMapConfigs.push(assert(DB.MapJson.get(id), `MapJson has no row ${id}`));
    }
  }

  /** Picks one of the instances that are played on the room's map. */
  selectInstance() {
    const instances = this.validInstanceConfigs.filter(({ mapId }) => mapId === this.mapCFG!.id);
    this.instanceCFG = instances[chance.getRandomInt(0, instances.length - 1)];
  }

  /** The exit in use on each side. */
  get exitParams(): ExitParams {
    return Object.fromEntries(this.exits.map(({ side, index }) => [kExitSideStrings[side], index]));
  }

  get links(): RoomLink[] {
    return this.leaveExits.map(({ side, index, dstRoom }) => {
      const entrance = dstRoom!.entranceExit!;
      return {
        srcSide: kExitSideStrings[side],
        srcIndex: index,
        dstMapIndex: dstRoom!.index,
        dstSide: kExitSideStrings[entrance.side],
        dstIndex: entrance.index,
      };
    });
  }

  /** Whether its map would share a tile with one of this size at (tx, ty). */
  overlaps(map: Row<"map">, tx: number, ty: number): boolean {
    const own = this.mapCFG!;
    return (
      tx < this.tx + own.tileNumX &&
      tx + map.tileNumX > this.tx &&
      ty < this.ty + own.tileNumY &&
      ty + map.tileNumY > this.ty
    );
  }
}
