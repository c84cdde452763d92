/*
 * Builds a side panel on the stage for choosing a thing by kind and id, with room for buttons and
 * number fields below. The combo box sets `kind`, the text field narrows the list, and a chosen
 * row sets `id` and then calls `onPick`, whose owner reads `kind` and `id` back from the picker. A
 * change of kind or filter goes through `fill`, which hands the list a new array for the render
 * handler to draw.
 */
import { skin } from "../data/theme/kit.ts";
import { color, looks } from "../data/theme/looks.ts";
import { Box } from "../src/engine/controls/Box.ts";
import { Button } from "../src/engine/controls/Button.ts";
import { ComboBox } from "../src/engine/controls/ComboBox.ts";
import { Image } from "../src/engine/controls/Image.ts";
import { Label } from "../src/engine/controls/Label.ts";
import { List } from "../src/engine/controls/List.ts";
import { TextInput } from "../src/engine/controls/TextInput.ts";
import { stage } from "../src/engine/Stage.ts";
import { put } from "./parts.ts";

const WIDTH = 270;
const MARGIN = 16;
const ROOM = WIDTH - 2 * MARGIN;
const COLUMNS = 3;
const BUTTON = { width: 76, height: 42 };

/** Things of one kind. They are looked up by id or name. */
export interface Kind<Id> {
  title: string;
  ids: readonly Id[];
  /**
   * Called without its object, since `fill` takes it out by destructuring, so it must not use
   * `this`. For undefined the row shows the id alone.
   */
  name(id: Id): string | undefined;
}

/** A panel with all things that a page can show, by their kinds, and a row of buttons below. */
export class Picker<Name extends string, Id extends string | number> {
  readonly panel = put(stage, Box, { x: 10, y: 10, width: WIDTH, height: stage.height - 20, zIndex: 1 });
  private readonly names: Name[];
  private readonly choice: ComboBox;
  private readonly filter: TextInput;
  private readonly list: List;
  private buttons = 0;

  /** @param rows of buttons @param onPick is told of each choice */
  constructor(
    private readonly kinds: Record<Name, Kind<Id>>,
    public kind: Name,
    public id: Id,
    private readonly rows: number,
    onPick: () => void,
  ) {
    const { panel } = this;
    this.names = Object.keys(kinds) as Name[];
    put(panel, Image, { ...skin("panelDark"), width: WIDTH, height: panel.height });
    this.choice = put(panel, ComboBox, {
      ...{ ...looks.combo.drop, x: MARGIN, y: MARGIN, width: 104, height: 42, sizeGrid: "16,44,16,20" },
      ...{ visibleNum: this.names.length, labels: this.names.map((name) => kinds[name].title).join() },
      selectedIndex: this.names.indexOf(kind),
    });
    this.filter = put(panel, TextInput, {
      ...{
        ...looks.input.field,
        fontSize: 17,
        prompt: "编号或名字",
        x: 126,
        y: MARGIN,
        width: WIDTH - 142,
        height: 42,
      },
    });
    // The list ends 10 above the first row of buttons: it stops at height - 26 - rows * 48, and
    // `place` starts at height - 16 - rows * 48.
    this.list = put(panel, List, {
      ...{ x: MARGIN, y: 68, width: ROOM, height: panel.height - 94 - rows * 48, scroll: "y", spaceY: 3 },
      ...{ selectEnable: true, itemRender: Row },
    });
    this.list.renderHandler = (row: Row, index) => {
      const id = this.list.array[index];
      row.show(`${id}  ${this.kinds[this.kind].name(id) ?? ""}`, id === this.id);
    };
    this.list.selectHandler = (index) => {
      if (index < 0) return;
      // Stored before the refresh, because the render handler compares with it to mark the chosen
      // row, and before `onPick`, whose listener may read it.
      this.id = this.list.array[index];
      this.list.refresh();
      onPick();
    };
    // A new kind keeps the old id and does not call `onPick`; that waits until a row is chosen.
    this.choice.selectHandler = (index) => {
      this.kind = this.names[index];
      this.fill();
    };
    this.filter.on("input", this.fill, this);
    this.fill();
  }

  private fill() {
    const { ids, name } = this.kinds[this.kind];
    // Id and name are searched as one string, and case counts. "12" finds both 12 and 3120, and an
    // empty filter keeps the whole list.
    this.list.array = ids.filter((id) => `${id} ${name(id)}`.includes(this.filter.text));
  }

  /** Chooses by script, without telling anybody. */
  pick(kind: Name, id: Id) {
    this.kind = kind;
    this.id = id;
    this.choice.selectedIndex = this.names.indexOf(kind);
    this.fill();
  }

  /** The next free place below the list. */
  private place() {
    // Counts from 0, left to right and then down. With two rows the fifth call has at = 4: column
    // 1 gives x = 96 and the second line gives y = height - 64. More than rows * 3 calls run past
    // the space kept free.
    const at = this.buttons++;
    const y = this.panel.height - MARGIN - this.rows * 48 + Math.floor(at / COLUMNS) * 48;
    return { ...BUTTON, x: MARGIN + (at % COLUMNS) * 80, y };
  }

  button(text: string, press: () => void): Button {
    const look = { ...looks.button.plain, labelSize: 18, label: text };
    const button = put(this.panel, Button, { ...look, ...this.place() });
    button.on("click", press);
    return button;
  }

  /** A button that says what it would do next: `texts` are for off and on. The answer turns it by script. */
  toggle([off, on]: readonly [string, string], isOn: boolean, set: (isOn: boolean) => void): (isOn: boolean) => void {
    // The parameter `isOn` holds the state between turns. `set` is not called at the start, so the
    // caller's own state must already agree with `isOn`.
    const turn = (next: boolean) => {
      isOn = next;
      button.label = isOn ? on : off;
      set(isOn);
    };
    const button = this.button(isOn ? on : off, () => turn(!isOn));
    return turn;
  }

  number(value: string): TextInput {
    return put(this.panel, TextInput, {
      ...{ ...looks.input.field, fontSize: 17, type: "number", text: value, ...this.place() },
    });
  }
}

class Row extends Box {
  private readonly ground = put(this, Image, { ...skin("card"), width: ROOM, height: 36 });
  private readonly text = put(this, Label, { ...looks.label.light, fontSize: 17, x: 12, y: 7 });

  constructor() {
    super();
    this.size(ROOM, 36);
  }

  show(text: string, isChosen: boolean) {
    this.text.text = text;
    Object.assign(this.ground, skin(isChosen ? "cardLight" : "card"));
    this.text.color = isChosen ? color.ink : color.ivory;
  }
}
