/*
 * Runs the furnishing of one room: it shrinks the room to make space for the panel, lets pieces be
 * selected, dragged, mirrored, reordered and taken down, and then saves or drops the result. Edits
 * go into the room's draft first, and the nodes, the panel's counts and the selection are brought
 * into line afterwards. The selected piece and the running drag are shared state, and select is
 * the one place that changes the selection. Leaving resets the room, ends the mode and then
 * announces it.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Carrier, DecorationAreaType } from "../../../common/names/Carrier.ts";
import { DBC } from "../../../config/DBC.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { tween } from "../../../engine/Tween.ts";
import { isBackdrop } from "../../../model/home/dormitory.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import type { CarrierHomeDormitoryUI } from "../../../ui/resui/Interface/carrier.ts";
import { askToPay } from "./askToPay.ts";
import type { CarrierHomeDormitoryCtrl } from "./CarrierHomeDormitoryCtrl.ts";
import { DecorationPanel } from "./DecorationPanel.ts";
import type { FurnitureNode } from "./FurnitureNode.ts";
import { firstPlace, placeWithin } from "./placing.ts";
import type { Decoration } from "./RoomDraft.ts";

const { Ground, Wall, Top } = DecorationAreaType;

const ZOOM_MS = 300;
/** The whole room beside the panel. */
const SHRUNK = 1280 / 1680;
const SELECTED = "#1eff0081";
const WITHIN_REACH = "#fff3c8a0";

/** The player furnishes a room. Nothing of it counts before he saves. */
export class DressMode {
  isOn = false;
  private selected?: Decoration;
  /**
   * Set while a piece is being carried. Calling it ends the carrying.
   */
  private letGo?: () => void;
  private readonly panel: DecorationPanel;
  private readonly restX: number;

  constructor(
    private readonly room: CarrierHomeDormitoryCtrl,
    private readonly view: CarrierHomeDormitoryUI,
  ) {
    // Read before any zoom moves the box, so that end can bring it back here.
    this.restX = view.box_room.x;
    this.panel = new DecorationPanel(view, {
      countOf: (id) => this.draft.getDecNum(id),
      place: (id) => this.place(id),
      make: (id) => this.offerToMake(id),
      turned: () => this.select(undefined),
    });
    view.box_room.on("down", this.onTouchDown, this);
    view.btn_overturn.on("click", this.onScaleXClick, this);
    view.btn_up.on("click", this.onPreClick, this);
    view.btn_down.on("click", this.onNextClick, this);
    view.btn_discharge.on("click", this.onDischargeClcik, this);
    view.btn_clear.on("click", this.clearDecorations, this);
    view.btn_reset.on("click", this.clearNotSavedDec, this);
    view.btn_save.on("click", this.onSaveClick, this);
    view.btn_quit.on("click", this.quit, this);
    // The drag listens on the stage, not on this view, so its listeners would otherwise outlast
    // the view.
    view.on("removed", () => this.letGo?.());
  }

  /**
   * Asked from the room at each use instead of being kept, so a replaced draft is picked up. The
   * room must have one whenever this is read.
   */
  private get draft() {
    return this.room.draft!;
  }
  private get selectedNode(): FurnitureNode | undefined {
    return this.selected && this.room.furniture.get(this.selected);
  }

  start() {
    this.isOn = true;
    this.showPeople(false);
    this.zoom(SHRUNK, 0, () => {
      this.view.box_decoration.visible = true;
      // Set directly, because turnTo returns early when the area is the same. The open call after
      // it draws the list.
      this.panel.area = Ground;
      this.panel.open(0);
      this.select(undefined);
    });
  }

  end() {
    // Has to come before select, which reads it to put out the lights and hide the grids.
    this.isOn = false;
    this.showPeople(true);
    this.view.box_decoration.visible = false;
    this.select(undefined);
    this.zoom(1, this.restX);
  }

  /** They are not to stand in the way. */
  private showPeople(visible: boolean) {
    this.view.box_land.visible = this.view.box_hero.visible = visible;
  }

  private zoom(scale: number, x: number, done?: () => void) {
    tween(this.view.box_room, { scaleX: scale, scaleY: scale, x }, ZOOM_MS, { replace: true, settles: true, done });
  }

  // ---- choosing

  private select(piece?: Decoration) {
    // A drag ends before the selection changes. The light and the bar come last because both read
    // the new selection.
    this.letGo?.();
    this.selected = piece;
    this.light();
    this.placeBar();
  }

