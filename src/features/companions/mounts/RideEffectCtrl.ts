import { Ride } from "../../../common/names/Ride.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { RideEffectUI } from "../../../ui/resui/Interface/ride.ts";
import { Figure } from "../../heroes/Figure.ts";

const { RideType } = Ride;

const PLACES = { [RideType.NORMAL]: 387, [RideType.SPECIAL]: 630 };
const SCALE = 2;

export class RideEffectView extends RideEffectUI {}

/**
 * Presents mounts in a page of the mount screen. Opened with whether the picture of a rider is to be seen, and whether it
 * stands in the place for mounts or in that for skins. The event shows a mount.
 */
@BaseUiCtrl.bindView(RideEffectView, UI.UICtrlEnum.RideEffectCtrl)
export class RideEffectCtrl extends BaseUiCtrl<RideEffectView, "RideEffectCtrl"> {
  private halves: Figure[] = [];
  /** Of mounts that have no figure. */
  private picture!: Image;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/ride/RideEffect.json");
  }

  override create() {
    super.create();
    const { sp_ride } = this.view!;
    this.picture = sp_ride.addChild(Object.assign(new Image(), { anchorX: 0.5, anchorY: 1 }));
    // The rider would sit between them.
    this.halves = [new Figure(sp_ride), new Figure(sp_ride)];
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Ride.Evt.SHOW_RIDE_BY_CID, this.show);
  }

  override onViewReady() {
    super.onViewReady();
    const [hasRider, type, cid] = this.params!;
    this.view!.img_riding.visible = hasRider;
    this.view!.box_container.x = PLACES[type];
    if (cid) this.show(cid);
  }

  private show(cid: number) {
    const { res, backHorseName, frontHorseName, pic } = DBC.horse.need(cid);
    const names = res && backHorseName ? [backHorseName, frontHorseName] : [];
    this.picture.skin = names.length > 0 || !pic ? "" : `${ResourceMgr.RES_RIDE_PIC_PATH}${pic}.png`;
    for (const [i, half] of this.halves.entries()) {
      const url = names[i] ? `${ResourceMgr.RES_SKIN_PATH}${res}/${names[i]}.sk` : "";
      void half.show(url, { animation: "idle", scale: SCALE });
    }
    this.view!.qiehuan.play();
  }
}
