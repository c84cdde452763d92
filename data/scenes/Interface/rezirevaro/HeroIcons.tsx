/*
 * Shows hero icons in a single column: each cell nests the heroIcon scene, with 12 pixels between
 * cells.
 */
import { scene } from "#scene";
import { Cell, Nested } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 100, height: 324, mouseThrough: true },
  <list var="list_icons" width={100} height={324} repeatX={1} spaceY={12}>
    <Cell>
      <Nested scene="heroIcon" in="Interface/rezirevaro" />
    </Cell>
  </list>,
);
