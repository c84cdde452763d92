/*
 * Asks for a real name and an identity number over a dimmed screen, with one button to close and
 * one to confirm. All but the dimming sits in `desc_layout`, so the form can be moved or scaled as
 * one.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup, Skin } from "../../../theme/parts.tsx";

/**
 * `maxChars` caps the name at 20 characters and the number at 18 but sets no minimum, so a confirm
 * can arrive with empty fields.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <box var="desc_layout" width={560} height={360} centerX={0} centerY={0}>
    <Popup size={[560, 360]} title="实名认证" titleVar="label_title">
      <Skin of="inset" name="bg_name" x={40} y={60} width={480} height={190} />
      <input
        var="textInput_name"
        look="field"
        prompt="请输入您的真实姓名"
        x={70}
        y={86}
        width={420}
        height={56}
        maxChars={20}
      />
      <input
        var="textInput_IDcard"
        look="field"
        prompt="请输入身份证号码"
        x={70}
        y={164}
        width={420}
        height={56}
        maxChars={18}
      />
      <button var="btn_close" look="teal" x={70} y={270} width={180} label="关闭" />
      <button var="btn_ok" look="gold" x={310} y={270} width={180}>
        <label var="label_ok" look="onGold" width={180} y={14} align="center" text="确 认" />
      </button>
    </Popup>
  </box>,
);
