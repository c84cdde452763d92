/*
 * Follows one finger from its press on the knob until it lifts anywhere on the stage, and reports
 * the band it is in. `begin` claims the finger, `follow` moves the knob and schedules `tell`, and
 * `end` frees it all.
 */
import { registerClass } from "../../../../engine/ClassRegistry.ts";
import { clock } from "../../../../engine/Clock.ts";
import { Image } from "../../../../engine/controls/Image.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import type { Touch } from "../../../../engine/Touch.ts";

/** So long a finger may go on before its band is told. */
const REST_FRAMES = 2;

/** Bands, one below the other. It tells in which of them the finger is that holds the knob. */
export class HandMoveArea extends Image {
  areaNum = 0;
  rockHandlerFunc?: (band: number) => void;
  rockStopFunc?: () => void;
  private finger?: number;

  private get knob(): Node {
    return this.childByName("img_touchPoint")!;
  }

  override onEnable() {
    super.onEnable();
    this.knob.on("down", this.begin, this);
    stage.on("up", this.end, this);
  }

  private begin(touch: Touch) {
    // A second finger is ignored as long as the first holds the knob.
    if (this.finger !== undefined) return;
    this.finger = touch.touchId;
    this.on("move", this.follow, this);
    // A finger that never moves still gets its band told; a real move comes first and cancels this
    // call.
    clock.onceFrames(REST_FRAMES, this, this.follow, touch);
  }

  private follow({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.finger) return;
    clock.clear(this, this.follow);
    const { x, y } = this.fromStage(stageX, stageY);
    // With 3 bands on a height of 300, y = 150 gives 1.5 and so band 1. If `areaNum` is 0, the
    // check below turns back all places.
    const band = Math.floor((y / this.height) * this.areaNum);
    if (x < 0 || x >= this.width || band < 0 || band >= this.areaNum) return;
    this.knob.pos(x, y);
    clock.onceFrames(REST_FRAMES, this, this.tell, band);
  }

  private tell(band: number) {
    this.rockHandlerFunc?.(band);
  }

  private end({ touchId }: Touch) {
    if (touchId !== this.finger) return;
    this.letGo();
    this.rockStopFunc?.();
  }

  /**
   * Shared by lifting and disabling; only lifting also calls `rockStopFunc`.
   */
  private letGo() {
    this.finger = undefined;
    clock.clearAll(this);
    this.off("move", this.follow, this);
    this.knob.pos(this.width / 2, this.height / 2);
  }

  override onDisable() {
    this.letGo();
    this.knob.off("down", this.begin, this);
    stage.off("up", this.end, this);
    super.onDisable();
  }
}
registerClass("game/common/prop/HandMoveArea.ts", HandMoveArea);
