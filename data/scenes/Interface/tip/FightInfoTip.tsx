import { scene } from "#scene";
import { DIGITS } from "../../../theme/digits.ts";

export default scene(
  "View",
  { width: 200, height: 40, mouseEnabled: false },
  <clip
    var="fontClip_normal"
    skin="res/kit/digitsWhite.png"
    sheet={DIGITS}
    anchorX={0.5}
    anchorY={0.5}
    x={100}
    y={20}
  />,
  <clip var="fontClip_crit" skin="res/kit/digitsRed.png" sheet={DIGITS} anchorX={0.5} anchorY={0.5} x={100} y={20} />,
  <clip var="fontClip_heal" skin="res/kit/digitsGreen.png" sheet={DIGITS} anchorX={0.5} anchorY={0.5} x={100} y={20} />,
);
