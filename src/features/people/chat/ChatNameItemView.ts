/*
 * Fills one row in a list of names: the name is set as a single line, and being chosen swaps the
 * background picture and shows the selection mark.
 */
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ChatNameItemUI } from "../../../ui/resui/Interface/chat.ts";
import { oneLine } from "../typed.ts";

/** A name to choose. */
export class ChatNameItemCtrl extends CellCtrl<ChatNameItemView> {
  setData(name: string) {
    this.view!.lab_name.text = oneLine(name);
  }

  setSelect(on: boolean) {
    const { img_bg, img_select } = this.view!;
    img_bg.skin = `res/chat/${on ? "biansexuanzhong" : "siliaomingzi"}.png`;
    img_select.visible = on;
  }
}

export class ChatNameItemView extends ChatNameItemUI {
  override control = new ChatNameItemCtrl(this);
}
