import type { Node } from "../Node.ts";
import { POINTER_EVENTS } from "../pointerEvents.ts";
import { buildCell } from "../scene/buildNode.ts";
import type { SceneNode } from "../scene/SceneFile.ts";
import type { Touch } from "../Touch.ts";
import { ScrollBox, SPILL } from "./ScrollBox.ts";

type CellClass = new () => Node;

/**
 * Cells for a row of data. They are made and filled inside the call that sets `array` and reused for other data; where
 * the list scrolls, only those exist that can be seen. A list is as large as its cells unless it has a size of its own,
 * and never shows anything beyond that.
 *
 * `repeatX` and `repeatY` fix the columns and rows; without them the size decides. A list that never gets data stays
 * empty, but one with both repeats shows that many cells as the scene made them.
 */
export class List extends ScrollBox {
  /** Fills a cell for the data of this index. */
  renderHandler?: (cell: any, index: number) => void;
  /** Hears every change of the selected index. */
  selectHandler?: (index: number) => void;
  /** Hears what the pointer does to a cell. */
  pointerHandler?: (touch: Touch, index: number) => void;
  /** Runs after new data was set. */
  arrayHandler?: (array: readonly any[]) => void;
  /** Whether a click selects a cell. */
  selectEnable = false;
  /** Cells that leave room at the side stand in the middle. Lists that scroll sideways begin at the left all the same. */
  centred = false;
  /** Scene of a cell, where no class was named. */
  template?: SceneNode = undefined;

  private cellClass?: CellClass;
  private data?: readonly any[];
  private repeats = { x: 0, y: 0 };
  private gaps = { x: 0, y: 0 };
  private chosen = -1;
  private columns = 0;
  private rows = 0;
  private cellWidth = 0;
  private cellHeight = 0;
  private arranging = false;
  /** Cells by the index that they show. */
  private readonly shown = new Map<number, Node>();
  private readonly spare: Node[] = [];

  get array(): readonly any[] {
    return this.data ?? [];
  }
  set array(array: readonly any[] | null | undefined) {
    if (!this.data) this.dropCells();
    this.data = array ?? [];
    if (this.chosen >= this.data.length) this.chosen = -1;
    this.arrange(true);
    this.arrayHandler?.(this.data);
  }
  get length(): number {
    return this.array.length;
  }

  /** Class of the cells, in place of the scene's template. */
  get itemRender(): CellClass | undefined {
    return this.cellClass;
  }
  set itemRender(cellClass: CellClass | undefined) {
    if (cellClass === this.cellClass) return;
    this.cellClass = cellClass;
    this.dropCells();
    this.arrangeAgain();
  }

  get repeatX(): number {
    return this.repeats.x;
  }
  set repeatX(columns: number) {
    this.repeats.x = columns;
    this.arrangeAgain();
  }
  get repeatY(): number {
    return this.repeats.y;
  }
  set repeatY(rows: number) {
    this.repeats.y = rows;
    this.arrangeAgain();
  }
  /** Pixels between cells. */
  get spaceX(): number {
    return this.gaps.x;
  }
  set spaceX(gap: number) {
    this.gaps.x = gap;
    this.arrangeAgain();
  }
  get spaceY(): number {
    return this.gaps.y;
  }
  set spaceY(gap: number) {
    this.gaps.y = gap;
    this.arrangeAgain();
  }

