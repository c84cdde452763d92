import type { Point } from "../../../common/MathUtil.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Role } from "../../../common/names/Role.ts";
import { RV } from "../../../common/RV.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import type { World } from "../../../world/World.ts";
import { showStage } from "./ChapterItemView.ts";
import { SkyComp } from "./SkyComp.ts";
import { StageMarkers } from "./StageMarkers.ts";

/** Within so many pixels on both axes the ship is there. */
const NEAR = 60;
/** The sheet that tells of a stage covers the right of the view: the stage itself is shown left of it. */
const BESIDE_SHEET = 350;

/** The sky of a chapter, on which the player's ship sails from stage to stage. */
export class LevelMapComp extends SkyComp {
  readonly markers: StageMarkers;
  /** Where the ship is on its way to by itself, 0 for nowhere. */
  levelID: number;
  protected readonly placeKey: string;

  constructor(world: World, request: SwitchWorldEvent) {
    super(world, request);
    // Each chapter has a place of its own.
    this.placeKey = `LastLevelPos${request.chapterID}`;
    this.levelID = request.levelID;
    this.markers = new StageMarkers(world);
  }

  override begin() {
    this.listening
      .on(Rezirevaro.Evt.NOTICE_SHIP_MOVE_REZIREVARO, (stage: number) => this.sailToStage(stage))
      .on(Role.Evt.HERO_LEVEL_UP_UPDATE, () => this.markers.showLocks());
    super.begin();
  }

  get levelViewMap() {
    return this.markers.views;
  }
  /** On its way to a stage the ship can't be called to another one. */
  protected get signs() {
    return this.levelID ? [] : this.markers.views.values();
  }

  protected override onShipReady(actor: Actor) {
    super.onShipReady(actor);
    if (this.levelID) this.sailToStage(this.levelID);
  }

  /** The camera goes along, and taps have to wait until the ship is there. */
  private sailToStage(stage: number) {
    const marker = this.markers.views.get(stage);
    this.levelID = marker ? stage : 0;
    if (!marker || !this.ship) return;
    this.followShip(true);
    this.sailTo(marker.x, marker.y);
    this.isFree = false;
    marker.control.showTarget();
  }

  override stopShipMove() {
    if (this.ship) this.levelID = 0;
    super.stopShipMove();
  }

  private arrive(marker: Point) {
    const stage = this.levelID;
    this.levelID = 0;
    this.isFree = true;
    RV.UI.closeAll();
    showStage(stage);
    this.lookAt({ x: marker.x + BESIDE_SHEET, y: marker.y });
  }

  protected pass() {
    const marker = this.levelID ? this.markers.views.get(this.levelID) : undefined;
    const { ship } = this;
    if (!ship || !marker) return;
    if (Math.abs(marker.x - ship.x) <= NEAR && Math.abs(marker.y - ship.y) <= NEAR) this.arrive(marker);
  }

  override destroy() {
    super.destroy();
    this.levelID = 0;
  }
}
