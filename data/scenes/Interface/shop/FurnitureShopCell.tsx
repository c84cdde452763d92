/*
 * Ware cell for furniture, adding a set badge to the plain ware.
 */
import { Skin } from "../../../theme/parts.tsx";
import { plainWare } from "../../../theme/wares.tsx";

/**
 * Unlike the clothing cell, this one also passes a name for the buy icon.
 */
export default plainWare({
  name: "超值家具",
  icon: "dynamic/datas/icon/item/lantern_gold.png",
  buyIcon: "img_buyIcon",
  extra: (
    <Skin of="badge" var="img_bg2" x={176} y={44} width={40} height={40}>
      <label look="over" fontSize={16} width={40} y={10} align="center" text="套装" />
    </Skin>
  ),
});
