/*
 * Draws a relic card with icon, name, level and two attribute lines, plus a tick and a selection
 * frame that both start hidden.
 */
import { scene } from "#scene";
import { IconBig, Skin, Tick } from "../../../theme/parts.tsx";

/**
 * Shared by the root, the card and the selection frame, so the frame keeps covering the card
 * exactly.
 */
const SIZE = { width: 330, height: 140 };

/**
 * The attribute rows lie at y 58 and 92, with vars numbered from 1.
 */
export default scene(
  "View",
  SIZE,
  <Skin of="card" {...SIZE} />,
  <IconBig var="iconView" x={14} y={15} />,
  <label var="lab_name" look="light" x={136} y={16} text="最多六个字吧" />,
  <label var="lab_lv" look="smallLight" x={266} y={18} text="Lv.10" />,
  [
    ["攻击：", "9999"],
    ["防御防御防御：", "999999"],
  ].map(([name, value], index) => [
    <label var={`lab_attrName${index + 1}`} look="smallLight" x={136} y={58 + index * 34} text={name} />,
    <label
      var={`lab_attrValue${index + 1}`}
      look="gain"
      fontSize={17}
      x={240}
      y={58 + index * 34}
      width={76}
      align="right"
    >
      {value}
    </label>,
  ]),
  <Tick var="img_choose" x={88} y={90} visible={false} />,
  <Skin of="cardOn" var="img_select" {...SIZE} visible={false} />,
);
