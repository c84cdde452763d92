/*
 * Turns what the world announces into marks on a small picture of the terrain, and slides that
 * picture so that the place the camera shows stays in the window. The start of a level wipes marks
 * and drawing, marks then come in as things are announced, and the terrain is drawn when the world
 * reports itself loaded. Marks are kept under the very object that an event carries, so a later
 * move or death has to bring that same object to find its mark. Moves of heroes also drive the
 * scrolling.
 */
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { SmallMapUI } from "../../../ui/resui/Interface/index.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current, isInCity } from "../../../world/current.ts";
import type { XY } from "../../../world/level/Ground.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";
import { drawTerrain } from "./drawTerrain.ts";
import { Markers, SCALE } from "./Markers.ts";

const MAIN_HERO = 1;
/**
 * Compared with `type` in the monster's table row, not with the type of the actor.
 */
const BOSS = 5;

const HERO = { picture: "main_hero", size: 0.25, zIndex: 3 };
const MATE = { picture: "teammate", size: 0.25, zIndex: 2 };
const HEAD_LEFT = 4;

interface DropData {
  cid: number;
}

/** How far the map moves along one axis, to show a place in the middle of a window without leaving its own ends. */
function shiftOf(place: number, window: number, start: number, end: number): number {
  // With a window of 100 and a world from 0 to 3000, the map is 200 long and may move between -100
  // and 0. Place 1500 gives 50 - 100 = -50; place 300 would give 30 and is held at 0, so that no
  // gap opens before the map's start.
  const [least, most] = [window - end / SCALE, -start / SCALE];
  // `least` exceeds `most` when the map is shorter than the window. It is then centred: a window
  // of 300 over the same 200 gives 100 and 0, hence 50.
  return least > most ? (least + most) / 2 : Math.max(least, Math.min(most, window / 2 - place / SCALE));
}

export class SmallMapView extends SmallMapUI {}

