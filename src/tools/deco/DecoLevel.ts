/*
 * Shows a plan of rooms and lets one of them at a time be swapped for an editable counterpart.
 * Pointer and wheel handlers only note what happened; `tick` uses those notes once a frame, after
 * sampling the keys and running the room in hand. A room being furnished is taken out of `rooms`,
 * and a newly built one goes back in when it is left. All rooms draw into the same four layers,
 * and moving the root node under the camera moves everything together.
 */
import { Rectangle } from "pixi.js";
import { assert } from "../../common/assert.ts";
import { clock } from "../../engine/Clock.ts";
import { input } from "../../engine/Input.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Touch } from "../../engine/Touch.ts";
import { Camera } from "../../world/camera/Camera.ts";
import { DecoRoom } from "./DecoRoom.ts";
import { EditableRoom } from "./EditableRoom.ts";
import { createEditKeys, indexFirstKeyPress, isPressed, sampleKeys } from "./keys.ts";

export interface Architecture {
  width: number;
  height: number;
  cells: (Pick<Rectangle, "x" | "y" | "width" | "height"> & { id: number })[];
}

const kCurtainURL = "dynamic/datas/icon/item/item_10601.png";
/**
 * Must match the number of members in `Layer`, since rooms index the layer array by that enum, up
 * to `Layer.Hint` at 3.
 */
const LAYERS = 4;

const [F1, ESC, BACKSLASH] = [112, 27, 220];
/** Slots of the keys, after one for each room. */
const [LEAVE, SHAKE] = [4, 5];
/**
 * Rooms take slots 0 to 3. Raising this to 5 would put the fifth room on slot 4, which belongs to
 * `LEAVE`.
 */
const ROOM_KEYS = 4;

const FOLLOW = 1;
const SCALE = 10;
const AT_ONCE = Number.MAX_VALUE;
const LEAST_ZOOM = 0.1;

/** Rooms without walls. One at a time can be entered and furnished. */
export class DecoLevel {
  private readonly root = new Node();
  private readonly layers: Node[] = [];
  /**
   * Holds only rooms at rest; the one being furnished is missing until it is left.
   */
  private readonly rooms: DecoRoom[] = [];
  private editing?: EditableRoom = undefined;
  private readonly camera = new Camera(20, 30, 30, 0.5, 5);
  /**
   * Where the camera is heading, set by `lookAt` or by panning and handed to the camera each
   * frame.
   */
  private readonly target = { x: 0, y: 0 };
  private zoom = 1;
  private wheel = 0;
  /** Where the pointer holds the view, and where it held it in the last frame. */
  private pan?: { x: number; y: number; prevX: number; prevY: number } = undefined;
  private readonly keys = createEditKeys(
    ...Array.from({ length: ROOM_KEYS }, (_, i) => [i, F1 + i] as const),
    [LEAVE, ESC],
    [SHAKE, BACKSLASH],
  );

  constructor(private readonly architecture: Architecture) {
    const { root, layers } = this;
    const { width, height, cells } = architecture;
    stage.addChild(root.size(width, height));
    root.mouseEnabled = true;
    root.on("down", this.onPress, this);
    root.on("move", this.onMove, this);
    // Heard on the stage, so a pan also ends when the pointer is released outside the root.
    stage.on("up", () => void (this.pan = undefined));
    root.on("wheel", ({ nearer }: Touch) => void (this.wheel = nearer));
    for (let i = 0; i < LAYERS; i++) layers.push(root.addChild(new Node()));
    // Without this Pixi ignores the `zIndex` by which decorations are stacked.
    for (const layer of layers) layer.sortableChildren = true;
    root.draw.rect(0, 0, width, height, undefined, "#00008F", 4);
    for (const { id, x, y, width, height } of cells) {
      const room = new DecoRoom(id, new Rectangle(x, y, width, height));
      room.createCurtainView(layers, kCurtainURL);
      this.rooms.push(room);
    }
    this.lookAt(new Rectangle(0, 0, width, height));
    clock.everyFrame(this, this.tick);
  }

