export enum Evt {
  /** Cabin, its rectangle, zoom. */
  FOCUS_ROOM = "CARRIER_FOCUS_ROOM",
  FOCUS_ROOM_BY_SLOT = "CARRIER_FOCUS_ROOM_BY_SLOT",
  ROOM_CLOSEUI = "CARRIER_ROOM_CLOSEUI",
  DORMITORY_HANDLE_REFRESH = "CARRIER_DORMITORY_HANDLE_REFRESH",
  /** The cabin's data. */
  ROOM_TOUCH_SHOWUI = "CARRIER_ROOM_TOUCH_SHOWUI",
  /** Position, cabin type, new data. */
  CHANGE_ONEROOM_REFRESH = "CARRIER_REMOVE_ONEROOM_REFRESH",
  KITCHEN_COOK_REFRESH = "CARRIER_KITCHEN_COOK_REFRESH",
  /** Cabin type. */
  ROOM_LEVELUP_REFRESH = "CARRIER_ROOM_LEVELUP_REFRESH",
  /** Cabin type. */
  CLOSE_ROOM = "CLOSE_ROOM",
  /** One list of hero uid and bed position. */
  ROOM_LIVE_CLICK = "ROOM_LIVE_CLICK",
  REFRESH_COOK_LIST = "REFRESH_COOK_LIST",
  ROOM_END_DRESS = "ROOM_END_DRESS",
  /** One list holding the decoration. */
  ROOM_DECORATE_TASK = "ROOM_DECORATE_TASK",
  CREATED_ONEROOM_REFRESH = "CARRIER_CREATED_ONEROOM_REFRESH",
  DRAW_ALL_ITEM_REFRESH = "CARRIER_DRAW_ALL_ITEM_REFRESH",
}

/** Areas of a cabin that can be decorated. */
export enum DecorationAreaType {
  Ground = 1,
  Wall = 2,
  Top = 3,
}

export enum DecorationGroundType {
  Floor = 1,
  Chair = 2,
  Bed = 3,
  Table = 4,
  Tank = 5,
  Decoration = 6,
  Vegetation = 7,
  Terrain = 8,
  Artifacts = 9,
}

export enum DecorationWallType {
  WallPaper = 1,
  Window = 2,
  Murals = 3,
}

export enum DecorationTopType {
  Celling = 1,
  Suspension = 2,
}

/** Column `type` of cabins. */
export enum RoomType {
  Bridge = 0,
  Room = 1,
  Product = 2,
  Decorate = 3,
}

export * as Carrier from "./Carrier.ts";
