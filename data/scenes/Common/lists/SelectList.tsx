/*
 * Fills its view with a scrolling list of selectable big icons, 12 apart both ways, run by the
 * class named in its options.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, IconBig } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 480, height: 360, runtime: "game/interface/common/list/SelectListView.ts" },
  <list var="list" {...full} spaceX={12} spaceY={12} scroll="y" selectEnable>
    <Cell>
      <IconBig />
    </Cell>
  </list>,
);
