import type { Row } from "../config/rows.ts";
import type { Hero } from "../model/hero/Hero.ts";
import type { Player } from "../model/player/Player.ts";
import type { Actor } from "./actor/Actor.ts";
import type { MapPoint, Port, SpawnPoint, TrapPoint } from "./map/records.ts";

export enum UnitCreateType {
  Hero = 0,
  RobotHero = 1,
  OtherHero = 2,
  Monster = 3,
  Trap = 4,
  Pet = 5,
  NPC = 6,
  SingleMonster = 7,
  Ship = 8,
  OtherShip = 9,
  SecretMonster = 10,
}

/** How a battle unit came into its fight: what the simulation doesn't keep. Filled once, by the setter of its kind. */
export class UnitCreateContext {
  type: UnitCreateType;
  /** Where it came from. */
  spawner?: SpawnPoint;
  monsterCFG?: Row<"monster">;
  seedGroupID?: number;
  summoner?: Actor;
  /** Place of a monster on the chapter's map. */
  point?: MapPoint;
  /** Kind of such a monster. */
  monsterType?: number;
  areaID?: number;
  trapPoint?: TrapPoint;
  trapCFG?: Row<"trap">;
  /** Where it comes in. */
  port?: Port;
  hero?: Hero;
  shipCFG?: Row<"ship">;
  /** Owner of another player's ship. */
  pid?: number;
  pos?: { x: number; y: number };
  petCFG?: Row<"pet">;
  /** The pet's owner. */
  player?: Player;
  /** Where one of the townsfolk stands, and which way he looks. */
  NPCPoint?: Pick<Actor, "x" | "y" | "facing">;

  constructor(
    /** Place in the list of its fight, and the unit's `tid`. */
    readonly index: number,
  ) {}

  private fill(type: UnitCreateType, fields: Partial<UnitCreateContext>) {
    Object.assign(this, fields, { type });
  }

  Monster(spawner: SpawnPoint, monsterCFG: Row<"monster">, seedGroupID: number, summoner?: Actor) {
    this.fill(UnitCreateType.Monster, { spawner, monsterCFG, seedGroupID, summoner });
  }
  SecretMonster(
    point: MapPoint,
    monsterCFG: Row<"monster">,
    seedGroupID: number,
    monsterType: number,
    areaID?: number,
  ) {
    this.fill(UnitCreateType.SecretMonster, { point, monsterCFG, seedGroupID, monsterType, areaID });
  }
  Trap(trapPoint: TrapPoint, trapCFG: Row<"trap">, summoner?: Actor) {
    this.fill(UnitCreateType.Trap, { trapPoint, trapCFG, summoner });
  }
  Hero(port: Port, hero: Hero) {
    this.fill(UnitCreateType.Hero, { port, hero });
  }
  Ship(port: Port, shipCFG: Row<"ship">) {
    this.fill(UnitCreateType.Ship, { port, shipCFG });
  }
  OtherShip(pid: number, pos: { x: number; y: number }, shipCFG: Row<"ship">) {
    this.fill(UnitCreateType.OtherShip, { pid, pos, shipCFG });
  }
  OtherHero(port: Port, hero: Hero) {
    this.fill(UnitCreateType.OtherHero, { port, hero });
  }
  RobotHero(spawner: SpawnPoint, hero: Hero, seedGroupID: number) {
    this.fill(UnitCreateType.RobotHero, { spawner, hero, seedGroupID });
  }
  Pet(petCFG: Row<"pet">, player: Player, port: Port) {
    this.fill(UnitCreateType.Pet, { petCFG, player, port });
  }
  NPC(NPCPoint: NonNullable<UnitCreateContext["NPCPoint"]>, monsterCFG: Row<"monster">) {
    this.fill(UnitCreateType.NPC, { NPCPoint, monsterCFG });
  }
  SingleMosnter(spawner: SpawnPoint, monsterCFG: Row<"monster">, summoner?: Actor) {
    this.fill(UnitCreateType.SingleMonster, { spawner, monsterCFG, summoner });
  }
}
