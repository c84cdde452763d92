/*
 * Lays out a dialog for using an item: its icon and name, a Counter for the amount and a button to
 * confirm, all inside a centred popup over a dimmed view.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Counter } from "../../../theme/counter.tsx";
import { color } from "../../../theme/looks.ts";
import { Dim, Icon, Popup, TextButton } from "../../../theme/parts.tsx";

/**
 * The 620 by 440 of box_main is repeated in the popup's size; change both together to keep it
 * centred.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <box var="box_main" centerX={0} centerY={0} width={620} height={440}>
    <Popup size={[620, 440]} title="使用道具" close="btn_close" dark>
      <Icon var="iconView" x={262} y={52} />
      <label var="lab_name" look="light" color={color.ivory} fontSize={22} y={158} width={620} align="center">
        600级怪物能量水晶
      </label>
      <Counter x={60} y={214} light />
      <TextButton var="btn_sure" look="gold" x={210} y={336} width={200} label="确 定" />
    </Popup>
  </box>,
);
