import { PowerType } from "../../battle/unit/PowerType.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { LevelDifficulty, StageType } from "../../model/chapters/storyTypes.ts";
import { HeroNumMax } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import type { Params } from "../../ui/ScreenParams.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";
import type { InstanceBattleTypeMgr } from "./InstanceBattleTypeMgr.ts";

const { UICtrlEnum } = UI;
const FIRST_CHAPTER = 1;
const TRY_AGAIN_MS = 1500;
/** For the heroes to cheer, once their last blow has come down and the loot lies there. */
const CHEER_MS = 1500;

const wait = (ms: number) => new Promise<void>((done) => clock.once(ms, { done }, done));

/** Tells the server how a fight has ended, and leads the player on. */
export class StageReport {
  constructor(
    private readonly mode: InstanceBattleComp,
    private readonly rules: InstanceBattleTypeMgr,
  ) {}

  private get isFirstChapter(): boolean {
    const { difficulty, chapterID } = this.mode.levelDirector;
    return difficulty === LevelDifficulty.Easy && chapterID === FIRST_CHAPTER;
  }

  /** Share of its health that each of the player's heroes has left, by uid from 1. */
  private heroHealth(): string[] {
    const left = new Array<string>(HeroNumMax).fill("0");
    for (const actor of this.mode.world.actors) {
      const power = actor.type === ActorType.Hero && actor.getComp(BattleUnitSlot)?.unit?.power;
      if (power) left[actor.typeID - 1] = (power.get(PowerType.HEALTH) / power.max(PowerType.HEALTH)).toFixed(2);
    }
    return left;
  }

  /** Tales end by themselves, and whoever walks home has seen his loot. */
  private get isFeast(): boolean {
    return !this.mode.chapterCFG.isTale && !this.rules.isClickBackMainCityBtn;
  }

  /** Coins of a coin stage, up to its limit. Other stages are ranked equal. */
  private get ranking(): number {
    const { purse } = this.rules;
    if (!purse) return 1;
    const [, limit] = this.mode.chapterCFG.subType.split(":").map(Number);
    return Math.min(Math.floor(purse.total), limit || Number.POSITIVE_INFINITY);
  }

  /** Tries twice. After that the player is told and goes home, instead of standing in a decided fight. */
  private async send(report: () => Promise<void>) {
    try {
      await report().catch(async (error) => {
        console.error(error);
        await wait(TRY_AGAIN_MS);
        await report();
      });
    } catch (error) {
      console.error(error);
      tellRefusal(error);
      if (this.mode.world.running) WorldMgr.inst.switchToMainCity();
    }
  }

  won() {
    return this.send(async () => {
      const { id } = this.mode.instanceCFG;
      await NetMgr.inst.rpc.storyInstance.changeInstance(id, id);
      await this.setBattleRet();
      if (this.isFeast) await wait(CHEER_MS);
      this.leave();
    });
  }

  /** The report alone. A stage that goes on into another one calls it too. */
  async setBattleRet() {
    const { mode, rules } = this;
    const { difficulty, chapterID } = mode.levelDirector;
    const { chapterCFG } = mode;
    const seconds = chapterCFG.storyTime - rules.chapterCD;
    const stars = rules.stars.settle(seconds);
    const isFirst = !clientPlayer()?.storyInstance.getStar(difficulty, chapterID);
    const task = chapterCFG.type === StageType.trunk ? stars.completeStar : [];
    const answer = await NetMgr.inst.rpc.storyInstance.fight(
      difficulty,
      chapterID,
      1,
      task,
      this.ranking,
      this.heroHealth(),
    );
    mode.world.npcVisibleMgr?.checkAllNpcVis();
    InstanceBattleDataMgr.serverFightRet = answer;
    InstanceBattleDataMgr.chapterUseTime = seconds || 0;
    InstanceBattleDataMgr.completeStarData = stars;
    InstanceBattleDataMgr.completeChapterCFG = chapterCFG;
    if (isFirst && chapterCFG.noviceId) InstanceBattleDataMgr.noviceId = chapterCFG.noviceId;
  }

  private leave() {
    const { world, chapterCFG } = this.mode;
    if (!world.running) return;
    world.pause = false;
    if (this.isFirstChapter) LocalStorageMgr.inst.setJSON(LocalStorageKey.ClearanceGuide, true);
    if (chapterCFG.isOpenChapter) WorldMgr.inst.switchToLevelMap(WorldMgr.inst.event.chapterID || FIRST_CHAPTER, 0);
    else WorldMgr.inst.switchToMainCity();
  }

  lost() {
    return this.send(async () => {
      const { difficulty, chapterID } = this.mode.levelDirector;
      const { storyInstance } = NetMgr.inst.rpc;
      if (this.isFirstChapter && !LocalStorageMgr.inst.getJSON(LocalStorageKey.ClearanceGuide)) {
        await storyInstance.fightLose(difficulty, chapterID);
        this.openLose([]);
        return;
      }
      const health = new Array<string>(HeroNumMax).fill("0");
      const answer = await storyInstance.fight(difficulty, chapterID, 0, [], this.ranking, health);
      this.mode.world.npcVisibleMgr?.checkAllNpcVis();
      InstanceBattleDataMgr.serverFightRet = answer;
      this.openLose([answer, InstanceBattleDataMgr.allClientRewards]);
    });
  }

  /** Whoever shows what he can do has joined, however it ends. */
  private get isTrial(): boolean {
    const { difficulty, chapterID } = this.mode.levelDirector;
    return difficulty === LevelDifficulty.Easy && chapterID === GameGlobal.Setting.GET_NEW_HERO_CHAPTER_ID;
  }

  private openLose(params: Params<"BattleLoseCtrl">) {
    if (!this.mode.world.running) return;
    if (this.isTrial) return RV.UI.open(UICtrlEnum.AcquireHeroCtrl);
    if (RV.UI.getClassByName(UICtrlEnum.BattleLoseCtrl)) RV.UI.open(UICtrlEnum.BattleLoseCtrl, null, params);
    else WorldMgr.inst.switchToMainCity();
  }
}
