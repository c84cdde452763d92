import type { Row } from "../../../config/rows.ts";
import type { Side } from "../RoomLink.ts";
import type { Room } from "./Room.ts";

export enum ExitSide {
  Left = 0,
  Right = 1,
  Bottom = 2,
  Top = 3,
}

/** By `ExitSide`. */
export const kExitSideStrings: readonly Side[] = ["left", "right", "bottom", "top"];

const SIDES: readonly ExitSide[] = [ExitSide.Left, ExitSide.Right, ExitSide.Bottom, ExitSide.Top];

interface SideRow {
  opposite: ExitSide;
  /** One tile outwards. */
  dx: number;
  dy: number;
  column: "leftExits" | "rightExits" | "bottomExits" | "topExits";
}

const sides: Record<ExitSide, SideRow> = {
  [ExitSide.Left]: { opposite: ExitSide.Right, dx: -1, dy: 0, column: "leftExits" },
  [ExitSide.Right]: { opposite: ExitSide.Left, dx: 1, dy: 0, column: "rightExits" },
  [ExitSide.Bottom]: { opposite: ExitSide.Top, dx: 0, dy: 1, column: "bottomExits" },
  [ExitSide.Top]: { opposite: ExitSide.Bottom, dx: 0, dy: -1, column: "topExits" },
};

/** A way into or out of a room. */
export interface Exit {
  /** Where it leads; none for the way in. */
  dstRoom?: Room;
  side: ExitSide;
  /** Counted from 0 on its side. */
  index: number;
  /** Its tile within the map. */
  tx: number;
  ty: number;
}

export const oppositeOf = (side: ExitSide) => sides[side].opposite;

/** The tile right outside an exit. */
export const outsideOf = ({ side, tx, ty }: Exit) => ({ tx: tx + sides[side].dx, ty: ty + sides[side].dy });

/** The exits that a map has on a side. */
export function exitsOf(map: Row<"map">, side: ExitSide): Exit[] {
  const tiles = map[sides[side].column];
  return Array.from({ length: tiles.length / 2 }, (_, index) => ({
    side,
    index,
    tx: tiles[2 * index],
    ty: tiles[2 * index + 1],
  }));
}

export const openSidesOf = (map: Row<"map">) => SIDES.filter((side) => map[sides[side].column].length > 0);

/** Every way to give each child an exit on a side of its own. The side of the entrance is taken. */
export function exitCombinations(map: Row<"map">, children: readonly Room[], entrance?: ExitSide): Exit[][] {
  const combinations: Exit[][] = [];
  const available = openSidesOf(map).filter((side) => side !== entrance);
  const choose = (at: number, chosen: Exit[], left: readonly Room[]) => {
    if (left.length === 0) combinations.push(chosen);
    if (left.length === 0 || left.length > available.length - at) return;
    choose(at + 1, chosen, left);
    for (const dstRoom of left) {
      const others = left.filter((room) => room !== dstRoom);
      for (const exit of exitsOf(map, available[at])) choose(at + 1, [...chosen, { ...exit, dstRoom }], others);
    }
  };
  choose(0, [], children);
  return combinations;
}
