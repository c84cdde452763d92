/*
 * Draws one achievement row with up to three reward icons.
 */
import { scene } from "#scene";
import { Rewards, TaskRow } from "../../../theme/tasks.tsx";

/**
 * The icons are passed byName, inside a box that has a var of its own.
 */
export default scene(
  "View",
  { width: 1194, height: 116 },
  <TaskRow
    width={1194}
    text="足迹遍布十座浮岛"
    rewards={
      <box var="view_rewards" width={250} height={80} mouseThrough>
        <Rewards names={["view_icon0", "view_icon1", "view_icon2"]} byName />
      </box>
    }
  />,
);
