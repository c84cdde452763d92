import { GG } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import type { Point } from "../../common/MathUtil.ts";
import { BigWorld } from "../../common/names/BigWorld.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Role } from "../../common/names/Role.ts";
import { RV } from "../../common/RV.ts";
import { BattleSharedComp } from "../../modes/link/BattleSharedComp.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BrainSlot, NavigationSlot } from "../../world/actor/slots.ts";
import { CameraType } from "../../world/CameraType.ts";
import { Consts } from "../../world/Consts.ts";
import { liftCover } from "../../world/flow/covers.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { GridCollisionType } from "../../world/level/GridCollisionType.ts";
import type { Mode } from "../../world/Mode.ts";
import type { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import type { World } from "../../world/World.ts";
import { WorldType } from "../../world/WorldType.ts";
import { showStage } from "./ChapterItemView.ts";
import { StageMarkers } from "./StageMarkers.ts";

/** Within so many pixels on both axes the ship is there. */
const NEAR = 60;
const CAMERA_SPEED = 1;

/** The sky of a chapter, on which the player's ship sails from stage to stage. */
export class LevelMapComp implements Mode {
  readonly battleShared: BattleSharedComp;
  readonly markers: StageMarkers;
  /** Where the ship is on its way to by itself, 0 for nowhere. */
  levelID: number;
  private ship?: Actor = undefined;
  private readonly chapter: number;
  /** The ship goes where the player points. */
  private isFree = true;
  private readonly listening = new Listening<LevelMapComp>(this);

  constructor(
    private readonly world: World,
    { chapterID, levelID }: SwitchWorldEvent,
  ) {
    this.chapter = chapterID;
    this.levelID = levelID;
    this.battleShared = new BattleSharedComp(world);
    this.markers = new StageMarkers(world);
  }

  begin() {
    const [port] = this.world.records.shipPorts;
    if (port) this.lookAt(port);
    this.listening
      .on(Rezirevaro.Evt.ACTOR_CREATED, this.onShipReady)
      .on(BigWorld.Evt.UPDATE_SHIP_POS, (x: number, y: number) => this.isFree && this.sailTo(x, y))
      .on(Rezirevaro.Evt.NOTICE_SHIP_MOVE_REZIREVARO, this.sailToStage)
      .on(BigWorld.Evt.LOCK_CAMERA, this.followShip)
      .on(Role.Evt.HERO_LEVEL_UP_UPDATE, () => this.markers.showLocks());
    this.battleShared.spawnShip();
    // Without a ship there is still the map.
    if (this.world.actors.length === 0) {
      console.error("No ship: its table row or its port on the map is missing");
      liftCover();
    }
  }

  get levelViewMap() {
    return this.markers.views;
  }

  // ---- the ship

  private onShipReady(actor: Actor) {
    if (actor.type !== ActorType.Ship) return;
    this.ship = actor;
    this.world.setFocusActor(actor);
    const last = LocalStorageMgr.inst.getJSON<Point>(this.placeKey);
    if (last) {
      actor.setPosition(last.x, last.y);
      this.lookAt(last);
    }
    liftCover();
    if (this.levelID) this.sailToStage(this.levelID);
  }

  /** The device remembers where the ship was sent last. */
  private get placeKey(): string {
    return `LastLevelPos${this.chapter}`;
  }

  private sailTo(x: number, y: number) {
    const ai = this.ship?.getComp(BrainSlot)?.ai;
    if (!ai) return;
    const place = { x, y: this.aboveGround(x, y) };
    this.ship!.enableComp(NavigationSlot, true);
    ai.setBlackboardValue(BigWorld.AIString.ShipActorAI, [place.x, place.y]);
    LocalStorageMgr.inst.setJSON(this.placeKey, place);
  }

  /** Ships don't go into islands: whoever points there means what lies on top. */
  private aboveGround(x: number, y: number): number {
    const { level } = this.world;
    let free = y;
    while (free > 0 && level.getGridCollisionType(x, free) === GridCollisionType.Block) free -= Consts.TileHeight;
    return free;
  }

  /** The camera goes along, and taps have to wait until the ship is there. */
  private sailToStage(stage: number) {
    this.levelID = stage;
    const marker = this.markers.views.get(stage);
    if (!marker || !this.ship) return;
    this.followShip(true);
    this.sailTo(marker.x, marker.y);
    this.isFree = false;
    marker.control.showTarget();
  }

  /** Other screens come up. The ship waits where it is. */
  stopShipMove() {
    if (!this.ship) return;
    this.levelID = 0;
    this.isFree = true;
    this.ship.getComp(NavigationSlot)?.stop();
    this.ship.enableComp(NavigationSlot, false);
  }

  private arrive(marker: Point) {
    const stage = this.levelID;
    this.levelID = 0;
    this.isFree = true;
    RV.UI.closeAll();
    showStage(stage);
    this.lookAt(marker);
  }

  // ---- the camera

  private lookAt({ x, y }: Point) {
    const { cameraMgr, camera } = this.world;
    cameraMgr.setNoFocusData(x, y, CAMERA_SPEED, GG.Setting.LEVEM_MAP_CAMERA_SCALE);
    camera.cameraType = CameraType.NoFocus;
  }

  private followShip(isFollowing: boolean) {
    const { ship } = this;
    if (!ship) return;
    const { camera } = this.world;
    if (isFollowing) camera.cameraType = CameraType.HeroFocus;
    else if (camera.cameraType !== CameraType.NoFocus) this.lookAt(ship);
  }

  // ---- a frame

  update(dt: number) {
    // The player is on his way elsewhere.
    if (WorldMgr.inst.event.type !== WorldType.LevelMap || this.world.pause) return;
    this.battleShared.tickBattle(dt);
    const marker = this.levelID ? this.markers.views.get(this.levelID) : undefined;
    const { ship } = this;
    if (!ship || !marker) return;
    if (Math.abs(marker.x - ship.x) <= NEAR && Math.abs(marker.y - ship.y) <= NEAR) this.arrive(marker);
  }

  destroy() {
    this.listening.end();
    this.levelID = 0;
  }
}
