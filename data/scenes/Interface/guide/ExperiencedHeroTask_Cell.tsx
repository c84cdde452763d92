/*
 * Draws one hero task row with points and a single reward icon.
 */
import { scene } from "#scene";
import { Rewards, TaskRow } from "../../../theme/tasks.tsx";

export default scene(
  "View",
  { width: 1194, height: 116 },
  <TaskRow width={1194} value="历练点" text="与逐风者并肩作战五次" rewards={<Rewards names={["view_icon"]} />} />,
);
