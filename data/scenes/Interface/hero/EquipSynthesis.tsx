/*
 * Declares the screen for combining equipment. The left panel shows the source item, arrows and
 * the resulting item, and below them the amount, the coin cost and the button to start. The right
 * panel lists the items that can be combined, and tabs at its side split them by equipment slot.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, RedDot, SideTabs, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Each name becomes the caption of one side tab, in this order, so code that reads a tab by index
 * depends on it.
 */
const SLOTS = ["武器", "头盔", "衣服", "手套", "鞋子", "项链", "戒指"];

/**
 * Both panels are placed from the screen centre: the left one spans -570 to -50 and the right one
 * -40 to 380, which leaves a gap of 10 and room for the tabs at 480. The arrow strip fills the 120
 * between the two item boxes with three arrows 40 apart. The owned count is right-aligned and ends
 * at 260, just before its "/ 3", so more digits grow to the left. The coin amount instead starts
 * at 208 and has 70 before the needed sum at 280, so a long number can run into it.
 */
export default scene(
  "Scene",
  full,
  <Backdrop var="img_bg" />,
  <image var="img_synthesis" {...skin("panelDark")} centerX={-310} centerY={0} width={520} height={600}>
    <Skin of="ribbon" x={110} y={-24}>
      <label look="title" width={300} y={11} align="center" text="装备合成" />
    </Skin>
    <image var="img_orig" {...skin("insetDark")} x={40} y={80} width={160} height={170}>
      <Icon var="view_orig" x={32} y={20} />
      <label var="lab_orig" look="light" y={128} width={160} align="center" text="装备装备六字" />
    </image>
    <image var="img_succ" {...skin("insetDark")} x={320} y={80} width={160} height={170}>
      <Icon var="view_succ" x={32} y={20} />
      <label var="lab_succ" look="light" y={128} width={160} align="center" />
    </image>
    <image var="img_progress" {...skin("strip")} x={200} y={140} width={120} height={50}>
      {times(3, (index) => (
        <Skin of="arrow" var={`img_jiantou${index}`} x={index * 40} y={5} />
      ))}
    </image>
    <label var="lab_succbg" look="number" x={200} y={200} width={60} align="right" text="1" />
    <label var="lab_num2" look="light" x={264} y={202} text="/ 3" />
    <Skin of="minus" var="img_jian" x={150} y={300} />
    <image var="img_add" {...skin("input")} x={204} y={298} width={112} height={48}>
      <label var="lab_num" look="heading" width={112} y={9} align="center" text="1" />
    </image>
    <Skin of="plus" var="img_jia" x={326} y={300} />
    <image var="img_icon" skin="dynamic/datas/icon/item/coins_gold.png" x={160} y={376} width={40} height={40} />
    <label var="lab_coin" look="gain" x={208} y={384} width={70} text="3200" />
    <label var="lab_coinNeed" look="light" x={280} y={384} text="/1200" />
    <TextButton var="btn_synthesis" look="gold" x={176} y={450} click="forge" label="合成">
      <RedDot name="sp_redPoint" var="sp_redPoint" />
    </TextButton>
  </image>,
  <image var="img_bag" {...skin("panelDark")} centerX={170} centerY={0} width={420} height={600}>
    <label var="lab_tip" look="light" y={24} width={420} align="center" text="可合成的装备如下" />
    <list
      var="list_bag"
      x={24}
      y={64}
      width={376}
      height={510}
      repeatX={3}
      spaceX={34}
      spaceY={20}
      scroll="y"
      selectEnable
    >
      <Cell>
        <Icon />
      </Cell>
    </list>
  </image>,
  <SideTabs centerX={480} centerY={0} items={SLOTS.map((caption) => ({ caption }))} />,
);
