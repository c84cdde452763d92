/*
 * Lists beasts under a drop-down for the area. Rows repeat every 90, the card's 80 plus a gap of
 * 10, so four fit whole into 370 and the rest scroll.
 */
import { scene } from "#scene";
import { Cell, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 560, height: 520 },
  <Skin of="panelDark" width={560} height={520} />,
  <combo look="drop" labels="暮色森林边缘（一）" x={24} y={24} width={300} />,
  <label look="light" x={24} y={84} text="暮色森林边缘（一）" />,
  <label look="smallLight" x={220} y={87} text="（100年灵兽）" />,
  <list x={24} y={124} width={512} height={370} repeatX={1} spaceY={10} scroll="y">
    <Cell>
      <Skin of="card" width={512} height={80} />
    </Cell>
  </list>,
);
