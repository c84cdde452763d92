/*
 * Lays out four currency buttons in a row, each with an icon, an amount and a coin sound. The bar
 * itself lets the mouse through, so the gaps do not block what lies beneath.
 */
import { scene } from "#scene";
import { Skin, Sound } from "../../theme/parts.tsx";

/**
 * The names become the vars by which code reaches the parts. At 146 wide and a step of 158 the
 * buttons leave gaps of 12, and the last ends at 474 + 146 = 620, the bar's width.
 */
const Currency = ({
  button,
  icon,
  label,
  skin,
  x,
}: {
  button: string;
  icon: string;
  label: string;
  skin: string;
  x: number;
}) => (
  <button var={button} x={x} width={146} height={48}>
    <Skin of="shade" x={12} y={3} width={132} height={42} />
    <image var={icon} skin={skin} x={-4} y={1} width={46} height={46} />
    <label var={label} look="over" fontSize={19} x={44} y={12} width={94} align="center" />
    <Sound click="coin" />
  </button>
);

export default scene(
  "View",
  { width: 620, height: 48, mouseThrough: true },
  <Currency button="btn_exp" icon="img_exp" label="lab_exp" skin="dynamic/datas/icon/item/exp.png" x={0} />,
  <Currency
    button="btn_strength"
    icon="img_strength"
    label="lab_strength"
    skin="dynamic/datas/icon/item/stamina.png"
    x={158}
  />,
  <Currency button="btn_gold" icon="img_gold" label="lab_gold" skin="dynamic/datas/icon/item/gold.png" x={316} />,
  <Currency
    button="btn_diamond"
    icon="img_diamond"
    label="lab_diamond"
    skin="dynamic/datas/icon/item/diamond.png"
    x={474}
  />,
);
