/*
 * Shows a count-in over a half-transparent backdrop, with its beats on the timeline ani_countDown.
 */
import { scene, timeline } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { CountIn, countInBeats } from "../../theme/countIn.tsx";

export default scene(
  "View",
  full,
  <box var="box_timeBack" {...full}>
    <label {...full} bgColor="#06141a" alpha={0.5} />
  </box>,
  <CountIn />,
  timeline("ani_countDown", countInBeats()),
);