  /** -1 for none. Setting it tells the select handler, once for each change. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.emit("change");
    this.selectHandler?.(index);
  }
  get selectedItem(): any {
    return this.array[this.chosen];
  }

  /** The cells that exist now, by rising index. */
  get cells(): any[] {
    return [...this.shown].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  cellAt(index: number): any {
    return this.shown.get(index);
  }

  /** Brings a cell to the beginning of the window. */
  scrollToIndex(index: number) {
    const { x, y } = this.placeOf(index);
    this.scrollTo(x, y);
  }

  /** Fills all cells again. */
  refresh() {
    if (this.data) this.arrange(true);
  }

  // ---- cells

  private makeCell(): Node {
    let cell: Node;
    if (this.cellClass) cell = new this.cellClass();
    else if (this.template) cell = buildCell(this.template);
    else throw new Error(`The list "${this.name}" has neither a cell class nor a template`);
    cell.mouseEnabled ??= true;
    for (const type of POINTER_EVENTS) cell.on(type, this.hearCell, this);
    return cell;
  }

  private dropCells() {
    for (const cell of [...this.shown.values(), ...this.spare]) cell.destroy();
    this.shown.clear();
    this.spare.length = 0;
    this.cellWidth = this.cellHeight = 0;
  }

  private hearCell(touch: Touch) {
    for (const [index, cell] of this.shown) {
      if (cell !== touch.currentTarget) continue;
      if (touch.type === "click" && this.selectEnable) this.selectedIndex = index;
      this.pointerHandler?.(touch, index);
      return;
    }
  }

  // ---- places

  private arrangeAgain() {
    if (this.data && !this.arranging) this.arrange(false);
  }

  /** Brings grid, size and cells in line with the data. `fill` fills also the cells that were there already. */
  private arrange(fill: boolean) {
    if (this.destroyed) return;
    this.arranging = true;
    const { contentWidth, contentHeight } = this;
    this.measureCell();
    this.setGrid();
    // A list that hugs its cells has another size now, and may hang on an edge.
    if (contentWidth !== this.contentWidth || contentHeight !== this.contentHeight) this.contentChanged();
    if (this.scroll === "none") this.clips = this.contentWidth > this.width || this.contentHeight > this.height;
    this.stayInside();
    this.arranging = false;
    this.placeCells(fill);
  }

  /** All cells are as large as the first one. */
  private measureCell() {
    if (this.length === 0 || (this.cellWidth > 0 && this.cellHeight > 0)) return;
    if (this.shown.size + this.spare.length === 0) this.spare.push(this.makeCell());
    const [cell] = [...this.shown.values(), ...this.spare];
    this.cellWidth = cell.width;
    this.cellHeight = cell.height;
  }

  private setGrid() {
    const { length, repeats, gaps, cellWidth, cellHeight } = this;
    if (length === 0) this.columns = this.rows = 0;
    else if (this.runsDown) {
      this.rows = repeats.y || fitting(this.hasOwnHeight ? this.height : 0, cellHeight, gaps.y);
      this.columns = Math.ceil(length / this.rows);
    } else {
      const oneRow = this.scroll === "none" && repeats.y > 0 ? Math.ceil(length / repeats.y) : length;
      this.columns = repeats.x || (this.hasOwnWidth && !repeats.y ? fitting(this.width, cellWidth, gaps.x) : oneRow);
      this.rows = Math.ceil(length / this.columns);
    }
  }

  /** Lists that scroll sideways fill one column after the other, all others row by row. */
  private get runsDown(): boolean {
    return this.scroll === "x";
  }

  private placeOf(index: number): { x: number; y: number } {
    const { columns, rows, gaps, cellWidth, cellHeight } = this;
    const column = this.runsDown ? Math.floor(index / Math.max(1, rows)) : index % Math.max(1, columns);
    const row = this.runsDown ? index % Math.max(1, rows) : Math.floor(index / Math.max(1, columns));
    const indent = this.centred && !this.runsDown ? Math.max(0, Math.floor((this.width - this.contentWidth) / 2)) : 0;
    return { x: indent + column * (cellWidth + gaps.x), y: row * (cellHeight + gaps.y) };
  }

  /** First and last index that can be seen. The first cell of all data always exists, because code reads its size. */
  private visibleRange(): [from: number, to: number] {
    const { length, gaps } = this;
    if (this.scroll === "none" || this.scroll === "both") return [0, length];
    const [step, offset, room, perLine] = this.runsDown
      ? [this.cellWidth + gaps.x, this.scrollX, this.width, this.rows]
      : [this.cellHeight + gaps.y, this.scrollY, this.height, this.columns];
    if (step <= 0) return [0, length];
    const first = Math.max(0, Math.floor(offset / step));
    const last = Math.max(first + 1, Math.ceil((offset + room) / step));
    return [Math.min(first * perLine, length), Math.min(last * perLine, length)];
  }

  /** Cells that have left the window show what has come into it. */
  private placeCells(fill: boolean) {
    const { data } = this;
    const [from, to] = this.visibleRange();
    for (const [index, cell] of this.shown) {
      if (index >= from && index < to) continue;
      this.shown.delete(index);
      this.spare.push(cell);
    }
    for (let index = from; index < to; index++) {
      const known = this.shown.get(index);
      const cell = known ?? this.spare.pop() ?? this.makeCell();
      const { x, y } = this.placeOf(index);
      cell.pos(x + cell.pivot.x * cell.scale.x, y + cell.pivot.y * cell.scale.y);
      if (!known) {
        this.shown.set(index, cell);
        if (cell.parent !== this) this.addChild(cell);
      }
      if (!known || fill) this.renderHandler?.(cell, index);
      // Filling a cell may have ended in other data.
      if (this.destroyed || this.data !== data) return;
    }
    for (const cell of this.spare) cell.removeFromParent();
  }

  /** The cells of a scene that no code fills. */
  private showSamples() {
    const { x: columns, y: rows } = this.repeats;
    for (let index = 0; index < columns * rows; index++) {
      const cell = this.addChild(this.makeCell());
      this.shown.set(index, cell);
      cell.pos(
        (index % columns) * (cell.width + this.gaps.x),
        Math.floor(index / columns) * (cell.height + this.gaps.y),
      );
    }
    this.clips = this.hasOwnWidth || this.hasOwnHeight;
  }

  protected override onAwake() {
    const { x, y } = this.repeats;
    if (!this.data && x > 0 && y > 0 && (this.template || this.cellClass)) this.showSamples();
  }

  protected override onScroll() {
    super.onScroll();
    if (this.data && !this.arranging) this.placeCells(false);
  }

  protected override onResize() {
    super.onResize();
    this.arrangeAgain();
  }

  // ---- size

  protected override get contentWidth(): number {
    return Math.max(0, this.columns * (this.cellWidth + this.gaps.x) - this.gaps.x);
  }
  protected override get contentHeight(): number {
    return Math.max(0, this.rows * (this.cellHeight + this.gaps.y) - this.gaps.y);
  }

  /** The window of a list that scrolls is as many cells wide as it repeats. */
  protected override measureWidth(): number {
    const { repeats, gaps, cellWidth, contentWidth } = this;
    if (!this.runsDown || repeats.x === 0) return contentWidth;
    return Math.min(contentWidth, repeats.x * (cellWidth + gaps.x) - gaps.x);
  }
  protected override measureHeight(): number {
    const { repeats, gaps, cellHeight, contentHeight } = this;
    if (this.scroll !== "y" || repeats.y === 0) return contentHeight;
    return Math.min(contentHeight, repeats.y * (cellHeight + gaps.y) - gaps.y);
  }

  /** The first and the last cells show their dots and glows whole. Cells that go on beyond the list are cut off there. */
  protected override spillAlong(axis: "x" | "y"): readonly [number, number] {
    if (!this.data) return [0, 0];
    const [offset, most] = axis === "x" ? [this.scrollX, this.maxX] : [this.scrollY, this.maxY];
    const room = (distance: number) => Math.max(0, Math.min(SPILL, SPILL - distance));
    return [room(offset), room(most - offset)];
  }

  protected override onDestroy() {
    super.onDestroy();
    for (const cell of this.spare) cell.destroy();
  }
}

/** How many cells stand side by side in this room, at least one. */
const fitting = (room: number, size: number, gap: number): number =>
  Math.max(1, Math.floor((room + gap + 0.5) / (size + gap)));
