/*
 * Shows a gate at a port and plays the animation that belongs to its state. The constructor
 * settles the rectangle and the first state at once, while the skeleton comes later from an
 * asynchronous load. open() leads from Closed to Opening, and the end of that animation leads on
 * to Open. Each change goes through show(), which load() calls too, so a gate opened before its
 * skeleton is there still plays the right animation.
 */
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Platform } from "../level/Platform.ts";
import type { Port } from "../map/records.ts";
import { Rect } from "../Rect.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";

const PORTAL = "dynamic/datas/effect/gate/chuansongmen.sk";

enum GateState {
  Closed = 0,
  Opening = 1,
  Open = 2,
}

const animations = {
  [GateState.Closed]: "chuansongmen_h",
  [GateState.Opening]: "chuansongmen_hzl",
  [GateState.Open]: "chuansongmen_l",
};

/** A gate to another map. Once it is open it stays so. */
export class ExitPort {
  /** The way through, standing on the port. */
  readonly rect: Rect;
  private _state: GateState;
  private skeleton?: Skeleton;

  constructor(
    readonly world: World,
    /** Row of the gate. */
    readonly userID: number,
    readonly platform: Platform | undefined,
    readonly port: Port,
    width: number,
    height: number,
    opened: boolean,
  ) {
    // The port is the middle of the lower edge: port (100, 200) with width 60 and height 80 gives
    // 70, 120, 130, 200.
    this.rect = new Rect(port.x - width / 2, port.y - height, port.x + width / 2, port.y);
    this._state = opened ? GateState.Open : GateState.Closed;
    void this.load();
  }

  get state(): GateState {
    return this._state;
  }
  get isOpen(): boolean {
    // Opening counts as open, so a second open() doesn't start the animation again.
    return this._state !== GateState.Closed;
  }

  private async load() {
    const { world, port } = this;
    const template = await world.templetCache.load(PORTAL);
    // The world may have stopped during the load, and then nothing is added to its layers.
    if (!template || !world.running) return;
    this.skeleton = world.getRoot(WorldLayerType.SceneUI).addChild(template.build());
    this.skeleton.pos(port.x, port.y);
    this.skeleton.on("stopped", this.opened, this);
    this.show();
  }

  private show() {
    // Opening alone isn't looped, since its "stopped" event is what leads to Open.
    this.skeleton?.play(animations[this._state], this._state !== GateState.Opening);
  }

  private opened() {
    if (this._state !== GateState.Opening) return;
    this._state = GateState.Open;
    this.show();
  }

  open() {
    if (this.isOpen) return;
    this._state = GateState.Opening;
    this.show();
  }

  destroy() {
    this.skeleton?.destroy();
  }
}
