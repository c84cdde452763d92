/*
 * Shows a row of cards that scrolls sideways. Each cell holds two faces in the same place, and
 * word_unlock is drawn later, so it covers word_lock while both are visible.
 */
import { scene } from "#scene";
import { Cell, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 900, height: 150 },
  <list width={900} height={150} repeatY={1} spaceX={12} scroll="x">
    <Cell>
      <box width={170} height={150}>
        <Skin of="cardLight" name="word_lock" width={170} height={150} />
        <Skin of="card" name="word_unlock" width={170} height={150} />
        <image name="I_" skin="dynamic/datas/icon/func/star.png" x={53} y={18} width={64} height={64} />
        <label look="light" y={100} width={170} align="center" text="无尽深渊" />
      </box>
    </Cell>
  </list>,
);
