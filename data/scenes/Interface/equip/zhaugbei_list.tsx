/*
 * Lays out one row of the forging list, with an icon on the left and a centred name on a strip.
 */
import { scene } from "#scene";
import { IconBig, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 320, height: 130 },
  <Skin of="card" name="bg" width={320} height={130} />,
  <IconBig x={12} y={10} />,
  <Skin of="strip" name="bg_name" x={126} y={45} width={186} height={40} />,
  <label look="light" x={134} y={54} width={170} align="center" text="大师大第三方士" />,
);
