/*
 * Shows furniture sets in a side list, the details of one set in a panel above, and a list of
 * tasks below. The upper panel holds the hero, six item icons, the refresh buttons and the buttons
 * to unlock or buy. The two lists take their cells from other scenes: RewardIcon for the sets and
 * ExperiencedCarrierHome_Cell for the tasks.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Icon, Nested, Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { page } from "../../../theme/tasks.tsx";

/**
 * Width of the side column. The list inside is 116 wide with 17 on either side, and the button
 * below it is 132 wide with 9 on either side, so a new width means new numbers there too. The list
 * ends 84 above the bottom, 10 clear of the button's top at 74.
 */
const SIDE = 150;
/**
 * Height of the upper panel. The task panel starts 8 below it and the list inside that 24 below,
 * at 260. The row of refresh buttons ends at 172 + 60 = 232, so there is little room to make this
 * smaller.
 */
const TOP = 236;

/** Sets of furniture on the left, the chosen one above, what the crew asks for it below. */
export default scene(
  "Scene",
  page,
  <Skin of="panelDark" var="img_bg" left={0} top={0} bottom={0} width={SIDE} alpha={0.85} />,
  <image var="img_heroList" left={0} top={0} bottom={0} width={SIDE}>
    <list var="list_rewards" left={17} top={16} bottom={84} width={116} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="RewardIcon" in="Interface/guide" />
      </Cell>
    </list>
    <TextButton
      var="btn_task"
      look="plain"
      left={9}
      bottom={14}
      width={132}
      height={60}
      click="tab2"
      label="普通任务"
    />
  </image>,
  <Skin of="panelDark" var="img_top" left={SIDE + 10} right={0} top={0} height={TOP}>
    <image var="img_hero" skin="dynamic/datas/heroPic/half_hero_9.png" x={10} y={14} width={194} height={212} />
    <Skin of="heading" var="img_tip" x={214} y={18} width={620}>
      <label var="lab_tip" look="headingLight" fontSize={20} y={5} width={620} align="center">
        集齐家具，邀请她登船
      </label>
    </Skin>
    <image var="img_box" x={214} y={66} width={630} height={100}>
      <box var="box_SuidViews" width={630} height={100} mouseThrough>
        {times(6, (index) => (
          <Icon var={`view_icon${index}`} x={index * 106} />
        ))}
      </box>
    </image>
    <image var="img_info" x={214} y={172} width={846} height={60}>
      <button var="btn_update" look="plain" x={0} y={0} width={210} height={56}>
        <Sound click="click" />
        <label look="text" x={18} y={15} text="免费刷新：" />
        <label var="lab_time" look="text" x={116} y={15} width={88} text="1次" />
      </button>
      <button var="btn_itemUpdate" look="plain" x={224} y={0} width={230} height={56}>
        <Sound click="click" />
        立即刷新
        <image skin="dynamic/datas/icon/item/diamond.png" x={10} y={12} width={32} height={32} />
        <label look="text" x={180} y={15} text="-50" />
      </button>
    </image>
    <TextButton var="btn_lock" look="gold" right={20} y={62} width={170} click="tab" label="解锁" />
    <button var="btn_buy" look="teal" right={20} y={146} width={170}>
      <label
        var="lab_btnText"
        fontSize={24}
        bold
        color={color.ivory}
        y={15}
        width={170}
        align="center"
        text="直接购买"
      />
    </button>
  </Skin>,
  <Skin of="panelDark" var="img_list" left={SIDE + 10} right={0} top={TOP + 8} bottom={0} alpha={0.85} />,
  <list var="list_task" left={SIDE + 26} right={16} top={TOP + 24} bottom={16} repeatX={1} spaceY={10} scroll="y">
    <Cell>
      <Nested scene="ExperiencedCarrierHome_Cell" in="Interface/guide" />
    </Cell>
  </list>,
);
