/*
 * Lays out the page of one mount: its space with name, state and main button, the heads to choose
 * from, and a sheet with attributes, talent and cost. Several parts start hidden, and some of them
 * share a place, so they have to be switched together.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { IconButton, RedDot, Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { enterPage, IconRow, RideHeads, RideSheet, RideSpace, ridePage, StatRow } from "../../../theme/ridePages.tsx";

/**
 * The buttons to ride, to cancel and to activate stand on the same spot with only btn_ride
 * visible, so showing one calls for hiding the other two. The label lab_way and its button btn_way
 * also start hidden and belong together. In the sheet the boxes follow without overlap, at y 20 to
 * 240, 240 to 410 and 420 to 590. The stat rows box1 to box4 step by 40 from y 52, so the last
 * starts at 172.
 */
export default scene(
  "View",
  ridePage,
  <RideSpace>
    {/* Code writes the state in black or red, right after the name. */}
    <Skin of="cardLight" x={277} y={94} width={400} height={56} />
    <label var="lab_name" look="heading" x={316} y={107} text="戴坠天使之兽" />
    <label var="lab_state" look="text" x={466} y={110} text="(已激活)" />
    <label var="lab_way" look="light" x={360} y={160} visible={false} text="获取途径：" />
    <button var="btn_way" x={600} y={152} width={120} height={56} visible={false}>
      <Sound click="click" />
      <label look="link" y={14} width={120} align="center" text="前往获取" />
    </button>
    <TextButton var="btn_ride" look="gold" x={377} y={630} width={200} click="confirm" label="骑 乘" />
    <TextButton
      var="btn_cancelRide"
      look="teal"
      x={377}
      y={630}
      width={200}
      visible={false}
      click="page"
      label="取消骑乘"
    />
    <TextButton
      var="btn_activation"
      look="gold"
      x={377}
      y={630}
      width={200}
      visible={false}
      click="equip"
      label="激 活"
    >
      <RedDot name="sp_redPoint" />
    </TextButton>
  </RideSpace>,
  <RideHeads />,
  <RideSheet>
    <box var="box_attr" y={20} width={440} height={220} mouseThrough>
      <SheetHeading x={20}>激活属性</SheetHeading>
      {times(4, (index) => (
        <StatRow name={`box${index + 1}`} y={52 + index * 40} />
      ))}
    </box>
    <box var="box_talent" y={240} width={440} height={170} mouseThrough>
      <image var="img_skill" x={20} width={300} height={36}>
        <SheetHeading>激活天赋</SheetHeading>
      </image>
      <IconRow name="list_skill" x={30} y={52} width={300} />
      <TextButton var="btn_skill" x={340} y={50} width={80} height={80} visible={false} />
    </box>
    <box var="box_cost" y={420} width={440} height={170} mouseThrough>
      <image var="img_cost" x={20} width={300} height={36}>
        <SheetHeading>激活消耗</SheetHeading>
      </image>
      <IconRow name="list_cost" x={30} y={52} width={380} />
    </box>
    <IconButton var="btn_rule" of="help" x={400} y={42} />
  </RideSheet>,
  enterPage,
);
