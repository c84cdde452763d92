/*
 * Lays out the mailbox: a scrolling list whose rows are EmailItem scenes, a strip with the number
 * of letters and two buttons at the foot, and an open letter that covers the page. The notice for
 * an empty box and the open letter both start hidden, so the page begins as a plain list and code
 * shows them when needed. A letter holds a scrolling text, a row of rewards and buttons to cancel
 * or receive.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, Dim, Icon, Nested, Skin, Sound, TextButton, TopBar } from "../../../theme/parts.tsx";

/**
 * The list is 980 wide, the same as WIDTH in EmailItem, and its backing adds 25 on either side.
 * The two foot buttons fill their box exactly: 210 + 190 = 400. In the letter, text longer than
 * 280 pixels scrolls while the rewards below stay put; cancel and receive stand 20 either side of
 * the middle at 545. The top bar comes after the letter, so it stays above the dimmed page.
 */
export default scene(
  "View",
  full,
  <Backdrop view="harbour" />,
  <Skin of="panelDark" centerX={0} top={84} bottom={96} width={1030} alpha={0.85} />,
  <list var="list_email" centerX={0} top={104} bottom={116} width={980} repeatX={1} spaceY={12} scroll="y" selectEnable>
    <Cell>
      <Nested scene="EmailItem" in="Interface/email">
        <Sound click="tab2" />
      </Nested>
    </Cell>
  </list>,
  <image var="img_empty" {...skin("shade")} centerX={0} centerY={0} width={420} height={240} visible={false}>
    <image skin="res/mail/letter_open_bg.png" x={162} y={36} width={96} height={96} alpha={0.7} />
    <label look="light" fontSize={26} y={160} width={420} align="center" text="还没有邮件哦!" />
  </image>,
  <box var="box_lab" centerX={-335} bottom={16} width={360} height={64} mouseThrough>
    <Skin of="strip" width={360} height={64} />
    <label var="lab_num" look="light" fontSize={22} y={18} width={360} align="center" text="0封邮件待接收" />
  </box>,
  <box var="box_btn" centerX={315} bottom={16} width={400} height={64} mouseThrough>
    {[
      ["btn_allDel", "img_del", "删除已读", "page"],
      ["btn_allGet", "img_recive", "全部接收", "tab"],
    ].map(([name, picture, caption, click], index) => (
      <button
        var={name}
        skin={`res/mail/${picture}.png`}
        sizeGrid="24,30,28,30"
        x={index * 210}
        width={190}
        height={64}
        labelSize={24}
        labelBold
        labelColors={index === 0 ? color.ivory : color.umber}
        label={caption}
      >
        <Sound click={click} />
      </button>
    ))}
  </box>,
  // Code writes the letter in a light colour, 40 pixels high and 970 wide.
  <box var="box_content" {...full} visible={false}>
    <Dim />
    <Skin of="panelDark" var="img_contentBg" centerX={0} centerY={36} width={1090} height={590} mouseEnabled>
      <label var="lab_title" look="title" color={color.gold} y={26} width={1090} align="center">
        标题不知道有几个字
      </label>
      <Skin of="divider" x={60} y={72} width={970} />
      <panel x={60} y={90} width={970} height={280} scroll="y">
        <html
          var="rich_desc"
          fontSize={40}
          color="#d1c1a6"
          leading={15}
          wordWrap
          width={970}
          innerHTML="亲爱的旅人：风车镇的灯火节今晚开始，随信附上一份点心，愿你一路顺风。"
        />
      </panel>
      <list var="list_reward" x={60} y={384} width={970} height={96} repeatY={1} spaceX={14} scroll="x">
        <Cell>
          <Icon />
        </Cell>
      </list>
      <TextButton var="btn_cancel" look="teal" x={345} y={500} width={180} click="page" label="取 消" />
      <TextButton var="btn_get" look="gold" x={565} y={500} width={180} click="tab" label="接 收" />
    </Skin>
  </box>,
  <TopBar title="邮箱" />,
);
