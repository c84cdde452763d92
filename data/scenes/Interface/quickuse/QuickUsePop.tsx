import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Icon, IconButton, Sound } from "../../../theme/parts.tsx";

const ACTIONS = [
  ["btn_puton", "点击佩戴"],
  ["btn_use", "点击使用"],
  ["btn_replace", "点击替换"],
];

export default scene(
  "View",
  { width: 220, height: 236 },
  <image var="img_bg" {...skin("panelDark")} width={220} height={236} mouseEnabled>
    <Icon var="iconView" x={62} y={20}>
      <Sound click="11" />
    </Icon>
    <label var="lab_itemName" look="light" x={10} y={124} width={200} align="center" text="道具名称六字" />
    {ACTIONS.map(([name, caption], index) => (
      <button var={name} look="gold" labelSize={22} x={25} y={158} width={170} height={60} visible={index === 1}>
        {caption}
      </button>
    ))}
    <IconButton var="btn_close" of="close" right={-12} top={-12} />
  </image>,
);
