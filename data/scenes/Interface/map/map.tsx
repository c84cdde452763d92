import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { IconButton } from "../../../theme/parts.tsx";

const LAYERS = ["bg", "middle", "layer", "unit", "topbar", "effect", "behit", "info", "drawing"];

export default scene(
  "View",
  full,
  ...LAYERS.map((name) => <box var={name} {...full} mouseThrough />),
  <IconButton var="btn_back" of="back" left={12} top={4} click={2} />,
);
