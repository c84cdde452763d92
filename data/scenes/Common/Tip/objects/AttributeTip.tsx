/*
 * Sets a tip heading over an empty box that ends at 44 + 86 = 130, the view's height.
 */
import { scene } from "#scene";
import { TIP_WIDTH, TipHeading } from "../../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 130 },
  <TipHeading>攻击属性</TipHeading>,
  <box var="panel_con" x={9} y={44} width={310} height={86} />,
);
