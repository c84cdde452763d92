/*
 * Places visible children from left to right by their scaled widths. Hidden ones take neither room
 * nor space, so the rest close up.
 */
import { Stack } from "./Stack.ts";

/** Keeps its children side by side. */
export class HBox extends Stack {
  refresh() {
    let x = 0;
    for (let i = 0; i < this.childCount; i++) {
      const child = this.childAt(i)!;
      if (!child.visible) continue;
      child.x = x;
      if (this.align) child.y = (this.height - child.height * child.scaleY) * this.share;
      x += child.width * child.scaleX + this.space;
    }
  }
}
