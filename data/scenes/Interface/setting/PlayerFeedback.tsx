/*
 * Lays out a popup for written feedback, with one multiline input above cancel and confirm.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup } from "../../../theme/parts.tsx";

/**
 * The prompt names the limit of 100 characters that maxChars sets, so change both together.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup name="bg" size={[720, 480]} title="玩家反馈" close="btn_close">
    <input
      var="input_feedback"
      look="field"
      prompt="有什么反馈可以写下来哦（100字以内）"
      x={40}
      y={60}
      width={640}
      height={300}
      multiline
      maxChars={100}
    />
    <button var="btn_cancel" look="teal" x={160} y={382} width={180} label="取消" />
    <button var="btn_sure" look="gold" x={380} y={382} width={180} label="确认" />
  </Popup>,
);
