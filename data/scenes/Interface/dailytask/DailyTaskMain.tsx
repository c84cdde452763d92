import { scene } from "#scene";
import { Chests, DailyPage, DailyRow } from "../../../theme/dailyPages.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <DailyPage title="任务" chosen={0} activity={<Chests />}>
    <DailyRow value="1/1" />
  </DailyPage>,
);
