/*
 * Takes an altar from asleep through waking to awake, and offers its button only when awake. A
 * visit sets the state, the setter saves it and shows it, and the end of the waking clip sets the
 * next state in turn.
 */
import { resPaths } from "../../../common/resPaths.ts";
import { TeleportAltarState } from "../../../model/chapters/storyTypes.ts";
import type { Actor } from "../../actor/Actor.ts";
import type { MapPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { playToEnd } from "../playToEnd.ts";
import { CtrlObject } from "./CtrlObject.ts";
import type { TeleportAltarMgr } from "./TeleportAltarMgr.ts";

const SIZE = [200, 200];
const SCALE = 0.7;
const { UnActive, Activeing, Actived } = TeleportAltarState;

/** Wakes up at the hero's first visit, and from then on leads to all others that are awake. */
export class TeleportAltar extends CtrlObject {
  protected override readonly button = "btn_port";

  constructor(
    world: World,
    private readonly mgr: TeleportAltarMgr,
    /** Number on its map, from 1. */
    readonly uid: number,
    point: MapPoint,
    private _state: TeleportAltarState,
  ) {
    super(world, point);
    this.box = this.boxOf(SIZE);
    // A state set before the skeleton is there is shown now. An altar saved while waking plays its
    // waking clip again.
    void this.load(`${resPaths.RES_UI_PATH}chuansongjitan.sk`, SCALE).then(() => this.show());
  }

  get teleportPoint(): MapPoint {
    return this.point;
  }
  get state(): TeleportAltarState {
    return this._state;
  }
  set state(state: TeleportAltarState) {
    if (state === this._state) return;
    this._state = state;
    this.mgr.save(this);
    void this.show();
  }

  /** The hero has gone, without a step. */
  leave() {
    this.offer(false);
  }

  private async show() {
    const { skeleton, _state } = this;
    if (!skeleton) return;
    // If another clip breaks in, playToEnd gives false and the state stays at Activeing.
    if (_state !== Activeing) skeleton.play(_state === Actived ? "idle" : "unactive", true);
    else if (await playToEnd(skeleton, "active")) this.state = Actived;
  }

  protected override onVisit(leader: Actor) {
    if (this._state === UnActive) this.state = Activeing;
    if (this._state !== Actived) return;
    // Noted only as the offer begins, before isOffered turns true, so the traveller stays the same
    // during one visit.
    if (!this.isOffered) this.mgr.portActor = leader;
    this.offer(true);
  }
}
