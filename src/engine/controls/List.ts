import type { Node } from "../Node.ts";
import { POINTER_EVENTS } from "../pointerEvents.ts";
import { buildNode } from "../scene/buildNode.ts";
import type { SceneNode } from "../scene/SceneFile.ts";
import type { Touch } from "../Touch.ts";
import type { ScrollAxis } from "./ScrollBox.ts";
import { ScrollBox } from "./ScrollBox.ts";

type CellClass = new () => Node;

/**
 * Cells for a row of data. They are made and filled inside the call that sets `array`, reused for other data, and, where
 * the list scrolls, exist only for what can be seen.
 *
 * `repeatX` and `repeatY` fix the columns and rows. Without data, a list with both shows that many cells as the scene
 * made them.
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
  /** Scene of a cell, where no class was named. */
  template?: SceneNode = undefined;

  private cellClass?: CellClass;
  private data?: readonly any[];
  private columns?: number;
  private rows?: number;
  private gapX = 0;
  private gapY = 0;
  private chosen = -1;
  private cellWidth = 0;
  private cellHeight = 0;
  /** Cells by the index that they show. */
  private readonly shown = new Map<number, Node>();
  private spare: Node[] = [];

  // ---- what others set

  get array(): readonly any[] {
    return this.data ?? [];
  }
  set array(array: readonly any[] | null | undefined) {
    this.data = array ?? [];
    if (this.chosen >= this.data.length) this.chosen = -1;
    this.measureCell();
    this.refresh();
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
    for (const cell of [...this.shown.values(), ...this.spare]) cell.destroy();
    this.shown.clear();
    this.spare = [];
    this.cellWidth = this.cellHeight = 0;
    if (this.data) this.array = this.data;
  }

  get repeatX(): number {
    return this.columns ?? 0;
  }
  set repeatX(columns: number) {
    this.columns = columns || undefined;
    this.refreshIfFilled();
  }
  get repeatY(): number {
    return this.rows ?? 0;
  }
  set repeatY(rows: number) {
    this.rows = rows || undefined;
    this.refreshIfFilled();
  }
  get spaceX(): number {
    return this.gapX;
  }
  set spaceX(gap: number) {
    this.gapX = gap;
    this.refreshIfFilled();
  }
  get spaceY(): number {
    return this.gapY;
  }
  set spaceY(gap: number) {
    this.gapY = gap;
    this.refreshIfFilled();
  }

  /** -1 for none. Setting it tells the select handler, once for each change. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.emit("change" as never);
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
    const { columns, rows } = this.grid();
    if (this.scroll === "x") this.scrollTo(Math.floor(index / rows) * (this.cellWidth + this.gapX), 0);
    else this.scrollTo(0, Math.floor(index / columns) * (this.cellHeight + this.gapY));
  }

  /** Fills all cells again. */
  refresh() {
    this.placeCells(true);
  }

  // ---- cells

  private refreshIfFilled() {
    if (this.data) this.placeCells(true);
    else if (this.shown.size > 0) this.showSamples();
  }

  private makeCell(): Node {
    const spare = this.spare.pop();
    if (spare) return spare;
    let cell: Node;
    if (this.cellClass) cell = new this.cellClass();
    else if (this.template) cell = buildNode(this.template, { members: {}, byId: new Map() });
    else throw new Error(`The list "${this.name}" has neither a cell class nor a template`);
    cell.mouseEnabled ??= true;
    for (const type of POINTER_EVENTS) cell.on(type, this.hearCell, this);
    return cell;
  }

  private hearCell(touch: Touch) {
    const cell = touch.currentTarget;
    let index = -1;
    for (const [at, each] of this.shown) if (each === cell) index = at;
    if (index < 0) return;
    if (touch.type === "click" && this.selectEnable) this.selectedIndex = index;
    this.pointerHandler?.(touch, index);
  }

  /** Cells are as large as the first one. */
  private measureCell() {
    if (this.cellWidth > 0 || this.length === 0) return;
    const cell = this.makeCell();
    this.cellWidth = cell.width;
    this.cellHeight = cell.height;
    this.spare.push(cell);
  }

  /** Number of columns and rows that the data fills. */
  private grid(): { columns: number; rows: number } {
    const { length, columns, rows, cellWidth, cellHeight, gapX, gapY } = this;
    const count = Math.max(1, length);
    if (this.scroll === "x") {
      const high = rows ?? this.fitting(this.hasOwnHeight ? this.height : cellHeight, cellHeight, gapY);
      return { columns: Math.ceil(count / high), rows: high };
    }
    if (columns) return { columns, rows: Math.ceil(count / columns) };
    if (rows && this.scroll === "none") return { columns: Math.ceil(count / rows), rows };
    const wide = this.hasOwnWidth ? this.fitting(this.width, cellWidth, gapX) : count;
    return { columns: wide, rows: Math.ceil(count / wide) };
  }

  private fitting(room: number, size: number, gap: number): number {
    return Math.max(1, Math.floor((room + gap + 0.5) / (size + gap)));
  }

  /** Puts the cells that can be seen in their places. `fill` fills also those that were there already. */
  private placeCells(fill: boolean) {
    const { length, cellWidth, cellHeight, gapX, gapY } = this;
    const { columns, rows } = this.grid();
    const stepX = cellWidth + gapX;
    const stepY = cellHeight + gapY;
    this.contentWidth = length > 0 ? columns * stepX - gapX : 0;
    this.contentHeight = length > 0 ? rows * stepY - gapY : 0;
    const byColumn = this.scroll === "x";
    const isVisible = (x: number, y: number) =>
      !this.clips ||
      (x + cellWidth > this.scrollX &&
        x < this.scrollX + this.width &&
        y + cellHeight > this.scrollY &&
        y < this.scrollY + this.height);

    const wanted: [index: number, x: number, y: number][] = [];
    const limit = this.clips ? length : Math.min(length, (this.columns ?? length) * (this.rows ?? length));
    const [from, to] = this.visibleRange(byColumn ? rows : columns, limit);
    for (let index = from; index < to; index++) {
      const x = (byColumn ? Math.floor(index / rows) : index % columns) * stepX;
      const y = (byColumn ? index % rows : Math.floor(index / columns)) * stepY;
      // The first cell always exists: code reads its size.
      if (isVisible(x, y) || (index === from && this.shown.size === 0)) wanted.push([index, x, y]);
    }
    const kept = new Set(wanted.map(([index]) => index));
    for (const [index, cell] of this.shown) {
      if (kept.has(index)) continue;
      this.shown.delete(index);
      this.removeChild(cell);
      this.spare.push(cell);
    }
    for (const [index, x, y] of wanted) {
      let cell = this.shown.get(index);
      const isNew = !cell;
      if (!cell) {
        cell = this.makeCell();
        this.shown.set(index, cell);
        this.addChild(cell);
      }
      cell.pos(x + cell.pivot.x * cell.scale.x, y + cell.pivot.y * cell.scale.y);
      if (isNew || fill) this.renderHandler?.(cell, index);
      if (this.destroyed) return;
    }
    if (!this.hasOwnWidth || !this.hasOwnHeight) this.emit("resize" as never);
  }

  /** First and last index that may be seen, so that long lists cost no more than short ones. */
  private visibleRange(perLine: number, limit: number): [from: number, to: number] {
    if (!this.clips || this.scroll === "none") return [0, limit];
    const [step, offset, room] =
      this.scroll === "x"
        ? [this.cellWidth + this.gapX, this.scrollX, this.width]
        : [this.cellHeight + this.gapY, this.scrollY, this.height];
    if (step <= 0) return [0, limit];
    const first = Math.max(0, Math.floor(offset / step));
    const last = Math.ceil((offset + room) / step) + 1;
    return [Math.min(first * perLine, limit), Math.min(last * perLine, limit)];
  }

  /** The cells of a scene that no code fills. */
  private showSamples() {
    const { columns = 0, rows = 0 } = this;
    for (const cell of this.shown.values()) cell.destroy();
    this.shown.clear();
    for (let index = 0; index < columns * rows; index++) {
      const cell = this.makeCell();
      this.shown.set(index, this.addChild(cell));
      cell.pos((index % columns) * (cell.width + this.gapX), Math.floor(index / columns) * (cell.height + this.gapY));
    }
  }

  protected override onAwake() {
    if (!this.data && this.columns && this.rows && (this.template || this.cellClass)) this.showSamples();
  }

  protected override onScroll() {
    super.onScroll();
    this.placeCells(false);
  }

  protected override onResize() {
    super.onResize();
    if (this.data) this.placeCells(false);
  }

  protected override measureWidth(): number {
    return this.contentWidth;
  }
  protected override measureHeight(): number {
    return this.contentHeight;
  }

  protected override onDestroy() {
    super.onDestroy();
    for (const cell of this.spare) cell.destroy();
  }
}

export type { ScrollAxis };
