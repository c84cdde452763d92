/*
 * Declares a small fixed-size card for one dish, with its picture, name and how long it lasts.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";

/**
 * The labels span the full card width, so centred text of varying length stays in the middle.
 */
export default scene(
  "View",
  { width: 180, height: 230 },
  <image {...skin("cardLight")} width={180} height={230} />,
  <image skin="dynamic/datas/icon/item/meat_gold.png" x={40} y={26} width={100} height={100} />,
  <label look="heading" y={140} width={180} align="center" text="满汉半席" />,
  <label look="small" y={180} width={180} align="center" text="永久" />,
);
