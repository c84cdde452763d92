/*
 * Sets a large icon beside the item's name and two facts; the name shrinks to stay within its 204
 * pixels.
 */
import { scene } from "#scene";
import { IconBig } from "../../../theme/parts.tsx";
import { TIP_WIDTH, TipFact } from "../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 122 },
  <IconBig var="icon" x={2} y={6} />,
  <label var="label_name" look="title" fontSize={21} x={122} y={10} width={204} overflow="shrink" text="风语者护腕" />,
  <TipFact name="label_year" value="label_yearValue" caption="部位:" text="手部" x={122} y={52} />,
  <TipFact name="label_job" value="label_jobValue" caption="需要等级:" text="30级" x={122} y={82} />,
);
