import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import { Box } from "./Box.ts";
import { Button } from "./Button.ts";
import { Label } from "./Label.ts";
import { List } from "./List.ts";

const LOWEST_ROW = 34;
const GROUND = "#10303af2";
const CHOSEN_GROUND = "#2d6b78";
/** Above everything that the game puts on the stage. */
const ABOVE_ALL = 1e12;

/** One entry of the opened list. */
class Row extends Box {
  private readonly text = this.addChild(new Label());

  constructor(width: number, height: number) {
    super();
    this.size(width, height);
    const place = { x: 12, width: width - 24, height, valign: "middle", overflow: "shrink" };
    Object.assign(this.text, { fontSize: 18, color: "#fbf3df", ...place });
  }

  show(text: string, isChosen: boolean) {
    this.text.text = text;
    this.draw.clear().rect(0, 0, this.width, this.height, isChosen ? CHOSEN_GROUND : GROUND);
  }
}

/** A choice that opens a list over everything else. */
export class ComboBox extends Button {
  /** Hears every change of the selected index. */
  selectHandler?: (index: number) => void;
  /** Rows that are visible at once, if the stage is high enough. */
  visibleNum = 8;

  private entries: string[] = [];
  private entry = -1;
  private list?: List;

  constructor() {
    super();
    this.on("click", this.open, this);
  }

  /** The choices, with commas between them. */
  get labels(): string {
    return this.entries.join();
  }
  set labels(labels: string) {
    this.entries = labels ? labels.split(",") : [];
    this.close();
    this.showChoice();
  }

  /** -1 for none. Setting it tells the select handler, once for each change. */
  get selectedIndex(): number {
    return this.entry;
  }
  set selectedIndex(index: number) {
    if (index === this.entry) return;
    this.entry = index;
    this.showChoice();
    this.emit("change");
    this.selectHandler?.(index);
  }
  get selectedLabel(): string {
    return this.entries[this.entry] ?? "";
  }

  get isOpen(): boolean {
    return this.list !== undefined;
  }

  private showChoice() {
    if (this.entry >= 0) this.label = this.selectedLabel;
  }

  private open() {
    if (this.list) return this.close();
    if (this.entries.length === 0) return;
    const list = new List();
    this.list = list;
    const { width } = this;
    // Who could hit the box can hit its rows.
    const height = Math.max(LOWEST_ROW, this.height);
    const rows = Math.min(this.entries.length, this.visibleNum, Math.floor(stage.height / height));
    list.size(width, rows * height);
    const { x, y } = this.toStage(0, this.height);
    list.pos(x, Math.min(y, stage.height - list.height));
    list.zIndex = ABOVE_ALL;
    list.itemRender = class extends Row {
      constructor() {
        super(width, height);
      }
    };
    list.repeatX = 1;
    list.scroll = "y";
    list.selectEnable = true;
    list.renderHandler = (row: Row, index) => row.show(this.entries[index], index === this.entry);
    list.selectHandler = (index) => {
      this.close();
      this.selectedIndex = index;
    };
    list.array = this.entries;
    list.scrollToIndex(Math.max(0, this.entry));
    stage.addChild(list);
    stage.on("down", this.closeOutside, this);
  }

  private closeOutside({ target }: Touch) {
    if (!this.list?.contains(target) && !this.contains(target)) this.close();
  }

  private close() {
    stage.off("down", this.closeOutside, this);
    this.list?.destroy();
    this.list = undefined;
  }

  protected override onDisable() {
    super.onDisable();
    this.close();
  }
}
