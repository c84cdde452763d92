/*
 * Draws the small map with its frame, the place's name below and a countdown on top that starts
 * empty.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The map takes 136 of the 170; the rest is for the name at 140.
 */
export default scene(
  "View",
  { width: 232, height: 170, mouseThrough: true },
  <panel var="panel_map" width={232} height={136} mouseEnabled>
    {/* Code darkens where there is air: what stays light is ground. */}
    <label bgColor="#5f9186" width={232} height={136} />
    <image var="img_mapBg" />
    <image var="img_uiContainer" width={232} height={136} />
  </panel>,
  <Skin of="portrait" width={232} height={136} />,
  <label var="lab_mapName" look="over" x={0} y={140} width={232} align="center" text="章节名字" />,
  <label var="lab_countDown" look="number" x={0} y={-2} width={226} align="right" />,
);
