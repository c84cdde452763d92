/*
 * A section of the godhead overview: a heading with its title laid over it, and an icon row 50
 * below the top.
 */
import { scene } from "#scene";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { IconBig } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 400, height: 170 },
  <SheetHeading width={240} />,
  <label var="lab_title" look="headingLight" fontSize={20} x={16} y={5} text="紫色神格" />,
  <box y={50} width={400} height={110} mouseThrough>
    <IconBig />
  </box>,
);
