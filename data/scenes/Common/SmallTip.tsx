/*
 * Shows a help dialog whose panel scrolls vertically. A second box lies at the same place but
 * outside the panel, so its content does not scroll along.
 */
import { scene } from "#scene";
import { Popup, RedDot } from "../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 630, height: 420 },
  <Popup dark size={[630, 420]} title="系统说明" titleVar="label_title" close="btn_close">
    <panel var="panel_content" x={36} y={56} width={558} height={336} scroll="y" />
    <box var="box_mount" x={36} y={56} width={558} mouseThrough />
    <RedDot var="RedEnum" visible={false} />
  </Popup>,
);
