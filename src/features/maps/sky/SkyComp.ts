import { GG } from "../../../common/GameGlobal.ts";
import { Listening } from "../../../common/Listening.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import type { Point } from "../../../common/MathUtil.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import type { Node } from "../../../engine/Node.ts";
import { BattleSharedComp } from "../../../modes/link/BattleSharedComp.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BrainSlot, NavigationSlot } from "../../../world/actor/slots.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { Consts } from "../../../world/Consts.ts";
import { liftCover } from "../../../world/flow/covers.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { GridCollisionType } from "../../../world/level/GridCollisionType.ts";
import type { Mode } from "../../../world/Mode.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import type { World } from "../../../world/World.ts";
import type { WorldType } from "../../../world/WorldType.ts";

const CAMERA_SPEED = 1;

/** A sky that the player's ship sails, with signs that he can tap. */
export abstract class SkyComp implements Mode {
  readonly battleShared: BattleSharedComp;
  protected ship?: Actor = undefined;
  /** The ship goes where the player points. */
  protected isFree = true;
  protected readonly listening = new Listening<SkyComp>(this);
  private readonly kind: WorldType;

  /** Under which the device remembers where the ship was last. */
  protected abstract readonly placeKey: string;
  /** On the map, each as large as it can be hit. */
  protected abstract readonly signs: Iterable<Node>;

  constructor(
    readonly world: World,
    { type }: SwitchWorldEvent,
  ) {
    this.kind = type;
    this.battleShared = new BattleSharedComp(world);
  }

  begin() {
    const [port] = this.world.records.shipPorts;
    if (port) this.lookAt(port);
    this.listening
      .on(Rezirevaro.Evt.ACTOR_CREATED, (actor) => actor.type === ActorType.Ship && this.onShipReady(actor))
      .on(BigWorld.Evt.UPDATE_SHIP_POS, (x: number, y: number) => this.isFree && this.sailTo(x, y))
      .on(BigWorld.Evt.LOCK_CAMERA, this.followShip);
    this.battleShared.spawnShip();
    // Without a ship there is still the map.
    if (this.world.actors.length === 0) {
      console.error("No ship: its table row or its port on the map is missing");
      liftCover();
    }
  }

  /** The sign at a point of the stage. */
  signAt(stageX: number, stageY: number): Node | undefined {
    return [...this.signs].find((sign) => {
      const { x, y } = sign.fromStage(stageX, stageY);
      return x >= 0 && y >= 0 && x <= sign.width && y <= sign.height;
    });
  }

  // ---- the ship

  protected onShipReady(actor: Actor) {
    this.ship = actor;
    this.world.setFocusActor(actor);
    const last = LocalStorageMgr.inst.getJSON<Point>(this.placeKey);
    if (last) {
      actor.setPosition(last.x, last.y);
      this.lookAt(last);
    }
    liftCover();
  }

  protected sailTo(x: number, y: number) {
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

  /** Other screens come up. The ship waits where it is. */
  stopShipMove() {
    if (!this.ship) return;
    this.isFree = true;
    this.ship.getComp(NavigationSlot)?.stop();
    this.ship.enableComp(NavigationSlot, false);
  }

  // ---- the camera

  protected lookAt({ x, y }: Point) {
    const { cameraMgr, camera } = this.world;
    cameraMgr.setNoFocusData(x, y, CAMERA_SPEED, GG.Setting.LEVEM_MAP_CAMERA_SCALE);
    camera.cameraType = CameraType.NoFocus;
  }

  protected followShip(isFollowing: boolean) {
    const { ship } = this;
    if (!ship) return;
    const { camera } = this.world;
    if (isFollowing) camera.cameraType = CameraType.HeroFocus;
    else if (camera.cameraType !== CameraType.NoFocus) this.lookAt(ship);
  }

  // ---- a frame

  update(dt: number) {
    // Or the player is on his way elsewhere.
    if (WorldMgr.inst.event.type !== this.kind || this.world.pause) return;
    this.battleShared.tickBattle(dt);
    this.pass(dt);
  }

  /** What else happens in a frame. */
  protected abstract pass(dt: number): void;

  destroy() {
    this.listening.end();
  }
}
