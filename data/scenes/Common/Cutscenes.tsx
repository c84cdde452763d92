import { scene } from "#scene";
import { Sound } from "../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0, zOrder: 99999 },
  <Sound open="Sound1" />,
  <image var="img_effContainer" left={0} right={0} top={0} bottom={0} />,
);
