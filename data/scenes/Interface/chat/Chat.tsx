/*
 * Lays out the chat window with its channel tabs, a message area and an input row, plus a player
 * picker and a player menu beside it. Two pairs of parts share a place: panel_content with
 * box_private, and box_talking with img_noTalking. The second of each pair starts hidden or shown
 * so that one is seen at first, and code must switch both together.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { PlayerMenu } from "../../../theme/friends.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, CloseSign, IconButton, Nested, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Backgrounds and the message panel follow this width: 36 less gives 764, with 18 free on each
 * side. The tabs, the private chat parts and the input row use fixed numbers, so a new width needs
 * those changed by hand.
 */
const WIDTH = 800;
/**
 * Sets the window alone. The input row ends at 624 whatever this is, so a smaller height would cut
 * into its margin of 16.
 */
const HEIGHT = 640;

/**
 * The position in this list becomes the tab's name, item0 to item4, and its index, so reordering
 * changes which channel an index means. Tabs step by 153, and the fifth ends at 759 in a bar of
 * 760; a sixth would not fit.
 */
const CHANNELS = ["世界", "系统", "公会", "队伍", "私聊"];

/**
 * Shared by both name lists. The const assertion keeps scroll as the literal "y" instead of a
 * plain string, which a property with fixed choices would refuse.
 */
const names = { width: 150, repeatX: 1, spaceY: 6, scroll: "y", elastic: true, selectEnable: true } as const;

/**
 * Each row is a nested ChatNameItem, 150 by 52, so the list's width must match that scene. With
 * the gap of 6 a row takes 58, and a height of 320 shows five rows and part of a sixth.
 */
const Names = ({ is, x, y, height }: { is: string; x: number; y: number; height: number }) => (
  <list var={is} {...names} x={x} y={y} height={height}>
    <Cell>
      <Nested scene="ChatNameItem" in="Interface/chat" />
    </Cell>
  </list>
);

// Code puts the window beside whatever opened it, and the picker to its right.
export default scene(
  "View",
  full,
  <image var="img_chat" {...skin("panelDark")} x={20} y={40} width={WIDTH} height={HEIGHT} mouseEnabled>
    <tab var="tab_func" x={20} y={14} width={WIDTH - 40} height={56} selectedIndex={0}>
      {CHANNELS.map((channel, index) => (
        <TextButton
          name={`item${index}`}
          look="tab"
          x={index * 153}
          width={147}
          height={56}
          click="tab2"
          label={channel}
        />
      ))}
    </tab>
    <image name="chatContentBg" {...skin("insetDark")} x={18} y={70} width={WIDTH - 36} height={484} />
    <panel var="panel_content" x={30} y={80} width={WIDTH - 60} height={464} scroll="y" elastic />
    <box var="box_private" x={30} y={80} width={WIDTH - 60} height={464} visible={false} mouseThrough>
      <Names is="list_name" x={0} y={0} height={320} />
      <IconButton var="btn_addPrivate" of="plus" x={75} y={360} anchorY={0.5} width={56} height={56} />
      <panel var="panel_private" x={168} y={0} width={572} height={396} scroll="y" elastic />
      {[
        ["btn_delete", "删除"],
        ["btn_checkInfo2", "查看"],
        ["btn_addFriend2", "加好友"],
      ].map(([name, caption], index) => (
        <TextButton var={name} look="plain" x={168 + index * 150} y={406} width={140} height={56} label={caption} />
      ))}
    </box>
    <image var="img_noTalking" {...skin("insetDark")} x={18} y={562} width={WIDTH - 36} height={60} visible={false}>
      <label look="smallLight" fontSize={20} width={WIDTH - 36} y={17} align="center" text="此频道不能发言" />
    </image>
    <box var="box_talking" x={18} y={560} width={WIDTH - 36} height={64} mouseThrough>
      <input var="txtInput_content" look="field" prompt="输入聊天，最长35字" width={590} height={64} />
      <button var="btn_send" look="gold" x={602} width={162} height={64}>
        <label var="lab_send" look="onGold" width={162} y={14} align="center" text="发送" />
        <label var="lab_countDown" look="onGold" width={162} y={14} align="center" visible={false}>
          5s
        </label>
        <Sound click="click" />
      </button>
    </box>
    <CloseSign right={-50} top={6} />
  </image>,
  <image var="img_player" {...skin("panelDark")} x={830} y={200} width={194} height={480} visible={false} mouseEnabled>
    <button var="btn_friend" look="tab" x={10} y={12} width={86} height={56} label="好友" />
    <button var="btn_guild" look="tab" x={98} y={12} width={86} height={56} label="公会" />
    <Names is="list_player" x={22} y={80} height={386} />
  </image>,
  <PlayerMenu
    is="img_btns"
    head="iconView"
    name="lab_playerName"
    sex="img_sex"
    intimacy="lab_intimacy"
    caption="亲密度"
    actions={[
      ["btn_checkInfo1", "查看信息"],
      ["btn_addFriend1", "加为好友"],
      ["btn_encrypt", "私 聊"],
      ["btn_black", "黑名单"],
    ]}
    x={830}
    y={120}
  />,
);
