import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Skin, Sound } from "../../../theme/parts.tsx";

/** Stands for three seconds when the time is up. */
export default scene(
  "View",
  full,
  <Sound open="Sound5" />,
  <Dim />,
  <Skin of="strip" left={0} right={0} centerY={0} height={160} />,
  <label look="title" fontSize={56} centerX={0} centerY={0} text="时间到" />,
);
