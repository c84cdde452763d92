/*
 * Asks the player to confirm putting someone on the blacklist, and says what that blocks.
 */
import { scene } from "#scene";
import { Popup, TextButton } from "../../../theme/parts.tsx";

/**
 * Both buttons are 180 wide and leave 80 free at the outer sides: the second ends at 500 of 580.
 */
export default scene(
  "Dialog",
  { width: 580, height: 320 },
  <box name="box_notice" width={580} height={320}>
    <Popup name="bg" size={[580, 300]} title="提示" close="btn_close">
      <label look="text" fontSize={22} x={30} y={70} width={520} align="center" text="你确定将玩家加入黑名单吗？" />
      <label look="small" x={30} y={116} width={520} align="center" text="（黑名单可屏蔽聊天和组队信息）" />
      <TextButton var="btn_cancel" look="teal" x={80} y={186} width={180} click="close" label="取 消" />
      <TextButton var="btn_confirm" look="gold" x={320} y={186} width={180} label="确 定" />
    </Popup>
  </box>,
);
