/*
 * Fills the shared daily page with timed activities; the row differs from DailyTaskMain's by a
 * clock label passed as its child.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Chests, DailyPage, DailyRow } from "../../../theme/dailyPages.tsx";

/**
 * The label at the lower right starts hidden.
 */
export default scene(
  "View",
  full,
  <DailyPage title="活动" chosen={2} activity={<Chests />}>
    <DailyRow value="1/1">
      <label look="smallLight" x={600} y={16} text="23:34:23" />
    </DailyRow>
  </DailyPage>,
  <label look="smallLight" right={40} bottom={20} visible={false} text="参考图" />,
);
