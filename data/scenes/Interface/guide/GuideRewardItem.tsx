/*
 * Draws one reward: a head, and below it a star with the points.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The lock comes after the head so that it covers it, and it starts visible.
 */
export default scene(
  "View",
  { width: 140, height: 176 },
  <Skin of="card" width={140} height={176} />,
  <image var="img_head" skin="res/common/head.png" x={20} y={16} width={100} height={100} />,
  <Skin of="lock" var="img_lock" x={50} y={44} />,
  <image skin="dynamic/datas/icon/item/star_gold.png" x={26} y={128} width={34} height={34} />,
  <label var="lab_count" look="number" x={64} y={132} text="50" />,
);
