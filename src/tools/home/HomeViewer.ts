/*
 * Runs an editor for a cabin in which rooms and items are added, dragged, confirmed and removed,
 * while whatever is not chosen falls into place. After the maps have loaded, each frame draws the
 * panel, handles one pointer event, moves the camera, lets things fall and redraws the marks. The
 * two lists, the selection and its placed flag are the shared state. A pointer event goes to the
 * selection first and reaches the camera if nothing there took it. Cabin places have their origin
 * at the lower left corner, with y negative above the floor.
 */
import { assert } from "../../common/assert.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { clock } from "../../engine/Clock.ts";
import type { Drawing } from "../../engine/draw/Drawing.ts";
import { host } from "../../engine/Host.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { Consts } from "../../world/Consts.ts";
import { TempletCache } from "../../world/effects/TempletCache.ts";
import type { TMXMapResource } from "../../world/map/TMXMapResource.ts";
import { TMXMapResourceCache } from "../../world/map/TMXMapResourceCache.ts";
import { TMXWorld } from "../../world/map/TMXWorld.ts";
import type { Rect } from "../../world/Rect.ts";
import { DUI } from "../DUI.ts";
import { EditableItem } from "./EditableItem.ts";
import { EditableRoom, roomMaps } from "./EditableRoom.ts";
import { updateItemFallDown, updateRoomFallDown } from "./fallDown.ts";
import { HomeCameraCtrl } from "./HomeCameraCtrl.ts";
import { InputEvent, InputSensor, InputType } from "./InputSensor.ts";
import { ObjectRef } from "./ObjectRef.ts";
import { align, CABIN_TILES, canPlaceItem, canPlaceRoom } from "./placing.ts";

const { TileWidth } = Consts;
const WORLD = { width: 3840, height: 2160 };
/** The cabin's lower left corner in the world. */
const CABIN = { x: 1440, y: 1824 };
const ROOM_FALL_SECONDS = 0.1;

const kBGColor = "#a9d2ff";
const kRoomColors = ["#ff0000", "#00ff00", "#0000ff", "#ffffff"];
const kItemColors = ["#ffff00", "#00ffff", "#ff00ff"];
/**
 * In cabin pixels, so the border grows with the zoom.
 */
const kHintBorder = 8;
/**
 * Blinks per second.
 */
const kHintSpeed = 2;

const PANEL_HEIGHT = 100;
const GAP = 8;
const normal = { width: 80, height: 20, bgColor: "#27435a", color: "#ffe48b" };
const hot = { ...normal, color: "#00ff00", borderColor: "#00ff00" };
const big = { width: 60, height: 60 };
/** Of the buttons beside what is chosen. */
const FLOATING = { width: normal.width, height: 2 * normal.height + GAP };

/**
 * Decides both what the panel offers and which kind of thing a press can take hold of.
 */
enum Plant {
  Rooms = 1,
  Items = 2,
}

const align60 = (value: number) => align(value, TileWidth);

/** Fractions of whole turns, up to 1 and back to 0. */
const pingpong = (phase: number) => 1 - Math.abs(2 * phase - 1);

/** A cabin to put rooms and things into, which then fall to where they can stand. */
export class HomeViewer {
  private readonly root = new Node();
  private readonly cabin = new Node();
  private readonly tiles = new Node();
  private readonly figures = new Node();
  private readonly grid = new Node();
  private readonly hint = new Node();
  /** Takes the pointer and shows the buttons. */
  private readonly front = new Node();

  private readonly world = new TMXWorld(false);
  private maps?: readonly TMXMapResource[] = undefined;
  private readonly skeletons = new TempletCache();
  private readonly camera: HomeCameraCtrl;
  private readonly sensor: InputSensor;
  private readonly event = new InputEvent();
  private readonly ui: DUI;
  private readonly roomFall = new PeriodTrigger(ROOM_FALL_SECONDS);

  readonly rooms: EditableRoom[] = [];
  readonly items: EditableItem[] = [];
  private plant = Plant.Rooms;
  private seconds = 0;
  selection = ObjectRef.makeNone();
  /** Else it waits to be confirmed, and goes when something else is chosen. */
  private placed = true;

