/*
 * Lays out the friends screen: two folding player lists on the left, the chat with the chosen
 * player on the right, and a menu of actions for one player on top. The friend list starts open
 * and the blacklist starts hidden. In the chat area an empty notice and the real chat fill the
 * same space, so showing one calls for hiding the other. The menu comes last, after a hidden
 * button of full size, which puts that button above the screen but below the menu.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { FriendScreen, PlayerMenu } from "../../../theme/friends.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, IconBig, Nested, RedDot, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Height of a list header, and the base for the list offsets. The friend list keeps 60 + 4 = 64
 * free at both ends, one header and a small gap each. The blacklist starts at 60 * 2 + 14 = 134,
 * below the room for two headers, and runs to the bottom. Change the height here and the lists
 * follow.
 */
const HEADER = 60;

/** A list that opens below its header. Code moves the second header to where the first list ends. */
const Header = ({
  is,
  caption,
  ground,
  children,
  ...edge
}: {
  /**
   * The var of the button that is pressed to open the list.
   */
  is: string;
  /**
   * The var of the label, not its text, so that code can rewrite the count, as in 2/50.
   */
  caption: string;
  /**
   * The name of the teal image behind the text. It is set as name, not as var, unlike the ground
   * of Players.
   */
  ground: string;
  /**
   * Edge that holds the header. Pass top or bottom, not both: they reach the button through the
   * rest props, while the height stays at HEADER.
   */
  top?: number;
  bottom?: number;
  /**
   * The text shown at first.
   */
  children: string;
}) => (
  <button var={is} left={0} right={0} {...edge} height={HEADER}>
    <image name={ground} {...skin("teal")} left={0} right={0} height={HEADER} />
    <label var={caption} look="light" fontSize={22} left={0} right={0} y={15} align="center">
      {children}
    </label>
    <Sound click="tab2" />
  </button>
);

/**
 * One list inside its dark frame. The frame carries its own var, so hiding it hides the list with
 * it. Visibility at the start hangs on the exact string "list_friendData": rename that list
 * without changing the test and both lists start hidden.
 */
const Players = ({ is, ground, top, bottom }: { is: string; ground: string; top: number; bottom: number }) => (
  <image
    var={ground}
    {...skin("insetDark")}
    left={0}
    right={0}
    top={top}
    bottom={bottom}
    visible={is === "list_friendData"}
  >
    <list var={is} left={8} right={8} top={8} bottom={8} repeatX={1} spaceY={6} scroll="y" elastic selectEnable>
      <Cell>
        <Nested scene="friendCell" in="Interface/friend" />
      </Cell>
    </list>
  </image>
);

/**
 * Offsets here depend on one another. The left box ends at 14 + 440 = 454, and the chat starts at
 * 468, a gap of 14. The scrolling chat panel sits 10 inside its frame on all four sides, for
 * example 24 against 14 on the left. The input row is 74 high and 14 from the bottom, so the
 * frame's bottom of 96 leaves 8 between them. The text field ends 200 from the right, clear of the
 * send button, which is 170 wide.
 */
export default scene(
  "View",
  full,
  <FriendScreen>
    <box var="box_friendView" left={14} top={82} bottom={12} width={440} mouseThrough>
      <image name="bg_friend" {...skin("panelDark")} width={440} top={0} bottom={0} />
      <panel var="friendlistView" x={14} width={412} top={14} bottom={90}>
        <Players is="list_friendData" ground="img_friendBg" top={HEADER + 4} bottom={HEADER + 4} />
        <Players is="list_hateData" ground="img_hateBg" top={HEADER * 2 + 14} bottom={0} />
        <Header is="btn_friendlist" caption="lab_friendlist" ground="bg_list1" top={0}>
          好友列表（2/50）
        </Header>
        <Header is="btn_hatelist" caption="lab_hatelist" ground="bg_list2" bottom={0}>
          黑名单（2/50）
        </Header>
      </panel>
      <image var="bg_pop" {...skin("shade")} x={40} centerY={40} width={360} height={70} visible={false}>
        <label look="light" width={360} y={22} align="center" text="你还没有好友，快去添加吧" />
      </image>
      <TextButton var="btn_per" look="teal" x={22} bottom={14} width={190} label="好友申请">
        <RedDot red="friend_application" name="sp_redPoint" />
      </TextButton>
      <TextButton var="btn_add" look="gold" x={228} bottom={14} width={190} label="添加好友" />
    </box>
    <box var="box_chat" left={468} right={14} top={82} bottom={12} mouseThrough>
      <image {...skin("panelDark")} {...full} />
      <image var="bg_chatempty" {...full} visible={false}>
        <image
          skin="dynamic/datas/icon/item/letter_gold.png"
          centerX={0}
          centerY={-50}
          width={110}
          height={110}
          alpha={0.6}
        />
        <label look="light" fontSize={24} left={0} right={0} centerY={40} align="center">
          在左侧点选你要聊天的对象
        </label>
      </image>
      <image var="bg_chat" {...full}>
        <image name="ima_head" {...skin("card")} left={14} right={14} top={14} height={106} />
        <IconBig var="chat_head" left={26} top={24} scale={0.78} />
        <label var="chat_lab_name" look="light" fontSize={24} left={126} top={28} text="玩家名字名字" />
        <image var="state" {...skin("barGreen")} left={290} top={36} width={16} height={16} />
        <label var="lab_playerState" look="smallLight" left={314} top={33} text="(在线)" />
        <label look="smallLight" fontSize={19} left={126} top={74} text="亲密度：" />
        <label var="chat_lab_info_1" look="number" fontSize={20} left={204} top={72} text="56" />
        <label look="smallLight" fontSize={19} left={290} top={74} text="鲜花数量：" />
        <label var="chat_lab_info_2" look="number" fontSize={20} left={388} top={72} text="5666" />
        <button var="chat_btn_flower" right={34} top={26} width={84} height={84} {...middle}>
          <image skin="dynamic/datas/icon/item/blossom_pink.png" width={84} height={84} />
          <label look="over" fontSize={17} x={-10} y={64} width={104} align="center" text="赠送鲜花" />
          <Sound click="click" />
        </button>
        <image var="img_chat" {...skin("insetDark")} left={14} right={14} top={128} bottom={96} />
        <panel var="Panel_chat" left={24} right={24} top={138} bottom={106} scroll="y" elastic />
        <image name="ima_bottom" left={14} right={14} bottom={14} height={74}>
          <image name="input" {...skin("input")} left={0} right={184} top={2} height={70} />
          <input
            var="ipt_Chat"
            prompt="请输入文字"
            promptColor={color.faded}
            fontSize={22}
            color={color.ink}
            multiline
            maxChars={200}
            left={16}
            right={200}
            top={8}
            height={58}
          />
          <TextButton var="chat_btn_send" look="gold" right={0} top={4} width={170} height={66} label="发 送" />
        </image>
      </image>
    </box>
  </FriendScreen>,
  <button var="btn_closetips" {...full} visible={false} />,
  <PlayerMenu
    is="tips_butList"
    head="view_tip"
    name="lab_tipName"
    sex="img_tipSex"
    intimacy="lab_Intimacy"
    caption="亲密度:"
    actions={[
      ["btn_seeinfor", "查看信息"],
      ["btn_giveflowers", "赠送鲜花"],
      ["btn_deleteFriend", "删除好友"],
      ["btn_blackfriend", "拉黑好友"],
    ]}
    x={460}
    y={150}
  />,
);
