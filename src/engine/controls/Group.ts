import type { Node } from "../Node.ts";
import { Box } from "./Box.ts";
import { Button } from "./Button.ts";

/** Props that a group hands on to the buttons that it makes. */
const BUTTON_PROPS = ["skin", "sizeGrid", "stateNum", "labelSize", "labelColors", "labelBold", "labelStroke"] as const;

/**
 * Buttons of which one is selected. They are the children named "item0", "item1" and so on, or are made from `labels`.
 */
export class Group extends Box {
  /** Hears every change of the selected index. */
  selectHandler?: (index: number) => void;

  private chosen = -1;
  private gap = 0;
  private vertical = false;
  private captions: string[] = [];
  private readonly look: Record<string, unknown> = {};

  protected makeButton(): Button {
    return new Button();
  }

  get items(): Button[] {
    const items: Button[] = [];
    for (let item = this.itemAt(0); item; item = this.itemAt(items.length)) items.push(item);
    return items;
  }

  private itemAt(index: number): Button | undefined {
    return this.childByName<Button>(`item${index}`);
  }

  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.showChoice();
    this.emit("change");
    this.selectHandler?.(index);
  }

  /** Captions of the buttons, with commas between them. */
  get labels(): string {
    return this.captions.join(",");
  }
  set labels(labels: string) {
    this.captions = labels ? labels.split(",") : [];
    this.items.slice(this.captions.length).forEach((item) => void item.destroy());
    this.captions.forEach((caption, index) => {
      const item = this.itemAt(index) ?? this.addItem(index);
      item.label = caption;
    });
    this.arrange();
    this.showChoice();
  }

  /** "vertical" or "horizontal" */
  set direction(direction: string) {
    this.vertical = direction === "vertical";
    this.arrange();
  }
  set space(gap: number) {
    this.gap = gap;
    this.arrange();
  }

  private addItem(index: number): Button {
    const item = this.makeButton();
    item.name = `item${index}`;
    Object.assign(item, this.look);
    item.on("resize", this.arrange, this);
    return this.addChild(item);
  }

  /** Sets a prop of all buttons, present and later ones. */
  protected setLook(prop: string, value: unknown) {
    this.look[prop] = value;
    for (const item of this.items) (item as any)[prop] = value;
    this.arrange();
  }

  private arrange() {
    if (this.captions.length === 0) return;
    let at = 0;
    for (const item of this.items) {
      if (this.vertical) item.pos(0, at);
      else item.pos(at, 0);
      at += (this.vertical ? item.height : item.width) + this.gap;
    }
  }

  private showChoice() {
    this.items.forEach((item, index) => {
      item.selected = index === this.chosen;
    });
  }

  /** Buttons may come from the scene at any time, so they are heard here and not one by one. */
  protected override onAwake() {
    this.on("click", this.choose, this);
    this.arrange();
    this.showChoice();
  }

  private choose({ target }: { target: Node }) {
    const index = this.items.findIndex((item) => item.contains(target));
    if (index < 0) return;
    // A toggle button has just turned itself off.
    if (index === this.chosen) this.showChoice();
    else this.selectedIndex = index;
  }
}

for (const prop of BUTTON_PROPS) {
  Object.defineProperty(Group.prototype, prop, {
    configurable: true,
    set(this: Group, value: unknown) {
      (this as any).setLook(prop, value);
    },
  });
}
