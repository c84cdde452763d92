import { scene } from "#scene";
import { Cell, IconBig } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 480, height: 360, runtime: "game/interface/common/list/SelectListView.ts" },
  <list var="list" left={0} right={0} top={0} bottom={0} spaceX={12} spaceY={12} scroll="y" selectEnable>
    <Cell>
      <IconBig />
    </Cell>
  </list>,
);
