import { registerClass } from "../../engine/ClassRegistry.ts";
import { IconUI } from "../resui/Common/Icos.ts";
import { BaseIconCtrl } from "./BaseIconCtrl.ts";

export class IconCtrl extends BaseIconCtrl {}

/** The common item cell. Its `control` fills it. */
export class IconView extends IconUI {
  override control = new IconCtrl(this);
}

registerClass("game/interface/common/item/IconView.ts", IconView);
