/*
 * Shows the hero tasks as one titled list.
 */
import { scene } from "#scene";
import { page, TaskList } from "../../../theme/tasks.tsx";

export default scene("View", page, <TaskList cell="ExperiencedHeroTask_Cell" title="英雄任务" />);
