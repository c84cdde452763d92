import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Icon } from "../../../theme/parts.tsx";

// Code sizes the bubble to its text, and mirrors the line for the player's own words.
export default scene(
  "View",
  { width: 900, height: 120, mouseThrough: true },
  <Icon var="leftHead_chat01" x={5} y={4} scale={0.8} />,
  <image var="img_bgline" {...skin("tip")} x={111} y={27} width={290} height={46} />,
  <html var="lab_chartext" fontSize={20} color={color.ivory} leading={6} x={131} y={37} width={640}>
    啦啦啦啦啦啦啦啦啦啦啦啦
  </html>,
);