  /**
   * Aims at the middle of the area: a room at 120, 120 of 1200 by 600 gives the target 720, 420.
   */
  private lookAt(area: Rectangle) {
    this.camera.setArea(area);
    this.target.x = area.x + area.width / 2;
    this.target.y = area.y + area.height / 2;
  }

  tick() {
    sampleKeys(this.keys);
    this.handleEnterAndLeaveEditRoom();
    this.editing?.tick();
    this.handleCamera(clock.delta / 1000);
  }

  // ---- rooms

  private handleEnterAndLeaveEditRoom() {
    // Both -1 cases, editing and no key pressed, look for slot 0, so room ids must start at 1. F3
    // gives index 2 and finds room 3.
    const wanted = this.editing ? -1 : indexFirstKeyPress(this.keys, 0, ROOM_KEYS);
    const room = this.rooms.find(({ slotID }) => slotID === wanted + 1);
    if (room) this.beginEditRoom(room);
    if (this.editing && isPressed(this.keys, LEAVE)) this.endEditRoom();
  }

  beginEditRoom(room: DecoRoom) {
    assert(!this.editing && this.rooms.includes(room), "one room at a time");
    this.rooms.splice(this.rooms.indexOf(room), 1);
    // Removes the pictures only; `room.decos` survives and is what `EditableRoom` copies from.
    room.destroyViews();
    this.editing = new EditableRoom(this.layers, room);
    this.lookAt(room.rect);
    this.zoom = 1;
  }

  endEditRoom() {
    const room = assert(this.editing, "no room is being furnished");
    const decos = room.buildDecorations();
    room.destroyViews();
    this.editing = undefined;
    const rested = new DecoRoom(room.slotID, room.rect);
    rested.createDecoViews(this.layers, decos);
    this.rooms.push(rested);
    // Unlike `lookAt`, this leaves the target alone, so the camera keeps heading for where it was
    // while the zoom changes.
    this.camera.setArea(new Rectangle(0, 0, this.architecture.width, this.architecture.height));
    this.zoom = 0.5;
  }

  // ---- view

  private onPress({ stageX: x, stageY: y }: Touch) {
    // Whoever carries a decoration doesn't pan.
    if (!input.only) this.pan = { x, y, prevX: x, prevY: y };
  }
  private onMove({ stageX: x, stageY: y }: Touch) {
    if (this.pan) Object.assign(this.pan, { x, y });
  }

  private handleCamera(dt: number) {
    const { camera, target, pan, root } = this;
    let [follow, scale] = [FOLLOW, SCALE];
    if (pan) {
      // Measured from the camera's present place, not the old target, so pressing drops any travel
      // still under way. At zoom 1, a pointer going from 100 to 130 sets the target 30 to the left
      // of the camera.
      target.x = camera.x - (pan.x - pan.prevX) * this.zoom;
      target.y = camera.y - (pan.y - pan.prevY) * this.zoom;
      Object.assign(pan, { prevX: pan.x, prevY: pan.y });
      follow = scale = AT_ONCE;
    }
    if (this.wheel) this.zoom = Math.max(LEAST_ZOOM, this.zoom + this.wheel * 0.1);
    // Cleared so that one turn of the wheel changes the zoom in one frame only.
    this.wheel = 0;
    if (isPressed(this.keys, SHAKE)) camera.addShaky(0.1);
    camera.tick(dt, target.x, target.y, follow, this.zoom, scale);
    // The pivot lies on the camera's point and is placed at the middle of the stage, so scale and
    // angle act around the middle of the view.
    root.pivot.set(camera.x, camera.y);
    root.pos(stage.width / 2, stage.height / 2);
    root.scale.set(camera.scale);
    root.angle = camera.angle;
  }
}
