/*
 * Lays out a mount page around one dark panel, which holds name, state, attributes, talent and
 * cost from top to bottom. The mount goes into sp_ride on the left, and the action buttons stand
 * in a row at the bottom.
 */
import { scene } from "#scene";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { IconRow, RideHeads, ridePage } from "../../../theme/ridePages.tsx";

/**
 * The attribute panel starts empty and ends at y 250, just above the talent heading at 260; it
 * scrolls, so longer contents do not run into that heading. The order of the pairs at the end sets
 * the buttons' places: x 180, 380 and 580, with gaps of 20, and all three start visible.
 */
export default scene(
  "View",
  ridePage,
  <RideHeads />,
  <sprite var="sp_ride" x={480} y={560} />,
  <box name="box_info" right={200} centerY={36} width={440} height={610}>
    <Skin of="panelDark" width={440} height={610} />
    <label var="lab_name" look="title" x={30} y={20} text="上古炎兽" />
    <label var="lab_state" look="gain" x={180} y={28} text="已激活" />
    <label var="lab_way" look="light" x={30} y={66} text="获取途径：" />
    <button var="btn_way" x={130} y={52} width={120} height={56}>
      <Sound click="click" />
      <label look="link" y={14} width={120} align="center" text="翅膀合成" />
    </button>
    <TextButton var="btn_rule" look="plain" x={300} y={50} width={120} height={56} label="规则说明" />
    <SheetHeading x={20} y={114}>
      激活属性
    </SheetHeading>
    <panel var="panel_attr" x={30} y={160} width={380} height={90} scroll="y" />
    <image var="img_skill" x={20} y={260} width={300} height={36}>
      <SheetHeading>激活天赋</SheetHeading>
    </image>
    <IconRow name="list_skill" x={30} y={302} width={300} />
    <TextButton var="btn_skill" x={340} y={310} width={80} height={80} />
    <image var="img_cost" x={20} y={420} width={300} height={36}>
      <SheetHeading>激活消耗</SheetHeading>
    </image>
    <IconRow name="list_cost" x={30} y={462} width={380} />
  </box>,
  [
    ["btn_ride", "骑 乘"],
    ["btn_cancelRide", "取消骑乘"],
    ["btn_activation", "激 活"],
  ].map(([name, caption], index) => (
    <button var={name} look="gold" x={180 + index * 200} y={630} width={180} label={caption} />
  )),
);
