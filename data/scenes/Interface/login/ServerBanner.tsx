/*
 * Draws one server as a card with state icon, name and state text. LoginAccount nests it as the
 * cell of its list, so its size has to fit there.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 372, height: 54 },
  <Skin of="card" width={372} height={54} />,
  <image var="img_serState" skin="res/login/state_hot.png" x={16} y={15} width={24} height={24} />,
  <label var="lab_serName" look="light" x={52} y={14} width={230} text="星海服3342" />,
  <label var="lab_serState" fontSize={18} color={color.rose} x={286} y={15} width={70} align="right" text="火爆" />,
);
