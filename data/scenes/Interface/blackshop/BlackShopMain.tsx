/*
 * Lays out the black market screen. Market tabs run down the left, goods scroll in a three-column
 * list in the middle, and a merchant with a line of speech stands on the right. The bottom bar
 * holds a confirm checkbox, the refresh cost and the two action buttons.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, Nested, SideTabs, Skin, Sound, TextButton, TopBar } from "../../../theme/parts.tsx";

/**
 * Each caption becomes one side tab, in this order.
 */
const MARKETS = ["环游集市", "二级商店", "三级商店", "四级商店", "五级商店", "六级商店"];

/**
 * The list is exactly as wide as its cards: 3 * 194 + 2 * 54 = 690, so a change to the card width
 * or the gap needs a new list width. The bottom bar is measured from the right: the buttons start
 * at 20 and 220 and the cost box at 420, which leaves 20 pixels between neighbours.
 */
export default scene(
  "View",
  full,
  <Backdrop view="night" var="bg" />,
  <Skin of="panelDark" left={186} right={14} top={82} bottom={100} alpha={0.85} />,
  <image var="box_right" left={12} top={96} width={170} height={440}>
    <SideTabs items={MARKETS.map((caption) => ({ caption, red: "byCode" }))} width={170} />
  </image>,
  <image skin="dynamic/datas/heroPic/npc_30004.png" right={24} bottom={108} width={440} height={484} />,
  <Skin of="strip" right={40} bottom={112} width={400} height={44}>
    <label look="over" width={400} y={11} align="center" text="鱼是没有。别的，倒有几样。" />
  </Skin>,
  <list
    var="list_goods"
    left={226}
    top={98}
    bottom={116}
    width={690}
    repeatX={3}
    spaceX={54}
    spaceY={8}
    scroll="y"
    elastic
  >
    <Cell>
      <Nested scene="BlackShopItem" in="Interface/blackshop" />
    </Cell>
  </list>,
  <box var="box_bottom" left={186} right={14} bottom={10} height={84} mouseThrough>
    <Skin of="strip" left={0} right={0} height={84} />
    <checkbox var="check_confirm" look="check" labelColors={color.ivory} left={30} y={18} width={280} height={48}>
      勾选后可单击购买
    </checkbox>
    <image var="cost" {...skin("shade")} right={420} y={18} width={220} height={48}>
      <image var="img_item" skin="dynamic/datas/icon/item/ticket_gold.png" x={8} y={2} width={44} height={44} />
      <label var="lab_num" fontSize={20} color="#f4f0ea" x={56} y={12} width={70} align="right" text="333" />
      <label var="lab_currNum" look="light" x={128} y={12} text="/666666" />
    </image>
    <TextButton var="btn_refresh" look="teal" right={220} y={10} width={180} label="刷 新" />
    <TextButton var="btn_autoBuy" look="gold" right={20} y={10} width={180} click="buy" label="一键购买" />
  </box>,
  <TopBar title="黑市" currency="box_currency" />,
  <Sound close="close2" />,
);
