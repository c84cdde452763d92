/*
 * Draws the level at a SCALEth of its size and lets the player drag it, zoom it and tap altars on
 * it. On display the ground, the fog and the marks are put up once, and the zoom is set so that
 * the level fits the stage. After that `zoom` and `middle` decide what is seen: buttons, knob,
 * wheel and fingers change them, `showAt` applies the scale and `place` the position. A mark is
 * keyed by the world object it stands for, so an event that carries this object finds its mark.
 */
import { Evt } from "../../../common/Evt.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { UI } from "../../../common/names/UI.ts";
import { Unit } from "../../../common/names/Unit.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { input } from "../../../engine/Input.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BigMapUI } from "../../../ui/resui/Interface/index.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current, isInCity } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import type { World } from "../../../world/World.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";
import { drawTerrain } from "../minimap/drawTerrain.ts";
import type { Look } from "../minimap/Markers.ts";
import { Markers, SCALE } from "../minimap/Markers.ts";
import { Journey } from "./Journey.ts";
import { MapMaskMgr } from "./MapMaskMgr.ts";
import { ZoomSlider } from "./ZoomSlider.ts";

const { BigMapCtrl: ID } = UI.UICtrlEnum;

const MAIN_HERO = 1;
const HEAD_LEFT = 4;
const HEAD_SIZE = 40;
const NEAREST = 1;
const ZOOM_STEP = 0.05;
/** By wheel and fingers. */
const ZOOM_PER_UNIT = 1.05;
const GROUND = { air: "#5b93a8bb", platform: "#f2cb70ee" };
/** What the player hasn't seen shows through. */
const FOG_ALPHA = 0.45;

const MAIN: Look = { picture: "main_hero", zIndex: 3 };
const MATE: Look = { picture: "teammate", zIndex: 2 };
const NPC: Look = { picture: "npc" };
const GATE: Look = { picture: "gate", size: 2 };
const ALTAR: Look = { picture: "gate" };
const BOSS: Look = { picture: "boss", zIndex: 1 };
const MONSTER: Look = { picture: "xiaoguai", zIndex: 1 };
const BALL: Look = { picture: "jinengdian", size: 6, zIndex: 1 };

/** Where a view of this size looks to show a place without leaving the level. One that has room for all of it shows all. */
const inView = (place: number, start: number, end: number, size: number): number =>
  end - start <= size ? (start + end) / 2 : clamp(place, start + size / 2, end - size / 2);

export class BigMapView extends BigMapUI {}

