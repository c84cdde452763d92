/*
 * Lays out a small card that offers one item, with its icon, name, a close button and one action.
 * The three action buttons are stacked in one place, so code should show just one at a time.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Icon, IconButton, Sound } from "../../../theme/parts.tsx";

/**
 * The second entry is the one visible at first, chosen by its index, so reordering changes the
 * starting button.
 */
const ACTIONS = [
  ["btn_puton", "点击佩戴"],
  ["btn_use", "点击使用"],
  ["btn_replace", "点击替换"],
];

/** Low, for it stands at the foot of the harbour, the sky and the fights. */
export default scene(
  "View",
  { width: 286, height: 92 },
  <image var="img_bg" {...skin("panelDark")} width={286} height={92} mouseEnabled>
    <Icon var="iconView" x={10} y={10} scaleX={0.75} scaleY={0.75}>
      <Sound click="equip" />
    </Icon>
    <label var="lab_itemName" look="light" x={86} y={10} width={176} align="center" text="道具名称六字" />
    {ACTIONS.map(([name, caption], index) => (
      <button var={name} look="gold" labelSize={20} x={92} y={38} width={164} height={46} visible={index === 1}>
        {caption}
      </button>
    ))}
    <IconButton var="btn_close" of="close" right={-20} top={2} />
  </image>,
);
