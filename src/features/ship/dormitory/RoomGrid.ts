/*
 * Lays out nine rooms in a three by three grid and moves the box that holds them, so that either
 * the current room fills the view or all are seen from afar. The arrows, the zoom buttons and
 * outside callers all go through select, which sets the current room, marks it and starts the
 * movement. When that ends, the buttons are set anew and the owner is told. Rooms are indexed from
 * 0 here, while boxes and room ids count from 1.
 */
import type { Box } from "../../../engine/controls/Box.ts";
import { tween } from "../../../engine/Tween.ts";
import type { CarrierHomeDormitoryListUI } from "../../../ui/resui/Interface/carrier.ts";
import type { CarrierHomeDormitoryCtrl } from "./CarrierHomeDormitoryCtrl.ts";
import { CarrierHomeDormitoryView, RoomState } from "./CarrierHomeDormitoryCtrl.ts";

/** Room 1 stands in the middle, the others around it, clockwise from the top. */
const roomsIndexPos = [
  [8, 1, 2],
  [7, 0, 3],
  [6, 5, 4],
];

const TWEEN_MS = 300;
/**
 * The same for every room, since from afar all of them are in view.
 */
const OVERVIEW = { x: 190, y: 200, scaleX: 0.18, scaleY: 0.18 };

/** The nine rooms of a dormitory: one of them as large as the screen, or all from afar. */
export class RoomGrid {
  current = 0;
  isBigRoom = true;
  /**
   * True from the start of a movement to its end. Steps and zooms are ignored meanwhile, but
   * select itself does not check it.
   */
  private isMoving = false;
  private readonly rooms: CarrierHomeDormitoryCtrl[];

  /** @param changed runs when another room is the current one, or is seen from another distance */
  constructor(
    private readonly view: CarrierHomeDormitoryListUI,
    press: (index: number) => void,
    private readonly changed: () => void,
  ) {
    // The grid only supplies the number of rooms here. The list runs by index, not by position in
    // the grid.
    this.rooms = roomsIndexPos.flat().map((_, index) => {
      const room = view.node<Box>(`box${index + 1}`)!.addChild(new CarrierHomeDormitoryView());
      room.on("click", () => press(index));
      return room.control;
    });
    view.btn_add.on("click", () => this.zoom(true));
    view.btn_sub.on("click", () => this.zoom(false));
    view.btn_up.on("click", () => this.step(-1, 0));
    view.btn_down.on("click", () => this.step(1, 0));
    view.btn_left.on("click", () => this.step(0, -1));
    view.btn_right.on("click", () => this.step(0, 1));
  }

  get room(): CarrierHomeDormitoryCtrl {
    return this.rooms[this.current];
  }

  at(roomId: number): CarrierHomeDormitoryCtrl {
    return this.rooms[roomId - 1];
  }

  /** Makes a room the current one and brings it to where that is seen. */
  select(index: number, ms = TWEEN_MS) {
    this.current = index;
    // The mark shows from afar only. A room that fills the view needs none.
    for (const [i, room] of this.rooms.entries()) room.setSelect(i === index && !this.isBigRoom);
    this.move(ms);
  }

  /**
   * Finds the open room that many rows and columns away. From room 0 in the middle, -1 and 0 lead
   * to row 0, column 1, which is room 1. Beyond the edge the index is undefined, and so is the
   * result, as it is for a room that is not open.
   */
  private neighbour(rows: number, columns: number): number | undefined {
    const row = roomsIndexPos.findIndex((rooms) => rooms.includes(this.current));
    const column = roomsIndexPos[row].indexOf(this.current);
    const index = roomsIndexPos[row + rows]?.[column + columns];
    return this.rooms[index]?.roomState === RoomState.OPEN ? index : undefined;
  }

  private step(rows: number, columns: number) {
    const index = this.neighbour(rows, columns);
    if (index !== undefined && !this.isMoving) this.select(index);
  }

  private zoom(isBigRoom: boolean) {
    if (this.isMoving) return;
    this.isBigRoom = isBigRoom;
    // Selecting the same room again renews its mark and moves to the new distance.
    this.select(this.current);
  }

  private move(ms: number) {
    const { view, isBigRoom } = this;
    const { x, y } = view.node<Box>(`box${this.current + 1}`)!;
    // Moving by the negative position of the room's box brings its corner to the origin: a box at
    // x 1000 needs the whole at -1000.
    const place = isBigRoom ? { x: -x, y: -y, scaleX: 1, scaleY: 1 } : OVERVIEW;
    this.isMoving = true;
    // The flag falls before the owner is told, so the owner's callback can already rely on a grid
    // at rest.
    const done = () => {
      this.isMoving = false;
      this.enableButtons();
      this.changed();
    };
    tween(view.box_rooms, place, ms, { replace: true, settles: true, done });
  }

  private enableButtons() {
    const { view, isBigRoom } = this;
    const isOpen = this.room.roomState === RoomState.OPEN;
    // From afar a room can be current without being open, and then there is no zooming in.
    view.btn_add.disabled = isBigRoom || !isOpen;
    view.btn_sub.disabled = !isBigRoom;
    const ways = [
      [view.btn_up, this.neighbour(-1, 0)],
      [view.btn_down, this.neighbour(1, 0)],
      [view.btn_left, this.neighbour(0, -1)],
      [view.btn_right, this.neighbour(0, 1)],
    ] as const;
    for (const [button, room] of ways) button.disabled = room === undefined;
    // The arrows vanish altogether when no neighbour is open.
    view.box_arrows.visible = ways.some(([, room]) => room !== undefined);
  }
}
