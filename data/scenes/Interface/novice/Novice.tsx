import { scene } from "#scene";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <image var="img_container" left={0} right={0} top={0} bottom={0}>
    <image var="img_bg" left={0} right={0} top={0} bottom={0} />
    <image var="img_top" skin="res/main/mask.png" left={0} right={0} top={0} height={160} />
    <image var="img_left" skin="res/main/mask.png" left={0} top={160} bottom={160} width={400} />
    <image var="img_bottom" skin="res/main/mask.png" left={0} right={0} bottom={0} height={160} />
    <image var="img_right" skin="res/main/mask.png" right={0} top={160} bottom={160} width={400} />
  </image>,
);
