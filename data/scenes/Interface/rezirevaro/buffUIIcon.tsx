/*
 * Shows one buff slot with a count on a badge; label and badge are both centred at x 37.
 */
import { scene } from "#scene";
import { BuffSlot } from "../../../theme/battleHud.tsx";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 50, height: 50 },
  <BuffSlot vars />,
  <Skin of="badge" var="img_num" x={26} y={26} width={22} height={22} />,
  <label var="lab_num" look="over" fontSize={16} x={22} y={27} width={30} align="center" text="5" />,
);
