/*
 * Announces a boss with a banner a little below the middle of the dimmed view. The full-size box
 * takes the mouse, so the screens beneath get no touches meanwhile. Head and ring share one centre
 * at 60, 115 and reach out over the banner's left edge, the ring 10 wider all round.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { CloseSign, Dim, RoundMask, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <box var="view_UI" {...full} mouseEnabled>
    <Dim alpha={0.5} />
    <image var="img_bg" {...skin("panelDark")} centerX={0} centerY={30} width={680} height={230}>
      <image var="img_icon" skin="dynamic/datas/icon/head/boss_crab.png" x={-30} y={25} width={180} height={180}>
        <RoundMask size={180} />
      </image>
      <Skin of="ring" x={-40} y={15} width={200} height={200} />
      <text var="lab_text01" look="light" fontSize={24} x={190} y={46} text="世界首领出现了" />
      <text var="lab_text02" look="title" fontSize={32} color={color.gold} x={190} y={86} text="吞云鲸" />
      <image var="but_openUI" {...skin("gold")} x={450} y={146} width={200} height={64} mouseEnabled>
        <label look="onGold" y={14} width={200} align="center" text="前往讨伐" />
      </image>
      <CloseSign />
    </image>
  </box>,
);
