/*
 * Draws one upright card of the daily stages. States are laid over each other: the picture for an
 * unknown stage lies beneath `img_top` and shows once that is hidden, while the lock shade and the
 * selection frame come last and start invisible.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/** Five of them stand side by side. */
const [WIDTH, HEIGHT] = [250, 460];
/**
 * Shared by three pictures. At y 14 and 204 they end at 197 and 387, 7 apart.
 */
const picture = { x: 12, width: WIDTH - 24, height: 183 };

export default scene(
  "Scene",
  { width: WIDTH, height: HEIGHT },
  <Skin of="panelDark" var="img_bg" width={WIDTH} height={HEIGHT} />,
  <image skin="res/DailyAction/unknown.png" y={14} {...picture} />,
  <image var="img_top" skin="res/DailyAction/gold_top.png" y={14} {...picture} />,
  <image var="img_bottom" skin="res/DailyAction/gold_bottom.png" y={204} {...picture} />,
  <label var="lab_tip" look="headingLight" y={280} width={WIDTH} align="center" visible={false}>
    敬请期待
  </label>,
  <label var="lab_num" look="light" y={408} width={WIDTH} align="center" text="今日次数：5/10" />,
  <Skin of="shade" var="img_open" x={8} y={8} width={WIDTH - 16} height={HEIGHT - 16} visible={false}>
    <Skin of="lock" x={(WIDTH - 72) / 2} y={150} />
    <label var="lab_openTip" look="over" wordWrap x={20} y={206} width={WIDTH - 56} align="center">
      开启条件开启条件
    </label>
  </Skin>,
  <Skin of="cardOn" var="img_select" width={WIDTH} height={HEIGHT} visible={false} />,
);
