/*
 * Shows ranking rewards in two halves: a scrolling list at the left and, at the right, an inset
 * with the season's remaining time, the grade and the reward in prospect.
 */
import { scene } from "#scene";
import { ArenaPanel, GRADE } from "../../../theme/arena.tsx";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Icon, Nested, Skin } from "../../../theme/parts.tsx";

/**
 * The inset spans 610 to 985, so its middle is 797.5; the 140-wide grade icon at 727 centres on
 * 797. List and inset share top 84 and height 512 and must change together.
 */
export default scene(
  "View",
  full,
  <ArenaPanel title="排位奖励">
    <label look="headingLight" x={25} y={46} width={200} align="center" text="列表" />
    <label look="headingLight" x={420} y={46} width={130} align="center" text="奖励" />
    <list var="list_reward" x={25} y={84} width={560} height={512} repeatX={1} spaceY={8} scroll="y" elastic>
      <Cell>
        <Nested scene="ArenaRewardItem" in="Interface/arena" />
      </Cell>
    </list>
    <Skin of="insetDark" x={610} y={84} width={375} height={512} />
    <label look="light" x={630} y={108} width={110} align="right" text="赛季剩余：" />
    <label var="lab_time" look="number" fontSize={20} x={746} y={107} text="3天23小时58分" />
    <image var="img_rankIcon" skin={GRADE} x={727} y={160} width={140} height={140} />
    <label var="lab_rank" look="title" x={610} y={310} width={375} align="center" text="青铜" />
    <label look="headingLight" x={610} y={384} width={375} align="center" text="待定奖励" />
    <Icon var="view_reward" x={749} y={426} />
  </ArenaPanel>,
);
