import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";

/** Speech above an actor. Code fits the bubble to the words; it grows upwards. */
export default scene(
  "View",
  { width: 220, height: 90, mouseEnabled: false },
  <image
    var="img_labContainer"
    skin="dynamic/datas/icon/dialog/up_bule.png"
    sizeGrid="12,52,30,18"
    centerX={0}
    bottom={0}
    width={220}
    height={80}
  >
    <html
      var="lab_chatter"
      fontSize={18}
      color={color.ink}
      leading={2}
      wordWrap
      align="center"
      x={20}
      y={16}
      width={180}
    >
      风向变了，快收帆！
    </html>
    <image var="img_head" x={-34} y={-20} width={56} height={56} />
    <label var="lab_name" look="over" fontSize={16} x={10} y={-22} />
  </image>,
  <image
    var="img_expContainer"
    skin="dynamic/datas/icon/dialog/up_bule.png"
    sizeGrid="12,52,30,18"
    centerX={0}
    bottom={0}
    width={110}
    height={90}
    visible={false}
  >
    <sprite var="sp_expContainer" x={55} y={40} />
  </image>,
);
