/*
 * Ware cell for buying diamonds, written out in full instead of through plainWare because it has
 * two tip lines, a doubling badge and a price in words.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";
import { WARE } from "../../../theme/wares.tsx";

/**
 * WARE sizes both the scene and its card, so the two stay equal. The price label is a sibling of
 * the gold plate, not its child, so moving the plate means moving the label too.
 */
export default scene(
  "View",
  { ...WARE, mouseEnabled: true },
  <Skin of="cardLight" var="cell_bg" {...WARE} />,
  <label var="lab_tip1" look="small" y={14} width={226} align="center" text="充充额外赠66000钻石" />,
  <image var="img_icon" skin="dynamic/datas/icon/item/diamond.png" x={58} y={48} width={110} height={110} />,
  <Skin of="red" var="img_double" x={150} y={40} width={76} height={40}>
    <label look="over" fontSize={16} width={76} y={8} align="center" text="双倍" />
  </Skin>,
  <label look="small" x={16} y={44} text="首充" />,
  <label var="lab_number" look="heading" y={164} width={226} align="center" text="76000钻石" />,
  <label var="lab_tip2" look="small" y={198} width={226} align="center" text="(64800+11200)" />,
  <Skin of="gold" x={18} y={230} width={190} height={54} />,
  <label var="lab_buy" fontSize={22} bold color="#010101" x={18} y={242} width={190} align="center" text="648购买" />,
);
