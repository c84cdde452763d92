/*
 * Hands finished quests to the server and passes on what they bring. Quests wait in a queue that a
 * repeating timer works off from the front, one request at a time, while tasks of the day are
 * asked for at once and side by side. Both ways meet in `finished`, which saves and shows the
 * reward, tells the other screens and calls back last.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import type { Reward } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";
import { checkCompleteCost, guide, onCheckExperComplete } from "./records.ts";
import { isInStage } from "./where.ts";

const BETWEEN_MS = 100;

/** What the run through a chapter shows at its end. */
function saveDropItemInBattle(reward: Reward) {
  // Rewards are gathered only while the requested world is of this type; each is added to those
  // already stored.
  if (current.request?.type !== WorldType.Rezirevaro) return;
  const { inst } = LocalStorageMgr;
  const saved = inst.getJSON<Reward[]>(LocalStorageKey.SaveGuideDropInBattle) ?? [];
  inst.setJSON(LocalStorageKey.SaveGuideDropInBattle, [...saved, reward]);
}

const tellShortage = (name: string) => E.event(Evt.TIP_NOTICE, tellShortage, [Lang("notEnough", name)]);

/** Hands quests in, one after the other. */
export class HandIn {
  /**
   * The first entry stays in until its answer is there, so pressing again for the same quest adds
   * nothing.
   */
  private readonly queue: number[] = [];
  private isAsking = false;
  /** Tasks of the day that the server is looking at. */
  private readonly tasks = new Set<number>();

  /** @param onHandedIn runs last, with the quest; for a task of the day without */
  constructor(private readonly onHandedIn: (quest?: number) => void) {
    clock.repeat(BETWEEN_MS, this, this.updateComplete);
  }

  finishExperienced_guide(id: number) {
    if (!this.queue.includes(id)) this.queue.push(id);
  }

  private async updateComplete() {
    const id = this.queue[0];
    if (id === undefined || this.isAsking) return;
    // No answer about the cost means that nothing has to be paid.
    const [isEnough, missing] = checkCompleteCost(id) ?? [true, ""];
    if (!isEnough) tellShortage(missing);
    const [isAllowed, code] = guide().canComplete(id);
    if (!isAllowed) {
      this.queue.shift();
      // Whoever was just told of a shortage hears the refusal as well only if
      // `onCheckExperComplete` is false for the quest.
      if (isEnough || !onCheckExperComplete(id)) tellRefusal(code);
      return;
    }
    this.isAsking = true;
    const asked = await ask(NetMgr.inst.rpc.guide.complete(id));
    this.isAsking = false;
    // Still removes `id`: new quests join at the end, and `isAsking` kept other ticks from taking
    // any out meanwhile.
    this.queue.shift();
    if (asked) this.finished(id, asked.answer, id);
  }

  /** Tasks of the day don't wait for each other. */
  async finishExperienced_task(id: number) {
    const [isEnough, missing] = checkCompleteCost(id, true) ?? [true, ""];
    // Ends here on a shortage, whereas a quest in the queue still goes on to `canComplete`.
    if (!isEnough) {
      tellShortage(missing);
      return;
    }
    // A second press is dropped while the first is under way; other tasks may run beside it.
    if (this.tasks.has(id)) return;
    this.tasks.add(id);
    const asked = await ask(NetMgr.inst.rpc.guide.completeTask(id));
    this.tasks.delete(id);
    if (asked) this.finished(id, asked.answer);
  }

  private finished(id: number, reward: Reward | null, quest?: number) {
    if (reward) saveDropItemInBattle(reward);
    E.event(Guide.Evt.GUIDE_COMPLETE_REFRESH, this, [id]);
    if (reward) this.show(reward);
    // Sent even when the reward is null, so listeners must expect `[null]`. The outer array holds
    // the arguments, the inner one is the single argument.
    E.event(Rezirevaro.Evt.UPDATE_NEWS_TASK, this, [[reward]]);
    this.onHandedIn(quest);
  }

  /** A fight isn't covered by a panel. */
  private show(reward: Reward) {
    if (!isInStage()) {
      E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [reward]);
      return;
    }
    // In a stage the reward goes to the item handler and joins the rewards of the battle, instead
    // of opening the panel.
    ItemMgr.ins.newItemHandler(reward);
    InstanceBattleDataMgr.allClientRewards.push(reward);
    E.event(Rezirevaro.Evt.UPDATE_NEWS_TASK_COUNT, this, [[reward]]);
  }
}
