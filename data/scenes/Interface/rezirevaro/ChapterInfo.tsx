/*
 * Sets out the details of one stage on a sheet at the right edge: stars, advised strength, opening
 * conditions, goals, enemies, rewards and the button that starts it. Goals and rewards borrow
 * whole scenes as list cells, so a change to those scenes shows here too. A reward cell is 148
 * high and comes to about 118 at scale 0.8, which just fits the list's height of 120. The star
 * boxes start at 196, 254 and 312 and end at 364, so the row is centred on 280, half the sheet's
 * width. ani1 pops in box_main, found by its var.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { color } from "../../../theme/looks.ts";
import { popIn } from "../../../theme/motions.ts";
import { Cell, CloseSign, Icon, Nested, Popup, Skin, Sound } from "../../../theme/parts.tsx";
import { EarnedStar } from "../../../theme/stars.tsx";

/**
 * Gold heading in the left column, where the default x of 40 lines it up with its neighbours. It
 * passes on no var, so its text is fixed; the opening condition's heading has one and therefore
 * repeats this style by hand. A change of size or colour has to be made in both places.
 */
const Caption = ({ text, y, x = 40 }: { text: string; y: number; x?: number }) => (
  <label fontSize={20} bold color={color.gold} x={x} y={y} text={text} />
);

// Code shrinks the cells of the three lists to 0.8. The map stays visible and can be pressed beside the sheet.
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="box_main" right={8} centerY={48} width={560} height={596} {...middle} mouseThrough>
    <Popup dark name="Tips_L" size={[560, 596]}>
      <CloseSign right={-6} />
      <Skin of="ribbon" centerX={0} top={-26} width={440}>
        <label var="lab_chapterID" look="title" width={440} y={11} align="center" text="1-1 怎么会有这种事" />
      </Skin>
    </Popup>
    <label var="lab_title" look="headingLight" x={40} y={10} />
    {times(3, (index) => (
      <box var={`box_start${index + 1}`} x={196 + index * 58} y={32} width={52} height={52}>
        <EarnedStar size={52} dark={{ name: "grey" }} lit={{ name: "yellow" }} />
      </box>
    ))}
    <Caption text="推荐战力：" y={94} />
    <clip var="fontClip_fight" {...digits} value="156300" x={140} y={90} scaleX={0.8} scaleY={0.8} />
    <label var="lab_open" fontSize={20} bold color={color.gold} x={40} y={128} text="开启条件：" />
    {[1, 2].map((number) => (
      <box var={`box_condition${number}`} x={140} y={127 + (number - 1) * 26} width={380} height={26} mouseThrough>
        <html var={`rich${number}`} look="light" width={380}>
          {number === 1 ? "通关1-1" : "需要3个英雄达到10级"}
        </html>
      </box>
    ))}
    <Caption text="目标：" y={184} />
    <Skin of="insetDark" x={108} y={180} width={416} height={120} />
    <list var="list_task" x={124} y={190} width={390} height={104} repeatX={1} spaceY={-6} scroll="y" elastic>
      <Cell>
        <Nested scene="BattleWinItem" in="Interface/settlement" scaleX={0.8} scaleY={0.8} />
      </Cell>
    </list>
    <Caption text="敌人：" y={330} />
    <list var="list_monster" x={108} y={306} width={416} height={100} repeatY={1} spaceX={-10} scroll="x" elastic>
      <Cell>
        <Icon scale={0.8}>
          <Sound click="equip" />
        </Icon>
      </Cell>
    </list>
    <Caption text="报酬：" y={452} />
    <list var="list_reward" x={108} y={416} width={416} height={120} repeatY={1} spaceX={-14} scroll="x" elastic>
      <Cell>
        <Nested scene="ChapterRewardItem" in="Interface/rezirevaro" scaleX={0.8} scaleY={0.8} />
      </Cell>
    </list>
    <label var="lab_num" look="light" x={40} y={542} width={150} text="今日次数：5/10" />
    <button var="btn_challenge" look="gold" x={190} y={518} width={260} height={70}>
      <label var="lab_challenge" look="onGold" fontSize={28} x={24} y={16} width={100} align="center" text="挑 战" />
      <Skin of="shade" var="img_costGround" x={134} y={13} width={98} height={40} />
      <image var="img_cost" skin="dynamic/datas/icon/item/stamina.png" x={138} y={12} width={42} height={42} />
      <label var="lab_cost" look="over" fontSize={24} x={184} y={17} text="10" />
      <Sound click="click" />
    </button>
  </box>,
  timeline("ani1", popIn("box_main")),
);
