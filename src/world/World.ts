import { assert } from "../common/assert.ts";
import { GG } from "../common/GameGlobal.ts";
import { Listening } from "../common/Listening.ts";
import { Rezirevaro } from "../common/names/Rezirevaro.ts";
import { RV } from "../common/RV.ts";
import { swapPop } from "../common/swapPop.ts";
import { DB } from "../config/DB.ts";
import { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import type { Actor } from "./actor/Actor.ts";
import { ActorType } from "./actor/ActorType.ts";
import { ClickLayer } from "./ClickLayer.ts";
import { Consts } from "./Consts.ts";
import type { CameraComp } from "./camera/CameraComp.ts";
import { CameraMgr } from "./camera/CameraMgr.ts";
import { shakeCamera } from "./camera/shakeCamera.ts";
import { current, isInBossWorld } from "./current.ts";
import { DebugView } from "./DebugView.ts";
import { LightSprite } from "./effects/light/LightSprite.ts";
import { WorldMapEffMgr } from "./effects/map/WorldMapEffMgr.ts";
import { SFXMgrComp } from "./effects/SFXMgrComp.ts";
import { SimpleSkeletonPool } from "./effects/SimpleSkeletonPool.ts";
import { SkillAreaNoticeMgr } from "./effects/SkillAreaNoticeMgr.ts";
import { TempletCache } from "./effects/TempletCache.ts";
import { TextMgrComp } from "./effects/TextMgrComp.ts";
import { addPlayerLight, loadAmbient } from "./flow/light.ts";
import { spawnMapObjects } from "./flow/spawnMapObjects.ts";
import type { Level } from "./level/Level.ts";
import type { Mode, Part } from "./Mode.ts";
import { MapRecords } from "./map/MapRecords.ts";
import type { Area, MapDoorArea } from "./map/records.ts";
import { AltarMgr } from "./objects/altar/AltarMgr.ts";
import { DropMgr } from "./objects/drop/DropMgr.ts";
import type { MapObject } from "./objects/MapObject.ts";
import { placeObjects } from "./objects/placeObjects.ts";
import { TeleportAltarMgr } from "./objects/places/TeleportAltarMgr.ts";
import { RewardBoxMgr } from "./objects/reward/RewardBoxMgr.ts";
import { Rect } from "./Rect.ts";
import { worldServices } from "./services.ts";
import { BranchMonstersComp } from "./signs/BranchMonstersComp.ts";
import { ExitPort } from "./signs/ExitPort.ts";
import { ExpressionMgrComp } from "./signs/ExpressionMgrComp.ts";
import { MonsterAppearMgr } from "./signs/MonsterAppearMgr.ts";
import { NpcVisibleMgr } from "./signs/NpcVisibleMgr.ts";
import { ActorTopBarMgrComp } from "./signs/topBar/ActorTopBarMgrComp.ts";
import { WorldClickEvent } from "./WorldClickEvent.ts";
import { WorldLayerType } from "./WorldType.ts";

/** How far around the view actors load and move, in views. */
const PRELOAD_VIEWS = 1.8;

/** What stands, moves, comes and goes in one of them leaves the others as the renderer has them. */
const BUSY_LAYERS = [
  WorldLayerType.Map,
  WorldLayerType.Actors,
  WorldLayerType.TopSFX,
  WorldLayerType.Attribute,
  WorldLayerType.Text,
];

/** One loaded map while it is played: its layers, everybody on it, and what the map is for. */
export class World {
  /** Until it is left. Whoever comes back after a wait asks this first. */
  running = true;
  /** Seconds, pauses included. */
  time = 0;
  readonly cameraMgr = CameraMgr.inst;
  /** Holds the world's root and all that lies behind it. */
  readonly lightRoot = new LightSprite();
  /** As wide and high as the map; parent of the layers. */
  readonly root = new Node();
  readonly layerRoots: readonly Node[];
  readonly records = new MapRecords();
  readonly templetCache = new TempletCache();
  /** Effects over everybody, and among the actors. */
  readonly topSFXSKPool: SimpleSkeletonPool;
  readonly actorSFXSKPool: SimpleSkeletonPool;
  readonly sfxMgr: SFXMgrComp;
  readonly skillNoticeMgr = new SkillAreaNoticeMgr(this);
  readonly textMgr: TextMgrComp;
  readonly expressionMgr: ExpressionMgrComp;
  readonly mapEffMgr: WorldMapEffMgr;
  /** Loot on the ground. */
  readonly dropMgr: DropMgr;
  readonly rewardBoxMgr: RewardBoxMgr;
  readonly teleportAltarMgr: TeleportAltarMgr;
  readonly altarMgr: AltarMgr;
  readonly monsterAppearMgr: MonsterAppearMgr;
  readonly npcVisibleMgr: NpcVisibleMgr;
  readonly actorTopBarMgr: ActorTopBarMgrComp;
  readonly debugView: DebugView;
  /** Bosses that take turns. */
  readonly blackboardComp = new BranchMonstersComp();
  readonly actors: Actor[] = [];
  readonly exitPorts: ExitPort[] = [];
  /** Everything else on the map that waits for a hero. */
  readonly things = new Set<MapObject>();
  readonly clickEvent = new WorldClickEvent<Actor, ExitPort>();
  /** Where actors other than heroes load and move. */
  readonly preloadRect = new Rect(0, 0, 0, 0);
  /** Followed by the camera. */
  focusActor?: Actor;
  /** Carries a lantern where the map is dark. */
  lightActor?: Actor;
  /** What the world is for. There once it has been built and before it begins. */
  mode?: Mode;

  /** In the order of their turn in a frame. */
  private readonly parts: Part[] = [];
  private readonly listening = new Listening(this);
  readonly clickLayer?: ClickLayer;
  /** Lights up the edges of the screen. */
  private readonly lens?: Node;
  /** Heroes who were taken out. Some of them have come back. */
  private readonly fallen = new Set<Actor>();
  /** Pixels by which everything shows higher, while a sheet covers the lower part of the view. */
  lift = 0;
  private holds = 0;
  private _scale = 1;
  private readonly initialScale: number;

  constructor(readonly level: Level) {
    const { lightRoot, root, cameraMgr } = this;
    lightRoot.zIndex = root.zIndex = Consts.MapRootZ;
    root.size(level.width, level.height);
    lightRoot.addChild(root);
    lightRoot.mapRoot = root;
    this.layerRoots = Array.from({ length: WorldLayerType.Count }, () => new Node());
    // Names, numbers and words are read at night, too.
    const readable = this.layerRoots.slice(WorldLayerType.Attribute);
    root.addChild(...this.layerRoots.slice(0, WorldLayerType.Attribute), lightRoot.shade, ...readable);
    // When the camera moves, all that stands still in the world keeps its place in the renderer.
    root.isRenderGroup = true;
    for (const layer of BUSY_LAYERS) this.getRoot(layer).isRenderGroup = true;
    const main = RV.UI.getMain()?.view;
    this.lens = main?.node<Node>("lensFilter");
    const map = main?.node<Node>("map");
    map?.addChild(lightRoot);
    this.clickLayer = map?.addChild(new ClickLayer(this));

    cameraMgr.initCamera(0, 30, 30, 0.5, 5);
    cameraMgr.cameraFollowSpeed = 1;
    this.camera.setArea(level.rect);
    this.initialScale = this.scale = GG.Setting.CAMERA_DEFAULT_SCALE;
    level.setRoot(this, root, this.getRoot(WorldLayerType.Map));

    this.topSFXSKPool = new SimpleSkeletonPool(this.templetCache, this.getRoot(WorldLayerType.TopSFX));
    this.actorSFXSKPool = new SimpleSkeletonPool(this.templetCache, this.getRoot(WorldLayerType.Actors));
    this.sfxMgr = this.part(new SFXMgrComp(this));
    this.textMgr = this.part(new TextMgrComp(this.getRoot(WorldLayerType.Text)));
    this.expressionMgr = this.part(new ExpressionMgrComp(this));
    this.mapEffMgr = this.part(new WorldMapEffMgr(this));
    this.dropMgr = this.part(new DropMgr(this));
    this.rewardBoxMgr = this.part(new RewardBoxMgr(this));
    this.teleportAltarMgr = this.part(new TeleportAltarMgr(this));
    placeObjects(this);
    this.altarMgr = this.part(new AltarMgr(this));
    this.monsterAppearMgr = this.part(new MonsterAppearMgr(this));
    this.npcVisibleMgr = this.part(new NpcVisibleMgr(this));
    this.actorTopBarMgr = this.part(new ActorTopBarMgrComp(this));
    this.debugView = this.part(new DebugView(this));
    this.listening.on(Rezirevaro.Evt.CAST_SKILL_SCENE, (shake: number) => shakeCamera(this, shake));
    loadAmbient(this, level.getFirstMapInstance().res.imap.backgroundcolor);
    addPlayerLight(this);
    spawnMapObjects(this);
  }

  get camera(): CameraComp {
    return this.cameraMgr.camera;
  }

  /** The zoom that the camera goes to. */
  get scale(): number {
    return this._scale;
  }
  set scale(scale: number) {
    this._scale = this.cameraMgr.scale = scale;
  }
  /** After a close-up. */
  resetScale() {
    this.scale = this.initialScale;
  }

  /** Adds something that is updated each frame, after those added before, and ends with the world. */
  part<T extends Part>(part: T): T {
    this.parts.push(part);
    return part;
  }

  getRoot(layer: WorldLayerType): Node {
    return this.layerRoots[layer];
  }

  // ---- pause

  /** Holds the fight, the minds and whatever else asks. Each hold is given back by one `false`. */
  get pause(): boolean {
    return this.holds > 0;
  }
  set pause(on: boolean) {
    this.holds = Math.max(0, this.holds + (on ? 1 : -1));
  }

  /** Holds the world until the answer is called, which may happen more than once and after the world's end. */
  hold(): () => void {
    this.pause = true;
    let isHeld = true;
    return () => {
      if (isHeld) this.pause = false;
      isHeld = false;
    };
  }

  // ---- a frame

  /** `dt` is in seconds. */
  update(dt: number) {
    this.updatePreloadRect();
    this.level.tick();
    this.time += dt;
    this.mode?.update?.(dt);
    this.updateEntities(dt);
    this.mode?.processDieEvents?.();
    if (this.mode?.updateCamera?.(dt) ?? true) this.cameraMgr.updateCamera(dt);
    this.clickEvent.clear();
  }

  private updateEntities(dt: number) {
    // Whoever comes during this frame has his first turn in the next.
    for (let i = 0, end = this.actors.length; i < end; i++) this.actors[i]?.update(dt);
    for (const part of this.parts) part.update?.(dt);
    for (let i = this.actors.length - 1; i >= 0; i--) {
      const actor = this.actors[i];
      if (actor?.canDestroy) this.destroyActor(actor);
    }
  }

  private updatePreloadRect() {
    const { x, y, scale } = this.camera;
    // The camera has no place before its first frame.
    if (!(scale > 0)) return;
    const width = (stage.width / scale) * PRELOAD_VIEWS;
    const height = (stage.height / scale) * PRELOAD_VIEWS;
    this.preloadRect.set(x - width / 2, y - height / 2, x + width / 2, y + height / 2);
  }

  /** Whether everybody near the view has come, as far as he can be had. */
  get isWhole(): boolean {
    return this.preloadRect.width > 0 && this.actors.every(({ look }) => !look.isComing);
  }

  isInView(x: number, y: number): boolean {
    const { camera } = this;
    return Math.abs(x - camera.x) < camera.stageWorldWidth / 2 && Math.abs(y - camera.y) < camera.stageWorldHeight / 2;
  }

  /** Shows the map as the camera sees it. */
  updateMapAndRoot(dt: number) {
    const { x, angle, scale, stageWorldHeight } = this.camera;
    // A lifted view still ends where the map does.
    const lowest = Math.max(this.camera.y, this.level.rect.bottom - stageWorldHeight / 2);
    const y = Math.min(this.camera.y + this.lift, lowest);
    this.level.updateTransform(dt, x, y, angle, scale);
    for (const node of [this.level.middleMapEffCon, this.root]) {
      if (!node) continue;
      node.pivotX = x;
      node.pivotY = y;
      node.pos(stage.width / 2, stage.height / 2);
      node.scale.set(scale);
    }
    this.root.angle = angle;
    if (!this.lens || this.lens.alpha === this.camera.filterAlpha) return;
    this.lens.alpha = this.camera.filterAlpha;
    this.lens.tint = this.camera.filterColor;
  }

  // ---- who is there

  /** Called by the actor itself. */
  _addActor(actor: Actor) {
    this.actors.push(actor);
  }

  /** The hero whom the player follows. */
  getMainHeroActor(): Actor | undefined {
    return this.mode?.battleShared?.focusHero ?? this.focusActor;
  }
  setFocusActor(actor?: Actor) {
    this.focusActor = actor;
  }

  getArea(id: number): Area | undefined {
    return this.records.areas.get(id);
  }
  getMapDoorArea(id: number): MapDoorArea | undefined {
    return this.records.mapDoorArea.get(id);
  }

  /** Stands a gate on a port of the map. */
  addExitPort(userID: number, portID: number, width: number, height: number, opened: boolean): ExitPort {
    const port = assert(
      this.records.ports.find(({ id }) => id === portID),
      `the map has no port ${portID}`,
    );
    const platform = this.level.getLandPlatform(port.x, port.y);
    const gate = new ExitPort(this, userID, platform, port, width, height, opened);
    this.exitPorts.push(gate);
    return gate;
  }
  getExitPort(portID: number): ExitPort | undefined {
    return this.exitPorts.find(({ port }) => port.id === portID);
  }

  /** The last one with this id: uid of a hero, table id of all others. */
  getActor(typeID: number): Actor | undefined {
    return this.actors.findLast((actor) => actor.typeID === typeID);
  }
  /** The first of a kind who lives. */
  getActorToType(type: ActorType): Actor | undefined {
    return this.actors.find((actor) => actor.type === type && !actor.dead);
  }
  getActorByMonsterId(id: number): Actor | undefined {
    return this.actors.find((actor) => actor.type === ActorType.Monster && actor.typeID === id);
  }

  /** The boss whom all in this world fight together. */
  getWorldBossActor(): Actor | undefined {
    const boss = isInBossWorld() ? DB.WorldBossJson.get(current.request!.bossCid) : undefined;
    return boss && this.getActorByMonsterId(boss.monsterId);
  }

  /** Takes an actor out. Heroes are kept for their revival, unless it is forced or others come in their place. */
  destroyActor(actor: Actor, force = false) {
    swapPop(this.actors, actor);
    if (force || actor.type !== ActorType.Hero || isInBossWorld()) actor.destroy();
    else this.fallen.add(actor);
  }

  // ---- the end

  destroy() {
    if (current.world === this) worldServices.story?.destroy?.();
    this.running = false;
    this.listening.end();
    this.clickLayer?.destroy();
    if (this.lens) this.lens.alpha = 0;
    this.level.destroy();
    for (const actor of [...this.actors, ...this.fallen]) actor.destroy();
    this.actors.length = 0;
    for (const gate of this.exitPorts) gate.destroy();
    for (const part of this.parts) part.destroy?.();
    this.topSFXSKPool.clear();
    this.actorSFXSKPool.clear();
    this.templetCache.clear();
    this.mode?.destroy?.();
    for (const pool of [this.topSFXSKPool, this.actorSFXSKPool, this.templetCache]) pool.clear();
    this.camera.destroy();
    this.lightRoot.destroy();
  }
}
