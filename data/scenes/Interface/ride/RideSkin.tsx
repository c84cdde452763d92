/*
 * Lays out the page of one mount skin: the figure with its name and action button on the left, its
 * state, three attributes and fighting power in the sheet on the right. The left box is built
 * around one vertical axis, so name, figure and button line up. The sheet's rows come from a small
 * loop that numbers their vars from 1.
 */
import { scene } from "#scene";
import { digits } from "../../../theme/digits.ts";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { enterPage, RideHeads, RideSheet, ridePage } from "../../../theme/ridePages.tsx";

/**
 * The axis is x = 480: the container starts at -150 and the figure stands 630 further, the name
 * card is centred at 280 + 200 and the button image at 250 + 230. Move these together. btn_wear
 * and btn_way fill the same place, so showing one means hiding the other. Rows start at 110, 202
 * and 294.
 */
export default scene(
  "View",
  ridePage,
  // A skin stands 630 pixels from the left edge of its place.
  <box name="zuo" left={0} centerY={0} width={820} height={720} mouseThrough>
    <box var="box_uiContainer" x={-150} width={970} height={720} mouseThrough />
    <Skin of="cardLight" x={280} y={94} width={400} height={56}>
      <label var="lab_name" look="heading" y={13} width={400} align="center" text="上古炎兽" />
    </Skin>
    <image name="button" x={250} y={620} width={460} height={84}>
      <TextButton var="btn_wear" look="gold" x={130} y={10} width={200} click="confirm" label="佩 戴" />
      <TextButton var="btn_way" look="teal" x={130} y={10} width={200} visible={false} label="前往获取" />
    </image>
  </box>,
  <RideHeads />,
  <RideSheet>
    <button var="btn_activeAttr" x={20} y={24} width={300} height={56}>
      <Sound click="click" />
      <SheetHeading>激活坐骑皮肤</SheetHeading>
    </button>
    <image var="img_state" {...skin("shade")} x={300} y={22} width={120} height={40}>
      <label var="lab_stateInfo" look="warning" y={8} width={120} align="center" text="未激活" />
    </image>
    {[1, 2, 3].map((index) => (
      <box var={`box_${index}`} x={30} y={110 + (index - 1) * 92} width={380} height={80}>
        <Skin of="insetDark" width={380} height={80} />
        <label look="light" x={24} y={28} text="角色" />
        <label var={`lab_attrName${index}`} look="light" x={68} y={28} text="生命" />
        <clip
          var={`fontClip_value${index}`}
          {...digits}
          value="+46%"
          x={200}
          y={22}
          width={160}
          height={36}
          align="right"
        />
      </box>
    ))}
    <label look="light" x={54} y={410} text="战斗力" />
    <label var="lab_fight" look="number" color={color.gold} x={230} y={408} width={156} align="right" text="156300" />
    <label var="lab_desc" look="gain" y={480} width={440} align="center" text="激活后永久生效！" />
  </RideSheet>,
  enterPage,
);
