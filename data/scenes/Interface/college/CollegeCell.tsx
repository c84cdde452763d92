/*
 * Draws one row of the College list: a picture, a floor title and a line of rich text for the
 * entry condition.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The width equals that of list_heroInfo in College, so change both together. Text starts at 140,
 * clear of the picture, which ends at 20 + 96 = 116.
 */
export default scene(
  "View",
  { width: 560, height: 120 },
  <Skin of="card" name="img_expCellBg" width={560} height={120} />,
  <image name="img_floorBg" skin="dynamic/datas/icon/func/star.png" x={20} y={12} width={96} height={96} />,
  <text var="txt_floorNum" look="headingLight" x={140} y={24} text="第一层" />,
  <html var="rich_limit" fontSize={18} color="#b9d3d6" x={140} y={66} width={400}>
    {'至少两个角色达到<span color="#f3c65f">灵尊60级</span>'}
  </html>,
);
