/*
 * Shows a heading with a notice and a panel below it, both starting at y 44 in the same space.
 */
import { scene } from "#scene";
import { TIP_WIDTH, TipHeading } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 160 },
  <TipHeading plate="img_bg">攻击属性</TipHeading>,
  <label var="lab_identify" look="smallLight" x={9} y={44} width={310} text="不可鉴定" />,
  <panel var="panel_con" x={4} y={44} width={320} height={110} />,
);
