import { scene } from "#scene";
import { Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 520, height: 300 },
  <Popup dark var="img_bg" size={[520, 300]} title="登录帮助" close="btn_close">
    <Skin of="insetDark" x={36} y={60} width={448} height={204} />
    <html var="rich_desc" look="light" fontSize={30} y={136} width={520} align="center" innerHTML="请关注官方公众号" />
  </Popup>,
);
