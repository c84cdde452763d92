/*
 * Lays out a 116 by 116 reward slot, with the item picture inset 10 on every side and a shaded
 * lock, with its caption, above it.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { width: 116, height: 116 },
  <Skin of="slot" var="img_bg" width={116} height={116} />,
  <image var="img_icon" skin="dynamic/datas/icon/head/hero_9_1.png" x={10} y={10} width={96} height={96} />,
  <Skin of="shade" var="img_lockIcon" x={6} y={6} width={104} height={104}>
    <Skin of="lock" x={32} y={14} />
    <label var="lab_lock" look="over" fontSize={16} y={68} width={104} align="center" text="未开放" />
  </Skin>,
);
