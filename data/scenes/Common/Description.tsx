import { scene } from "#scene";
import { Popup, RedDot } from "../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 620, height: 440 },
  <Popup var="desc_layout" dark size={[620, 440]} title="系统说明" titleVar="label_title" close="btn_close">
    <html var="rich_desc" look="story" x={44} y={64} width={532} />
    <RedDot var="RedEnum" visible={false} />
  </Popup>,
);
