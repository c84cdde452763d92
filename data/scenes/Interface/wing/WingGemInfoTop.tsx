/*
 * The head of a relic's details: icon, name and level, where a name wider than 236 shrinks to fit.
 */
import { scene } from "#scene";
import { IconBig } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 380, height: 126 },
  <IconBig var="iconView" x={8} y={8} />,
  <label var="lab_name" look="title" fontSize={24} x={136} y={24} width={236} overflow="shrink" text="克敌" />,
  <label var="lab_lv" look="light" x={136} y={70} text="Lv.1" />,
);
