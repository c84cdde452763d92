/*
 * Lists the main tasks, with a line of text for when there are none.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Skin } from "../../../theme/parts.tsx";
import { page } from "../../../theme/tasks.tsx";

/**
 * The text has no visible flag and comes before the list, so it lies beneath the cells and shows
 * where they leave it uncovered.
 */
export default scene(
  "View",
  page,
  <Skin of="panelDark" {...full} alpha={0.85} />,
  <label
    name="none"
    look="light"
    fontSize={22}
    left={0}
    right={0}
    centerY={0}
    align="center"
    text="主线暂告一段落，海上还有不少事可做。"
  />,
  <list var="list_task" left={18} right={18} top={18} bottom={18} repeatX={1} spaceY={10} scroll="y" centred>
    <Cell>
      <Nested scene="GuideTaskItem" in="Interface/guide" />
    </Cell>
  </list>,
);
