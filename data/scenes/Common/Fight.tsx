/*
 * Shows the total fighting power as picture digits, with a gain or a loss beside it.
 */
import { scene } from "#scene";
import { digits } from "../../theme/digits.ts";
import { Skin } from "../../theme/parts.tsx";

/**
 * The gain and loss boxes share one place, so only one should be visible at a time. Their skin
 * stands after the spread of digits so that it wins over any skin given there.
 */
export default scene(
  "View",
  { width: 520, height: 110, mouseThrough: true },
  <image var="img_spContainer" width={520} height={110} />,
  <Skin of="strip" y={18} width={520} height={64} />,
  <image skin="res/index/power.png" x={90} y={26} width={46} height={46} />,
  <clip var="fontClip_totalFight" {...digits} value="888888" x={146} y={30} />,
  <box var="box_addFight" x={340} y={30} width={170} height={40}>
    <Skin of="arrowUp" x={0} y={8} />
    <clip var="fontClip_addFight" {...digits} skin="res/kit/digitsGreen.png" value="999" x={32} />
  </box>,
  <box var="box_delFight" x={340} y={30} width={170} height={40}>
    <Skin of="arrowDown" x={0} y={8} />
    <clip var="fontClip_delFight" {...digits} skin="res/kit/digitsRed.png" value="999" x={32} />
  </box>,
);
