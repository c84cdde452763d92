import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { arenaGetRankingReward } from "../../model/social/ArenaComp.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { Icon } from "../../ui/icon/Icon.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { showRewards } from "../../ui/icon/showRewards.ts";
import { ArenaRewardItemUI } from "../../ui/resui/Interface/arena.ts";
import { badgeUrl } from "./grade.ts";

/** The first thing of a reward, as all that there is room for. */
export const showFirst = (icon: IconView, reward: readonly ItemSpec[]) =>
  showRewards([icon], Icon.formatData({ items: reward.slice(0, 1) }));

/** What a band of places brings. The first place has a medal. */
export class ArenaRewardItemCtrl extends CellCtrl<ArenaRewardItemView> {
  setData(id: number) {
    const row = DBC.arenaReward.get(id);
    if (!row) return;
    const { img_rankIcon, img_rank, lab_rank, view_reward } = this.view!;
    img_rankIcon.skin = badgeUrl(row.icon);
    img_rank.visible = id === 1;
    lab_rank.visible = !img_rank.visible;
    lab_rank.text = row.name;
    showFirst(view_reward, arenaGetRankingReward(row.ranking));
  }
}

export class ArenaRewardItemView extends ArenaRewardItemUI {
  override control = new ArenaRewardItemCtrl(this);
}
