/*
 * Runs the player's side of a story boss fight. A hero's death starts that hero's own wait in
 * BossLevelMgr, and the base class's update calls revive(), which brings back those whose wait is
 * over. News of another player leads through showGuest() to a request for that player's heroes,
 * who are then put into the world. The waits lie in the shared manager, so they outlast this
 * object.
 */
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { BossFight } from "./BossFight.ts";
import { BossLevelMgr } from "./BossLevelMgr.ts";
import { isDue } from "./deadinfo.ts";

/** Each hero comes back by himself, and neighbours fight beside them. */
export class StoryBossFight extends BossFight {
  private readonly bosses = BossLevelMgr.ins;
  private readonly watching = new Listening(this).on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, ({ type, typeID }: Actor) => {
    if (type === ActorType.Hero && this.Fighting) this.bosses.setHeroliveData(this.bossCid, typeID);
  });

  protected join() {
    return NetMgr.inst.rpc.storyBoss.fight(this.bossCid);
  }
  protected fall() {
    return NetMgr.inst.rpc.storyBoss.death(this.bossCid);
  }
  protected reward(byMail: boolean) {
    return NetMgr.inst.rpc.storyBoss.getStoryBossReward(byMail);
  }

  protected showGuest(pid: number) {
    // For a player already on show this is false, so repeated news sends no second request.
    if (this.bosses.setStoryBossOtherPlayerShowNum(this.bossCid, pid)) this.welcome(pid).catch(console.error);
  }

  private async welcome(pid: number) {
    const guest = await NetMgr.inst.rpc.storyBoss.getOtherPlayerInfo(this.bossCid, pid);
    const port = this.battleShared.getOtherHeroPort();
    // The world may have stopped while the answer was on its way.
    if (!port || !this.world.running) return;
    this.battleShared.spawnOtherHero(guest, OtherHeroMgr.inst.getHerosByData(guest), port);
  }

  protected revive() {
    const { bossCid, bosses } = this;
    const due = this.battleShared.battleHeroUids.filter((uid) => isDue(bosses.getHeroliveData(bossCid, uid)));
    if (due.length === 0) return;
    // Confirmed first, or the same heroes would be due again at the next update.
    for (const uid of due) bosses.setPlayerLiveSucc(bossCid, uid);
    this.bringBack(due);
  }

  override destroy() {
    this.watching.end();
    this.bosses.getStoryBossMapInfo(this.bossCid)?.dismissGuests();
    super.destroy();
  }
}
