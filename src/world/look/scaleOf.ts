/*
 * Looks up the size of an actor in the table that belongs to its type, and falls back to 1 where
 * the row is missing or holds 0.
 */
import { DB } from "../../config/DB.ts";
import { ActorType } from "../actor/ActorType.ts";
import { heroBehind } from "./heroBehind.ts";

interface Scaled {
  readonly scale: number;
}

/** How large the tables want an actor. `spawnScale` is that of the point where it appears, 0 for none. */
export function scaleOf(type: ActorType, typeID: number, spawnScale = 0): number {
  let row: Scaled | undefined;
  switch (type) {
    case ActorType.Hero:
    case ActorType.OtherHero:
      // For heroes `typeID` is the id of one particular hero, so the row is found by way of his
      // `cid`.
      row = DB.HeroVocationJson.get(heroBehind(type, typeID)?.cid ?? 0);
      break;
    case ActorType.RobotHero:
      row = DB.RobotJson.get(heroBehind(type, typeID)?.cid ?? 0);
      break;
    case ActorType.Trap:
      row = DB.TrapJson.get(typeID);
      break;
    case ActorType.Pet:
      row = DB.PetJson.get(typeID);
      break;
    case ActorType.Ship:
    case ActorType.OtherShip:
      row = DB.ShipJson.get(typeID);
      break;
    case ActorType.Monster:
    case ActorType.NPC:
    case ActorType.Building:
      // The spawn point goes first: 2 there beats 1.5 in the table, and 0 lets the 1.5 through.
      return spawnScale || DB.MonsterJson.get(typeID)?.scale || 1;
    default:
      return spawnScale || 1;
  }
  return row?.scale || 1;
}
