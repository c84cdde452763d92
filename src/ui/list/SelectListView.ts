/*
 * Wraps a list so that a screen can mark its selected cell. A change of selection makes the
 * controller keep the chosen row and redraw the list. Each drawn cell goes through the screen's
 * own render function, then the cancel callback, and last the select callback if its row is the
 * chosen one.
 */
import { registerClass } from "../../engine/ClassRegistry.ts";
import { SelectListUI } from "../resui/Common/lists.ts";

type CellCallback = (cell: any) => void;

/** Tells which cell of a list is selected whenever cells are drawn. */
export class SelectListCtrl {
  /**
   * The row itself and not its index, so the mark follows the row when the data is reordered.
   * Undefined until the first change.
   */
  private selectItem?: unknown;
  private onSelect?: CellCallback;
  private onCancel?: CellCallback;

  constructor(private readonly view: SelectListView) {
    view.list.on("change", () => {
      this.selectItem = view.list.selectedItem;
      view.list.refresh();
    });
  }

  /** Every cell is told that it isn't selected; then the selected one that it is. */
  renderCell(cell: unknown, index: number) {
    this.onCancel?.(cell);
    // Rows are compared with ===, so equal numbers or strings in two places are both marked.
    if (this.selectItem !== undefined && this.view.list.array[index] === this.selectItem) this.onSelect?.(cell);
  }

  setSelectCallBack(caller?: object, callback?: CellCallback) {
    this.onSelect = callback?.bind(caller);
  }
  setCancelCallBack(caller?: object, callback?: CellCallback) {
    this.onCancel = callback?.bind(caller);
  }
}

/** A list of cells of which one is selected. */
export class SelectListView extends SelectListUI {
  constructor() {
    super();
    this.control = new SelectListCtrl(this);
    // Installs the wrapper even without a render function, or the callbacks would not be reached
    // on a screen that sets none.
    this.renderHandler = undefined;
  }

  set spaceX(gap: number) {
    this.list.spaceX = gap;
  }
  set spaceY(gap: number) {
    this.list.spaceY = gap;
  }
  set renderHandler(render: ((cell: any, index: number) => void) | undefined) {
    this.list.renderHandler = (cell, index) => {
      render?.(cell, index);
      this.control.renderCell(cell, index);
    };
  }
  /** Selects the first row at once. */
  set selectHandler(select: (index: number) => void) {
    this.list.selectEnable = true;
    // Set before the index, so that a call caused by selecting row 0 reaches the new handler.
    this.list.selectHandler = select;
    this.list.selectedIndex = 0;
  }
  get selectedIndex(): number {
    return this.list.selectedIndex;
  }
  set selectedIndex(index: number) {
    this.list.selectedIndex = index;
  }
  set listData(data: readonly unknown[]) {
    this.list.array = data;
  }
  set hScrollBarEnable(on: boolean) {
    this.setScroll("x", on);
  }
  set vScrollBarEnable(on: boolean) {
    this.setScroll("y", on);
  }
  private setScroll(way: "x" | "y", on: boolean) {
    if (on) this.list.scroll = way;
    else if (this.list.scroll === way) this.list.scroll = "none";
  }
  set elasticEnabled(on: boolean) {
    this.list.elastic = on;
  }
  set elasticDistance(distance: number) {
    this.list.elasticDistance = distance;
  }

  setSelectCallBack(caller?: object, callback?: CellCallback) {
    this.control.setSelectCallBack(caller, callback);
  }
  setCancelCallBack(caller?: object, callback?: CellCallback) {
    this.control.setCancelCallBack(caller, callback);
  }
}

registerClass("game/interface/common/list/SelectListView.ts", SelectListView);
