import { scene } from "#scene";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <image var="img_mapMini" skin="res/index/map_bg.jpg" left={0} right={0} top={0} bottom={0} covers />,
);
