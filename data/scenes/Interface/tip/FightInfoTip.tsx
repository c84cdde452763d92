/*
 * Fight number with one clip each for normal, critical and heal, told apart by colour.
 */
import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { DIGITS } from "../../../theme/digits.ts";

/**
 * The clips lie in one spot, the centre of 200 by 40.
 */
export default scene(
  "View",
  { width: 200, height: 40, mouseEnabled: false },
  <clip var="fontClip_normal" skin="res/kit/digitsWhite.png" sheet={DIGITS} {...middle} x={100} y={20} />,
  <clip var="fontClip_crit" skin="res/kit/digitsRed.png" sheet={DIGITS} {...middle} x={100} y={20} />,
  <clip var="fontClip_heal" skin="res/kit/digitsGreen.png" sheet={DIGITS} {...middle} x={100} y={20} />,
);