  constructor() {
    const { root, cabin, front } = this;
    root.size(WORLD.width, WORLD.height);
    root.draw.rect(0, 0, WORLD.width, WORLD.height, kBGColor);
    stage.addChild(root);
    root.addChild(cabin).pos(CABIN.x, CABIN.y);
    // Later children are drawn over earlier ones, so the grid and the hint stay visible above
    // rooms and figures.
    cabin.addChild(this.tiles, this.figures, this.grid, this.hint);
    this.figures.sortableChildren = true;
    this.camera = new HomeCameraCtrl(root);
    this.camera.x = WORLD.width / 2;
    // Puts the cabin floor a quarter of the stage below the middle at scale 1. With a stage 1080
    // high the camera looks at 1824 - 270 = 1554.
    this.camera.y = CABIN.y - stage.height / 4;
    front.name = "sensor";
    // Belongs to the stage and not to the root, so the panel and the pointer area stay put when
    // the camera pans or zooms.
    stage.addChild(front.size(stage.width, stage.height));
    this.sensor = new InputSensor(front, (x, y) => this.isOnFloatingButtons(x, y));
    this.ui = new DUI(front);
    // The offset repeats the position of the cabin node, and the two have to agree for map tiles
    // to line up with the grid.
    Object.assign(this.world, { root, graphicRoot: this.tiles, graphicOffset: CABIN });
    void this.init();
  }

  async init() {
    await ConfigJsonCtrl.asyncLoadJson();
    this.maps = await TMXMapResourceCache.asyncBatchLoad(roomMaps);
    // Starting the frames last means that update finds the configuration and the maps already
    // there.
    clock.everyFrame(this, this.update);
  }

  update() {
    const dt = clock.delta / 1000;
    this.seconds += dt;
    // The panel comes before the pointer event, so the event meets the selection as the buttons
    // have left it.
    this.edit();
    if (this.sensor.popEvent(this.event)) {
      // The selection comes first and turns an event it has used into None, which the camera then
      // ignores. The other way round, dragging a room would pan the picture.
      this.processSelectionEvent(this.event);
      this.processCameraEvent(this.event);
    }
    this.camera.update(dt);
    this.updateFallDown(dt);
    this.world.tick();
    this.updateGrids();
    this.updateHint();
  }

  private updateFallDown(dt: number) {
    const { rooms, items, selection } = this;
    // Rooms go down a tile per trigger, items move every frame. Rooms go first, so that items look
    // for planks where the rooms now stand. What is chosen is held and does not fall.
    if (this.roomFall.tick(dt).isTriggered) updateRoomFallDown(rooms, selection.room);
    updateItemFallDown(items, rooms, dt, selection.item);
  }

  // ---- panel

  private edit() {
    const { ui } = this;
    const top = stage.height - PANEL_HEIGHT;
    ui.begin(0, top, GAP);
    ui.rect(stage.width, PANEL_HEIGHT, "#846d54", "#a89984");
    ui.moveTo(10, top + 10);
    if (ui.button("房间", this.plant === Plant.Rooms ? hot : normal)) this.plant = Plant.Rooms;
    if (ui.button("搭载物", this.plant === Plant.Items ? hot : normal)) this.plant = Plant.Items;
    ui.newLine();
    if (this.plant === Plant.Rooms) {
      for (const [id, color] of kRoomColors.entries()) {
        // The button is called before the selection is looked at, so it is there even when its
        // room is chosen. Pressing it again then adds no second room.
        if (ui.button(`房间${id}`, { ...big, color }) && this.selection.room?.id !== id) this.plantRoom(id);
      }
    } else {
      for (const [id, color] of kItemColors.entries()) {
        const isChosen = this.selection.item?.id === id;
        if (ui.button(`搭载物${id}`, { ...big, color }) && !isChosen) this.selectItem(this.createItem(id), false);
      }
    }
    this.editSelection();
    const layout = this.serialize(this.rooms, this.items);
    ui.moveTo(stage.width - 200, top + 10);
    // The layout of two empty lists stands for an empty cabin, for which no save button is
    // offered.
    if (layout !== this.serialize([], []) && ui.button("保存", normal)) console.log(layout);
    ui.end();
  }

