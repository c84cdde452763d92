export enum Evt {
  /** Query with a list and a skin flag: the list with all mounts or all skins, each `cid` and `isActive`. */
  GET_ALL_RIDE_OR_SKIN = "RIDE_GET_ALL_RIDE_OR_SKIN",
  /** Attributes, panel to lay them out on. */
  GET_RIDE_ATTR_INFO = "RIDE_GET_RIDE_ATTR_INFO",
  /** Query with a list and a vocation: the list with the ids of its mount talents. */
  GET_RIDE_MASTER_BY_VOCATION = "RIDE_GET_RIDE_MASTER_BY_VOCATION",
  /** Mount id, or nothing to dismount. */
  UPDATE_RIDE_EXPLICIT = "RIDE_UPDATE_RIDE_EXPLICIT",
  /** Mount id. */
  SHOW_RIDE_BY_CID = "RIDE_SHOW_RIDE_BY_CID",
}

/** What the mount preview shows. */
export enum RideType {
  NORMAL = 1,
  /** A skin of a mount. */
  SPECIAL = 2,
}

export * as Ride from "./Ride.ts";
