import { chance } from "../../../common/Chance.ts";
import type { Exit } from "./exits.ts";
import { ExitSide, exitCombinations, exitsOf, openSidesOf, oppositeOf, outsideOf } from "./exits.ts";
import type { Room } from "./Room.ts";

/** An outline that no maps fit must not hold up the game for ever. */
const MOST_TRIES = 10_000;

/** Gives every room a map and a place, so that none overlap and each lies at its parent's exit. False if none fits. */
export function placeRooms(firstRoom: Room): boolean {
  return new Placement().place(firstRoom, 0, 0);
}

class Placement {
  /** All rooms placed in the running attempt, ancestors first. */
  private readonly roomStack: Room[] = [];
  private tries = 0;

  /** The room's entrance on the given side has to lie on the tile (ax, ay). */
  place(room: Room, ax: number, ay: number, entrance?: ExitSide): boolean {
    if (++this.tries > MOST_TRIES) return false;
    const { roomStack } = this;
    roomStack.push(room);
    const side = entrance === undefined ? entrance : ExitSide[entrance];
    console.log(`begin map ${room.id} with alignTX = ${ax}, alignTY = ${ay}, entraceSide=${side}`);

    const doors = room.children.length + (entrance === undefined ? 0 : 1);
    const maps = room.validMapConfigs.filter((map) => {
      const open = openSidesOf(map);
      return open.length >= doors && (entrance === undefined || open.includes(entrance));
    });
    for (const map of chance.shuffle(maps)) {
      const entrances = entrance === undefined ? [undefined] : chance.shuffle(exitsOf(map, entrance));
      for (const exit of entrances) {
        const tx = exit ? ax - exit.tx : 0;
        const ty = exit ? ay - exit.ty : 0;
        if (roomStack.some((other) => other !== room && other.overlaps(map, tx, ty))) continue;
        room.bindMap(map, tx, ty, exit);
        console.log(`setup map ${room.id} with mapconfig=${map.mapId}/${map.file} tx = ${tx}, ty = ${ty}`);
        const isPlaced =
          room.children.length === 0 ||
          chance
            .shuffle(exitCombinations(map, room.children, entrance))
            .some((exits) => this.placeChildren(room, exits));
        if (!isPlaced) continue;
        console.log(`room ok, ${room.id} with mapconfig=${map.file}`);
        return true;
      }
    }
    console.log(`room failed, ${room.id}`);
    while (roomStack.length > 0 && roomStack.at(-1) !== room.parent) roomStack.pop()!.reset();
    return false;
  }

  private placeChildren(room: Room, exits: readonly Exit[]): boolean {
    room.clearExits();
    for (const exit of exits) {
      const { tx, ty } = outsideOf(exit);
      if (!this.place(exit.dstRoom!, room.tx + tx, room.ty + ty, oppositeOf(exit.side))) return false;
      room.addExit(exit);
    }
    return true;
  }
}
