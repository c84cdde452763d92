/*
 * Lays out registration by phone or by account, with two tabs above a single pair of fields and a
 * consent checkbox below. The fields start out worded for the phone.
 */
import { scene } from "#scene";
import { IconButton, Popup } from "../../../theme/parts.tsx";

/**
 * The second field is 290 wide to leave room for the code button, which ends at 500, level with
 * the field above.
 */
export default scene(
  "Dialog",
  { width: 560, height: 420 },
  <Popup size={[560, 420]}>
    <IconButton var="btn_back" of="back" x={30} y={24} />
    <button var="btn_phoneReg" look="tab" x={110} y={26} label="手机注册" />
    <button var="btn_accReg" look="tab" x={270} y={26} label="账号注册" />
    <IconButton var="btn_help" of="help" x={480} y={32} />
    <input var="input_account" look="field" prompt="手机号" x={60} y={104} width={440} height={56} />
    <input var="input_password" look="field" x={60} y={172} width={290} height={56} />
    <button var="btn_sendCode" labelSize={20} labelColors="#3f8f4c" x={360} y={184} width={140} height={32}>
      发送验证码
    </button>
    <button var="btn_login" look="gold" centerX={0} y={248} width={240} label="进入游戏" />
    <checkbox var="check_agree" look="check" x={80} y={340} width={190} height={36} label="我已阅读并同意" />
    <label var="lab_agreement" look="link" x={280} y={345} color="#3f8f4c" text="《用户协议隐私政策》" />
  </Popup>,
);
