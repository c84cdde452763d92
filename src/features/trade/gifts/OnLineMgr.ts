/*
 * Keeps the day's rewards for time spent online and claims those that are due. The list is built
 * from the config row when the single instance is first used, and again at each day reset, while
 * the time and the state of a reward are read from the player's record on each call. Claiming asks
 * the server key by key and gathers the answers for one reward panel.
 */
import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { TIME_SECOND } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { pushServices } from "../../../net/STCMgr.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import type { onLineData } from "../../rewards/OnLinesCellView.ts";

/**
 * A key is the index in data plus one, so data[0] belongs to key 1.
 */
const KEYS = [1, 2, 3, 4, 5];

/** Rewards for the time that the player spends in the game on a day. */
export class OnLineMgr {
  private static _ins?: OnLineMgr;

  static get ins(): OnLineMgr {
    // Made on first use, because the constructor already reads the player's record.
    return (OnLineMgr._ins ??= new OnLineMgr());
  }

  /** The rewards of the day, by their keys from 1 on. */
  data: readonly onLineData[] = [];

  private constructor() {
    this.initData();
  }

  private get record() {
    return NetMgr.inst.player.onLine;
  }

  /** What a day brings depends on the heroes at its beginning. */
  initData() {
    const row = this.record.getCfg();
    if (!row) console.error("注意：在线奖励的  json 为空,cid=", this.getCid());
    this.data = (row?.onLine ?? []).map(({ stage }, i) => {
      // Times and rewards are matched by index, so the config needs a reward for each stage.
      // Without a row the list is empty and this line isn't reached.
      const { cid, count } = row!.reward[i];
      return { stage, cid, num: count };
    });
  }

  /** In milliseconds. */
  getOnlineTime(): number {
    return this.record.getOnLineTime() * TIME_SECOND;
  }

  getCid(): number {
    return this.record.cid;
  }

  IsRewarding(key: number): boolean {
    return this.record.canRecvReward(key)[0];
  }

  IsRecvRewarded(key: number): boolean {
    // IsRewarding is false both for a reward already taken and for one not yet due; the code tells
    // them apart.
    return this.record.canRecvReward(key)[1] === "reward_recved";
  }

  /** Takes all that is due. */
  @oneAtATime
  async recvOnlineReward() {
    const items: ItemSpec[] = [];
    let isRefused = false;
    for (const key of KEYS.filter((key) => this.IsRewarding(key))) {
      const asked = await ask(NetMgr.inst.rpc.onLine.recvOnlineReward(key));
      // The first refusal ends the claiming and keeps the screen open, but rewards received before
      // it are still shown. When nothing is due the loop doesn't run, and the screen just closes.
      isRefused = !asked;
      if (!asked) break;
      items.push(asked.answer);
    }
    if (!isRefused) RV.UI.close(UI.UICtrlEnum.OnLinesCtrl);
    if (items.length > 0) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items }]);
  }
}

pushServices.dayReset.push(() => OnLineMgr.ins.initData());
