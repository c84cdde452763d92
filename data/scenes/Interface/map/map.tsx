import { scene } from "#scene";
import { IconButton } from "../../../theme/parts.tsx";

const LAYERS = ["bg", "middle", "layer", "unit", "topbar", "effect", "behit", "info", "drawing"];

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  ...LAYERS.map((name) => <box var={name} left={0} right={0} top={0} bottom={0} mouseThrough />),
  <IconButton var="btn_back" of="back" left={12} top={4} click={2} />,
);
