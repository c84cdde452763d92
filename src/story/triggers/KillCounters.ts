import type { Unit } from "../../battle/unit/Unit.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { InstanceBattleComp } from "../../modes/chapter/InstanceBattleComp.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { TriggerPlayTypeEnum } from "./triggerTypes.ts";

const keyOf = (group: number, mapIndex: number) => `${group}_${mapIndex}`;

/** Counts who has died in a stage, and which monster groups are no more. */
export class KillCounters {
  /** Groups that have come at all. Filled once the stage has its monsters. */
  aliveGroupIds?: Set<number> = undefined;
  /** Those that came after the beginning, by the index of their map. */
  private readonly newSpawnGroup = new Map<number, number[]>();
  /** By type id. */
  private readonly deaths = new Map<number, number>();
  private deadGroups = new Set<number>();

  constructor(private readonly mode: InstanceBattleComp) {}

  /** The monsters that the maps have brought. */
  setAliveGroupIds() {
    this.aliveGroupIds ??= new Set(this.livingMonsters().map(({ seedGroupID = 0 }) => seedGroupID));
  }

  changeAliveGroupIdArr(group: number, mapIndex: number) {
    this.setAliveGroupIds();
    this.aliveGroupIds!.add(group);
    this.newSpawnGroup.set(mapIndex, [...(this.newSpawnGroup.get(mapIndex) ?? []), group]);
  }

  private livingMonsters() {
    const { world, battleShared } = this.mode;
    return world.actors.flatMap((actor) => {
      const unit = actor.type === ActorType.Monster && !actor.dead ? actor.getComp(BattleUnitSlot)?.unit : undefined;
      return (unit && battleShared.getCreateContext(unit.tid)) ?? [];
    });
  }

  setActorDieCount({ data }: Unit) {
    if (!data) return;
    this.deaths.set(data.typeID, (this.deaths.get(data.typeID) ?? 0) + 1);
    this.setActorGroupDie();
  }

  private setActorGroupDie() {
    const alive = new Set(
      this.livingMonsters().map(({ seedGroupID = 0, spawner }) => keyOf(seedGroupID, spawner?.mapIndex ?? 0)),
    );
    this.deadGroups = new Set();
    for (const { index, instanceCFG } of this.mode.world.level.mapInstances) {
      const ofRow = (instanceCFG ?? this.mode.instanceCFG).seedGroup.map(([, group]) => Number(group));
      for (const group of [...ofRow, ...(this.newSpawnGroup.get(index) ?? [])]) {
        if (this.aliveGroupIds?.has(group) && !alive.has(keyOf(group, index))) this.deadGroups.add(group);
      }
    }
  }

  hasDied([who, count]: readonly number[]): boolean {
    return (this.deaths.get(Number(who)) ?? 0) >= Math.max(1, Number(count));
  }

  areDead(groups: readonly number[]): boolean {
    return groups.every((group) => this.deadGroups.has(Number(group)));
  }

  /** Whether the trigger that opens again what this one closes has its dead already. */
  isMonsterDieCountEnoughOrGroupAllDie({ id }: Row<"trigger">): boolean {
    let opening: Row<"trigger"> | undefined;
    DB.TriggerJson.foreach((row) => {
      if (row.triggerID === id) opening = row;
      return !opening;
    });
    if (opening?.type === TriggerPlayTypeEnum.ActorDead) return this.hasDied(opening.seedType);
    return opening?.type === TriggerPlayTypeEnum.ActorGroupDead && this.areDead(opening.seedType);
  }
}
