import { scene } from "#scene";
import { Cell, Dim, Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <Popup size={[760, 520]} title="规则" close="btn_close">
    <list x={40} y={60} width={680} height={420} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <label look="story" width={680} height={60} text="灵兽每半个时辰现身一次，先到先得。" />
      </Cell>
    </list>
  </Popup>,
);
