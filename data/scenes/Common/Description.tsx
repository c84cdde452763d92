/*
 * Shows a titled help dialog with a close button, whose rich text scrolls within a fixed height,
 * and a red dot hidden at first.
 */
import { scene } from "#scene";
import { Popup, RedDot } from "../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 620, height: 440 },
  <Popup dark size={[620, 440]} title="系统说明" titleVar="label_title" close="btn_close">
    <image var="desc_layout" x={25} y={60} width={570} height={350}>
      <html var="rich_desc" look="story" x={15} width={540} height={350} overflow="scroll" />
    </image>
    <RedDot var="RedEnum" visible={false} />
  </Popup>,
);
