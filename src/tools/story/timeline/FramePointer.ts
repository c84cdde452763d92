import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { EditTimeLinePanelCtrl } from "./EditTimeLinePanelCtrl.ts";

const COLOR = "#fd7944";
const SIZE = 10;
const HEIGHT = 1.3 * SIZE;
const LINE = 500;
/** Its line stands on the tick of its frame. */
const OFFSET = 3;
const DOUBLE_TAP_MS = 300;

/** Marks the present frame: new commands come there, and it follows what is played. */
export class FramePointer {
  private frame = 0;
  private tappedAt = Number.NEGATIVE_INFINITY;
  private heldBy?: number = undefined;

  constructor(
    private readonly panel: EditTimeLinePanelCtrl,
    private readonly node: Node,
  ) {
    node.size(SIZE, HEIGHT).pos(-OFFSET, 0);
    node.draw.polygon(0, 0, [0, 0, SIZE, 0, SIZE / 2, HEIGHT], COLOR).line(SIZE / 2, HEIGHT, SIZE / 2, LINE, COLOR);
    node.on("down", this.hold, this);
    node.on("click", this.tap, this);
  }

  /** Scrolled together with the frames. */
  get layer(): Node {
    return this.node.parent as Node;
  }

  get curFramePointIndex(): number {
    return this.frame;
  }

  get x(): number {
    return this.node.x;
  }
  set x(x: number) {
    this.node.x = x;
  }

  private held(x: number): number {
    return Math.max(-OFFSET, Math.min(x, (this.panel.data.maxFrame - 1) * this.panel.eachFrameDis));
  }

  /** Makes a frame the present one, and answers where the pointer then stands. */
  getFramePointFinalX(frame: number): number {
    this.frame = Math.max(0, Math.min(frame, this.panel.data.maxFrame - 1));
    return this.held(this.frame * this.panel.eachFrameDis - OFFSET);
  }

  setFramePointPosByIndex(frame: number) {
    this.x = this.getFramePointFinalX(frame);
  }

  /** Back to its frame, which may have become wider. */
  place() {
    this.setFramePointPosByIndex(this.frame);
  }

  /** Goes to the frame whose tick is nearest to a point of the stage. */
  snap(stageX: number) {
    const x = this.layer.fromStage(stageX, 0).x + OFFSET - SIZE / 2;
    this.setFramePointPosByIndex(Math.round(x / this.panel.eachFrameDis));
  }

  /** The second of two quick ones plays from here. It meets the pointer itself, which the first has brought. */
  tap() {
    const isSecond = clock.realTime - this.tappedAt < DOUBLE_TAP_MS;
    this.tappedAt = isSecond ? Number.NEGATIVE_INFINITY : clock.realTime;
    if (isSecond) this.panel.owner.playOn();
  }

  private hold({ touchId }: Touch) {
    if (this.heldBy !== undefined) return;
    this.heldBy = touchId;
    stage.on("move", this.carry, this);
    stage.on("up", this.drop, this);
  }

  private carry({ touchId, stageX }: Touch) {
    if (touchId !== this.heldBy) return;
    this.panel.owner.closeForm();
    this.x = this.held(this.layer.fromStage(stageX, 0).x);
  }

  private drop({ touchId, stageX }: Touch) {
    if (touchId !== this.heldBy) return;
    this.heldBy = undefined;
    stage.off("move", this.carry, this);
    stage.off("up", this.drop, this);
    this.snap(stageX);
  }
}
