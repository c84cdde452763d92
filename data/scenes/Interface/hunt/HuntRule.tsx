/*
 * Shows the hunt's rules in a popup over a dimmed screen, as a scrolling list of one column; Dim
 * comes first to lie beneath.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Dim, Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Dim />,
  <Popup size={[760, 520]} title="规则" close="btn_close">
    <list x={40} y={60} width={680} height={420} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <label look="story" width={680} height={60} text="灵兽每半个时辰现身一次，先到先得。" />
      </Cell>
    </list>
  </Popup>,
);