  private editSelection() {
    const { ui } = this;
    // Undefined while nothing is chosen, and then there are no buttons either.
    const at = this.floatingPlace;
    if (!at) return;
    ui.moveTo(at.x, at.y);
    if (this.canPlace(this.selection)) {
      if (ui.button("确定", normal)) {
        // Has to come before unselect, which would otherwise destroy the new object as
        // unconfirmed.
        this.placeSelection();
        this.unselect();
        // The selection is gone by now, so there is nothing left to remove.
        return;
      }
      ui.newLine();
    }
    if (ui.button("卸下", normal)) this.destroySelection();
  }
  /** Beside what is chosen. */
  private get floatingPlace() {
    const { viewRect } = this.selection;
    // The upper right corner of the chosen object, 10 cabin pixels further right, in stage places.
    return viewRect && this.cabin.toStage(viewRect.maxX + 10, viewRect.minY);
  }
  private isOnFloatingButtons(x: number, y: number): boolean {
    // Tells the sensor to leave such presses alone, as they would otherwise pick or drag what lies
    // beneath the buttons. The area is 80 by 48, room for two buttons and the gap, even while just
    // one is shown.
    const at = this.floatingPlace;
    return !!at && x >= at.x && y >= at.y && x < at.x + FLOATING.width && y < at.y + FLOATING.height;
  }

  /** As JSON. Rooms by their tiles, things by their pixels, both from the lower left corner. */
  serialize(rooms: readonly EditableRoom[], items: readonly EditableItem[]): string {
    const placeOf = ({ id, rc }: EditableRoom | EditableItem, unit: number) => ({
      ...{ id, x: rc.minX / unit, y: rc.minY / unit },
    });
    // Rooms are written in whole tiles, while items keep their exact pixels.
    const whole = ({ id, x, y }: ReturnType<typeof placeOf>) => ({ id, x: Math.floor(x), y: Math.floor(y) });
    return JSON.stringify({
      rooms: rooms.map((room) => whole(placeOf(room, TileWidth))),
      items: items.map((item) => placeOf(item, 1)),
    });
  }

  // ---- things

  private plantRoom(id: number) {
    // Undefined if the map of this id is not there; the user is told and no room is made.
    const map = this.maps?.[id];
    if (map) this.selectRoom(this.createRoom(id, map), false);
    else host.alert("房间的地图没有载入");
  }
  private createRoom(id: number, map: TMXMapResource): EditableRoom {
    const room = new EditableRoom(id);
    room.createView(this.world, map);
    // The view exists already, so moving the room moves its map along.
    this.centerPlace(room, align60);
    this.rooms.push(room);
    return room;
  }
  private createItem(id: number): EditableItem {
    const item = new EditableItem(id);
    void item.createView(this.skeletons, this.figures);
    this.centerPlace(item);
    this.items.push(item);
    return item;
  }
  private centerPlace(object: EditableRoom | EditableItem, snap = (value: number) => value) {
    // The middle of the stage as a cabin place, so a new object appears in view wherever the
    // camera is. Half its size is taken off because objects are moved by their upper left corner.
    const { x, y } = this.cabin.fromStage(stage.width / 2, stage.height / 2);
    const { width, height } = object.viewRect;
    object.moveViewTo(snap(x - width / 2), snap(y - height / 2));
  }
  private destroyObject({ data, room }: ObjectRef) {
    if (!data) return;
    data.destroyView();
    const list: object[] = room ? this.rooms : this.items;
    // The object must still be in its list: for a missing one indexOf gives -1, and splice would
    // take out the last entry instead.
    list.splice(list.indexOf(data), 1);
  }

  // ---- selection

  private selectRoom(room: EditableRoom, placed: boolean) {
    // Choosing the same room again changes nothing, so a press on an unconfirmed room does not
    // confirm it.
    if (this.selection.room !== room) this.select(ObjectRef.makeRoom(room), placed);
  }
  private selectItem(item: EditableItem, placed: boolean) {
    if (this.selection.item !== item) this.select(ObjectRef.makeItem(item), placed);
  }
  private select(ref: ObjectRef, placed: boolean) {
    // Settles the former selection first, which removes it if it was never confirmed.
    this.unselect();
    this.selection = ref;
    this.placed = placed;
    ref.data?.select(true);
  }
  /** Answers what stays in the cabin. */
  private unselect(): ObjectRef | undefined {
    const { selection, placed } = this;
    // Both fields are reset before anything is destroyed, so the selection never names an object
    // that is gone.
    this.selection = ObjectRef.makeNone();
    this.placed = true;
    if (!placed) {
      this.destroyObject(selection);
      return undefined;
    }
    selection.data?.select(false);
    return selection;
  }
  private placeSelection() {
    this.placed = true;
  }
  private destroySelection() {
    // An unconfirmed object is already destroyed by unselect, which then answers undefined. A
    // confirmed one comes back and is destroyed here.
    const left = this.unselect();
    if (left) this.destroyObject(left);
  }
  canPlace({ room, item }: ObjectRef): boolean {
    // The object itself is left out of the comparison, since it would always collide with its own
    // place. With nothing chosen the answer is false.
    if (room) return canPlaceRoom(room.viewRect, this.rooms, room);
    return !!item && canPlaceItem(item.viewRect, this.items, item, item.obstacle);
  }

