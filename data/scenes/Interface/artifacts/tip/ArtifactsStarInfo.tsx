/*
 * Shows one line with a caption, a star image and a right-aligned note that ends at x 214 + 100 =
 * 314.
 */
import { scene } from "#scene";
import { TIP_WIDTH } from "../../../../theme/tipBlocks.tsx";

export default scene(
  "View",
  { width: TIP_WIDTH, height: 44 },
  <label var="label_name" look="light" x={14} y={9} text="星级灵环" />,
  <image var="img_star" skin="res/artifacts/artifact_star3.png" x={108} y={7} width={30} height={30} />,
  <label var="label_can" look="gain" x={214} y={9} width={100} align="right" text="可强化" />,
);