/** The ground of a chapter with everybody on it, drawn small around the hero. */
@BaseUiCtrl.bindView(SmallMapView, UI.UICtrlEnum.SmallMapCtrl)
export class SmallMapCtrl extends BaseUiCtrl<SmallMapView, "SmallMapCtrl"> {
  private markers: Markers;
  /** The battle screen has put away all that it can do without. */
  private isHidden = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/index/SmallMap.json");
    for (const atlas of ["smallMap", "index/new"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    // The marks hang on the map picture, so they scroll with it when `center` moves it.
    this.markers = new Markers(view.img_mapBg);
    // Stays out of sight until `showWorld` or `onDisplaySelf` decides otherwise.
    view.visible = view.lab_countDown.visible = view.lab_mapName.visible = false;
    view.panel_map.on("click", () => openScreen(UI.UICtrlEnum.BigMapCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    const { markers } = this;
    // The key is a fresh object that nobody else holds, so such a mark can't be looked up again
    // and stays until all are cleared.
    const mark = (picture: string) => (x: number, y: number) => void markers.add({}, x, y, { picture });
    this.hear(Evt.UI_WORLD_LOADED, this.showWorld);
    this.hear(SmallMap.Evt.GET_MAP_INFOS, this.beginMap);
    this.hear(SmallMap.Evt.GET_HERO_BORN, this.addHero);
    this.hear(Rezirevaro.Evt.ACTOR_CREATED, this.addActor);
    this.hear(SmallMap.Evt.GET_NPC_BORN, mark("npc"));
    this.hear(SmallMap.Evt.GET_GATE_POS, (x, y) => void markers.add({}, x, y, { picture: "gate", size: 0.5 }));
    this.hear(SmallMap.Evt.GET_PORT_DATA, this.addAltar);
    this.hear(SmallMap.Evt.CREATE_DROP, this.addDrop);
    this.hear(SmallMap.Evt.REMOVE_DROP, (drop?: DropData) => drop && markers.remove(drop));
    this.hear(SmallMap.Evt.UPDATE_ACTOR_MOVE, this.follow);
    this.hear(SmallMap.Evt.REMOVE_HERO_BORN, this.removeHero);
    this.hear(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor) => markers.remove(actor));
    // Heroes are left out here because `follow` works out their visibility from more than this
    // flag.
    this.hear(Rezirevaro.Evt.ACTOR_VISIBLE, (actor, visible) => {
      const marker = actor.type === ActorType.Monster ? markers.get(actor) : undefined;
      if (marker) marker.visible = visible;
    });
  }

  // ---- the map

  /** A level is built before its world, and so before anybody stands on it. */
  private beginMap(mapID: number) {
    const { img_mapBg, lab_mapName } = this.view!;
    this.markers.clear();
    // Wiped before the row is looked up, so an unknown map also starts empty; it merely leaves the
    // name label as it was.
    img_mapBg.draw.clear();
    const row = DBC.map.get(mapID);
    if (!row) return;
    lab_mapName.text = row.name;
    lab_mapName.visible = true;
  }

  private showWorld(type: WorldType) {
    // `isHidden` outlasts a change of world: one that loads while the battle screen has the map
    // put away doesn't bring it back.
    this.view!.visible = !this.isHidden && type === WorldType.Rezirevaro;
    if (current.world) drawTerrain(this.view!.img_mapBg.draw, current.world.level);
  }

  onHideSelf() {
    this.isHidden = true;
    this.setVisible(false);
  }
  onDisplaySelf() {
    this.isHidden = false;
    this.setVisible(!isInCity() && current.type !== WorldType.Home);
  }

  // ---- who is on it

  private addActor(actor: Actor) {
    if (actor.isWood) return;
    if (actor.type === ActorType.Hero) this.addHero(actor);
    if (actor.type !== ActorType.Monster) return;
    // A monster without a table row counts as an ordinary one.
    const isBoss = DBC.monster.get(actor.typeID)?.type === BOSS;
    this.markers.add(actor, actor.x, actor.y, { picture: isBoss ? "boss" : "xiaoguai", zIndex: 1 });
  }

  /**
   * Reached both from the hero's own event and from the creation of an actor. Adding replaces an
   * earlier mark of the same actor, so hearing of him twice leaves one mark.
   */
  private addHero(actor: Actor) {
    const marker = this.markers.add(actor, actor.x, actor.y, actor.typeID === MAIN_HERO ? HERO : MATE);
    // As a child of the mark, the head moves, shrinks to a quarter and turns with it.
    const head = marker.addChild(new Image());
    head.skin = getHeroActorHeadIconUrl(actor.typeID);
    head.left = HEAD_LEFT;
    // He stands where the mark is.
    head.centerY = -marker.height;
  }

  private removeHero(uid: number) {
    // Deleting the current key while walking a Map is allowed, so the keys need no copy. They also
    // include drops, altars and bare objects, which is why `typeID` is tested for first.
    for (const actor of this.markers.keys()) {
      if ("typeID" in actor && actor.typeID === uid) this.markers.remove(actor);
    }
  }

  private addAltar(altar: { teleportPoint: XY }) {
    const { x, y } = altar.teleportPoint;
    this.markers.add(altar, x, y, { picture: "gate" });
  }

  /** Only what heals is worth the way. */
  private addDrop(drop: DropData | undefined, x: number, y: number) {
    const row = drop && DBC.lootControl.get(drop.cid);
    // A missing drop or an unknown `cid` leaves `row` undefined and ends here, which is what lets
    // `drop!` stand below.
    if (row?.type !== SpecialGachaType.RecorverItem || !row.isShowSmallMap) return;
    this.markers.add(drop!, x, y, { picture: "jinengdian", zIndex: 1 });
  }

  private follow(actor: Actor) {
    const marker = this.markers.get(actor);
    if (!marker) return;
    marker.pos(actor.x / SCALE, actor.y / SCALE);
    if (actor.type !== ActorType.Hero) return;
    // The absolute value keeps the turn from adding up: 0.25 with facing -1 gives -0.25, and
    // another move with the same facing gives -0.25 again instead of flipping back.
    marker.scaleX = Math.abs(marker.scaleX) * actor.facing;
    marker.visible = actor.visible && (actor.isCompEnable(BattleUnitSlot) || isInCity());
    this.center();
  }

  /** What the player sees of the world lies in the middle, as far as the map reaches. */
  private center() {
    const { img_mapBg, panel_map } = this.view!;
    const { world } = current;
    // NaN would pass through the clamping in `shiftOf` and end up as the position of the map.
    if (!world || Number.isNaN(world.camera.x)) return;
    const { rect } = world.level;
    img_mapBg.pos(
      shiftOf(world.camera.x, panel_map.width, rect.x, rect.right),
      shiftOf(world.camera.y, panel_map.height, rect.y, rect.bottom),
    );
  }

  override onViewRemove() {
    // The keys are actors and drops of the world, which the collection would otherwise go on
    // holding after the view is gone.
    this.markers.clear();
    super.onViewRemove();
  }
}
