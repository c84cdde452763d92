/*
 * Holds two activity pictures, 90 wide and 100 apart, in a box of 200, with noview set.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { noview: true, width: 200, height: 200 },
  <box var="box_left" width={200} height={200}>
    <image var="img_activity1" skin="res/index/activity.png" width={90} height={90} />
    <image var="img_activity2" skin="res/index/activity.png" x={100} width={90} height={90} />
  </box>,
);
