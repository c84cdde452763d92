import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Dim, IconBig, Nested, Popup, Skin } from "../../../theme/parts.tsx";

/** Low enough for the sentence of the refusal and a fight score to stand above it. */
export default scene(
  "View",
  full,
  <Dim var="bg" alpha={0.65} />,
  <Popup dark size={[760, 316]} centerY={196} title="获取途径" close>
    <box var="box_item" x={36} y={40} width={260} height={44}>
      <Skin of="heading" width={260} height={44} />
      <label var="lab_title" look="headingLight" width={260} y={7} align="center" text="道具名" />
    </box>
    {/* Code centres both numbers below the icon, counting from its left edge. */}
    <box x={111} y={98} width={110} height={150} mouseThrough>
      <IconBig var="icon_item" />
      <label var="lab_havetNum" fontSize={22} bold color={color.rose} x={28} y={120} text="0" />
      <label var="lab_needNum" fontSize={22} bold color={color.ivory} x={43} y={120} text="/10" />
    </box>
    <Skin of="insetDark" x={320} y={40} width={404} height={212} />
    <list var="list_acquireWay" x={336} y={50} width={372} height={192} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="BattleLoseItem" in="Interface/settlement" />
      </Cell>
    </list>
    <html var="html_msg" fontSize={20} color="#acbbc3" x={50} y={264} width={660} height={40} align="center">
      夜航的船靠它辨认方向。
    </html>
  </Popup>,
);
