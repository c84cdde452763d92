/*
 * A dialog with one scrolling text on an inset, which says that there is no notice until its text
 * is replaced.
 */
import { scene } from "#scene";
import { Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 760, height: 520 },
  <Popup size={[760, 520]} title="公告" close="btn_close">
    <Skin of="inset" x={36} y={60} width={688} height={424} />
    <label var="lab_msg" look="story" overflow="scroll" x={60} y={80} width={640} height={384} text="暂无公告" />
  </Popup>,
);
