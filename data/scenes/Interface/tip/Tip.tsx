import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { mouseEnabled: false },
  <Skin of="shade" var="img_band" />,
  <html var="html_rich" fontSize={24} color="#fbf3df" stroke={2} strokeColor="#000000" />,
);
