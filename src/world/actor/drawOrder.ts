import { makeGlobalID } from "../level/mapObjects.ts";
import type { Actor } from "./Actor.ts";
import { ActorType } from "./ActorType.ts";
import { MainHeroSlot } from "./slots.ts";

/** Who is drawn before whom. A later kind lies over an earlier one. */
export enum ActorZOrder {
  None = 0,
  Light = 1,
  Building = 2,
  Trap = 3,
  NPC = 4,
  Boss = 5,
  Elite = 6,
  Monster = 7,
  RobotHero = 8,
  OtherHero = 9,
  Hero = 10,
  Pet = 11,
  MainHero = 12,
  Special = 13,
  Ship = 14,
  /** Number of kinds. */
  Num = 15,
}

const ROOM = 100_000_000;
/** Two effects fit between an actor and the next of its kind. */
const STEP = 3;

const next = new Uint32Array(ActorZOrder.Num);

export function allocZOrder(kind: ActorZOrder): number {
  const order = kind * ROOM + next[kind];
  next[kind] += STEP;
  return order;
}

const byType: Partial<Record<ActorType, ActorZOrder>> = {
  [ActorType.Trap]: ActorZOrder.Trap,
  [ActorType.RobotHero]: ActorZOrder.RobotHero,
  [ActorType.OtherHero]: ActorZOrder.OtherHero,
  [ActorType.Hero]: ActorZOrder.Hero,
  [ActorType.Ship]: ActorZOrder.Ship,
  [ActorType.Pet]: ActorZOrder.Pet,
};

export function zOrderOf(actor: Actor): ActorZOrder {
  const { type } = actor;
  if (type === ActorType.NPC || type === ActorType.Monster) {
    return comesInFront(actor) ? ActorZOrder.Special : ActorZOrder.Monster;
  }
  if (type !== ActorType.Trap && actor.getComp(MainHeroSlot)) return ActorZOrder.MainHero;
  return byType[type] ?? ActorZOrder.Monster;
}

/** Some spawners of a map put their monsters before everybody else. */
function comesInFront({ spawner, level }: Actor): boolean {
  const ids = spawner && level.spawnersTop[spawner.mapIndex];
  return ids?.some((id) => makeGlobalID(spawner!.mapIndex, id) === spawner!.id) ?? false;
}
