/*
 * Lays out the monthly sign-in screen: a scrolling list of SignItem cells, and below it a progress
 * bar with reward boxes for days signed. The boxes are made from BOX_DAYS and placed along the bar
 * by BAR, so both constants shape the bottom row. Four cells of 216 with three gaps of 16 take 912
 * of the list's 916, so a wider SignItem would no longer fit four to a row.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { Cell, Icon, Nested, RedDot, Skin, Sound, Tick, TopBar } from "../../../theme/parts.tsx";

/**
 * Days signed that each box stands for. The index, not the day, gives the box its name, place and
 * red dot key, and the cast there lists 1 to 5, so a further entry needs that cast widened.
 */
const BOX_DAYS = [3, 7, 14, 21, 28];
/**
 * Length of the bar, cut into sixths of 140 for the boxes. The first box is centred at 70 + 140 =
 * 210, so its x is 162 after taking off half its width of 96. Spacing is even although the day
 * counts are not, so a fill in plain proportion to days would not line up with the boxes.
 */
const BAR = 840;

export default scene(
  "View",
  full,
  <Sound close="close2" />,
  <Backdrop view="harbour" name="bg" />,
  <image
    var="img_npc"
    skin="dynamic/datas/heroPic/half_hero_girl.png"
    centerX={-480}
    bottom={0}
    width={460}
    height={506}
  />,
  <Skin of="panel" centerX={180} top={92} bottom={166} width={980} mouseEnabled>
    <label name="30day" look="heading" x={40} y={22} text="三十日签到" />
    <label var="lab_reissue" look="text" x={540} y={24} width={400} align="right" text="可补签次数：10" />
    <list
      var="list_sign"
      x={32}
      top={60}
      bottom={22}
      width={916}
      repeatX={4}
      spaceX={16}
      spaceY={16}
      scroll="y"
      elastic
    >
      <Cell>
        <Nested scene="SignItem" in="Interface/sign" />
      </Cell>
    </list>
  </Skin>,
  <box var="box_bottom" centerX={180} bottom={10} width={980} height={148} mouseThrough>
    <Skin of="panelDark" width={980} height={148} />
    <progress var="progress_signDay" look="gold" value={0} x={70} y={116} width={BAR} />
    <Skin of="barGold" var="img_progressUp" x={70} y={116} width={BAR / 3} />
    {BOX_DAYS.map((days, index) => (
      <box
        var={`box${index + 1}`}
        name={`box${index + 1}`}
        x={70 + (BAR * (index + 1)) / 6 - 48}
        y={10}
        width={96}
        height={130}
        mouseThrough
      >
        <Skin of="glow" name="img_light" x={-16} y={-22} blendMode="add" visible={index === 0} />
        <Icon name="img_box" x={7} scale={0.85} {...(index === 0 && { var: "box_item0" })} />
        <Tick name="img_getted" x={58} y={48} visible={false} />
        <label name="day" look="over" y={84} width={96} align="center">
          {days}天
        </label>
        <RedDot red={`sign_signDay${(index + 1) as 1 | 2 | 3 | 4 | 5}`} name="sp_redPoint" />
      </box>
    ))}
  </box>,
  <TopBar title="签到" />,
);
