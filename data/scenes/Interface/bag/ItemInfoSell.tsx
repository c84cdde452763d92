/*
 * Shows the selling price as a single line of rich text.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { TIP_WIDTH } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 36 },
  <html var="rich_sell" fontSize={16} color={color.mist} x={9} y={8} width={310} innerHTML="出售可得金币 120" />,
);
