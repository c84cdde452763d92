/*
 * Shows one chapter as a card in a list, with marks for being chosen or locked.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Shade and lock come after the chosen frame, so they cover it when both show.
 */
export default scene(
  "View",
  { width: 300, height: 96 },
  <Skin of="card" width={300} height={96} />,
  <label var="lab_chapterID" look="headingLight" x={24} y={14} text="第4章" />,
  <label var="lab_chapterName" look="light" x={24} y={50} text="梦幻岛的海岛" />,
  <Skin of="cardOn" var="img_choose" width={300} height={96} visible={false} />,
  <Skin of="shade" var="img_lockBg" width={300} height={96} visible={false} />,
  <Skin of="lock" var="img_lock" x={240} y={26} visible={false} />,
);
