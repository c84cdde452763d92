import { registerClass } from "../../engine/ClassRegistry.ts";
import { IconBigUI } from "../resui/Common/Icos.ts";
import { BaseIconCtrl } from "./BaseIconCtrl.ts";

export class IconBigCtrl extends BaseIconCtrl {}

/** The large item cell. Its `control` fills it. */
export class IconBigView extends IconBigUI {
  override control = new IconBigCtrl(this);
}

registerClass("game/interface/common/item/IconBigView.ts", IconBigView);
