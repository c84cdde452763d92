import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

const WIDTH = 300;

export default scene(
  "Scene",
  { width: WIDTH, height: 540 },
  <Skin of="panelDark" var="img_bg" width={WIDTH} height={540} />,
  <image var="img_top" skin="res/DailyAction/gold_top.png" x={14} y={14} width={WIDTH - 28} height={220} />,
  <image var="img_bottom" skin="res/DailyAction/gold_bottom.png" x={14} y={240} width={WIDTH - 28} height={220} />,
  <label var="lab_tip" look="heading" color={color.mist} y={230} width={WIDTH} align="center" visible={false}>
    敬请期待
  </label>,
  <label var="lab_num" look="light" y={486} width={WIDTH} align="center" text="今日次数：5/10" />,
  <Skin of="shade" var="img_open" x={8} y={8} width={WIDTH - 16} height={524} visible={false}>
    <Skin of="lock" x={122} y={190} />
    <label var="lab_openTip" look="over" wordWrap x={24} y={246} width={WIDTH - 64} align="center">
      开启条件开启条件
    </label>
  </Skin>,
  <Skin of="cardOn" var="img_select" width={WIDTH} height={540} visible={false} />,
);
