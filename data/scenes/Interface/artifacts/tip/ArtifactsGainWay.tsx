/*
 * Places a heading above a row of three icons, iconView1 to iconView3, at x 2, 116 and 230.
 */
import { scene } from "#scene";
import { times } from "../../../../theme/arrange.tsx";
import { Icon } from "../../../../theme/parts.tsx";
import { TIP_WIDTH, TipHeading } from "../../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 180 },
  <TipHeading name="label_name">获取途径</TipHeading>,
  times(3, (index) => <Icon name={`iconView${index + 1}`} x={2 + index * 114} y={44} />),
);