/** The whole level: its ground, who stands where, and the altars that lead across it. The world waits meanwhile. */
@BaseUiCtrl.bindView(BigMapView, ID)
export class BigMapCtrl extends BaseUiCtrl<BigMapView> {
  private markers: Markers;
  /** How large each mark is on the screen. */
  private readonly sizes = new Map<object, number>();
  private slider?: ZoomSlider = undefined;
  /**
   * Screen pixels for one pixel of the world, kept between `farthest` and NEAREST.
   */
  private zoom = NEAREST;
  private farthest = NEAREST;
  /** The point of the world in the middle of the screen. */
  private readonly middle = { x: 0, y: 0 };
  private drag?: { touchId: number; x: number; y: number } = undefined;
  /**
   * Given by the world's `hold` on display and called once when the view goes.
   */
  private resume?: () => void = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/index/BigMap.json");
    this.addUrl("res/atlas/res/smallMap.atlas");
  }

  override create() {
    super.create();
    const { btn_back, btn_home, btn_loc, btn_scaleBig, btn_scaleSmall, panel_map, img_map } = this.view!;
    this.markers = new Markers(img_map);
    for (const button of [btn_back, btn_home]) button.on("click", this.leave, this);
    btn_loc.on("click", this.findHero, this);
    btn_scaleBig.on("click", () => this.zoomBy(ZOOM_STEP));
    btn_scaleSmall.on("click", () => this.zoomBy(-ZOOM_STEP));
    panel_map.on("down", ({ touchId, stageX, stageY }: Touch) => {
      // Two fingers zoom.
      this.drag = input.touchCount > 1 ? undefined : { touchId, x: stageX, y: stageY };
    });
    for (const type of ["wheel", "pinch"] as const) panel_map.on(type, this.zoomAt, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { img_proBox, btn_cricle, img_light } = this.view!;
    this.slider = new ZoomSlider(img_proBox, btn_cricle, img_light, (zoom) => this.showAt(zoom));
    stage.on("move", this.pan, this);
    stage.on("up", this.letGo, this);
    this.hear(Evt.UI_CUTSCENES, () => RV.UI.close(ID));
    this.hear(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor) => this.markers.remove(actor));
    this.hear(SmallMap.Evt.REMOVE_DROP, (drop?: object) => drop && this.markers.remove(drop));
    this.hear(SmallMap.Evt.UPDATE_ACTOR_MOVE, (actor: Actor) =>
      this.markers.get(actor)?.pos(actor.x / SCALE, actor.y / SCALE),
    );
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { world } = current;
    if (!world) return;
    this.resume = world.hold();
    const { img_mapLayer, img_topFlag, lab_insName } = this.view!;
    const { level } = world;
    drawTerrain(img_mapLayer.draw, level, GROUND);
    // Added as a child of the ground layer, so the fog dims the terrain but the marks in `img_map`
    // are not part of it.
    const fog = img_mapLayer.addChild(MapMaskMgr.inst.createMapMasks(SCALE));
    fog.alpha = FOG_ALPHA;
    img_topFlag.visible = !isInCity();
    lab_insName.text = level.getFirstMapInstance().mapCFG?.name ?? "";
    this.showEverybody(world);
    // The tighter side decides: a level of 4000 by 1500 on a stage of 1000 by 750 gives 0.25 and
    // 0.5, so 0.25. A level smaller than the stage stays at 1 instead of being enlarged.
    this.farthest = Math.min(NEAREST, stage.width / level.rect.width, stage.height / level.rect.height);
    this.middle.x = (level.rect.left + level.rect.right) / 2;
    this.middle.y = (level.rect.top + level.rect.bottom) / 2;
    // Sets the lower end of the track as well as the knob. The slider doesn't report this back,
    // which is why `showAt` has to follow.
    this.slider!.show(this.farthest, this.farthest);
    this.showAt(this.farthest);
    this.findHero();
  }

  // ---- marks

  private mark(of: object, x: number, y: number, look: Look): Image {
    // `showAt` walks through this map to rescale marks, so a mark put up without an entry here
    // would grow and shrink with the ground.
    this.sizes.set(of, look.size ?? 1);
    return this.markers.add(of, x, y, look);
  }

  private showEverybody(world: World) {
    for (const actor of world.actors) if (!actor.dead) this.showActor(actor);
    for (const gate of world.exitPorts) this.mark(gate, gate.port.x, gate.port.y, GATE);
    for (const drop of world.dropMgr?.dropArray ?? []) {
      const { dropItemData: data, startX, startY } = drop;
      const row = data && DBC.lootControl.get(data.cid);
      if (row?.type === SpecialGachaType.RecorverItem && row.isShowSmallMap) this.mark(data!, startX, startY, BALL);
    }
    this.showAltars(world);
  }

  private showActor(actor: Actor) {
    const { type, typeID, x, y } = actor;
    if (type === ActorType.Hero) {
      const marker = this.mark(actor, x, y, typeID === MAIN_HERO ? MAIN : MATE);
      // As a child of the mark the head moves, scales and goes away with it.
      const head = marker.addChild(new Image()).size(HEAD_SIZE, HEAD_SIZE);
      head.skin = getHeroActorHeadIconUrl(typeID);
      head.left = HEAD_LEFT;
      head.centerY = 0;
    } else if (type === ActorType.NPC) this.mark(actor, x, y, NPC);
    else if (type === ActorType.Monster && !actor.isWood && actor.visible) {
      const isBoss = DBC.monster.get(typeID)?.type === Unit.MonsterType.Boss;
      this.mark(actor, x, y, isBoss ? BOSS : MONSTER);
    }
  }

  private showAltars({ teleportAltarMgr }: World) {
    const way = this.view!.img_map.addChild(new Node());
    // One journey serves all altars, since it has to know the altar tapped before to tell a first
    // tap from a second.
    const journey = new Journey(teleportAltarMgr, way.draw, SCALE, () => this.leave());
    for (const altar of teleportAltarMgr.teleportAltars) {
      const { x, y } = altar.teleportPoint;
      this.mark(altar, x, y, ALTAR).on("click", () => journey.onSelectTeleportAltar(altar));
    }
  }

  // ---- the view

  private showAt(zoom: number) {
    this.zoom = zoom;
    const scale = zoom * SCALE;
    this.view!.img_mapContainer.scale.set(scale);
    for (const [of, size] of this.sizes) {
      const facing = (of as Partial<Actor>).type === ActorType.Hero ? (of as Actor).facing : 1;
      // Dividing by the container's scale cancels it out: at a scale of 2 a mark of size 6 gets 3
      // and still appears as 6. A hero's `facing` goes into the width only, so a negative one
      // mirrors him.
      this.markers.get(of)?.scale.set((size * facing) / scale, size / scale);
    }
    this.place();
  }

  private place() {
    const { img_mapContainer, panel_map } = this.view!;
    // The pivot is the point of the map that lands on the container's position. With the middle as
    // pivot and the stage's centre as position, scaling happens around the middle.
    img_mapContainer.pivot.set(this.middle.x / SCALE, this.middle.y / SCALE);
    const { x, y } = panel_map.fromStage(stage.width / 2, stage.height / 2);
    img_mapContainer.pos(x, y);
  }

  private zoomBy(step: number) {
    const zoom = clamp(this.zoom + step, this.farthest, NEAREST);
    this.slider!.show(zoom);
    this.showAt(zoom);
  }

  /** What lies under the pointer, or between the fingers, stays there. */
  private zoomAt({ stageX, stageY, nearer }: Touch) {
    const before = this.zoom;
    // Steps are in proportion to the zoom: one unit nearer at 0.4 adds 0.4 * 0.05 = 0.02. `zoomBy`
    // clamps the result, so the shift below has to read `this.zoom` afresh; at either limit it
    // comes out as 0.
    this.zoomBy(before * (ZOOM_PER_UNIT ** nearer - 1));
    // A place seen d pixels from the centre lies d / zoom from the middle. Going from 0.5 to 1
    // with d = 100, that distance falls from 200 to 100, so the middle moves by 100 * (2 - 1) =
    // 100 towards it.
    const shift = 1 / before - 1 / this.zoom;
    this.middle.x += (stageX - stage.width / 2) * shift;
    this.middle.y += (stageY - stage.height / 2) * shift;
    // `zoomBy` has already placed the map, but around the old middle.
    this.place();
  }

  private findHero() {
    const heroes = current.world?.actors.filter(({ type, dead }) => type === ActorType.Hero && !dead) ?? [];
    // The hero under the player's control comes first, otherwise the living one with the lowest
    // `typeID`. `filter` has made a new array, so sorting leaves the world's own list in order.
    const hero = worldServices.handCtrl?.handlerActor ?? heroes.sort((a, b) => a.typeID - b.typeID)[0];
    if (!hero) return;
    const { rect } = current.world!.level;
    // The stage's width divided by the zoom is the stretch of world on screen: 1000 pixels at 0.25
    // show 4000.
    this.middle.x = inView(hero.x, rect.left, rect.right, stage.width / this.zoom);
    this.middle.y = inView(hero.y, rect.top, rect.bottom, stage.height / this.zoom);
    this.place();
  }

  private pan({ touchId, stageX, stageY }: Touch) {
    const { drag, middle, zoom } = this;
    // Only the finger that began the drag moves the map. Without a drag the left side is undefined
    // and the move is ignored.
    if (drag?.touchId !== touchId) return;
    // The map follows the finger, so the middle goes the other way: 10 pixels to the right at zoom
    // 0.5 take it 20 world pixels to the left.
    middle.x -= (stageX - drag.x) / zoom;
    middle.y -= (stageY - drag.y) / zoom;
    // The next move is measured from here; keeping the first point would count the distance
    // covered again with each event.
    drag.x = stageX;
    drag.y = stageY;
    this.place();
  }

  private letGo({ touchId }: Touch) {
    if (touchId === this.drag?.touchId) this.drag = undefined;
  }

  // ---- the end

  /** A journey that was not begun is forgotten. */
  private leave() {
    // Once a teleport has begun this runs too, because the journey calls `leave` right after
    // `beginTeleport`.
    current.world?.teleportAltarMgr.clearRecordPortAltars();
    RV.UI.close(ID);
  }

  override onViewRemove() {
    super.onViewRemove();
    // There is nothing to call if no world was running at display.
    this.resume?.();
    this.resume = undefined;
    this.slider?.end();
    // The stage outlives this view. The same method and `this` as in `onViewAdd` are passed, so
    // that the handler is found.
    stage.off("move", this.pan, this);
    stage.off("up", this.letGo, this);
    this.drag = undefined;
    this.sizes.clear();
    this.markers.clear();
  }
}
