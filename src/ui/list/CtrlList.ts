import { Evt } from "../../common/Evt.ts";
import { clock } from "../../engine/Clock.ts";
import { List } from "../../engine/controls/List.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { BaseUiCtrl } from "../BaseUiCtrl.ts";

const PICK_MS = 300;

/**
 * A list whose cells are picked by a long press and dropped onto another cell, onto a partner list or elsewhere. It
 * tells each on itself: *UI_LIST_SWAP*, *UI_LIST_SWAP_LINK* and *UI_LIST_PUTDOWN*.
 */
export class CtrlList extends List {
  /** The rows in use. Cells beyond them are empty places. */
  usedData: unknown[] = [];
  /** Whether a drop moves the rows by itself. */
  ctrlUsedData = false;
  /** Milliseconds that a press must rest on a cell to pick it. */
  pickTime = PICK_MS;
  /** The partner is the child of this name in the screen's view. */
  linkName = "";
  sysCtrl?: BaseUiCtrl;

  private makeImage?: (index: number) => Node | undefined;
  private pickIndex = -1;
  private image?: Node;
  private keptScroll?: number;

  /** Number of cells, filled or not. */
  set showNum(count: number) {
    this.array = new Array(count).fill(0);
  }

  /** Names who makes what follows the pointer. */
  setCreateNodeHandler(caller?: object, listen?: (index: number) => Node | undefined) {
    this.makeImage = listen?.bind(caller);
  }

  protected override onAwake() {
    super.onAwake();
    this.selectEnable = true;
    this.scroll = "y";
    this.on("down", this.startPress, this);
  }

  private startPress(touch: Touch) {
    const { stageX, stageY } = touch;
    if (this.validPos(stageX, stageY)) clock.once(this.pickTime, this, this.pick, stageX, stageY);
    for (const type of ["move", "up", "out"]) this.on(type, this.stopWaiting, this);
  }

  private stopWaiting({ type }: { type: string }) {
    clock.clear(this, this.pick);
    if (type !== "move") this.endPress();
  }

  private endPress() {
    for (const type of ["move", "up", "out"]) this.off(type, this.stopWaiting, this);
  }

  private pick(x: number, y: number) {
    this.endPress();
    this.pickIndex = this.pickPos(x, y);
    // The rows may have gone while the press was waiting.
    if (this.pickIndex < 0) return;
    this.keptScroll = this.scrollValue;
    this.scroll = "none";
    this.image?.destroy();
    this.image = this.makeImage?.(this.pickIndex);
    if (this.image) {
      const grabbed = this.cellAt(this.pickIndex).fromStage(x, y);
      this.image.pivot.set(grabbed.x, grabbed.y);
      stage.addChild(this.image).pos(x, y);
    }
    stage.on("move", this.drag, this);
    stage.on("up", this.drop, this);
  }

  private drag({ stageX, stageY }: Touch) {
    this.image?.pos(stageX, stageY);
  }

  private drop({ stageX, stageY }: Touch) {
    this.endDrag();
    const from = this.pickIndex;
    if (from >= 0) this.dropAt(from, stageX, stageY);
    this.scroll = "y";
    this.scrollValue = this.keptScroll ?? 0;
    this.pickIndex = -1;
  }

  private dropAt(from: number, x: number, y: number) {
    const partner = this.getLink();
    const linked = partner?.pickPos(x, y) ?? -1;
    if (partner && linked >= 0) {
      if (this.ctrlUsedData) this.swapLinkData(from, linked);
      this.tell(Evt.UI_LIST_SWAP_LINK, from, linked);
      partner.refresh();
    }
    const to = this.pickPos(x, y);
    if (to >= 0 && to < this.usedData.length) {
      if (to === from) return;
      if (this.ctrlUsedData) this.swapData(from, to);
      this.tell(Evt.UI_LIST_SWAP, from, to);
    } else if (linked < 0) this.tell(Evt.UI_LIST_PUTDOWN, from);
  }

  private tell(event: string, ...indexes: number[]) {
    this.emit(event, ...indexes);
    this.refresh();
  }

  private endDrag() {
    stage.off("move", this.drag, this);
    stage.off("up", this.drop, this);
    this.image?.destroy();
    this.image = undefined;
  }

  /** The cell at a point of the stage, -1 for none. */
  pickPos(x: number, y: number): number {
    for (let index = 0; index < this.length; index++) {
      const cell: Node | undefined = this.cellAt(index);
      if (!cell) continue;
      const at = cell.fromStage(x, y);
      if (at.x >= 0 && at.y >= 0 && at.x <= cell.width && at.y <= cell.height) return index;
    }
    return -1;
  }

  validPos(x: number, y: number): boolean {
    const index = this.pickPos(x, y);
    return index >= 0 && index < this.usedData.length;
  }

  getLink(): CtrlList | undefined {
    return this.sysCtrl?.view?.childByName<CtrlList>(this.linkName);
  }

  swapData(from: number, to: number) {
    const { usedData: rows } = this;
    if (from in rows && to in rows) [rows[from], rows[to]] = [rows[to], rows[from]];
  }

  /** Rows change places with the partner's, or move over to an empty place. */
  swapLinkData(from: number, to: number) {
    const own = this.usedData;
    const theirs = this.getLink()?.usedData;
    if (!theirs || !(from in own)) return;
    if (to in theirs) [own[from], theirs[to]] = [theirs[to], own[from]];
    else theirs.push(...own.splice(from, 1));
  }

  protected override onDisable() {
    super.onDisable();
    clock.clear(this, this.pick);
    this.endDrag();
  }

  protected override onDestroy() {
    super.onDestroy();
    this.sysCtrl = undefined;
    this.makeImage = undefined;
    this.endDrag();
  }
}
