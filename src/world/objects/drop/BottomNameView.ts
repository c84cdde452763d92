import { BottomNameUI } from "../../../ui/resui/Interface/rezirevaro.ts";

/** A name under something that lies on the map. */
export class BottomNameView extends BottomNameUI {
  constructor(name: string, color: string) {
    super();
    this.anchorX = 0.5;
    this.lab_name.text = name;
    if (color) this.lab_name.color = color;
  }
}
