/*
 * Gives a timeline its backing, a ruler strip at the top and two zoom buttons at the lower right.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The heights 172 and 28 repeat the timeline's height and RULER in EditAnimation; change them
 * together.
 */
export default scene(
  "Scene",
  { width: 900, height: 172 },
  <Skin of="insetDark" var="img_bg1" width={900} height={172} />,
  <Skin of="strip" var="img_bg2" width={900} height={28} />,
  <button var="btn_frameSmall" skin="res/kit/minus.png" x={800} y={124} width={40} height={40} />,
  <button var="btn_frameBig" skin="res/kit/plus.png" x={850} y={124} width={40} height={40} />,
);
