/*
 * Shows a name centred on a strip that takes no mouse input.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 180, height: 30, mouseEnabled: false },
  <Skin of="strip" var="img_name" width={180} height={30} />,
  <label var="lab_name" look="over" x={0} y={4} width={180} align="center" text="霜火之刃" />,
);
