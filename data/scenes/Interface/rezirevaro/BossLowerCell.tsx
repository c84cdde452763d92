/*
 * Draws one small health bar on its own.
 */
import { scene } from "#scene";

/**
 * The fill leaves a 3 pixel rim: 3 + 34 + 3 = 40.
 */
export default scene(
  "View",
  { width: 40, height: 16 },
  <box name="right1" width={40} height={16}>
    <image var="sp_barContainer" width={40} height={16}>
      <image var="img_hpBG" skin="res/HPTopBarImage/bossHP_bg.png" sizeGrid="6,8,6,8" width={40} height={16} />
      <image var="img_hp02" skin="res/HPTopBarImage/bossHP.png" x={3} y={3} width={34} height={10} />
    </image>
  </box>,
);
