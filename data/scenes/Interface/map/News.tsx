import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/** A board in the city whose news runs from the middle to the left. */
export default scene(
  "View",
  { width: 420, height: 250 },
  <Skin of="panelDark" width={420} height={250} />,
  <image var="img_bg" skin="dynamic/datas/news/harbour.png" x={12} y={12} width={396} height={180} />,
  <Skin of="strip" x={12} y={150} width={396} height={42} />,
  <label var="lab_name" look="title" fontSize={22} x={12} y={155} width={396} align="center" text="天灾肆虐!" />,
  <panel var="panel" x={16} y={198} width={388} height={40}>
    <label var="lab_content" look="light" x={194} y={7} text="灾难的两百年后，地表依然不适合人类生存。" />
  </panel>,
);
