/*
 * Lays out a dark strip of 640 by 120 with one centred line that urges a rest, and fades the whole
 * strip in through the timeline `ani1`.
 */
import { scene, timeline } from "#scene";
import { fadeIn } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 640, height: 120 },
  <Skin of="panelDark" id="frame" width={640} height={120}>
    <label var="lab_Tipstr" look="storyLight" x={30} y={24} width={580} align="center">
      为了您的健康，请注意休息。
    </label>
  </Skin>,
  timeline("ani1", fadeIn("frame")),
);
