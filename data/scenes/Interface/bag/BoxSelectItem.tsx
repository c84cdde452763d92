/*
 * Asks the player to pick an item from a five-column grid and confirm with one button.
 */
import { scene } from "#scene";
import { Cell, Icon, Popup, TextButton } from "../../../theme/parts.tsx";

/**
 * The popup repeats the dialog's size, so both must change together. The button is centred: 250 +
 * 180 / 2 = 340.
 */
export default scene(
  "Dialog",
  { width: 680, height: 420 },
  <Popup dark size={[680, 420]} title="请选择" titleVar="lab_title" close>
    <list
      var="list_item"
      centerX={0}
      y={56}
      width={584}
      height={260}
      repeatX={5}
      spaceX={26}
      spaceY={38}
      scroll="y"
      selectEnable
    >
      <Cell>
        <Icon />
      </Cell>
    </list>
    <TextButton var="btn_sure" look="gold" x={250} y={330} width={180} label="确 定" />
  </Popup>,
);
