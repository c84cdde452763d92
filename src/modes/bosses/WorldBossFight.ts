/*
 * Runs the player's side of a world boss fight, in which heroes and helpers each wait as one
 * group. A death leads to onDeath(), which starts a group's wait in WorldBossMgr once its last
 * member is down. The base class's update calls revive(), which brings back the group whose wait
 * is over. The waits and wave counts stay in the manager when this object is destroyed.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { BossFight } from "./BossFight.ts";
import { isDue } from "./deadinfo.ts";
import { WorldBossMgr } from "./WorldBossMgr.ts";

const { Hero, Monster } = ActorType;

/** Where the boss's helpers come from. */
const HELPERS_POINT = 2;
/** How he takes it that they are down. */
const ROAR = 9501;

/** The whole team comes back at once, and so do the boss's helpers until there have been enough. */
export class WorldBossFight extends BossFight {
  private readonly bosses = WorldBossMgr.ins;
  /** Heroes who come from a lost duel have to get up first. */
  private hasBegun = false;
  private readonly watching = new Listening(this).on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this.onDeath);

  protected join() {
    return NetMgr.inst.rpc.worldBoss.fight(this.bossCid);
  }
  protected fall() {
    return NetMgr.inst.rpc.worldBoss.death(this.bossCid);
  }
  protected reward(byMail: boolean) {
    return NetMgr.inst.rpc.worldBoss.getWorldBossReward(byMail);
  }

  /** Neighbours stand at the places of traps. */
  protected showGuest(pid: number) {
    // The count already includes the new guest, so the first stands at trapPoints[1] and the third
    // at trapPoints[3]. Without a record of the boss nobody is shown.
    const [isNew, count] = this.bosses.setWorldBossOtherPlayerShowNum(this.bossCid, pid) ?? [false, 0];
    const point = isNew ? this.world.records.trapPoints[count] : undefined;
    if (point) this.battleShared.spawnTrap(point.id, point);
  }

  private onDeath({ type }: Actor) {
    const { world, bossCid, bosses } = this;
    if (!this.Fighting) return;
    if (type === Hero) {
      if (this.bf.getAllHero().some((unit) => !unit.isDead())) return;
      E.eventParam(Evt.WORLD_BOSS_UI_TIP, this, Hero, true);
      bosses.setSeedGroupliveData(bossCid, Hero);
    }
    if (type === Monster) {
      const boss = world.getWorldBossActor();
      // The boss is a Monster too, so he is left out, or his helpers would never count as beaten
      // while he lives.
      if (world.actors.some((actor) => actor.type === Monster && actor !== boss && !actor.dead)) return;
      // This raises the wave number at once, before the server answers, and the next line raises
      // it again. A failed call is only logged.
      bosses.skillSeedGroup(bossCid).catch(console.error);
      bosses.setSeedGroupliveData(bossCid, Monster);
      boss?.getComp(BattleUnitSlot)?.unit?.castSkill(ROAR, true, false);
    }
  }

  protected revive() {
    const { bossCid, bosses, world } = this;
    // The mark is kept in the record from an earlier visit until the manager's leave() clears it.
    // It is looked at once, on the first pass through here.
    if (!this.hasBegun && bosses.getWorldBossHeroDead(bossCid)) for (const hero of this.bf.getAllHero()) hero.kill();
    this.hasBegun = true;
    if (isDue(bosses.getSeedGroupliveData(bossCid, Hero))) {
      bosses.setSeedGroupLiveSucc(bossCid, Hero);
      this.bringBack(this.battleShared.battleHeroUids);
      E.eventParam(Evt.WORLD_BOSS_UI_TIP, this, Hero, false);
    }
    if (!isDue(bosses.getSeedGroupliveData(bossCid, Monster))) return;
    const point = world.records.spawnPoints.findLast(({ id }) => id === HELPERS_POINT);
    // Read before the wave is confirmed, because confirming raises the number that picks the
    // group. On the first wave it stands at 2, so with four groups the third one comes.
    const group = bosses.getMonsterSeedGroup(bossCid);
    // The wave stays unconfirmed here, so the next update tries again.
    if (!point || !group) return;
    this.battleShared.spawnMonsters(point, group);
    bosses.setSeedGroupLiveSucc(bossCid, Monster);
  }

  override destroy() {
    this.watching.end();
    this.bosses.getWorldBossMapInfo(this.bossCid)?.dismissGuests();
    super.destroy();
  }
}
