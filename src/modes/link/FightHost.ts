/*
 * Answers the questions that a running simulation puts to its world. Most answers are read afresh
 * on each call from the current request, the player or the link's world, so they follow changes
 * during the fight, while the seed is drawn once per host. Summoning is the one request that
 * changes the world: it finds a spawn point, records it and hands over to the link's spawning
 * methods.
 */
import type { BattleActor } from "../../battle/BattleActor.ts";
import type { BattleHost, SummonRequest } from "../../battle/BattleHost.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { current, isInBossWorld } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";
import { InstanceBattleDataMgr } from "../chapter/InstanceBattleDataMgr.ts";
import type { BattleSharedComp } from "./BattleSharedComp.ts";

const LARGEST_SEED = 2 ** 31;

/** What the simulation asks of the world that its fight is in. */
export class FightHost implements BattleHost {
  readonly seed = Math.floor(random() * LARGEST_SEED);

  constructor(readonly link: BattleSharedComp) {}

  hasInstanceBattle(): boolean {
    // With no request at all this is true as well, because undefined differs from PK.
    return current.request?.type !== WorldType.PK;
  }
  worldBossTypeID(): number | undefined {
    return isInBossWorld() ? DB.WorldBossJson.get(current.request!.bossCid)?.monsterId : undefined;
  }
  spawnPoints() {
    return this.link.world.records.spawnPoints;
  }

  summon({ summoner, kind, id, x, y, showAppearAction, attChange }: SummonRequest): readonly Unit[] | undefined {
    const caller = summoner as Actor;
    const point = InstanceBattleDataMgr.inst.getNewSpawnData(this.link.world, { x, y }, showAppearAction);
    // Undefined means that no place was found, while an empty array can come back from
    // spawnMonsters when the fight is crowded.
    if (!point) return undefined;
    // The point is recorded before the monsters come, so it stays in the records even if a crowded
    // fight lets none in.
    this.link.world.records.spawnPoints.push(point);
    if (kind === "monster") return [this.link.spawnSingleMonster(point, id, caller, attChange)];
    return this.link.spawnMonsters(point, id, { summoner: caller, attrChange: attChange });
  }

  mainHeroCid(): number | undefined {
    return clientPlayer()?.hero.main?.cid;
  }
  handlerActor(): BattleActor | undefined {
    return worldServices.handCtrl?.handlerActor as BattleActor | undefined;
  }
  checkOtherHeroTriggerSkill() {
    const others = this.link.world.actors.filter(({ type }) => type === ActorType.OtherHero);
    // Actors without a battle unit drop out, since flatMap flattens the empty array to nothing.
    OtherHeroMgr.inst.checkOtherHeroTriggerSkill(others.flatMap((actor) => actor.getComp(BattleUnitSlot)?.unit ?? []));
  }
}
