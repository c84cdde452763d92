import { Node } from "../Node.ts";

/** A container as large as what is in it, unless it has a size of its own. */
export class Box extends Node {
  protected override measureWidth(): number {
    let most = 0;
    for (let i = 0; i < this.childCount; i++) {
      const child = this.childAt(i)!;
      if (child.visible && !child.fillsWidth)
        most = Math.max(most, child.x + (child.width - child.pivot.x) * child.scale.x);
    }
    return most;
  }

  protected override measureHeight(): number {
    let most = 0;
    for (let i = 0; i < this.childCount; i++) {
      const child = this.childAt(i)!;
      if (child.visible && !child.fillsHeight)
        most = Math.max(most, child.y + (child.height - child.pivot.y) * child.scale.y);
    }
    return most;
  }
}
