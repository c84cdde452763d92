/*
 * Leaves an open window amid four mask images, 480 by 400 on a view of 1280 by 720. The side masks
 * keep 160 from top and bottom, so they meet the other two without overlapping.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";

export default scene(
  "View",
  full,
  <image var="img_container" {...full}>
    <image var="img_bg" {...full} />
    <image var="img_top" skin="res/main/mask.png" left={0} right={0} top={0} height={160} />
    <image var="img_left" skin="res/main/mask.png" left={0} top={160} bottom={160} width={400} />
    <image var="img_bottom" skin="res/main/mask.png" left={0} right={0} bottom={0} height={160} />
    <image var="img_right" skin="res/main/mask.png" right={0} top={160} bottom={160} width={400} />
  </image>,
);
