/*
 * A cell with one large icon and a centred line below for its unlock text.
 */
import { scene } from "#scene";
import { IconBig } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 130, height: 150 },
  <box x={10} width={110} height={110} mouseThrough>
    <IconBig />
  </box>,
  <label var="lab_unlock" look="smallLight" y={120} width={130} align="center" text="默认解锁" />,
);
