/** A cell of free space. */
export class PlaneNode {
  walkable = true;
  costMultiplier = 1;

  g = 0;
  h = 0;
  f = 0;
  parent?: PlaneNode = undefined;

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}

/** Free space in cells, for actors that fly. */
export class Grid {
  startNode: PlaneNode;
  endNode: PlaneNode;
  private readonly nodes: PlaneNode[] = [];

  constructor(
    readonly numCols: number,
    readonly numRows: number,
  ) {
    // Cells are stored column after column, and `getNode` depends on this order: with 5 rows, cell
    // (2, 3) lies at 2 * 5 + 3 = 13.
    for (let x = 0; x < numCols; x++) for (let y = 0; y < numRows; y++) this.nodes.push(new PlaneNode(x, y));
  }

  getNode(x: number, y: number): PlaneNode | undefined {
    // The bounds are tested first because a wrong `y` could still hit an entry: with 5 rows, (2,
    // 5) would give index 15, which is cell (3, 0).
    return x >= 0 && y >= 0 && x < this.numCols && y < this.numRows ? this.nodes[x * this.numRows + y] : undefined;
  }

  setStartNode(x: number, y: number) {
    this.startNode = this.nodeOrWall(x, y);
  }

  setEndNode(x: number, y: number) {
    this.endNode = this.nodeOrWall(x, y);
  }

  setWalkable(x: number, y: number, value: boolean) {
    const node = this.getNode(x, y);
    if (node) node.walkable = value;
  }

  private nodeOrWall(x: number, y: number): PlaneNode {
    // A place outside gets a blocked node of its own that isn't stored, so `getNode` and
    // `setWalkable` never reach it.
    const node = this.getNode(x, y) ?? new PlaneNode(x, y);
    if (!this.getNode(x, y)) node.walkable = false;
    return node;
  }
}
