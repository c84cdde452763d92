/*
 * Draws one goods card: name strip, item icon, price with currency icon, and a buy button at the
 * foot. A shaded overlay with a sold notice covers the card once it is made visible.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { IconBig, Skin } from "../../../theme/parts.tsx";

/**
 * btn_buy is a label that takes the mouse, laid over a plain gold skin of the same size. box_buy
 * comes last, spans the whole card and takes the mouse too, so when shown it keeps presses from
 * the buy label.
 */
export default scene(
  "View",
  { width: 194, height: 246, mouseEnabled: true },
  <image var="img_bg" skin="res/blackshop/bg_s_quality_2.png" width={194} height={246} mouseEnabled />,
  <Skin of="strip" var="img_quality1" x={97} y={8} width={182} height={30} anchorX={0.5} />,
  <label var="lab_name" look="over" x={97} y={12} anchorX={0.5} text="道具名字六字" />,
  <IconBig var="iconView" scale={0.9} x={47} y={40} />,
  <Skin of="inset" var="img_cost" x={17} y={141} width={160} height={34} />,
  <image var="img_buyIcon" skin="dynamic/datas/icon/item/gold.png" x={23} y={141} width={34} height={34} />,
  <label var="lab_cost" fontSize={20} bold color="#3c4a62" x={61} y={146} width={110} align="center" text="666666" />,
  <Skin of="gold" x={25} y={178} width={144} height={58} />,
  <label
    var="btn_buy"
    fontSize={22}
    bold
    color={color.umber}
    x={25}
    y={176}
    width={144}
    height={58}
    align="center"
    valign="middle"
    mouseEnabled
  >
    购 买
  </label>,
  <box var="box_buy" width={194} height={246} visible={false} mouseEnabled>
    <Skin of="shade" width={194} height={246} />
    <label look="title" y={102} width={194} align="center" text="已购买" />
  </box>,
);
