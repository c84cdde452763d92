/*
 * Draws the square head icon of a mount, with a lock and a frame for the chosen one over it, both
 * hidden at first.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Both uses put x and y 58 after the spread, which overrides the 60 here: they sit inside
 * img_choose, 116 wide, whose middle is 58.
 */
const middle = { x: 60, y: 60, anchorX: 0.5, anchorY: 0.5, width: 128, height: 128 } as const;

export default scene(
  "View",
  { width: 120, height: 120 },
  <image var="img_bg" skin="dynamic/datas/icon/bg/item_quality3.png" x={8} y={8} width={104} height={104} />,
  <image var="img_head" skin="dynamic/datas/icon/func/ship.png" x={18} y={18} width={84} height={84} />,
  <Skin of="shade" var="img_lock" x={8} y={8} width={104} height={104} visible={false}>
    <Skin of="lock" x={32} y={30} />
  </Skin>,
  <Skin of="cardOn" var="img_choose" x={2} y={2} width={116} height={116} visible={false}>
    <Skin of="cardOn" var="img_select1" {...middle} x={58} y={58} alpha={0} />
    <Skin of="ring" var="img_select3" {...middle} x={58} y={58} alpha={0} />
  </Skin>,
);
