/*
 * Shows a closable popup with one row of five slots and, below it, the task that has to be
 * finished first.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Popup size={[560, 300]} close="btn_close" title="竞技场战个痛快">
    <list x={40} y={70} width={480} height={96} repeatX={5} repeatY={1}>
      <Cell>
        <Skin of="slot" name="render" />
      </Cell>
    </list>
    <label look="text" x={30} y={210} width={500} align="center" text="完成“通关启示录3-2”任务开启" />
  </Popup>,
);
