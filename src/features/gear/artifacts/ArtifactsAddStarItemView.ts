/*
 * Fills one cell for a group of artifacts that a star costs. The view makes its own controller,
 * and setData writes the group's name, stars and vocation, with the count as chosen of needed,
 * such as 1 and /3.
 */
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ArtifactsAddStarItemUI } from "../../../ui/resui/Interface/artifacts.ts";
import { showStars } from "./stars.ts";
import type { AddStarCostGroup } from "./stock.ts";

/** Artifacts that a star costs: how many of which kind, and how many are chosen. */
export class ArtifactsAddStarItemCtrl extends CellCtrl<ArtifactsAddStarItemView> {
  setData({ star, num, vocation }: AddStarCostGroup, chosen: number) {
    const view = this.view!;
    view.lab_name.text = `${star}星器魂`;
    view.box_star.visible = star > 0;
    showStars([view.img_star1, view.img_star2, view.img_star3], star);
    view.lab_count.text = String(chosen);
    view.lab_needCount.text = `/${num}`;
    // Vocation 0 hides the backing, and the icon keeps whatever skin it had.
    view.img_vocationBg.visible = vocation !== 0;
    if (vocation) view.img_vocation.skin = `${ResourceMgr.RES_ICON_PATH}vocation/vocation${vocation}_5.png`;
  }
}

export class ArtifactsAddStarItemView extends ArtifactsAddStarItemUI {
  override control = new ArtifactsAddStarItemCtrl(this);
}
