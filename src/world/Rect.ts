/** An axis-aligned box held by its edges. All four edges belong to it. */
export class Rect {
  /** For short-lived use by callers that must not allocate. */
  static readonly temp = new Rect(0, 0, 0, 0);

  constructor(
    public minX: number,
    public minY: number,
    public maxX: number,
    public maxY: number,
  ) {}

  get width(): number {
    return this.maxX - this.minX;
  }
  get height(): number {
    return this.maxY - this.minY;
  }
  get top(): number {
    return this.minY;
  }
  get bottom(): number {
    return this.maxY;
  }
  get centerX(): number {
    return (this.minX + this.maxX) / 2;
  }
  get centerY(): number {
    return (this.minY + this.maxY) / 2;
  }

  set(minX: number, minY: number, maxX: number, maxY: number) {
    this.minX = minX;
    this.minY = minY;
    this.maxX = maxX;
    this.maxY = maxY;
  }

  setByRect({ minX, minY, maxX, maxY }: Rect) {
    this.set(minX, minY, maxX, maxY);
  }

  moveV(dy: number) {
    this.minY += dy;
    this.maxY += dy;
  }

  /** Puts the top left corner at (x, y). */
  moveTo(x: number, y: number) {
    this.set(x, y, x + this.width, y + this.height);
  }

  contain(x: number, y: number): boolean {
    return x >= this.minX && x <= this.maxX && y >= this.minY && y <= this.maxY;
  }
}

/** Whether the two share an area; touching edges are not enough. */
export function collideRectRect(a: Rect, b: Rect): boolean {
  return a.maxX > b.minX && a.minX < b.maxX && a.maxY > b.minY && a.minY < b.maxY;
}

/** Whether `a` lies within `b`, edges included. */
export function inside(a: Rect, b: Rect): boolean {
  return a.minX >= b.minX && a.maxX <= b.maxX && a.minY >= b.minY && a.maxY <= b.maxY;
}
