export enum Evt {
  /** Query with an area id. The same event as `MAP_GET_AREA_INFO` of the whole game. */
  GET_AREA_INFO = "MAP_GET_AREA_INFO",
}

export * as Map from "./Map.ts";
