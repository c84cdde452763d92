/*
 * Lays out the screen for finding new friends: a search line, a list of players and a bottom bar
 * with three ways to pick suggestions. Nearly everything is tied to the screen's edges, so the
 * list grows with the window. Its cell is the FriendAddCell scene.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { FriendScreen } from "../../../theme/friends.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Each pair is the var of a checkbox and its caption. The first starts selected, and they stand
 * 190 apart, at 30, 220 and 410.
 */
const RULES = [
  ["CB_random", "随缘推荐"],
  ["CB_LV", "等级接近"],
  ["CB_nearby", "附近玩家"],
];

/**
 * The list sets no repeatX, unlike the one in FriendApply; two cells of 440 with their gap take
 * 892.
 */
export default scene(
  "View",
  full,
  <FriendScreen>
    <image var="img_bg" {...skin("panelDark")} left={14} right={14} top={82} bottom={100} />
    <label name="search" look="light" fontSize={22} left={40} top={114} text="请输入玩家名称或者ID" />
    <input var="lab_search" look="field" prompt="点击输入" maxChars={12} left={280} top={100} width={460} height={60} />
    <TextButton var="btn_search" look="gold" left={756} top={98} width={150} label="搜索" />
    <image var="img_listbg" {...skin("insetDark")} left={32} right={32} top={178} bottom={118} />
    <list
      var="list_friend"
      left={46}
      right={42}
      top={190}
      bottom={130}
      spaceX={12}
      spaceY={10}
      scroll="y"
      elastic
      centred
    >
      <Cell>
        <Nested scene="FriendAddCell" in="Interface/friend" />
      </Cell>
    </list>
    <box var="box_bottom" left={14} right={14} bottom={12} height={80} mouseThrough>
      <Skin of="strip" left={0} right={0} height={80} />
      {RULES.map(([name, caption], index) => (
        <checkbox
          var={name}
          look="radio"
          labelColors={color.ivory}
          selected={index === 0}
          left={30 + index * 190}
          y={16}
          width={170}
          height={48}
        >
          {caption}
        </checkbox>
      ))}
      <TextButton var="btn_change" look="teal" right={24} y={8} width={180} label="换一批" />
    </box>
  </FriendScreen>,
);
