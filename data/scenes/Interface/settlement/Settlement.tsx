import { scene } from "#scene";
import { Dim, Skin } from "../../../theme/parts.tsx";

/** Stands for three seconds when the time is up. */
export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <Skin of="strip" left={0} right={0} centerY={0} height={160} />,
  <label look="title" fontSize={56} centerX={0} centerY={0} text="时间到" />,
);
