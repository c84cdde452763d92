/*
 * Strip naming a piece of equipment, with its icon on the left.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The icon ends at 176, and the text starts 14 further on.
 */
export default scene(
  "View",
  { width: 520, height: 64, mouseEnabled: false },
  <Skin of="strip" var="img_bg" width={520} height={64} />,
  <image var="img_icon" x={120} y={4} width={56} height={56} />,
  <label var="lab_content" fontSize={26} bold stroke={3} strokeColor={color.night} color={color.gold} x={190} y={14}>
    流光长剑
  </label>,
);
