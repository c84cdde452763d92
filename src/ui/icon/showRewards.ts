import type { IconEntry } from "./Icon.ts";
import type { IconView } from "./IconView.ts";

/** Fills a row of cells as far as there are rewards, and hides the others. */
export function showRewards(cells: readonly (IconView | null | undefined)[], rewards: readonly IconEntry[]) {
  for (const [i, cell] of cells.entries()) {
    const reward = rewards[i];
    if (!cell) continue;
    cell.visible = !!reward?.cid;
    if (reward) cell.control.setData(reward.type, reward.cid, reward.num);
  }
}
