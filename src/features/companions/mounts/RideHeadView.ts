/*
 * Draws one cell of a mount list: the framed icon, the lock of an inactive mount and the selection
 * mark. Data comes in through setData and selection through setSelect; the two touch different
 * images, so neither depends on the other having run.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import { ease } from "../../../engine/ease.ts";
import { tween } from "../../../engine/Tween.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { RideHeadUI } from "../../../ui/resui/Interface/ride.ts";
import type { Mount } from "./RideMgr.ts";

const FLASH_MS = 300;
const FLASH_FROM = 3;
const FLASH_TO = 0.6;

/** A mount to choose. */
export class RideHeadCtrl extends CellCtrl<RideHeadView> {
  setData({ cid, isActive }: Mount) {
    const { img_bg, img_head, img_lock } = this.view!;
    const { quality, icon } = DBC.horse.need(cid);
    // A quality without a row in DBC.quality serves as the frame number itself.
    const frame = DBC.quality.get(quality)?.qualityId ?? quality;
    img_bg.skin = ResourceMgr.getQualityBg(UI.QualityBgEm.Artifacts, frame);
    img_head.skin = `${ResourceMgr.RES_ICON_PATH}ride/${icon}.png`;
    img_lock.visible = !isActive;
  }

  setSelect(selected: boolean) {
    const { img_choose, img_select1, img_select3 } = this.view!;
    // Only the step from unselected to selected flashes. A repeated setSelect(true) leaves a
    // running flash alone, and false just hides img_choose.
    const isNew = selected && !img_choose.visible;
    img_choose.visible = selected;
    if (!isNew) return;
    img_select1.alpha = 0;
    img_select3.alpha = 1;
    img_select3.scale.set(FLASH_FROM);
    const look = { ease: ease.quintOut, replace: true, settles: true };
    tween(img_select1, { alpha: 1 }, FLASH_MS, look);
    tween(img_select3, { alpha: 0, scaleX: FLASH_TO, scaleY: FLASH_TO }, FLASH_MS, look);
  }
}

export class RideHeadView extends RideHeadUI {
  override control = new RideHeadCtrl(this);
}
