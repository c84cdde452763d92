import { Body } from "./Body.ts";

/** Several bodies that count as one. It has no place of its own: setting `x` or `y` sets them on every part. */
export class CompositeBody extends Body {
  override readonly _composite = true;

  constructor(
    readonly _bodies: readonly Body[],
    _x = 0,
    _y = 0,
    padding = 0,
  ) {
    super("composite", padding);
  }

  get bodies(): readonly Body[] {
    return this._bodies;
  }

  protected override get parts(): readonly Body[] {
    return this._bodies;
  }

  /** Reads as not-a-number: ask the owner of the body for its place. */
  get x(): number {
    return Number.NaN;
  }
  set x(x: number) {
    for (const body of this._bodies) body.x = x;
  }

  get y(): number {
    return Number.NaN;
  }
  set y(y: number) {
    for (const body of this._bodies) body.y = y;
  }
}
