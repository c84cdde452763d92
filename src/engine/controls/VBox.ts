/*
 * Stacks the visible children downwards from y 0, each by its scaled height plus the gap, while
 * hidden ones take no room.
 */
import { Stack } from "./Stack.ts";

/** Keeps its children below each other. */
export class VBox extends Stack {
  refresh() {
    let y = 0;
    for (let i = 0; i < this.childCount; i++) {
      const child = this.childAt(i)!;
      if (!child.visible) continue;
      child.y = y;
      if (this.align) child.x = (this.width - child.width * child.scaleX) * this.share;
      y += child.height * child.scaleY + this.space;
    }
  }
}
