/*
 * Fills the shared level sheet for a crew cabin with rows for attack, defence and health.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { LevelSheet } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <LevelSheet
    name="一号成员舱"
    unlocks={[
      ["攻击", "9999"],
      ["防御", "9999"],
      ["生命", "10000000"],
    ]}
  />,
);
