/*
 * Shows the VIP terms in a popup over a dimmed screen. The list ends at 400, so the automatic hunt
 * and its button below stay put while it scrolls.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Dim, Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Dim />,
  <Popup size={[760, 520]} title="VIP" close="btn_close">
    <list x={40} y={60} width={680} height={340} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <label look="story" width={680} height={60} text="船长的朋友可以多猎一次。" />
      </Cell>
    </list>
    <label look="text" x={50} y={440} text="自动挑战（VIP4激活）" />
    <button look="plain" x={560} y={422} width={150} height={60} label="OFF" />
  </Popup>,
);
