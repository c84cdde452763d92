import { Type } from "../common/names/Unit.ts";
import { DB } from "../config/DB.ts";
import type { Row } from "../config/rows.ts";
import { ActorType } from "../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../world/actor/OtherHeroMgr.ts";
import { current } from "../world/current.ts";
import { WorldType } from "../world/WorldType.ts";
import type { MindHost } from "./MindHost.ts";
import { unitOf } from "./queries/who.ts";

/** Trees that go with a kind of world instead of a kind of actor. */
export const WorldTree = {
  GuardAttacker: 25,
  Guarded: 26,
  GuardAlly: 29,
  Rival: 99,
  RivalAtBoss: 100,
  Duel: 101,
  /** Of ships that fight and look for ruins. */
  Explorer: 30,
};

export interface TreeChoice {
  /** Row of the tree. */
  readonly id: number;
  /** Whose it is. */
  readonly name: string;
}

/** Where somebody has to be guarded monsters have other things to do. */
function guardTree({ world }: MindHost, { id, type }: Row<"monster">): number | undefined {
  const [hasGuards, isGuarded] = world?.mode?.checkingActorBelongToGuard?.(id) ?? [];
  if (!hasGuards) return undefined;
  if (type !== Type.HERO) return WorldTree.GuardAttacker;
  return isGuarded ? WorldTree.Guarded : WorldTree.GuardAlly;
}

const choiceOf = (row: { btId: number; name: string } | undefined): TreeChoice => ({
  id: row?.btId ?? 0,
  name: row?.name ?? "",
});

/** The tree of an actor. Nothing for a robot that nobody knows. */
export function chooseTree(actor: MindHost): TreeChoice | undefined {
  const { type, typeID } = actor;
  switch (type) {
    case ActorType.Hero: {
      const choice = choiceOf(DB.HeroVocationJson.get(unitOf(actor)?.vocation ?? 0));
      return current.type === WorldType.PK ? { ...choice, id: WorldTree.Duel } : choice;
    }
    case ActorType.Monster:
    case ActorType.NPC: {
      const row = DB.MonsterJson.get(typeID);
      const choice = choiceOf(row);
      return { ...choice, id: (row && guardTree(actor, row)) ?? choice.id };
    }
    case ActorType.Pet:
      return choiceOf(DB.PetJson.get(typeID));
    case ActorType.RobotHero: {
      const robot = OtherHeroMgr.inst.getRobotByUID(typeID);
      return robot && choiceOf(DB.RobotJson.get(robot.cid));
    }
    case ActorType.OtherHero: {
      const isAtBoss = current.type === WorldType.bossLevel;
      return { id: isAtBoss ? WorldTree.RivalAtBoss : WorldTree.Rival, name: "其他英雄" };
    }
    case ActorType.Ship:
    case ActorType.OtherShip: {
      const name = type === ActorType.Ship ? "秘境飞船" : "其他玩家秘境飞船";
      if (current.type === WorldType.SecretWorld) return { id: WorldTree.Explorer, name };
      return { id: DB.ShipJson.get(typeID)?.btId ?? 0, name };
    }
    default:
      throw new Error(`行为树的AI只支持怪物、宠物和英雄,不支持类型 actor.type= ${type}`);
  }
}
