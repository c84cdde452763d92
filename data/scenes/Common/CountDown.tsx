import { scene, timeline } from "#scene";
import { CountIn, countInBeats } from "../../theme/countIn.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <box var="box_timeBack" left={0} right={0} top={0} bottom={0}>
    <label left={0} right={0} top={0} bottom={0} bgColor="#06141a" alpha={0.5} />
  </box>,
  <CountIn />,
  timeline("ani_countDown", countInBeats()),
);
