/*
 * Draws one main task: icon, name, progress as lamps and as a figure, the points it gives, and a
 * button to claim them.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";
import { Lamps } from "../../../theme/tasks.tsx";

/**
 * The tip about the required level starts hidden because it shares its place with the button: it
 * spans 900 to 1170, the button 1006 to 1174. Showing the tip calls for hiding the button.
 * img_iconName has no skin here, so it is blank until code sets one.
 */
export default scene(
  "View",
  { width: 1194, height: 116 },
  <Skin of="card" width={1194} height={116} />,
  <image var="img_icon" skin="dynamic/datas/icon/func/quest.png" x={18} y={18} width={80} height={80} />,
  <image var="img_iconName" x={18} y={84} width={80} height={24} />,
  <label var="lab_taskName" look="light" fontSize={24} x={120} y={20} text="完成一次云海远航" />,
  <Lamps width={40} gap={10} x={120} y={70} />,
  <label var="lab_process" look="light" x={630} y={66} width={90} text="4/10" />,
  <image skin="dynamic/datas/icon/item/star_gold.png" x={760} y={30} width={56} height={56} />,
  <label var="lab_taskCount" look="number" fontSize={28} x={824} y={40} text="10" />,
  <label var="lab_tip" look="warning" x={900} y={46} width={270} align="center" visible={false}>
    角色达到30级开启
  </label>,
  <button
    var="btn"
    skin="res/guide/btn_0000.png"
    labelSize={26}
    labelBold
    labelColors={color.umber}
    x={1006}
    y={26}
    width={168}
    height={64}
  >
    领 取
    <Sound click="tab" />
  </button>,
);
