/*
 * Provides a full-size container for effects, with a zOrder high enough to lie over ordinary
 * views.
 */
import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { Sound } from "../../theme/parts.tsx";

export default scene(
  "View",
  { ...full, zOrder: 99999 },
  <Sound open="Sound1" />,
  <image var="img_effContainer" {...full} />,
);
