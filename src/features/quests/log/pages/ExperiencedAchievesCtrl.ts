/*
 * Lists the achievements and lets the player claim the finished ones with one button. Claiming
 * goes in rounds: the list is read, what is done in it is claimed, and the list is read again
 * until a round finds nothing. The rewards of the rounds gather in one object, which is shown in a
 * single panel at the end, before the red dots and the page are refreshed.
 */
import { E } from "../../../../common/E.ts";
import { Gacha } from "../../../../common/names/Gacha.ts";
import { UI } from "../../../../common/names/UI.ts";
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { isDone } from "../../../../model/quest/questRecords.ts";
import type { Reward } from "../../../../net/answers.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { RedRefreshMgr } from "../../../../ui/red/RedRefreshMgr.ts";
import { tellRefusal } from "../../../../ui/refusal.ts";
import { ExperiencedAchievesUI } from "../../../../ui/resui/Interface/guide.ts";
import { getExperiencedAchievesData } from "../lists.ts";
import { ExperiencedAchieves_CellView } from "./rows.ts";
import { TaskPageCtrl } from "./TaskPageCtrl.ts";

export class ExperiencedAchievesView extends ExperiencedAchievesUI {}

/** What the player has achieved, and is about to. */
@BaseUiCtrl.bindView(ExperiencedAchievesView, UI.UICtrlEnum.ExperiencedAchievesCtrl)
export class ExperiencedAchievesCtrl extends TaskPageCtrl<ExperiencedAchievesView> {
  protected readonly rowClass = ExperiencedAchieves_CellView;
  protected readonly records = getExperiencedAchievesData;
  /**
   * Set while claimAll waits for the server, so that a second tap doesn't ask for the same
   * achievements again.
   */
  private isClaiming = false;

  constructor() {
    super("Interface/guide/ExperiencedAchieves", "Interface/guide/ExperiencedAchieves_Cell");
  }

  override create() {
    super.create();
    this.view!.btn_getAll.on("click", this.claimAll, this);
  }

  protected override showRest(records: readonly (GuideDatas | undefined)[]) {
    // The list may hold undefined entries, which count as not waiting.
    const isWaiting = records.some((record) => record && isDone(record));
    this.view!.img_getAll.visible = isWaiting;
    this.view!.btn_getAll.gray = !isWaiting;
  }

  private async claimAll() {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const won: Reward = { items: [], itemsTemp: [] };
    try {
      // The work is in the condition. If the first round claims three and that completes another,
      // the second claims one, the third finds none and the loop ends.
      while (await this.claimWaiting(won)) {}
    } catch (reason) {
      tellRefusal(reason);
    }
    // Placed after the catch, so the button works again after a refusal too.
    this.isClaiming = false;
    // Also what came before a refusal.
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [won]);
    void RedRefreshMgr.inst.task();
    void this.refresh();
  }

  /** Answers whether there was anything. What is claimed may open others that are done already. */
  private async claimWaiting(won: Reward): Promise<boolean> {
    // Read anew in each round. The loop relies on claimed achievements no longer coming back as
    // done, or it would not end.
    const waiting = (await getExperiencedAchievesData()).filter(isDone);
    for (const { guideId } of waiting) {
      const { items, itemsTemp } = await NetMgr.inst.rpc.guide.complete(guideId);
      // Added straight after each answer, so if a later request fails, the caller's object already
      // holds what was won.
      won.items.push(...items);
      won.itemsTemp.push(...itemsTemp);
    }
    return waiting.length > 0;
  }
}
