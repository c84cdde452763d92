import { input } from "../../../engine/Input.ts";
import { Node } from "../../../engine/Node.ts";
import { fillStage, stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { Consts } from "../../../world/Consts.ts";

/** Over the root screen with its touch controls, under tips. */
const SENSOR_Z = 1;

/** What a sensor tells. Places and ways are those of the stage. */
export interface Gestures {
  press(x: number, y: number): void;
  /** To (x, y), and how far that is from where it was told last. */
  drag(x: number, y: number, dx: number, dy: number): void;
  /** By a wheel or two fingers; positive is nearer. */
  zoom(delta: number): void;
}

/** Covers the stage, and makes gestures out of what the pointer does there. */
export class InputSensor {
  private readonly node = new Node();
  /** The finger that drags, and where it was last. */
  private finger?: { touchId: number; x: number; y: number; isDragging: boolean } = undefined;

  constructor(private readonly gestures: Gestures) {
    const { node } = this;
    node.name = "sensor";
    node.zIndex = SENSOR_Z;
    fillStage(node);
    stage.addChild(node);
    this.enable(false);
    node.on("down", this.onDown, this);
    for (const type of ["wheel", "pinch"] as const) node.on(type, ({ nearer }: Touch) => gestures.zoom(nearer));
    // A finger may leave the node on its way.
    stage.on("move", this.onMove, this);
    stage.on("up", this.onUp, this);
  }

  enable(isOn: boolean) {
    this.node.visible = this.node.mouseEnabled = isOn;
    this.finger = undefined;
  }

  private onDown({ touchId, stageX: x, stageY: y }: Touch) {
    // Two fingers pinch.
    this.finger = input.touchCount > 1 ? undefined : { touchId, x, y, isDragging: false };
    if (this.finger) this.gestures.press(x, y);
  }

  private onMove({ touchId, stageX: x, stageY: y }: Touch) {
    const { finger } = this;
    if (finger?.touchId !== touchId) return;
    const [dx, dy] = [x - finger.x, y - finger.y];
    finger.isDragging ||= Math.hypot(dx, dy) >= Consts.DragDeadZone;
    if (!finger.isDragging) return;
    Object.assign(finger, { x, y });
    this.gestures.drag(x, y, dx, dy);
  }

  private onUp({ touchId }: Touch) {
    if (this.finger?.touchId === touchId) this.finger = undefined;
  }

  destroy() {
    stage.off("move", this.onMove, this);
    stage.off("up", this.onUp, this);
    this.node.destroy();
  }
}
