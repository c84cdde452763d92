import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Touch } from "../../engine/Touch.ts";
import { Consts } from "../../world/Consts.ts";
import type { ObjectRef } from "./ObjectRef.ts";

export enum InputType {
  None = 0,
  Press = 1,
  Click = 2,
  Drag = 3,
  Zoom = 4,
}

/** What a drag carries, and where it was taken hold of. */
export interface DragUserData {
  ref: ObjectRef;
  /** From the object's upper left corner. */
  offsetX: number;
  offsetY: number;
}

/** What the pointer did last. Places are those of the stage. */
export class InputEvent {
  type = InputType.None;
  x = 0;
  y = 0;
  prevX = 0;
  prevY = 0;
  dragObj?: DragUserData = undefined;
  delta = 0;

  get dx(): number {
    return this.x - this.prevX;
  }
  get dy(): number {
    return this.y - this.prevY;
  }

  None() {
    this.type = InputType.None;
  }
  Press(x: number, y: number) {
    Object.assign(this, { type: InputType.Press, x, y, prevX: x, prevY: y });
  }
  Click(x: number, y: number) {
    this.goTo(InputType.Click, x, y);
  }
  Drag(x: number, y: number, dragObj?: DragUserData) {
    this.goTo(InputType.Drag, x, y);
    this.dragObj = dragObj;
  }
  Zoom(delta: number) {
    Object.assign(this, { type: InputType.Zoom, delta });
  }
  private goTo(type: InputType, x: number, y: number) {
    Object.assign(this, { type, x, y, prevX: this.x, prevY: this.y });
  }

  copyTo(other: InputEvent) {
    Object.assign(other, this);
  }
}

/** Gathers what the pointer does to one event a frame. */
export class InputSensor {
  /** Set by whoever takes a press for an object. */
  dragUserData?: DragUserData = undefined;
  private readonly pending = new InputEvent();
  /** Where the pointer went down, while it is. */
  private down?: { x: number; y: number } = undefined;
  private isDragging = false;

  /** @param ignores whether a press there is somebody else's */
  constructor(
    private readonly sprite: Node,
    private readonly ignores: (x: number, y: number) => boolean = () => false,
  ) {
    sprite.mouseEnabled = true;
    sprite.on("down", this.onDown, this);
    sprite.on("wheel", this.onWheel, this);
    stage.on("move", this.onMove, this);
    stage.on("up", this.onUp, this);
  }

  /** Whether there was anything. */
  popEvent(event: InputEvent): boolean {
    this.pending.copyTo(event);
    this.pending.None();
    return event.type !== InputType.None;
  }

  private onDown({ stageX: x, stageY: y }: Touch) {
    if (this.ignores(x, y)) return;
    this.down = { x, y };
    this.isDragging = false;
    this.dragUserData = undefined;
    this.pending.Press(x, y);
  }

  private onMove({ stageX: x, stageY: y }: Touch) {
    const { down } = this;
    if (!down) return;
    this.isDragging ||= Math.hypot(x - down.x, y - down.y) >= Consts.DragDeadZone;
    if (this.isDragging) this.pending.Drag(x, y, this.dragUserData);
  }

  private onUp({ stageX: x, stageY: y }: Touch) {
    if (this.down && !this.isDragging) this.pending.Click(x, y);
    this.down = undefined;
    this.isDragging = false;
    this.dragUserData = undefined;
  }

  private onWheel({ nearer }: Touch) {
    this.pending.Zoom(nearer);
  }

  destroy() {
    this.sprite.off("down", this.onDown, this);
    this.sprite.off("wheel", this.onWheel as never, this);
    stage.off("move", this.onMove, this);
    stage.off("up", this.onUp, this);
  }
}
