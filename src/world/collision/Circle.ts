/*
 * A round body that can add its outline to a path.
 */
import { Body } from "./Body.ts";
import type { PathContext } from "./PathContext.ts";

export class Circle extends Body {
  constructor(
    public x = 0,
    public y = 0,
    public radius = 0,
    public scale = 1,
    padding = 0,
  ) {
    super("circle", padding);
  }

  draw(context: PathContext) {
    const { x, y } = this;
    const radius = this.radius * this.scale;
    // Starts at the arc's first point, so that no line joins it to the shape before.
    context.moveTo(x + radius, y);
    context.arc(x, y, radius, 0, Math.PI * 2);
  }
}
