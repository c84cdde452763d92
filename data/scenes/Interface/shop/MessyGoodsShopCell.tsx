/*
 * Ware cell for sundries, with a name strip, an icon, a short description, a price and a buy
 * plate.
 */
import { scene } from "#scene";
import { Icon, Skin } from "../../../theme/parts.tsx";
import { WARE } from "../../../theme/wares.tsx";

/**
 * The buy label is a child of the gold plate, so its y of 11 counts from the plate and lands at
 * 241 in the cell. The name label is a sibling of its strip and repeats its x and width.
 */
export default scene(
  "View",
  { ...WARE, mouseEnabled: true },
  <Skin of="cardLight" var="img_cell_bg" {...WARE} />,
  <Skin of="strip" var="img_name" x={8} y={10} width={210} height={32} />,
  <label var="lab_name" look="over" x={8} y={15} width={210} align="center" text="道具名字六字" />,
  <Icon var="view_icon" x={65} y={56} />,
  <html var="lab_tip" look="text" fontSize={16} x={16} y={164} width={194} height={40} align="center">
    旅人常用的小物件
  </html>,
  <label var="lab_buyName" look="heading" y={200} width={226} align="center" text="666666" />,
  <Skin of="gold" var="img_buyBuy" x={18} y={230} width={190} height={54}>
    <label var="lab_buy" look="onGold" fontSize={22} width={190} y={11} align="center" text="购 买" />
  </Skin>,
);
