import { scene } from "#scene";
import { Cell, Nested, Skin } from "../../../theme/parts.tsx";
import { page } from "../../../theme/tasks.tsx";

export default scene(
  "View",
  page,
  <Skin of="panelDark" left={0} right={0} top={0} bottom={0} alpha={0.85} />,
  <list var="list_task" left={18} right={18} top={18} bottom={18} repeatX={1} spaceY={10} scroll="y">
    <Cell>
      <Nested scene="GuideTaskItem" in="Interface/guide" />
    </Cell>
  </list>,
);