  /** Shows what the player can take hold of, and where it can stand. */
  private light() {
    const { view, isOn, panel, selected } = this;
    for (const node of this.room.furniture.values()) {
      if (node.piece === selected) node.light(SELECTED);
      else node.light(isOn && node.area === panel.area ? WITHIN_REACH : undefined);
    }
    const grids = [view.img_gridGround, view.img_gridWall, view.img_gridTop];
    for (const [i, grid] of grids.entries()) grid.visible = isOn && panel.area === i + 1;
  }

  /** Beside the selected piece, where it covers neither that nor the panel. */
  private placeBar() {
    const { view, selectedNode: node } = this;
    const bar = view.img_btnList;
    bar.visible = !!node;
    if (!node) return;
    // Both upper corners are needed: for a mirrored piece the corner at its full width lies on the
    // left, so the larger x is taken as the right edge.
    const [a, b] = [0, node.width].map((x) => {
      const corner = node.toStage(x, 0);
      return view.fromStage(corner.x, corner.y);
    });
    const right = Math.max(a.x, b.x);
    // Tells whether the bar fits to the right of the piece inside the shrunk room. With a limit of
    // 1280, a bar 100 wide and a piece from 1000 to 1200, 1300 is too far, so the bar goes to 1000
    // - 100 = 900.
    const fits = right + bar.width <= view.box_room.width * SHRUNK;
    // The bar's lower edge may reach the top of the list but not cover it.
    const lowest = view.list_decoration.y - bar.height;
    bar.pos(Math.max(0, fits ? right : Math.min(a.x, b.x) - bar.width), Math.min(Math.max(a.y, 0), lowest));
  }

  /** The player means what he can move. Of the rest he means what lies in front. */
  private getTouchedDecoration(stageX: number, stageY: number): FurnitureNode | undefined {
    // The draft keeps its pieces from back to front, so reversing puts the foremost first.
    const touched = this.draft.pieces
      .map((piece) => this.room.furniture.get(piece)!)
      .filter((node) => node.holds(stageX, stageY))
      .reverse();
    // The panel's area comes first, so a piece there wins over one of another area lying before
    // it.
    for (const area of [this.panel.area, Top, Ground, Wall]) {
      const node = touched.find((each) => each.area === area);
      if (node) return node;
    }
  }

  private onTouchDown(touch: Touch) {
    // While one finger carries a piece, further touches are ignored.
    if (!this.isOn || this.letGo) return;
    const node = this.getTouchedDecoration(touch.stageX, touch.stageY);
    // Worked out before turnTo, after which it would be true for every piece hit.
    const isWithinReach = node?.area === this.panel.area;
    // What belongs to another area is only chosen, and can be moved from now on.
    if (node) this.panel.turnTo(node.area);
    // A touch that hits no piece clears the selection. This must precede carry, because select
    // ends a running drag.
    this.select(node?.piece);
    if (node && isWithinReach) this.carry(node, touch);
  }

  /** The piece goes with the finger until that is lifted. */
  private carry(node: FurnitureNode, { touchId, stageX, stageY }: Touch) {
    const box = node.parent as Node;
    const { piece, area } = node;
    const grabbed = box.fromStage(stageX, stageY);
    // Keeps the piece from jumping to the finger. With the piece at x 300 and the finger at 340
    // the offset is -40, so a finger at 500 asks for 460.
    const offset = { x: piece.x - grabbed.x, y: piece.y - grabbed.y };

    const follow = (touch: Touch) => {
      // Skips other fingers, and this one as long as its touch still counts as a tap, so that
      // merely choosing a piece does not shift it.
      if (touch.touchId !== touchId || input.isTap(touchId)) return;
      const { x, y } = box.fromStage(touch.stageX, touch.stageY);
      const size = { ...piece, width: node.width, height: node.height };
      // Writes into the draft's own piece, so the new place is part of the arrangement at once.
      // The node then only follows it.
      Object.assign(piece, placeWithin(area, box, size, { x: x + offset.x, y: y + offset.y }));
      node.update();
      this.placeBar();
    };
    const lift = (touch: Touch) => touch.touchId === touchId && this.letGo?.();
    // Clearing the field lets the next touch in, and makes a second call do nothing.
    this.letGo = () => {
      stage.off("move", follow);
      stage.off("up", lift);
      this.letGo = undefined;
    };
    stage.on("move", follow);
    stage.on("up", lift);
  }

  // ---- changing

