/*
 * Lists the game functions that open over time, in two columns.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Skin } from "../../../theme/parts.tsx";
import { page, ROWS } from "../../../theme/tasks.tsx";

/**
 * Two cells of 590 and the gap of 14 need 1194 across, so ROWS, the cell width and spaceX belong
 * together.
 */
export default scene(
  "View",
  page,
  <Skin of="panelDark" {...full} alpha={0.85} />,
  <list
    var="list_funcOpen"
    centerX={0}
    width={ROWS}
    top={18}
    bottom={18}
    repeatX={2}
    spaceX={14}
    spaceY={10}
    scroll="y"
  >
    <Cell>
      <Nested scene="FunctionOpenItem" in="Interface/guide" />
    </Cell>
  </list>,
);
