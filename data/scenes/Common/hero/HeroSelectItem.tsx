/*
 * Draws one hero slot in layers: ground, picture, plus sign, level and selection frame.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The plus sign and the selection box start hidden. The 80-wide picture at 12 leaves an equal
 * margin of 12 on both sides of the 104.
 */
export default scene(
  "View",
  { width: 104, height: 104 },
  <Skin of="slot" var="heroBg" x={4} y={4} />,
  <image var="img_hero" x={12} y={12} width={80} height={80} />,
  <Skin of="plus" var="img_add" x={30} y={30} visible={false} />,
  <Skin of="strip" var="img_lvBg" x={8} y={70} width={88} height={24} />,
  <label var="lab_lv" look="over" fontSize={15} x={4} y={71} width={96} align="center" />,
  <box var="box_selectHero" width={104} height={104} visible={false}>
    <Skin of="cardOn" var="img_selectIcon" width={104} height={104} />
  </box>,
);
