import { scene } from "#scene";
import { Popup, RedDot } from "../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 480, height: 360 },
  <Popup size={[480, 360]} title="系统说明" titleVar="label_title" close="btn_close">
    <panel var="panel_content" x={30} y={56} width={420} height={276} scroll="y">
      <box var="box_mount" width={420} mouseThrough />
    </panel>
    <RedDot var="RedEnum" visible={false} />
  </Popup>,
);
