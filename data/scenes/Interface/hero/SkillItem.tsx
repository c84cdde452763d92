/*
 * A skill icon of 110 by 110 that clicks when pressed; both labels over it ignore the mouse, so
 * presses reach the icon.
 */
import { scene } from "#scene";
import { IconBig, Sound } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 110, height: 110 },
  <IconBig var="icon">
    <Sound click="click" />
  </IconBig>,
  <label var="lab_state" look="over" fontSize={16} y={44} width={110} align="center" mouseEnabled={false}>
    35级可学习
  </label>,
  <label var="lab_lv" look="over" fontSize={16} x={8} y={84} width={94} align="right" mouseEnabled={false} />,
);
