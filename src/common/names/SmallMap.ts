export enum Evt {
  /** Map id, width and height of the level. */
  GET_MAP_INFOS = "SMALLMAP_GET_MAP_INFOS",
  /** Hero actor. */
  GET_HERO_BORN = "SMALLMAP_GET_HERO_BORN",
  /** X, y. */
  GET_NPC_BORN = "SMALLMAP_GET_NPC_BORN",
  /** X, y. */
  GET_GATE_POS = "SMALLMAP_GET_GATE_POS",
  /** Actor. */
  UPDATE_ACTOR_MOVE = "SMALLMAP_UPDATE_ACTOR_MOVE",
  /** Drop data, x, y. */
  CREATE_DROP = "SMALLMAP_CREATE_DROP",
  /** Drop data. */
  REMOVE_DROP = "SMALLMAP_REMOVE_DROP",
  /** Teleport altar. */
  GET_PORT_DATA = "SMALLMAP_GET_PORT_DATA",
  /** Hero uid. */
  REMOVE_HERO_BORN = "SMALLMAP_REMOVE_HERO_BORN",
}

export * as SmallMap from "./SmallMap.ts";
