import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

// Code measures the description and moves the line, whose place gives the row its height.
export default scene(
  "View",
  { width: 368, height: 150 },
  <Skin of="slot" x={6} y={10} width={98} height={98} />,
  <image var="img_icon" skin="dynamic/datas/icon/buff/attack_up.png" x={10} y={14} width={90} height={90} />,
  <html var="rich_name" fontSize={24} color={color.green} x={118} y={10} width={238} innerHTML="浴火凤凰浴火凤凰" />,
  <html var="rich_desc" fontSize={20} color="#b2b9bc" leading={8} x={118} y={46} width={238} height={54}>
    您的角色最高等级
  </html>,
  <label var="lab_time" look="smallLight" x={118} y={116} visible={false} text="持续时间：" />,
  <label var="lab_countDown" look="smallLight" x={206} y={116} visible={false} text="12:32:12" />,
  <Skin of="divider" var="img_line" x={10} y={142} width={348} />,
);
