/*
 * Brings monsters into the stage, kills them and switches their minds. Monsters of the stage are
 * prepared in init and released in onHandler, while new groups are spawned on firing and then
 * reported to TriggerPlayMgr for its kill counters. Spawner and area ids are made global before
 * they are compared with the world's records.
 */
import { BattleCamp } from "../../../battle/battleTypes.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { Unit as Names } from "../../../common/names/Unit.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorComps } from "../../../world/actor/ActorComps.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../../world/actor/OtherHeroMgr.ts";
import { AreaLimitSlot, BrainSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";
import { comps } from "../../../world/registry.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerPlayMgr } from "../TriggerPlayMgr.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

const { regClz } = TriggerRegisterMgr;

/** Monsters wait, hidden or asleep, until they appear. */
@regClz()
export class TriggerTriggerSeedID extends TriggerEventBase {
  /**
   * This runs when the trigger is registered, long before it fires, and again when TriggerPlayMgr
   * retries it. If it throws, the action is dropped and onHandler never runs.
   */
  override init() {
    const { id, triggerSeedID } = this.triggerCfg;
    this.world.monsterAppearMgr.appearInitByTrigger(id, triggerSeedID, this.initData.mapIndex);
  }
  override onHandler() {
    this.world.monsterAppearMgr.tirggerAppear(this.triggerCfg.id, this.initData.mapIndex);
  }
}

/** New monsters come to their spawn points. */
@regClz()
export class TriggerSeedGroup extends TriggerEventBase {
  override onHandler() {
    // Keys are spawners and values are groups: { "3": 12 } spawns group 12 at spawner 3 of this
    // map. An unknown spawner is skipped and the others still spawn.
    for (const [spawner, group] of Object.entries(this.triggerCfg.seedGroup)) {
      const id = this.globalID(Number(spawner));
      const point = this.world.records.spawnPoints.find((each) => each.id === id);
      if (!point) continue;
      // The point is copied, so showAppearAction isn't written into the world's record.
      this.mode.battleShared.spawnMonsters({ ...point, showAppearAction: true }, Number(group));
      TriggerPlayMgr.inst.changeAliveGroupIdArr(Number(group), this.initData.mapIndex);
    }
  }
}

@regClz()
export class TriggerKillAllMonster extends TriggerEventBase {
  override onHandler() {
    const area = this.world.getArea(this.globalID(this.triggerCfg.killAllMonster));
    if (!area) return;
    const isInside = ({ data }: Unit) =>
      data && area.left <= data.x && data.x <= area.right && area.top <= data.y && data.y <= area.bottom;
    const isMonster = (unit: Unit) => !unit.isDead() && unit.data?.type === ActorType.Monster && !unit.data.isWood;
    // The filter makes a list of its own, so deaths during the loop below can't disturb it.
    // Monsters marked isWood are spared.
    const monsters = this.mode.bf.getUNneutralTargetUnits(BattleCamp.Hero).filter(isMonster);
    for (const monster of monsters.filter(isInside)) monster.kill(monster);
  }
}

/** Monsters get a mind, or stand still without one. */
@regClz()
export class TriggerAiSwitch extends TriggerEventBase {
  override onHandler() {
    for (const [spawner, monster, isOn] of this.triggerCfg.aiSwitch) {
      // In the main city the ids of spawners are used as they stand. Elsewhere they count within
      // the map.
      const spawnerID = current.type === WorldType.MainCity ? spawner : this.globalID(spawner);
      for (const actor of this.world.actors) {
        const home = actor.dead ? undefined : actor.getComp(AreaLimitSlot);
        // An actor that is dead or has no AreaLimitSlot never matches. Any value of isOn but 0
        // switches the mind on.
        if (home?.spawner?.id === spawnerID && rowIdOf(actor) === monster) switchMind(actor, !!isOn);
      }
    }
  }
}

/** Monsters are known by their row, and heroes that fight for a monster group by theirs. */
function rowIdOf(actor: Actor): number | undefined {
  // An actor without a monster group falls back to 0. If no row is found the result is undefined,
  // which equals no monster id.
  const group = DB.SeedGroupJson.get(actor.getComp(AreaLimitSlot)?.groupPoint?.seedGroupID ?? 0);
  if (group?.type === Names.Type.RobotHero) return OtherHeroMgr.inst.getRobotByUID(actor.typeID)?.cid;
  return group && actor.typeID;
}

/**
 * A mind is built only when one is wanted and missing, and nothing happens if no AI can be made.
 * In the other cases the component is just enabled or disabled, not removed.
 */
function switchMind(actor: Actor, on: boolean) {
  if (on && !actor.getComp(BrainSlot)) {
    const mind = comps[ActorComps.AI]?.(actor);
    if (mind) actor.addComp(ActorComps.AI, mind);
  } else actor.enableComp(BrainSlot, on);
}
