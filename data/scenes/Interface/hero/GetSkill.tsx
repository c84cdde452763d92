/*
 * Announces a newly learned skill in a panel over a dimmed screen, with its icon, type, name and a
 * description that scrolls. A reveal sound is attached to the opening, and a hint below the panel
 * tells the player to tap an empty place to close.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Dim, IconBig, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The dimming layer has its mouse turned off, so a tap on the empty screen lands on img_bg, which
 * holds it. The panel spans -102 to 278 from the screen centre, and the closing hint at 306 sits
 * just below, so a taller panel would cover it. The description has a fixed height of 120 and
 * scrolls when the text needs more.
 */
export default scene(
  "View",
  full,
  <Sound open="reveal" />,
  <image var="img_bg" {...full} mouseEnabled>
    <Dim mouseEnabled={false} alpha={0.7} />
  </image>,
  <image skin={skinPath("rays")} centerX={0} centerY={-12} width={700} height={700} blendMode="add" alpha={0.35} />,
  // Above it the fight score rolls to its new value
  <image var="img_main" {...skin("panelDark")} centerX={0} centerY={88} width={540} height={380}>
    <Skin of="ribbon" x={70} y={-34} width={400} height={70}>
      <label look="title" fontSize={32} width={400} y={11} align="center" text="获得技能" />
    </Skin>
    <IconBig var="icon" x={215} y={62} />
    <image var="img_skillTypeBg" {...skin("strip")} x={336} y={70} width={100} height={44}>
      <image var="img_skillType" skin="res/skill/img_getSkill3.png" x={19} y={5} width={62} height={35} />
    </image>
    <image var="img_nameBg" {...skin("strip")} x={90} y={184} width={360} height={48}>
      <label var="lab_name" look="headingLight" fontSize={26} width={360} y={6} align="center" text="回风斩" />
    </image>
    <panel var="panel_skillDesc" x={70} y={242} width={400} height={120} scroll="y">
      <html var="rich_skillDesc" fontSize={22} color="#c7b18b" leading={6} width={400} align="center">
        挥剑卷起旋风，击退身前的敌人，并让下一次攻击更快。
      </html>
    </panel>
  </image>,
  <label look="over" color={color.mist} centerX={0} centerY={306} width={300} align="center" text="点击空白处关闭" />,
);
