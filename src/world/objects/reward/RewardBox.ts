/*
 * Shows one drawn box as a chest that asks its manager for the reward when it opens, and that
 * ignores changes to its collision once it has begun to open or its point is recorded as opened.
 */
import { HandCtrlTriggerType } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { RewardAltarPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import type { DrawnBox } from "./draws.ts";
import { Clip, OpeningObject } from "./OpeningObject.ts";
import type { RewardBoxMgr } from "./RewardBoxMgr.ts";

/** A chest at one of the places of its altar. */
export class RewardBox extends OpeningObject {
  protected override readonly kind = HandCtrlTriggerType.RewardBox;
  protected override readonly signHeight: number;
  protected override readonly openedClip = Clip.Opened;
  private isEmptied = false;

  constructor(
    world: World,
    private readonly mgr: RewardBoxMgr,
    readonly rewardAltarData: RewardAltarPoint,
    private readonly drawn: DrawnBox,
    x: number,
    y: number,
  ) {
    super(world, { id: rewardAltarData.id, x, y });
    const { skin, scale, triggerAreaSize, triggerPosOffset } = drawn.row;
    // Each side is scaled here, so 80 by 60 at scale 1.5 gives 120 by 90 and a sign height of 90.
    const area = triggerAreaSize.map((side) => side * scale);
    this.signHeight = area[1];
    void this.init(resPaths.RES_UI_PATH + skin, scale, area, triggerPosOffset);
  }

  /** An emptied chest stays open, whatever a trigger asks for. */
  override async setCollision(isReady: boolean) {
    // The flag covers this chest from the moment its opening begins, without waiting for the
    // player's data to change. The record covers earlier visits, and it is kept for the altar's
    // point, not for the single chest.
    if (!this.isEmptied && !this.mgr.checkBoxOpened(this.rewardAltarData)) await super.setCollision(isReady);
  }
  protected override onBegin() {
    super.onBegin();
    this.isEmptied = true;
  }

  protected override start() {
    const { mgr, rewardAltarData, skeleton } = this;
    if (mgr.checkBoxOpened(rewardAltarData)) skeleton!.play(Clip.Opened, true);
    else void this.setCollision(mgr.altarRowOf(rewardAltarData)?.defaultTriggerState ?? false);
  }

  protected override onOpen() {
    const { mgr, drawn, rewardAltarData } = this;
    void mgr.openOneRewardBox(drawn.group, drawn.row.id, rewardAltarData);
  }
}
