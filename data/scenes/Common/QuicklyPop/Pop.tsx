/*
 * Shows a small round shortcut with an icon and a count. The button comes last and has no skin, so
 * it covers the whole disc for clicks.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 55, height: 55 },
  <Skin of="disc" width={54} height={54} />,
  <image var="icon" x={7} y={7} width={40} height={40} />,
  <Skin of="badge" x={32} y={-4} width={26} height={26}>
    <label var="lab" look="light" fontSize={16} width={26} y={2} align="center" text="99" />
  </Skin>,
  <button var="btn" width={55} height={55} />,
);
