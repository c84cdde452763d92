/*
 * One picker cell for emblem parts. The skin attribute comes after the spread so that its picture
 * replaces the one from the slot.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";

export default scene(
  "View",
  { width: 110, height: 110, runtime: "game/interface/common/item/IconView.ts" },
  <image var="img_qualityBg" {...skin("slot")} skin="res/guild/tubiaobeijing.png" width={110} height={110} />,
  <image var="img_icon" skin="res/guild/logo_icon_1.png" x={15} y={15} width={80} height={80} />,
);
