/** How to start a flight. */
export class ParabolaResult {
  velX = 0;
  velY = 0;
  g = 0;

  set(velX: number, velY: number, g: number) {
    this.velX = velX;
    this.velY = velY;
    this.g = g;
  }
}

/**
 * A flight from (x, y) to (dstX, dstY) in `time` seconds that is `peak` above its start at half the time. There is none,
 * and the result stays as it was, when the end lies above that.
 */
export function calcParabola(
  result: ParabolaResult,
  x: number,
  y: number,
  dstX: number,
  dstY: number,
  time: number,
  peak: number,
): boolean {
  const middle = y - peak;
  if (middle > dstY) return false;
  result.set((dstX - x) / time, -(3 * y - 4 * middle + dstY) / time, (4 * (y - 2 * middle + dstY)) / (time * time));
  return true;
}
