/*
 * A click climbs from the button through its parents to the first node whose control is a
 * BaseUiCtrl, and closes that screen by its ctrlEnum. Without such a node nothing happens.
 */
import { RV } from "../../common/RV.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import { Component } from "../../engine/Component.ts";
import type { Node } from "../../engine/Node.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";

/** Lets a button close the screen on which it stands. */
export class CloseScript extends Component {
  override onAwake() {
    this.owner.on("click", this.close, this);
  }

  private close() {
    for (let node: Node | null = this.owner; node; node = node.parent as Node | null) {
      if (node.control instanceof BaseUiCtrl) return RV.UI.close(node.control.ctrlEnum);
    }
  }
}

registerClass("game/common/prop/CloseScript.ts", CloseScript);
