/*
 * Shows an HTML message with one confirm button over a dimmed screen. `rich_desc` starts without
 * any text, so code has to fill it for the popup to say something.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Dim />,
  <Popup dark size={[640, 380]} title="提示" titleVar="label_title">
    <image var="desc_layout" x={44} y={56} width={552} height={220}>
      <html var="rich_desc" look="light" width={552} />
    </image>
    <button var="btn_ok" look="gold" centerX={0} y={292} width={200}>
      <label var="label_ok" look="onGold" width={200} y={14} align="center" text="确 认" />
    </button>
  </Popup>,
);
