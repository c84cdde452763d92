/*
 * A dark panel with an empty scrolling area, 12 pixels inside it on all sides, ready to be filled.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { width: 360, height: 500 },
  <Skin of="panelDark" var="Container_triggerTree" width={360} height={500} />,
  <panel var="Container_Event" x={12} y={12} width={336} height={476} scroll="y" />,
);
