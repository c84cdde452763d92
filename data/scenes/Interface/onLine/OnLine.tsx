/*
 * Shows the rewards for time spent online: a darkened button that covers the screen, and above it
 * a panel with five empty slots, the time and the button to claim.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { CloseSign, RedDot, Ribbon, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The panel is `mouseEnabled` so that a press on it stops there and doesn't reach the screen-wide
 * button behind. Slots step by 162, so the fifth runs from 648 to 758 in a box of 760 and a sixth
 * has no room. The claim button is an image, which needs `mouseEnabled` to take presses.
 */
export default scene(
  "View",
  full,
  <Sound close="close2" />,
  <button var="btn_bg" {...full}>
    <label {...full} bgColor="#06141a" alpha={0.6} />
  </button>,
  <Skin of="panelDark" var="img_bg1" centerX={0} centerY={0} width={860} height={400} mouseEnabled>
    <image var="img_top" centerX={0} top={-26} width={340} height={64}>
      <Ribbon title="在线奖励" width={340} />
    </image>
    <Skin of="insetDark" var="img_bg2" x={32} y={58} width={796} height={196} />
    <box var="view_items" x={50} y={78} width={760} height={150} mouseThrough>
      {times(5, (index) => (
        <box var={`view_icon${index}`} x={index * 162} width={110} height={150} mouseThrough />
      ))}
    </box>
    <label var="lab_onLineTime" look="headingLight" y={268} width={860} align="center" text="在线时间:01:23:45" />
    <image
      var="img_OnLine"
      skin="res/common2/btn_last.png"
      sizeGrid="24,30,28,30"
      centerX={0}
      y={310}
      width={220}
      height={64}
      mouseEnabled
    >
      <label
        fontSize={26}
        bold
        color={color.ivory}
        stroke={3}
        strokeColor={color.umber}
        y={14}
        width={220}
        align="center"
      >
        领取奖励
      </label>
      <Sound click="tab" />
      <RedDot name="sp_redPoint" />
    </image>
    <CloseSign />
  </Skin>,
);
