/*
 * Short rich-text message over a shaded band; neither has a size here, and it ignores the mouse.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { mouseEnabled: false },
  <Skin of="shade" var="img_band" />,
  <html var="html_rich" fontSize={24} color={color.ivory} stroke={2} strokeColor="#000000" />,
);