  private fits(id: number): boolean {
    // Tells the player about the refusal itself, so callers just stop on false.
    const isAllowed = DBC.homeDecrate.need(id).needRoomLevel <= this.room.level;
    if (!isAllowed) tellRefusal("leval_limit");
    return isAllowed;
  }

  private offerToMake(id: number) {
    const { name, cost } = DBC.homeDecrate.need(id);
    // The room level is checked before the price is put to the player.
    if (this.fits(id)) askToPay(`要做一件“${name}”吗？`, "制作", cost, () => this.make(id));
  }

  @oneAtATime
  private async make(id: number) {
    const { player, rpc } = NetMgr.inst;
    // Checked on the player's own data first, so a refusal known here costs no request.
    const [canMake, code] = player.home.checkCanAddDecorate(id);
    if (!canMake) return tellRefusal(code);
    // The player may have left the mode during the wait. The draft is then left alone.
    if (!(await ask(rpc.home.addDecorate(id, 1))) || !this.isOn) return;
    // The draft counts the new piece first, because showMade rebuilds the list from those counts.
    this.draft.receive(id);
    this.panel.showMade();
  }

  /** Puts up what was chosen on the panel. */
  private place(id: number) {
    if (!this.fits(id)) return;
    const { type } = DBC.homeDecrate.need(id);
    if (isBackdrop(id)) {
      // A backdrop takes the place of the one in its area, so there is no new node and nothing to
      // select.
      this.draft.changeBackdrop(id);
      this.room.showBackdrop(this.draft.backdropOf(type)!);
    } else {
      const { x, y } = firstPlace(type, this.room.boxOf(type), this.draft.pieces);
      // Gives nothing when all indexes below the room's limit are taken. The bag is then
      // unchanged.
      const piece = this.draft.place(id, x, y, this.room.most);
      if (!piece) return tellRefusal("canPutIndex_null");
      // The bar goes beside it as soon as its size is known.
      this.room.addFurniture(piece).on("resize", this.placeBar, this);
      this.room.sortFurniture();
      this.select(piece);
    }
    // The counts in the list have changed, for a backdrop also that of the old one.
    this.panel.refresh();
  }

  private onScaleXClick() {
    const { selected: piece, selectedNode: node } = this;
    if (!piece || !node) return;
    // Mirroring turns the picture about its x, so x moves by the width to keep it on the same
    // spot. At x 100 and width 80, x becomes 180 and the piece still covers 100 to 180. A second
    // click subtracts 80 again. The old scaleX is needed here, so the sign changes afterwards.
    piece.x += node.width * piece.scaleX;
    piece.scaleX *= -1;
    node.update();
  }

  private onPreClick() {
    this.shift(-1, "canNotForward_-1001");
  }
  private onNextClick() {
    this.shift(1, "canNotBackwards_-1001");
  }
  private shift(step: -1 | 1, refusal: string) {
    if (!this.selected) return;
    // The draft decides the order, and the nodes are sorted to match only if it changed.
    if (this.draft.shift(this.selected, step)) this.room.sortFurniture();
    else tellRefusal(refusal);
  }

  private onDischargeClcik() {
    if (!this.selected) return;
    // The selection is still needed by these two calls, so it is cleared after them.
    this.draft.takeDown(this.selected);
    this.room.removeFurniture(this.selected);
    this.select(undefined);
    this.panel.refresh();
  }

  private clearDecorations() {
    // The nodes go first, because clear empties the list that this loop reads.
    for (const piece of this.draft.pieces) this.room.removeFurniture(piece);
    this.draft.clear();
    this.select(undefined);
    this.panel.refresh();
  }

  private clearNotSavedDec() {
    this.room.resetAllGuide();
    // The selection refers to a piece from before the reset, so it must not be kept.
    this.select(undefined);
    this.panel.refresh();
  }

  @oneAtATime
  private async onSaveClick() {
    // If saving does not succeed, the player stays in the mode with his arrangement.
    if (await this.room.save()) this.leave();
  }

  private quit() {
    // Without changes there is nothing to lose, so no question is asked.
    if (!this.room.isChanged) return this.leave();
    const leave = EventHandler.create(this, this.leave);
    E.event(Evt.UI_CONFIRM, this, ["布置还没有保存，要放弃这些改动吗？", leave, "装扮", "放弃改动"]);
  }

  private leave() {
    // Runs after saving as well as after giving up. The event comes last, so its listeners find
    // the mode already ended.
    this.room.resetAllGuide();
    this.end();
    E.event(Carrier.Evt.ROOM_END_DRESS, this);
  }
}
