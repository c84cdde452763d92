/*
 * Shows the rewards of the arena season and the one that the player's present standing would earn.
 * The list comes from the tables and is there at once, while the own part waits for the player's
 * record and stays as it was if that can't be had.
 */
import { UI } from "../../common/names/UI.ts";
import { Lang } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { arenaGetRankingReward } from "../../model/social/ArenaComp.ts";
import type { ArenaRecord } from "../../net/answers.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { ArenaRewardUI } from "../../ui/resui/Interface/arena.ts";
import { ArenaRewardItemView, showFirst } from "./ArenaRewardItemView.ts";
import { closeBeside } from "./closeBeside.ts";
import { countDown, isListed, showGrade } from "./grade.ts";
import { fetchOwnRecord } from "./ownRecord.ts";

export class ArenaRewardView extends ArenaRewardUI {}

/** What the season brings at its end, and what it would bring the player now. */
@BaseUiCtrl.bindView(ArenaRewardView, UI.UICtrlEnum.ArenaRewardCtrl)
export class ArenaRewardCtrl extends BaseUiCtrl<ArenaRewardView> {
  constructor() {
    super();
    for (const scene of ["ArenaReward", "ArenaRewardItem"]) this.addUrl(`resui/Interface/arena/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_reward: list } = this.view!;
    list.itemRender = ArenaRewardItemView;
    list.renderHandler = ({ control }: ArenaRewardItemView, index) => control.setData(list.array[index]);
    closeBeside(this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // The array holds only the keys of the reward table, so each cell is given a key and not a
    // row.
    this.view!.list_reward.array = DBC.arenaReward.keys();
    void this.fillOwn();
  }

  private async fillOwn() {
    const own = await fetchOwnRecord();
    if (own && this.view) this.showOwn(own);
  }

  private showOwn({ ranking, point, endTime }: ArenaRecord) {
    const { lab_time, lab_rank, img_rankIcon, view_reward } = this.view!;
    // Draws the icon and also returns the grade, which the two lines below fall back on.
    const grade = showGrade(point, img_rankIcon);
    const isInList = isListed(ranking);
    lab_rank.text = isInList ? Lang("ranking", ranking) : grade.name;
    // A listed player is shown the reward for his rank, and one who isn't listed that of his
    // grade. The two don't add up here.
    showFirst(view_reward, isInList ? arenaGetRankingReward(ranking) : grade.sessionReward);
    countDown(this, lab_time, endTime);
  }

  override onViewRemove() {
    // Ends the countdown, which would otherwise go on for a label that is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
