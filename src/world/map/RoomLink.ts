export type Side = "left" | "right" | "bottom" | "top";

/** Joins an exit of a room to the exit of the next one. Exits of a side are counted from 0. */
export interface RoomLink {
  srcSide: Side;
  srcIndex: number;
  dstMapIndex: number;
  dstSide: Side;
  dstIndex: number;
}
