import { scene } from "#scene";
import { Popup } from "../../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 520, height: 280 },
  <Popup var="img_bg" dark size={[520, 280]} title="登录帮助" close="btn_close">
    <html var="rich_desc" look="text" y={116} width={520} align="center" />
  </Popup>,
);
