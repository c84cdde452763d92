import { scene } from "#scene";
import { EarnedStar } from "../../../theme/stars.tsx";

/** A star of the level, what it asks for and whether that was done. */
export default scene(
  "View",
  { width: 380, height: 40 },
  <EarnedStar size={36} y={2} dark={{ var: "img_grayIcon" }} lit={{ var: "img_lightIcon", name: "yes" }} />,
  <label var="lab_condition" look="gain" fontSize={24} x={42} y={4} text="死亡人数不超3人" />,
  <label var="lab_complete" look="gain" fontSize={24} x={290} y={4} width={90} align="right" text="已达成" />,
);
