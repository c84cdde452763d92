/*
 * Reports fallen monsters and destroyed traps to the server and pays out what it answers. process
 * sorts the dead by type, and both branches end in grant, which books the reward and drops it at
 * the actor. The calls aren't awaited, so answers can arrive in another order than the deaths, or
 * after the world has stopped.
 */
import { BattleCamp } from "../../battle/battleTypes.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { Unit as Names } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import type { Reward } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot, SummonerSlot } from "../../world/actor/slots.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";

/**
 * A type without a row in MonsterJson counts as a real opponent, because undefined doesn't equal
 * the subtype.
 */
const isDummy = ({ typeID }: { typeID: number }) =>
  DB.MonsterJson.get(typeID)?.subType === Names.subType.FIXED_MONSTER_NO_TARGET;

/** Tells the server who has fallen, and lets fall what it grants. */
export class KillReports {
  constructor(private readonly mode: InstanceBattleComp) {}

  process(dead: readonly Actor[]) {
    for (const actor of dead) {
      if (actor.type === ActorType.Monster) this.monster(actor);
      else if (actor.type === ActorType.Trap && !actor.isCompEnable(SummonerSlot)) {
        void this.grant(actor, NetMgr.inst.rpc.storyInstance.trapDestroy(actor.typeID));
      }
    }
  }

  private monster(actor: Actor) {
    const tid = actor.getComp(BattleUnitSlot)?.unit?.tid ?? -1;
    const group = this.mode.battleShared.getCreateContext(tid)?.seedGroupID;
    // Without a seed group there is no report and no slow motion either, since this return comes
    // before the isLast check.
    if (!group || actor.getComp(SummonerSlot)?.isMurderSelf) return;
    void this.grant(actor, NetMgr.inst.rpc.storyInstance.monsterDie(actor.typeID, group));
    if (!isDummy(actor) && this.isLast) {
      const { BULLET_TIME_SCALE, BULLET_TIME_DURA } = GameGlobal.Setting;
      this.mode.world.camera.setTimeScale(BULLET_TIME_SCALE, BULLET_TIME_DURA);
    }
  }

  /** Nobody worth a fight is left. */
  private get isLast(): boolean {
    // With one fighter and two dummies standing, the fighter's fall already makes this true.
    return !this.mode.bf.getUNneutralTargetUnits(BattleCamp.Hero).some((unit) => {
      const actor = unit.data as Actor | undefined;
      const counts = actor?.type === ActorType.Monster && !actor.isCompEnable(SummonerSlot) && !isDummy(actor);
      return counts && !unit.isDead();
    });
  }

  /**
   * Callers drop the promise, so a failed call becomes null here instead of an unhandled
   * rejection.
   */
  private async grant(actor: Actor, answer: Promise<Reward | null>) {
    // Once the run has ended the server has no more to give.
    const reward = await answer.catch(() => null);
    // Where coins are counted a foe brings nothing else.
    if (!reward || (this.mode.rules.purse && actor.type === ActorType.Monster)) return;
    InstanceBattleDataMgr.inst.addReward(reward);
    // The reward is booked above even if the world has stopped; the drop needs a running one.
    if (this.mode.world.running) this.mode.world.dropMgr.dropItemsByResult(actor, reward);
  }
}
