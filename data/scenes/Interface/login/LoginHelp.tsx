/*
 * A dark dialog with a title, a close button and one centred HTML line that points to the official
 * account.
 */
import { scene } from "#scene";
import { Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "Dialog",
  { width: 640, height: 430 },
  <Popup dark var="img_bg" size={[640, 430]} title="登录帮助" close="btn_close">
    <Skin of="insetDark" x={36} y={60} width={568} height={334} />
    <html var="rich_desc" look="light" fontSize={30} y={206} width={640} align="center" innerHTML="请关注官方公众号" />
  </Popup>,
);
