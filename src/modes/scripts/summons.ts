import type { Unit } from "../../battle/unit/Unit.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { SummonerComp } from "../../world/actor/marks.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { SpawnPoint, TrapPoint } from "../../world/map/records.ts";
import type { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { fightOf } from "./fightOf.ts";

// What the scripts that call others into a fight have in common.

/** A spawn point at a place, which otherwise is like `spawner`. */
export function spawnPointAt({ x, y, facing }: Pick<Actor, "x" | "y" | "facing">, spawner: SpawnPoint): SpawnPoint {
  const { id, platform, moveArea, mapIndex } = spawner;
  return new SpawnPoint(id, x, y, platform, moveArea, facing, mapIndex);
}

/** Where the unit itself has come in. */
export const spawnerOf = (unit: Unit): SpawnPoint | undefined => fightOf(unit)?.getCreateContext(unit.tid)?.spawner;

/**
 * Without a summoner the trap is on the side that its row names.
 * @param attrChange stats taken from the summoner: "stat:share", the share in 1/10000
 */
export const placeTrap = (
  fight: BattleSharedComp,
  id: number,
  x: number,
  y: number,
  summoner?: Actor,
  attrChange?: readonly string[],
): Unit => fight.spawnTrap(id, new TrapPoint(id, x, y), summoner, attrChange);

/** Makes an actor somebody's summon, whoever has called it. */
export function adopt(actor: Actor, summoner: Actor) {
  actor.addComp(SummonerComp.type, new SummonerComp(actor, summoner));
}

/** Sends a new monster against whom the unit hates most. */
export function shareHatred({ hatred }: Unit, other: Unit) {
  const most: number[] = [];
  hatred.getMostHateTargetIDs(most);
  const target = hatred.onGetValidTarget(most);
  if (target) other.hatred.add(target);
}

/** The first of the player's heroes who takes part in the fight. */
export const firstHero = ({ world }: BattleSharedComp): Actor | undefined =>
  world.actors.find((actor) => actor.type === ActorType.Hero && actor.isCompEnable(BattleUnitSlot));
