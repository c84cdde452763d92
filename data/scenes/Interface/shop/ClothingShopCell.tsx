/*
 * Ware cell for a skin, adding a shaded caption strip to the plain ware.
 */
import { skin } from "../../../theme/kit.ts";
import { plainWare } from "../../../theme/wares.tsx";

/**
 * The strip leaves 58 on each side of its 110, which centres it in a width of 226.
 */
export default plainWare({
  name: "超值皮肤",
  icon: "dynamic/datas/icon/item/cloth_blue.png",
  extra: (
    <image var="img_jumb" {...skin("shade")} x={58} y={154} width={110} height={28}>
      <label var="lab_jumb" look="over" fontSize={16} width={110} y={4} align="center" text="女主女主" />
    </image>
  ),
});
