export enum Evt {
  /** Data of the push. */
  PLAYER_INTO_WORLD = "BIGWORLD_PLAYER_INTO_WORLD",
  /** Data of the push. */
  REMAINS_OVER = "BIGWORLD_REMAINS_OVER",
  /** Data of the push. */
  OCCUPY_REMAINS = "BIGWORLD_OCCUPY_REMAINS",
  /** Data of the push. */
  LEAVE_REMAINS = "BIGWORLD_LEAVE_REMAINS",
  /** Data of the push. */
  REFRESH_REMAINS = "BIGWORLD_REFRESH_REMAINS",
  /** Ruin that the player occupies, or nothing when he leaves. */
  SELECT_REMAINS = "BIGWORLD_SELECT_REMAINS",
  /** X offset, y offset. */
  UPDATE_SHIP_POS = "BIGWORLD_UPDATE_SHIP_POS",
  /** Flag. */
  LOCK_CAMERA = "BIGWORLD_LOCK_CAMERA",
  REFRESH_WORLD = "BIGWORLD_REFRESH_WORLD",
}

/** What ships keep on their blackboard. */
export enum AIString {
  /** Where to go: x, y and the radius to wander in. */
  ShipActorAI = "ShipActorAI",
  /** Ruin to occupy: its group and itself. */
  ShipOccupyOrLeave = "ShipOccupyOrLeave",
  /** Where another player's ship goes: x and y. */
  OtherShipMove = "OtherShipMove",
}

export enum MonsterType {
  /** Guards a ruin. */
  RemainsMonster = 1,
  /** Lives in an area of the secret world. */
  SecretMonster = 2,
}

export * as BigWorld from "./BigWorld.ts";
