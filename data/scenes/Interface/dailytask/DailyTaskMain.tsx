/*
 * Fills the shared daily page with the task list: chests in the activity slot and a plain row as
 * the sample.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Chests, DailyPage, DailyRow } from "../../../theme/dailyPages.tsx";

/**
 * chosen counts from 0; GetBack passes 1 and activity passes 2.
 */
export default scene(
  "View",
  full,
  <DailyPage title="任务" chosen={0} activity={<Chests />}>
    <DailyRow value="1/1" />
  </DailyPage>,
);
