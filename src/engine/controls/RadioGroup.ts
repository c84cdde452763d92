import type { Button } from "./Button.ts";
import { CheckBox } from "./CheckBox.ts";
import { Group } from "./Group.ts";

/** Choices of which one is ticked. */
export class RadioGroup extends Group {
  protected override makeButton(): Button {
    return new CheckBox();
  }
}
