/*
 * Shows the bridge with an image container above three floor buttons, which are spaced 200 pixels
 * apart around the screen's centre.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../theme/homeShip.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={1} cabin="bridge" />,
  <image var="img_gainContainer" left={240} right={240} bottom={110} height={400} />,
  <FloorButton var="btn_carrierCtrl" centerX={-200}>
    船舱控制
  </FloorButton>,
  <FloorButton var="btn_skil" centerX={0}>
    皮肤
  </FloorButton>,
  <FloorButton var="btn_lvUp" look="gold" centerX={200}>
    升级
  </FloorButton>,
);
