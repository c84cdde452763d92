/*
 * Turns a row of the altar table into an object that hands its point to a callback when it opens,
 * and that holds the camera at a closer zoom from the beginning of the opening to its end.
 */
import { HandCtrlTriggerType } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { Row } from "../../../config/rows.ts";
import type { RewardAltarPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { checkAltarCanDrop } from "./draws.ts";
import { Clip, OpeningObject } from "./OpeningObject.ts";

const CLOSE_UP = 1.6;

/** Calls its boxes when it is opened. Sleeps where the player has emptied them before. */
export class RewardAltar extends OpeningObject<RewardAltarPoint> {
  protected override readonly kind = HandCtrlTriggerType.RewardAltar;
  protected override readonly signHeight: number;
  protected override readonly openedClip = Clip.Closed;
  private zoom = 1;

  constructor(
    world: World,
    point: RewardAltarPoint,
    readonly rewardAltarCFG: Row<"mapItemAltar">,
    private readonly hasBoxes: boolean,
    private readonly callBoxes: (point: RewardAltarPoint) => void,
  ) {
    super(world, point);
    const { skin, scale, triggerAreaSize, triggerPosOffset } = rewardAltarCFG;
    this.signHeight = triggerAreaSize[1] * scale;
    void this.init(resPaths.RES_UI_PATH + skin, scale, triggerAreaSize, triggerPosOffset);
  }

  protected override start() {
    // Two things must agree: the point has boxes left, and the row is triggered by default with a
    // first drop still open or at least one entry in `groupProb`.
    void this.setCollision(this.hasBoxes && checkAltarCanDrop(this.rewardAltarCFG));
  }

  protected override onOpen() {
    this.callBoxes(this.point);
  }

  protected override onBegin() {
    super.onBegin();
    const { cameraMgr } = this.world;
    // The scale has to be kept before it is overwritten, because `onEnd` puts this value back: 1.2
    // becomes 1.6 and then 1.2 again.
    this.zoom = cameraMgr.scale;
    cameraMgr.scale = CLOSE_UP;
  }
  protected override onEnd() {
    super.onEnd();
    this.world.cameraMgr.scale = this.zoom;
  }
}
