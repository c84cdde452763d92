/*
 * Draws one beginner task row with three reward icons, narrower than the achievement row to fit
 * beside a side panel.
 */
import { scene } from "#scene";
import { Rewards, TaskRow } from "../../../theme/tasks.tsx";

export default scene(
  "View",
  { width: 808, height: 116 },
  <TaskRow
    width={808}
    text="点亮第一盏云灯"
    rewards={<Rewards names={["view_icon0", "view_icon1", "view_icon2"]} />}
  />,
);
