/*
 * Lays out the popup for changing a nickname: one input between a heading and a hint, with cancel
 * and confirm below.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * The input's maxChars of 6 and the hint's wording state the same limit and must change together.
 * The buttons leave 110 pixels on both sides.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup name="bg" size={[620, 380]} title="昵称更改">
    <label look="heading" y={64} width={620} align="center" text="请设定游戏中的昵称" />
    <input
      var="input_name"
      look="field"
      prompt="云上旅人"
      x={100}
      y={116}
      width={420}
      height={60}
      align="center"
      maxChars={6}
    />
    <label look="small" y={192} width={620} align="center" text="不能使用特殊符号/6字以内" />
    <TextButton var="btn_cancel" look="teal" x={110} y={270} width={180} click="page" label="取消" />
    <TextButton var="btn_sure" look="gold" x={330} y={270} width={180} label="确认" />
    <box var="btn_close" right={-16} top={-16} width={60} height={60}>
      <Skin of="close" />
      <Sound click="click" />
    </box>
  </Popup>,
);
