import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import type { Check } from "../../model/util/Check.ts";
import type { BossRanking, FightResult } from "../../net/answers.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { worldServices } from "../../world/services.ts";
import { InstanceBattleComp } from "../chapter/InstanceBattleComp.ts";

const { PauseCtrl, BattleWinCtrl, BattleLoseCtrl } = UI.UICtrlEnum;

/** The boss is seen to fall before the rewards come. */
const FALL_MS = 2500;
/** The server tells of the boss each second. After so much silence the fight may have ended without us. */
const MOST_SILENCE = 8;
/** Whoever comes hears of him at once, unless he fell while the player was in a duel. */
const FIRST_SILENCE = 2;

/**
 * A boss whom many strike together. The server keeps his health and says when he is beaten; here the player's heroes
 * fight him, and come back by themselves when they have fallen.
 */
export abstract class BossFight extends InstanceBattleComp {
  private silence = MOST_SILENCE - FIRST_SILENCE;
  private isDown = false;
  private readonly hearing = new Listening(this)
    .on(Evt.WORLD_BOSS_PLAYER, ({ cid, pid }: { cid: number; pid: number }) => {
      if (cid === this.bossCid) this.showGuest(pid);
    })
    .on(Evt.WORLD_BOSS_PLAYER_RANK, ({ bossInfo, playerInfo, left }: BossRanking) => {
      if (bossInfo?.cid !== this.bossCid) return;
      this.silence = 0;
      E.eventParam(Rezirevaro.Evt.UPDATE_INSTANCE_CD, this, left);
      for (const { pid } of playerInfo) this.showGuest(pid);
    })
    .on(Evt.WORLD_BOSS_DEAD, ({ cid, win }: { cid: number; win: boolean }) => {
      if (cid === this.bossCid && this.isOn) void this.end(win);
    });

  /** Asks the server to let the player fight, also if he is there already. */
  protected abstract join(): Promise<Check>;
  /** Tells the server that the whole team lies down. */
  protected abstract fall(): Promise<void>;
  protected abstract reward(byMail: boolean): Promise<FightResult[]>;
  /** Somebody else strikes the boss, too. */
  protected abstract showGuest(pid: number): void;
  /** Brings back who has waited long enough. */
  protected abstract revive(): void;

  /** Neither over nor left. */
  private get isOn(): boolean {
    return this.Fighting && this.rules.isEnable;
  }

  override update(dt: number) {
    super.update(dt);
    if (this.world.pause || !this.isOn) return;
    this.revive();
    this.tellOfTeam();
    this.silence += dt;
    if (this.silence > MOST_SILENCE) void this.askAgain();
  }

  /** Whoever lies down takes no health from the boss. */
  private tellOfTeam() {
    const isDown = this.battleShared.battleHeroUids.every((uid) => this.findHeroBySID(uid)?.dead ?? true);
    if (isDown === this.isDown) return;
    this.isDown = isDown;
    if (isDown) this.fall().catch(console.error);
    else void this.askAgain();
  }

  private async askAgain() {
    this.silence = 0;
    const asked = await ask(this.join());
    if (!asked || asked.answer[0] || !this.isOn || !this.world.running) return;
    this.Fighting = false;
    tellRefusal(asked.answer[1]);
    WorldMgr.inst.switchToMainCity();
  }

  protected bringBack(uids: readonly number[]) {
    for (const uid of uids) this.battleShared.respawnPlayerHero(uid);
    const { handCtrl } = worldServices;
    if (handCtrl?.handlerActor?.dead ?? true) handCtrl?.setHandlerHeroIndex?.(uids[0], true);
  }

  private async end(win: boolean) {
    this.Fighting = false;
    RV.UI.close(PauseCtrl);
    E.eventParam(Evt.WORLD_BOSS_UI_TIP, this, ActorType.Hero, false);
    if (win) this.world.getWorldBossActor()?.getComp(BattleUnitSlot)?.unit?.kill();
    await new Promise<void>((done) => clock.once(FALL_MS, this, done));
    const { running } = this.world;
    // Without an answer the reward stays with the server, which gives it at the next login.
    const won = await this.reward(!win || !running).catch(() => []);
    if (!this.world.running) return;
    if (win) RV.UI.open(BattleWinCtrl, null, [won]);
    else RV.UI.open(BattleLoseCtrl, null, []);
  }

  override destroy() {
    this.hearing.end();
    super.destroy();
  }
}
