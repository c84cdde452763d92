/*
 * Small hero head in a slot, with a level badge and a selection frame.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The frame starts at -4 and is 88 wide, so it surrounds the 80 slot.
 */
export default scene(
  "View",
  { width: 80, height: 80 },
  <Skin of="slot" width={80} height={80} />,
  <image var="img_icon" x={7} y={7} width={66} height={66} />,
  <Skin of="badge" var="img_lvBg" x={54} y={54} />,
  <label var="lab_lv" look="over" fontSize={14} x={54} y={58} width={28} align="center" text="32" />,
  <Skin of="cardOn" var="img_select" x={-4} y={-4} width={88} height={88} />,
);
