/*
 * Builds a fresh view for each row, lets the listener of *render* fill it, then stacks the views
 * by their heights: two of 40 and 60 lie at 0 and 40. *renderItem* must be set before an array
 * with rows.
 */
import { Panel } from "../../engine/controls/Panel.ts";
import type { Node } from "../../engine/Node.ts";

/** Views of different height below each other. Tells *render* with each new view and its index, to be filled. */
export class DropDownList extends Panel {
  private data?: readonly unknown[];
  private viewClass?: new () => Node;

  set renderItem(viewClass: new () => Node) {
    this.viewClass = viewClass;
  }

  set array(data: readonly unknown[] | undefined) {
    this.data = data;
    if (data) this.resetItems();
  }

  resetItems() {
    this.destroyChildren();
    this.data?.forEach((_, index) => {
      const item = new this.viewClass!();
      // Filled before the stacking below, which reads the heights.
      this.emit("render", item, index);
      this.addChild(item);
    });
    this.resetItemsPos();
  }

  resetItemsPos() {
    let y = 0;
    for (let i = 0; i < this.childCount; i++) {
      const item = this.childAt(i)!;
      item.y = y;
      y += item.height;
    }
    this.scroll = "y";
    this.refresh();
  }

  /**
   * Takes away the view only: the row stays in the data, and resetItems would bring it back.
   */
  removeItem(index: number) {
    const item = this.childAt(index);
    if (!item) return;
    item.destroy();
    this.resetItemsPos();
  }
}
