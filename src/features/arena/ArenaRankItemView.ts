/*
 * Draws one row of the arena ranking from its entry, with the same helpers for grade and fighter
 * as the player's own row.
 */
import type { ArenaRank } from "../../net/answers.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { ArenaRankItemUI } from "../../ui/resui/Interface/arena.ts";
import { showFighter, showGuild } from "./fighters.ts";
import { showGrade } from "./grade.ts";

const MEDALS = 3;

/** A place in the ranking. The first ones have medals. */
export class ArenaRankItemCtrl extends CellCtrl<ArenaRankItemView> {
  setData({ ranking, pid, name, level, point, attackTeam }: ArenaRank) {
    const view = this.view!;
    const { img_rank, lab_rank } = view;
    // Third place shows img_rank_3.png and fourth the number 4. Both visibilities are set on every
    // call, so a cell that is filled again keeps nothing of its former row.
    img_rank.visible = ranking <= MEDALS;
    lab_rank.visible = !img_rank.visible;
    if (img_rank.visible) img_rank.skin = `res/arena/img_rank_${ranking}.png`;
    lab_rank.text = String(ranking);
    view.lab_rankScore.text = String(point);
    view.view_head.visible = false;
    showGrade(point, view.img_rankIcon);
    showFighter(view, { name, level, team: attackTeam });
    // Not awaited, so the rest of the row doesn't wait for the guild.
    void showGuild(view.lab_guildName, pid);
  }
}

export class ArenaRankItemView extends ArenaRankItemUI {
  override control = new ArenaRankItemCtrl(this);
}
