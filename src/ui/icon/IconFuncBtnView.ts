import { registerClass } from "../../engine/ClassRegistry.ts";
import { FuncBtnUI } from "../resui/Interface/hero.ts";
import { BaseIconCtrl } from "./BaseIconCtrl.ts";

export class IconFuncBtnCtrl extends BaseIconCtrl {}

/** The button of a hero's function. Of all that a cell shows it has a name and a selection. */
export class IconFuncBtnView extends FuncBtnUI {
  override control = new IconFuncBtnCtrl(this);
}

registerClass("game/interface/hero/view/IconFuncBtnView.ts", IconFuncBtnView);