  // ---- pointer

  private processSelectionEvent(event: InputEvent) {
    const { x, y } = this.cabin.fromStage(event.x, event.y);
    if (event.type === InputType.Press) {
      const contains = ({ viewRect }: { viewRect: Rect }) => viewRect.contain(x, y);
      // Searches from the end of the list, so of two overlapping rooms the one added later is
      // taken.
      const room = this.plant === Plant.Rooms && this.rooms.findLast(contains);
      const item = this.plant === Plant.Items && this.items.findLast(contains);
      if (room) this.selectRoom(room, true);
      else if (item) this.selectItem(item, true);
      else return;
      const { minX, minY } = assert(this.selection.viewRect);
      // Remembers where the object was gripped, so it does not jump to the pointer. Gripped at x =
      // 130 with its left edge at 100, the offset is 30, and a drag to 175 puts the edge at 145
      // before any snapping.
      this.sensor.dragUserData = { ref: this.selection.clone(), offsetX: x - minX, offsetY: y - minY };
      event.None();
    } else if (event.type === InputType.Drag && event.dragObj?.ref.equals(this.selection)) {
      const snap = this.selection.room ? align60 : (value: number) => value;
      const { offsetX, offsetY } = event.dragObj;
      // Reached only while the dragged object is still the chosen one; otherwise the drag is left
      // to the camera.
      this.selection.data?.moveViewTo(snap(x - offsetX), snap(y - offsetY));
      event.None();
    }
  }

  private processCameraEvent(event: InputEvent) {
    if (event.type === InputType.Zoom) this.camera.zoomBy(event.delta);
    else if (event.type === InputType.Drag) this.camera.move(event.dx, event.dy);
    else return;
    event.None();
  }

  // ---- marks

  private updateHint() {
    const { draw } = this.hint;
    draw.clear();
    const { viewRect } = this.selection;
    if (!viewRect) return;
    const { minX, minY, width, height } = viewRect;
    draw.rect(minX, minY, width, height, undefined, this.getHintColor(this.canPlace(this.selection)), kHintBorder);
  }
  /** Green or red, and blinking. */
  getHintColor(canPlace: boolean): string {
    // At 0.125 seconds the phase is 0.25 and alpha 127, written 7f; at 0.25 seconds it is 255,
    // written ff. Padding keeps small values at two digits, without which the colour would be
    // malformed.
    const alpha = Math.floor(255 * pingpong((this.seconds * kHintSpeed) % 1));
    return `${canPlace ? "#00FF00" : "#FF0000"}${alpha.toString(16).padStart(2, "0")}`;
  }

  private updateGrids() {
    this.grid.draw.clear();
    // Dividing by the scale keeps the lines one stage pixel wide at any zoom. The camera has
    // already set this frame's scale.
    drawAlignGrids(this.grid.draw, 0, 0, CABIN_TILES, CABIN_TILES, "#a4c5e9", 1 / this.root.scale.x);
  }
}

function drawAlignGrids(
  draw: Drawing,
  originX: number,
  originY: number,
  across: number,
  up: number,
  color: string,
  width: number,
) {
  // The top is negative because y grows downwards from the floor.
  const [right, top] = [originX + across * TileWidth, -originY - up * TileWidth];
  // Includes the last index, since 16 tiles are bounded by 17 lines.
  for (let i = 0; i <= across; i++) {
    const x = originX + i * TileWidth;
    draw.line(x, -originY, x, top, color, width);
  }
  for (let i = 0; i <= up; i++) {
    const y = -originY - i * TileWidth;
    draw.line(originX, y, right, y, color, width);
  }
}
