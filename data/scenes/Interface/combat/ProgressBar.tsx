/*
 * Shows a name above a single health bar, with the bar's parts in a sprite of their own.
 */
import { scene } from "#scene";

/**
 * The fill is 14 high at y 2 in a frame of 18, which leaves a rim of 2 above and below; sideways
 * it spans the full 200.
 */
export default scene(
  "View",
  { width: 200, height: 44 },
  <sprite var="sp_barContainer" y={24} width={200} height={20}>
    <image var="img_barBg" skin="res/HPTopBarImage/black.png" width={200} height={18} />
    <image var="hpbar" skin="res/HPTopBarImage/green.png" y={2} width={200} height={14} />
  </sprite>,
  <label var="lab_name" look="over" width={200} align="center" text="云上旅人" />,
);
