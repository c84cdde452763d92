/*
 * Builds the shared icon cell at 110 and lays two marks over it, one for expired and one for new,
 * both hidden until needed.
 */
import { scene } from "#scene";
import { iconCell } from "../../../theme/iconCell.tsx";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 110, height: 110, runtime: "game/interface/common/item/IconBigView.ts" },
  iconCell(110),
  <Skin of="shade" var="img_expired" width={110} height={110} visible={false} />,
  <Skin of="badge" var="img_isNew" x={82} y={0} visible={false}>
    <label look="light" fontSize={18} width={28} y={1} align="center" text="新" />
  </Skin>,
);
