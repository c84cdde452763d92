/*
 * Draws a small badge: a gem on a disc, with a number on the strip across its foot.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 100, height: 110 },
  <Skin of="disc" var="img_bg" x={2} />,
  <image skin="dynamic/datas/icon/func/gem.png" x={18} y={16} width={64} height={64} />,
  <Skin of="strip" x={0} y={76} width={100} height={32} />,
  <label var="lab_quality" look="number" x={0} y={77} width={100} align="center" text="5" />,
);
