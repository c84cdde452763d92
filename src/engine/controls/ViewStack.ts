import { Box } from "./Box.ts";

/** Shows one of its children, "item0", "item1" and so on. */
export class ViewStack extends Box {
  private chosen = -1;

  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    this.chosen = index;
    this.showChoice();
  }

  get selection(): Box | undefined {
    return this.childByName<Box>(`item${this.chosen}`);
  }

  /** Puts pages in place of the present ones. */
  setItems(pages: Box[]) {
    this.removeChildren();
    pages.forEach((page, index) => {
      page.name = `item${index}`;
      this.addChild(page);
    });
    this.showChoice();
  }

  private showChoice() {
    for (let i = 0; ; i++) {
      const page = this.childByName(`item${i}`);
      if (!page) return;
      page.visible = i === this.chosen;
    }
  }

  protected override onAwake() {
    this.showChoice();
  }
}
