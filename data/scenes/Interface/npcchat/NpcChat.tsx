/*
 * Lays out a talk: two portraits, a panel with the speaker's name and words, a button to continue
 * and a list of function buttons to the panel's left. All of these sit in `img_chatContainer`, so
 * moving that one image carries them together. The two bars and the skip button lie outside it and
 * keep still.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, IconButton, Skin } from "../../../theme/parts.tsx";

/**
 * The lower bar starts at 720 - 76 = 644, a fixed place, so it meets the lower edge only in a view
 * 720 high. The same holds for the talk: its container is anchored at its foot, at y 720, and
 * reaches up to 470.
 */
const BAR = 76;

/**
 * The talk stands on the lower edge of the screen: code slides it up from below. What somebody can do for the player
 * stands across from his portrait, clear of the people above.
 */
export default scene(
  "View",
  { ...full, mouseEnabled: true },
  <image var="img_topBg" skin="res/main/mask.png" left={0} right={0} y={0} height={BAR} />,
  <image var="img_bottomBg" skin="res/main/mask.png" left={0} right={0} y={720 - BAR} height={BAR} />,
  <image var="img_chatContainer" centerX={0} y={720} width={1240} height={250} anchorY={1}>
    <image var="image_l" skin="dynamic/datas/heroPic/half_hero_girl.png" x={-64} y={-150} width={364} height={400} />
    <image var="image_r" skin="dynamic/datas/heroPic/half_hero_boy.png" x={940} y={-150} width={364} height={400} />
    <box var="layout" x={230} y={50} width={780} height={180} mouseThrough>
      <Skin of="panel" var="img_chatBg" width={780} height={180} />
      <Skin of="ribbon" x={260} y={-28} width={260} height={56} />
      <html var="lab_name" fontSize={22} color="#ffffff" align="center" x={260} y={-16} width={260}>
        守灯人阿禾
      </html>
      <html var="text_cont" fontSize={27} color={color.ink} leading={6} wordWrap x={90} y={42} width={560}>
        今晚的风里有铁锈味，怕是旧齿轮又醒了。你若要下云海，记得带上一盏灯。
      </html>
      <button var="btn_continue" x={663} y={130} width={48} height={40}>
        <Skin of="arrowDown" var="img_continueArrow" x={10} y={5} />
      </button>
      <box var="box_funcBtnContainer" x={-192} y={-71} width={176} height={280} mouseThrough>
        <list var="list_func" centerY={0} width={176} repeatX={1} spaceY={8}>
          <Cell>
            <box width={176} height={56}>
              <button name="btn_func" look="teal" width={176} height={56} />
            </box>
          </Cell>
        </list>
      </box>
    </box>
    <image var="img_tweenObj" />
  </image>,
  <IconButton var="btn_skip" of="arrowRight" right={28} top={6} />,
);
