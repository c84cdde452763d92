/*
 * Draws one place of the world as a round picture with a name strip across it and a condition line
 * below, all centred on x 95. The grey disc and the coloured one lie on the same spot, so the
 * later one covers the grey while both are visible.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 190, height: 190 },
  <Skin of="disc" var="img_dark" x={20} width={150} height={150} gray>
    <image name="place" skin="res/EnterMap/world_1.png" x={20} y={20} width={110} height={110} />
  </Skin>,
  <Skin of="disc" var="img_light" x={20} width={150} height={150}>
    <image name="place" skin="res/EnterMap/world_1.png" x={20} y={20} width={110} height={110} />
  </Skin>,
  <Skin of="lock" var="img_lock" x={75} y={48} />,
  <Skin of="strip" x={-10} y={126} width={210} height={34} />,
  <label var="lab_name" look="over" fontSize={21} bold x={-10} y={129} width={210} align="center" text="颠倒森林" />,
  <label var="lab_condition" look="over" fontSize={16} color={color.rose} x={-30} y={164} width={250} align="center">
    （5角色达到30级开启）
  </label>,
);
