/*
 * Declares a function button with slot, icon, caption and selection frame, driven by the view
 * class named in runtime.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The selection frame starts hidden. At x 3 and 104 wide it is centred across the 110 box, and its
 * top rises 4 above it, so a tight clip would cut it.
 */
export default scene(
  "View",
  { width: 110, height: 130, runtime: "game/interface/hero/view/IconFuncBtnView.ts" },
  <box var="box_icon" width={110} height={130}>
    <Skin of="slot" var="bg" x={7} />
    <Skin of="cardOn" var="img_select" x={3} y={-4} width={104} height={104} visible={false} />
    <image var="icon" skin="dynamic/datas/icon/func/star.png" x={15} y={8} width={80} height={80} />
    <image var="img_equipName" {...skin("strip")} y={98} width={110} height={30} />
    <label var="label_name" look="over" y={102} width={110} align="center" text="功能" />
  </box>,
);
