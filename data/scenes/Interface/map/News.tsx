import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/** A board in the city whose news runs from the middle to the left. */
export default scene(
  "View",
  { width: 340, height: 200 },
  <Skin of="panelDark" width={340} height={200} />,
  <image var="img_bg" skin="dynamic/datas/news/harbour.png" x={10} y={10} width={320} height={145} />,
  <Skin of="strip" x={10} y={117} width={320} height={38} />,
  <label var="lab_name" look="title" fontSize={25} x={10} y={119} width={320} align="center" text="天灾肆虐!" />,
  <panel var="panel" x={14} y={158} width={312} height={34}>
    <label var="lab_content" look="light" fontSize={24} x={156} y={2} text="灾难的两百年后，地表依然不适合人类生存。" />
  </panel>,
);
