import { scene } from "#scene";
import { Icon, Sound } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 130, height: 176 },
  <Icon var="icon_head" x={17} />,
  <button var="btn_liveIn" look="gold" labelSize={20} y={112} width={130} height={58}>
    入住
    <Sound click="1" />
  </button>,
  <label var="lab_isLive" look="light" y={128} width={130} align="center" visible={false} text="已入住" />,
);
