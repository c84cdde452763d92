/*
 * Fills the shared level sheet with two dishes and gives their list its own heading.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { LevelSheet } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <LevelSheet
    name="烹饪舱"
    unlockTitle="解锁订单"
    unlocks={[
      ["鱼香肉丝", ""],
      ["宫保鸡丁", ""],
    ]}
  />,
);
